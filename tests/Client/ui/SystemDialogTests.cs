/*
 * Opens dialogs through the shared DialogManager, answers them by key, click or waiting, and
 * compares the numbers that Note has gathered in results. Other tests look at the text alone: how
 * its codes become pages, button names and a headline, and how a name put into it is kept from
 * acting as a code. The last one maps tutorial pages to the steps of the funnel.
 */
using static Zel.SystemDialog;

namespace Zel.Tests;

public class SystemDialogTests
{
    private readonly GameStage stage = new();
    private readonly DialogManager manager = DialogManager.Instance;
    private readonly List<int> results = [];

    [Fact]
    public void Escape_says_no_to_a_question_and_Enter_yes_whatever_was_clicked_before()
    {
        foreach (var key in new[] { Key.Escape, Key.Enter })
        {
            // Another button is clicked first, so that a key which still went to that button
            // instead of the dialog would show up in the results.
            stage.Click(stage.AddButton().Button);
            Open("Sure?", AppearanceType.Confirm, ButtonType.YesNo);
            stage.Press(key);
        }
        Assert.Equal([(int)Result.No, (int)Result.Yes], results);
    }

    [Fact]
    public void Escape_answers_nothing_where_No_does_something_too()
    {
        var dialog = Open("Go back?", AppearanceType.Confirm, ButtonType.YesNo);
        // From here on Escape gives no answer at all, while a click on the No button still does.
        dialog.HasNoWayOut = true;
        stage.Press(Key.Escape);
        Assert.Empty(results);
        stage.Wait(.5f);
        stage.Click(dialog.buttonNo.Button);
        Assert.Equal([(int)Result.No], results);
    }

    [Fact]
    public void Pages_are_turned_with_OK_and_the_last_one_asks()
    {
        var dialog = Open("One" + CODE_NEW_PAGE + "Two" + CODE_NEW_PAGE + "Three?", AppearanceType.Tutorial, ButtonType.YesNo);
        stage.Wait(.5f);
        // Only one of these two clicks turns a page: both are taken, yet the dialog stands at the
        // second page afterwards, not at the third.
        foreach (var _ in (int[])[1, 2]) Assert.True(stage.Click(dialog.GetButton(Result.Ok).Button));
        Assert.Equal("Two", dialog.pageMessage);
        // Where a page follows, Escape turns to it and answers nothing. On the last page OK gives
        // way to the buttons that ask.
        stage.Press(Key.Escape);
        Assert.Equal("Three?", dialog.pageMessage);
        Assert.False(dialog.GetButton(Result.Ok).Object.IsActive);
        Assert.Empty(results);
        stage.Wait(.5f);
        Assert.True(stage.Click(dialog.GetButton(Result.Yes).Button));
        Assert.Equal([(int)Result.Yes], results);
    }

    /// <summary>
    /// What follows #%$a# up to the line's end names the answers, with | between yes and no; a yes
    /// alone makes the other one Cancel. The rest stays in the question, so the third text keeps
    /// its second line.
    /// </summary>
    [Theory]
    [InlineData("Sell him?", "Sell him?", "Yes", "No")]
    [InlineData("Sell him?#%$a#Sell", "Sell him?", "Sell", "Cancel")]
    [InlineData("Take it out first?#%$a#Go back|Trade anyway\nSprint I", "Take it out first?\nSprint I", "Go back", "Trade anyway")]
    public void A_question_names_its_answers(string text, string question, string yes, string no)
    {
        var dialog = Open(text, AppearanceType.Confirm, ButtonType.YesNo);
        Assert.Equal((question, yes), (dialog.pageMessage, dialog.buttonYes.Button.Text));
        dialog.SetDangerous();
        stage.Wait(.1f);
        // The yes button is asked for again, because GetButton decides which one stands for an
        // answer, and the names must hold after SetDangerous too.
        Assert.Equal((yes, no), (dialog.GetButton(Result.Yes).Button.Text, dialog.buttonNo.Button.Text));
    }

    [Fact]
    public void Enter_presses_the_main_button_once()
    {
        Open("Sell him?", AppearanceType.Confirm, ButtonType.YesNo);
        stage.Press(Key.Enter);
        // The first Enter has already answered, so this one must not add a second result.
        stage.Press(Key.Enter);
        Assert.Equal([(int)Result.Yes], results);
    }

