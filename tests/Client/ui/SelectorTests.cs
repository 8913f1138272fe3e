/*
 * Checks drop-downs, the number selector and list scrolling by mouse and keyboard. The selectors
 * report a choice by calling a method by name on the Screen component, which counts the calls.
 * While open they hold back the rest of the screen, by the modal count or by static switches, so
 * each test also closes them in several ways and checks that the hold is gone.
 */
using Zel.Engine;

namespace Zel.Tests;

public class SelectorTests
{
    private readonly GameStage stage = new();
    private readonly Screen screen = new();

    public SelectorTests() => stage.World.Add(new SceneObject("Screen") { Components = { screen } });

    [Fact]
    public void A_drop_down_blocks_the_screen_while_it_is_open_and_tells_of_a_new_choice_only()
    {
        var (choice, button) = AddChoice("A", "B", "C");
        var behind = stage.AddButton();
        Assert.Equal(("A", true), (button.Text, button.controlIsEnabled));
        stage.Click(button);
        Assert.Equal((true, 1), (choice.isListVisible, DialogManager.Instance.CountModal));
        Assert.False(stage.Click(behind.Button));
        // The click beside the list has closed it, and the next one counts, however soon it comes.
        Assert.Equal((false, 0), (choice.isListVisible, DialogManager.Instance.CountModal));
        stage.Click(behind.Button);
        Assert.Equal(1, behind.Clicks);
        // Picking the entry that is already selected closes the list but makes no call. Picking
        // another one calls once.
        Pick(0);
        Assert.Equal(0, screen.Calls);
        Pick(1);
        Assert.Equal((1, "B"), (screen.Calls, button.Text));
        // A selection set from code changes the text on the button without telling the screen.
        choice.SetSelectedItem(2);
        Assert.Equal((1, "C"), (screen.Calls, button.Text));
        stage.Click(button);
        stage.Press(Key.Escape);
        stage.Click(button);
        // Hiding the selector with its list open is a way out without an answer. It must release
        // the modal count and the Escape handler like the others.
        choice.Object.ActiveSelf = false;
        Assert.Equal(0, DialogManager.Instance.CountModal);
        Assert.True(stage.Click(behind.Button));
        Assert.True(EscapeHandler.Instance.IsEmpty());

        void Pick(int row)
        {
            stage.Click(button);
            Assert.True(stage.Click(choice.list!.GetItem(row)));
            Assert.Equal(0, DialogManager.Instance.CountModal);
        }
    }

    [Fact]
    public void A_drop_down_with_nothing_to_choose_takes_no_click()
    {
        // With a single entry the button shows it but is disabled. With none it is disabled and
        // blank.
        Assert.Equal(("A", false), AddChoice("A") is var (_, one) ? (one.Text, one.controlIsEnabled) : default);
        Assert.Equal(("", false), AddChoice() is var (_, none) ? (none.Text, none.controlIsEnabled) : default);
        var region = new ChoiceForRegionAndServer { methodToInvokeOnChoice = "OnChoicePanelNameRegion" };
        stage.World.Add(DropDownLayout.Create(region, new GalleryWords(), 200));
        stage.Wait();
        // Without any words this selector shows a prompt from the text table instead of a blank.
        Assert.Equal(TextDataManager.Change("C_REGION_SELECTOR_NAME"), region.Get<LabelButton>()!.Text);
    }

    [Fact]
    public void A_number_is_picked_while_buttons_and_strips_rest()
    {
        var selector = new NumSelector { m_strList = ["1", "2", "3", "4", "5"] };
        (selector.scriptWithMethodToInvoke, selector.methodToInvokeOnSelect) = (screen, nameof(Screen.OnChoice));
        stage.World.Add(DropDownLayout.Create(selector, 200));
        stage.Wait();
        Assert.Equal((0, "1"), (selector.Index, selector.m_Number!.Text));
        for (var i = 0; i < 2; i++)
        {
            stage.Click(selector.Get<LabelButton>()!);
            // The second click does not close the list. Both switches are static, so if they
            // stayed off, they would stop buttons and strips elsewhere too.
            Assert.Equal((true, false, false), (selector.m_bShowList, SimpleButton.Enable, CoverFlowList.Enable));
        }
        stage.Click(selector.m_List!.m_List!.GetItem(3));
        Assert.Equal((3, "4", 1), (selector.Index, selector.Number, screen.Calls));
        Assert.Equal((false, true, true), (selector.m_bShowList, SimpleButton.Enable, CoverFlowList.Enable));
        stage.Click(selector.Get<LabelButton>()!);
        stage.Press(Key.Escape);
        // Escape closes the list, keeps index 3 and gives the keyboard back to the selector's
        // button.
        Assert.Equal((3, false, selector.Get<LabelButton>()), (selector.Index, selector.m_bShowList, stage.World.Focus.Current));
        // Space opens the list at index 3, Up moves to 2 and Enter takes it.
        foreach (var key in new[] { Key.Space, Key.Up, Key.Enter }) stage.Press(key);
        Assert.Equal((2, false), (selector.Index, selector.m_bShowList));
        stage.Click(selector.Get<LabelButton>()!);
        // A block raised from elsewhere must close the open list and turn both switches on again,
        // or they would stay off behind it.
        DialogManager.Instance.AddModal();
        stage.Wait();
        Assert.Equal((false, true, true), (selector.m_bShowList, SimpleButton.Enable, CoverFlowList.Enable));
    }

    [Fact]
    public void Keys_scroll_the_list_that_nothing_covers()
    {
        var list = new ScrollList { ViewSize = new(300, 200) };
        stage.World.Add(new SceneObject("List")
        {
            Components = { list, new GalleryWords { Words = [.. "abcdefghij".Select(c => $"{c}")] } },
        });
        stage.Wait();
        float[] ways = [.. new[] { Key.Down, Key.PageDown, Key.End, Key.PageUp, Key.Home }.Select(Scroll)];
        // Each key goes on from where the last one stopped: Down to 90, PageDown by 170 to 260,
        // End to the maximum, PageUp back by 170, Home to 0.
        Assert.Equal([90, 260, list.Scroller.Max, list.Scroller.Max - 170, 0], ways);
        DialogManager.Instance.AddModal();
        // The list is covered now, so End must leave it at 0.
        Assert.Equal(0, Scroll(Key.End));

        float Scroll(Key key)
        {
            stage.Press(key);
            // Gives the scroll time to arrive before the offset is read.
            stage.Wait(.3f);
            return list.Scroller.Offset;
        }
    }

    private (Choice Choice, LabelButton Button) AddChoice(params string[] words)
    {
        var choice = new Choice { scriptWithMethodToInvoke = screen, methodToInvokeOnChoice = nameof(Screen.OnChoice) };
        stage.World.Add(DropDownLayout.Create(choice, new GalleryWords { Words = words }, 200));
        stage.Wait();
        return (choice, choice.Get<LabelButton>()!);
    }

    private sealed class Screen : Component
    {
        public int Calls { get; private set; }

        public void OnChoice() => Calls++;
    }
}
