/*
 * Drives buttons, tabs and check boxes on a simulated stage: a piece is added to the world, the
 * pointer is moved, pressed and released, and the effect is read from the piece or from the calls
 * that the nested Screen has noted. Buttons find the methods of Screen by name. Touch and Release
 * each run a frame, so the input has been handled before the next assert. SimpleButton.Enable is
 * static and outlives a test, which is why Dispose turns it on again.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public sealed class ButtonTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly Screen screen = new();

    public ButtonTests() => stage.World.Add(new SceneObject("Screen") { Components = { screen } });

    public void Dispose() => SimpleButton.Enable = true;

    [Fact]
    public void A_hidden_button_takes_no_touch_and_shows_nothing()
    {
        var button = new LabelButton { Size = new(100, 40), Text = "Go" };
        (button.scriptWithMethodToInvoke, button.methodToInvoke) = (screen, nameof(Screen.OnClick));
        button.SetVisible(false);
        Add(button);
        // Click tells whether the pointer reached the button, not whether a method was called. The
        // single "none" at the end shows that this first click called nothing.
        Assert.False(stage.Click(button));
        Assert.All(button.Object.GetAllInChildren<Renderer>(), r => Assert.False(r.IsWorking));
        button.SetVisible(true);
        stage.Wait(.5f);
        Assert.True(stage.Click(button));
        Assert.All(button.Object.GetAllInChildren<Renderer>(), r => Assert.True(r.IsWorking));
        Assert.Equal(["none"], screen.Calls);
    }

    [Fact]
    public void A_wrapped_button_says_the_text_of_its_key()
    {
        // The text differs from that of the key, so the assert can tell which of the two wins.
        var wrapper = new LabelButtonWrapper { Text = "shown otherwise", textId = "C_COMMON_BUTTON_OK" };
        Add(wrapper);
        Assert.Equal(TextDataManager.Change("C_COMMON_BUTTON_OK"), wrapper.Button.Text);
    }

    [Fact]
    public void The_plate_of_a_tab_bar_glides_to_the_tab_that_the_player_chooses()
    {
        var chosen = new List<int>();
        var bar = new TabBar { Texts = ["One", "Two", "Three"], TabSize = new(100, 44), Chosen = chosen.Add };
        Add(bar);
        var plate = bar.Object.Child("Plate")!;
        // Three tabs of 100 stand around the middle at -100, 0 and 100, so the plate begins under
        // the first.
        Assert.Equal(-100, plate.LocalPosition.X);
        stage.Click(bar.Object.Child("Three")!.Get<LabelButton>()!);
        // Click runs five frames in all, which is less than the plate needs, so it is caught
        // strictly between the two ends.
        Assert.InRange(plate.LocalPosition.X, -99, 99);
        Assert.Equal([true, false, false], DarkWords());
        stage.Wait(Theme.TabTime);
        Assert.Equal(100, plate.LocalPosition.X);
        Assert.Equal([false, false, true], DarkWords());
        bar.Selected = 1;
        // Setting Selected from code moves the plate but does not call Chosen; the list still
        // holds only the 2 from the click.
        Assert.Equal([2], chosen);
        Assert.Equal([false, true, false], bar.Object.GetAllInChildren<LabelButton>().Select(tab => tab.IsSelected));
        // The pointer still rests on the third, whose own ground covers the plate.
        stage.Wait(.02f);
        // Wait makes a single frame of .02 seconds, so the plate is still on its way to the second
        // tab and no word is dark.
        Assert.Equal([false, false, false], DarkWords());
        // On a slow computer the plate arrives within one picture.
        stage.World.Step(Theme.TabTime);
        Assert.Equal([false, true, false], DarkWords());

        // A word is dark when it has the colour for text on the accent, which a tab takes while
        // the plate is seen behind it. The values stand in the order of the tabs.
        IEnumerable<bool> DarkWords() =>
            bar.Object.GetAllInChildren<LabelButton>().Select(tab => tab.view!.textColor == Theme.OnAccent);
    }

    [Fact]
    public void A_button_in_a_scene_shrinks_under_the_finger_and_calls_with_its_value()
    {
        var button = AddSimple(new() { PushScl = .9f, methodParam = "seven" });
        Touch(0);
        Assert.Equal((.9f, true), (button.Object.LocalScale.X, button.IsTouch));
        Release(0);
        Assert.Equal((1f, false), (button.Object.LocalScale.X, button.IsTouch));
        // The face is 100 wide, so a press 300 beside its middle misses it. Sliding onto the
        // button before the release must not count as a click, and neither must the reverse, a
        // press on it that is released outside.
        Touch(300);
        Assert.Equal(1, button.Object.LocalScale.X);
        Release(0);
        Touch(0);
        Release(300);
        Assert.Equal(["seven"], screen.Calls);
        // A dialog takes the touch away and gives the button its size back.
        Touch(0);
        // The dialog count rises while the finger is still down. SubModal has to follow, because a
        // modal left open would block the presses below and hide what they are meant to show.
        DialogManager.Instance.AddModal();
        stage.Wait();
        Assert.Equal((1f, false), (button.Object.LocalScale.X, button.IsTouch));
        DialogManager.Instance.SubModal();
        Release(0);
        // So does another program that comes to the front.
        Touch(0);
        stage.World.Input.Lose();
        stage.Wait(2 * GameStage.Frame);
        Assert.False(button.IsTouch);
        SimpleButton.Enable = false;
        Touch(0);
        Release(0);
        // One entry after six presses: the dialog, the loss of the front and the static switch
        // have each kept their press from calling.
        Assert.Equal(["seven"], screen.Calls);
    }

    [Fact]
    public void A_toggle_keeps_its_state_and_a_trigger_fires_at_once()
    {
        var button = AddSimple(new() { m_bToggle = true, PushTrigger = true });
        Touch(0);
        // With PushTrigger the call is counted before the release. The second press turns On back
        // to false and makes the count 2, so the releases add nothing.
        Assert.Equal((true, 1), (button.On, screen.Calls.Count));
        Release(0);
        Touch(0);
        Release(0);
        Assert.Equal((false, 2), (button.On, screen.Calls.Count));
    }

    /// <summary>
    /// The number told comes from the name of the piece: "2 box" tells 2, and "box" has none, so
    /// nobody is told although the state still changes. Boxes in DONE or DISABLE keep their state
    /// but tell their number all the same.
    /// </summary>
    [Theory]
    [InlineData(CheckBoxController.ECheckBoxState.CHECK, CheckBoxController.ECheckBoxState.DONE, "2 box", new[] { 2 })]
    [InlineData(CheckBoxController.ECheckBoxState.DONE, CheckBoxController.ECheckBoxState.DONE, "0", new[] { 0 })]
    [InlineData(CheckBoxController.ECheckBoxState.DISABLE, CheckBoxController.ECheckBoxState.DISABLE, "1", new[] { 1 })]
    [InlineData(CheckBoxController.ECheckBoxState.CHECK, CheckBoxController.ECheckBoxState.DONE, "box", new int[0])]
    public void A_check_box_is_done_once_and_tells_its_number(
        CheckBoxController.ECheckBoxState before, CheckBoxController.ECheckBoxState after, string name, int[] told)
    {
        var heard = new List<int>();
        var box = new CheckBoxController { ECheckState = before, m_callBack = heard.Add };
        Add(box, name);
        stage.Click(box);
        Assert.Equal(after, box.ECheckState);
        Assert.Equal(told, heard);
    }

    private void Add(Component component, string name = "Piece")
    {
        stage.World.Add(new SceneObject(name) { Components = { component } });
        stage.Wait();
    }

    /// <summary>
    /// Wires the button to OnClick by name and puts it beside a face of 100 by 50, the area that
    /// Touch and Release aim at or miss.
    /// </summary>
    private SimpleButton AddSimple(SimpleButton button)
    {
        (button.scriptWithMethodToInvoke, button.methodToInvokeOnSelect) = (screen, nameof(Screen.OnClick));
        stage.World.Add(new SceneObject("Simple") { Components = { new ButtonFace { Size = new(100, 50) }, button } });
        stage.Wait();
        return button;
    }

    /// <summary>
    /// x counts from (480, 320), the point of the picture where a piece at the origin is seen, so 0
    /// hits the middle of the button.
    /// </summary>
    private void Touch(float x)
    {
        stage.World.Input.Pointer = new(480 + x, 320);
        stage.World.Input.Press();
        stage.Wait();
    }

    private void Release(float x)
    {
        stage.World.Input.Pointer = new(480 + x, 320);
        stage.World.Input.Release();
        stage.Wait();
    }

    /// <summary>
    /// The two overloads note different words, so the list shows whether a value came with the call
    /// or not.
    /// </summary>
    private sealed class Screen : Component
    {
        public List<string> Calls { get; } = [];

        public void OnClick() => Calls.Add("none");

        public void OnClick(string value) => Calls.Add(value);
    }
}