    [Fact]
    public void A_warning_has_the_red_button_and_a_wait_presses_it()
    {
        var dialog = manager.CallAppliDialog("Too late.", AppearanceType.Warning, ButtonType.Ok, Note, _wait: 1);
        Assert.Same(dialog.buttonOkRed, dialog.GetButton(Result.Ok));
        Assert.Equal((true, false), (dialog.buttonOkRed.Object.IsActive, dialog.buttonOk.Object.IsActive));
        // The dialog was given a wait of 1: at .9 nothing has happened, and at 1.1 it has answered
        // OK by itself.
        stage.Wait(.9f);
        Assert.Empty(results);
        stage.Wait(.2f);
        Assert.Equal([(int)Result.Ok], results);
    }

    /// <summary>
    /// The message carries a country, a count and a bonus: 9 with 3 tells of +3, 5 with 1 only
    /// gives the count, and 4 leaves the page empty.
    /// </summary>
    [Theory]
    [InlineData("Uruguay_9_3", "Uruguay gets a partner bonus of +3")]
    [InlineData("Uruguay_5_1", "Uruguay: 5")]
    [InlineData("Uruguay_4_1", "")]
    public void A_nationality_bonus_is_told_by_the_number_of_starters(string message, string part)
    {
        var dialog = manager.CallAppliDialog(message, AppearanceType.NationalityBonus, ButtonType.Ok, Note, nationalityID: 1);
        Assert.Contains(part, dialog.pageMessage);
        // Each string contains the empty one, so the check above can't fail in the third case;
        // this one demands that the page is really empty.
        Assert.Equal(part.Length == 0, dialog.pageMessage.Length == 0);
        stage.Wait(1);
        Assert.True(stage.Click(dialog.GetButton(Result.Ok).Button));
    }

    /// <summary>
    /// A headline loses its full stop but keeps ? and !. A long first sentence stays in the body,
    /// and so does the whole text where a dot belongs to a name, as in St. Ives.
    /// </summary>
    [Theory]
    [InlineData("Sell Nils Okkers? He leaves for good.", "Sell Nils Okkers?", "He leaves for good.")]
    [InlineData("No connection to the server. Try again.", "No connection to the server", "Try again.")]
    [InlineData("Level up!", "Level up!", "")]
    [InlineData("FC St. Ives has won. Well done!", "", "FC St. Ives has won. Well done!")]
    [InlineData("A footballer in his own position plays so much better!", "", "A footballer in his own position plays so much better!")]
    [InlineData("You won a #%$is#cup#%$ie#cup", "", "You won a cup")]
    public void A_short_first_sentence_becomes_the_headline(string message, string headline, string body)
    {
        var page = DialogPage.Read(message);
        Assert.Equal((headline, body), (page.Headline, page.Body));
    }

    [Theory]
    [InlineData("#%$is#")]
    [InlineData("A#%$p#B")]
    [InlineData("[fontSize:900]Big")]
    [InlineData("<Color=red>Red</color>")]
    public void A_name_never_acts_as_a_code(string name)
    {
        TextDataManager.Instance.Setup("9,key,jp\n1,HELLO,{0} sends a present.", 1);
        try
        {
            var text = TextDataManager.Format("HELLO", name);
            Assert.True(TextCode.IsIn(name));
            Assert.False(TextCode.IsIn(text));
            // Format breaks up codes in a name with word joiners (U+2060), which nobody sees;
            // without them the name must read as it was given.
            Assert.Equal(name + " sends a present.", text.Replace("\u2060", ""));
            Assert.Equal(text, Open(text, AppearanceType.Present, ButtonType.Ok).pageMessage);
        }
        finally
        {
            // The texts are shared through Instance, so they are set back even if a check fails;
            // otherwise later tests would find only HELLO.
            TextDataManager.Instance.LocalSetup();
        }
    }

    [Theory]
    [InlineData(TutorialState.START, 1, 0, "Pop 2")]
    [InlineData(TutorialState.START, 2, 0, null)]
    [InlineData(TutorialState.GACHAPON_PLAY_RESULT, 5, 0, "Gacha - Pop 3")]
    [InlineData(TutorialState.TRAINING_MATCH_PUSH_BUTTON_START, 1, 2, "Training - Pop 11")]
    [InlineData(TutorialState.COMPLETION, 0, 0, null)]
    public void Pages_of_the_first_tutorial_are_steps_of_the_funnel(TutorialState state, int page, int half, string? step) =>
        Assert.Equal(step, FirstLoginFunnel.StepOf(state, page, half));

    private SystemDialog Open(string message, AppearanceType appearance, ButtonType buttons) =>
        manager.CallAppliDialog(message, appearance, buttons, Note);

    private void Note(Dialog dialog, int result) => results.Add(result);
}
