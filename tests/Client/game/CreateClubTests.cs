using Zel.Engine;
using Zel.Network;

namespace Zel.Tests;

/// <summary>Founding a club in front of a server that says what the test wants.</summary>
public sealed class CreateClubTests : IHttp
{
    private readonly GameStage stage = new();
    private readonly List<string> calls = [];
    private readonly CreateClubScene scene;
    /// <summary>
    /// Read when a request is sent, so a test that wants a refusal must set it before confirming.
    /// Left alone it is 0.
    /// </summary>
    private int answer;

    public CreateClubTests()
    {
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), this);
        stage.World.LoadLevel("Founding");
        stage.Wait(.2f);
        scene = stage.World.Find<CreateClubScene>()!;
    }

    /// <summary>
    /// Null while no dialog is open, so a comparison with null also proves that nothing is being
    /// asked or refused.
    /// </summary>
    private string? Dialog => stage.World.Find<SystemDialog>()?.pageMessage;

    /// <summary>
    /// A new town overwrites even a name typed by hand, and a new area puts the town button back to
    /// its "select" text. The decision is then refused for want of a town.
    /// </summary>
    [Fact]
    public void A_home_town_brings_a_new_name_and_another_area_takes_the_town_away()
    {
        Settle();
        var proposal = scene.nameInputField.Text;
        Assert.Contains(HometownDataManager.MakeList(1)[0].name, proposal);
        Type("My Own");
        Choose(scene.townChoice, 2);
        Assert.Contains(HometownDataManager.MakeList(1)[1].name, scene.nameInputField.Text);
        Choose(scene.areaChoice, 2);
        Assert.Equal(TextDataManager.Change("C_CREATECLUB_LISTITEM_SELECT_HOMETOWN"), scene.townChoice.Get<LabelButton>()!.Text);
        AssertRefused("C_CREATECLUB_MESSAGE_ERROR_NOTHING_HOMETOWN");
    }

    /// <summary>
    /// No town is chosen in any of these cases, yet the first two are refused for the name. The
    /// third is exactly 20 characters long, passes the name check and so gets as far as the missing
    /// town.
    /// </summary>
    [Theory]
    [InlineData("", "C_CREATECLUB_MESSAGE_ERROR_NOTHING_CLUBNAME")]
    [InlineData("- - -", "C_CLUB_NAME_NO_LETTER")]
    [InlineData("Twenty characters FC", "C_CREATECLUB_MESSAGE_ERROR_NOTHING_HOMETOWN")]
    public void A_name_is_looked_at_before_anything_else(string name, string refusal)
    {
        Type(name);
        AssertRefused(refusal);
    }

    /// <summary>
    /// Keys typed before a town is chosen leave the field empty and raise no dialog. After Settle
    /// the field takes them.
    /// </summary>
    [Fact]
    public void The_name_waits_for_the_home_town_and_has_the_keys_again_after_a_refusal()
    {
        stage.Click(scene.nameInputField);
        stage.World.Input.Type("FC");
        stage.Press(Key.Enter);
        stage.Wait(.6f);
        Assert.Equal(("", null), (scene.nameInputField.Text, Dialog));
        Settle();
        stage.Click(scene.nameInputField);
        stage.World.Input.Type("--");
        // The first Enter submits "--", which has no letter and is refused; the second closes the
        // dialog. "FC" is then typed without another click, so "--FC" shows that the field got its
        // focus back with its text untouched.
        foreach (var key in new[] { Key.Enter, Key.Enter })
        {
            stage.Press(key);
            stage.Wait(.6f);
        }
        stage.World.Input.Type("FC");
        stage.Wait();
        Assert.Equal(("--FC", null), (scene.nameInputField.Text, Dialog));
    }

    /// <summary>
    /// The text is 29 characters long; entering it keeps the first 20 and tells the player the
    /// limit.
    /// </summary>
    [Fact]
    public void A_name_that_is_too_long_is_cut_when_it_is_entered()
    {
        Type("Twenty characters FC and more");
        Assert.Equal("Twenty characters FC", scene.nameInputField.Text);
        Assert.Equal(TextDataManager.Format("C_CREATECLUB_MESSAGE_INPUTNAME_MAX_OVER", 20), Dialog);
    }

    [Fact]
    public void The_field_leaves_out_what_cannot_be_drawn_and_names_it()
    {
        Settle();
        stage.Click(scene.nameInputField);
        // Five signs before "Köln" are tried and the four odd ones dropped, which leaves the 7
        // characters of "FC Köln". The twenty n's then fill the field to its maximum length and
        // the surplus is lost.
        stage.World.Input.Type("FC 한\u3164\u2800\u0301Köln" + new string('n', 20));
        stage.Wait();
        Assert.Equal("FC Köln".PadRight(ClubNameRules.MaxLength, 'n'), scene.nameInputField.Text);
        var field = (ClubNameField)scene.nameInputField;
        Assert.Contains("U+D55C", field.Refusal);
        // Choosing a town sets a new name, and the old refusal text goes with it.
        Choose(scene.townChoice, 2);
        Assert.Equal("", field.Refusal);
        // An accent, a joiner, a wide blank, a sign of somebody's own, and a heart that anybody sees.
        foreach (var (sign, name) in new[]
            { ("\u0301", "U+0301"), ("\u200D", "U+200D"), ("\u3000", "U+3000"), ("\uE000", "U+E000"), ("❤\uFE0F", "“❤”") })
        {
            // Each sign is typed on its own. The blanks around the expected name make sure it
            // stands as a word of its own in the refusal: a code point for signs that show nothing
            // by themselves, the sign itself for the heart.
            stage.Click(scene.nameInputField);
            stage.World.Input.Type(sign);
            stage.Wait();
            Assert.Contains($" {name} ", field.Refusal);
        }
    }

    [Fact]
    public void Every_sign_that_a_name_may_have_can_be_drawn()
    {
        // The range ends at U+D7FF because the Rune constructor throws on the surrogates that
        // follow. Signs beyond them are not covered here.
        var signs = Enumerable.Range(0, 0xD800).Select(code => new System.Text.Rune(code)).Where(ClubNameRules.Takes);
        // Joining the signs that the font lacks makes a failure print them instead of just saying
        // false.
        Assert.Equal("", string.Concat(signs.Where(sign => !Fonts.Get("Kanit").CanDraw(sign.ToString()))));
    }

    [Fact]
    public void The_keyboard_alone_leads_through_all_panels_and_back_to_the_form_as_it_was_left()
    {
        // One Down in the area list ends at index 1; Down, Down, Up in the town list ends there
        // too. The last Tab reaches the name field, so typing can follow without a click.
        Keys(Key.Tab, Key.Enter, Key.Down, Key.Enter, Key.Tab, Key.Enter, Key.Down, Key.Down, Key.Up, Key.Enter, Key.Tab);
        Assert.Equal((1, 1), (scene.areaChoice.list!.SelectedItem!.Index, scene.townChoice.list!.SelectedItem!.Index));
        stage.World.Input.Type("My Own");
        // Enter accepts the name, End, Home, Right settles on uniform 1, Enter goes on, two Rights
        // reach emblem 2, and the last Enter opens panel 3.
        Keys(Key.Enter, Key.End, Key.Home, Key.Right, Key.Enter, Key.Right, Key.Right, Key.Enter);
        Assert.Equal((3, 1, 2), (scene.panelManager.CurrentIndex, scene.uniformviewList.index, scene.emblemCoverFlowList.SelectIndex));
        // Enter asks for confirmation. The first Escape closes that question and the other three
        // step back from panel 3 to 0, where the typed name must still stand.
        Keys(Key.Enter, Key.Escape, Key.Escape, Key.Escape, Key.Escape);
        Assert.Equal((0, "My Own", null), (scene.panelManager.CurrentIndex, scene.nameInputField.Text, Dialog));
        Assert.False(scene.areaChoice.list.Object.IsActive || scene.townChoice.list.Object.IsActive);
        Assert.Empty(stage.Errors);

        // The wait after each key lets a panel or dialog finish its change before the next key
        // arrives.
        void Keys(params Key[] keys)
        {
            foreach (var key in keys)
            {
                stage.Press(key);
                stage.Wait(.6f);
            }
        }
    }

    /// <summary>
    /// Settle leaves the proposed name in the field, and deciding on it raises a question: No stays
    /// on panel 0, Yes moves to 1. A name typed by hand goes on without being asked about, as the
    /// double click test relies on.
    /// </summary>
    [Fact]
    public void The_proposed_name_is_kept_only_when_the_player_says_so()
    {
        Settle();
        scene.OnButtonClickPanelNameDecide();
        Press("C_COMMON_BUTTON_NO");
        Assert.Equal(0, scene.panelManager.CurrentIndex);
        scene.OnButtonClickPanelNameDecide();
        Press("C_COMMON_BUTTON_YES");
        Assert.Equal(1, scene.panelManager.CurrentIndex);
    }

    [Fact]
    public void A_double_click_leads_on_by_one_panel()
    {
        Settle();
        Type("My Own");
        scene.OnButtonClickPanelNameDecide();
        stage.Wait(1);
        // The button is picked by whether a touch can reach it, because the text id alone does not
        // say which panel it belongs to.
        var next = stage.World.FindAll<LabelButton>()
            .First(button => button.textId == "C_CREATECLUB_BUTTON_NEXT" && stage.World.Touches.CanReach(button));
        // Both clicks hit the same button .2 seconds apart. Starting from panel 1, the result must
        // be 2 and not 3.
        stage.Click(next);
        stage.Wait(.2f);
        stage.Click(next);
        stage.Wait(1);
        Assert.Equal(2, scene.panelManager.CurrentIndex);
    }

    [Fact]
    public void What_was_chosen_is_founded_and_a_refused_name_leads_back()
    {
        Settle();
        // Kept for the end: after the server refuses "My Own", the form must show this proposal
        // again.
        var proposal = scene.nameInputField.Text;
        Type("My Own");
        scene.OnButtonClickPanelNameDecide();
        stage.Wait(.5f);
        scene.uniformviewList.Step(1);
        stage.Wait(2);
        scene.OnButtonClickPanelUniformDecide();
        stage.Wait(.3f);
        scene.emblemCoverFlowList.SelectIndex = 2;
        stage.Wait(.3f);
        scene.OnButtonClickPanelEmblemDecide();
        stage.Wait(.5f);
        // The reply arrives as a normal HTTP 200; the refusal lies in its result code.
        answer = (int)StatusCode.NOT_SUPPORTED_CHARACTER;
        scene.OnButtonClickPanelConfirmDecide();
        stage.World.Find<SystemDialog>()!.OnButtonClickYes();
        stage.Wait(.9f);
        // Assert.Single also proves that confirming sent one request and no more. The ids are
        // compared with the second uniform set and the third emblem, which match the indices 1 and
        // 2 chosen above.
        Assert.Contains("\"club_name\":\"My Own\"", Assert.Single(calls));
        Assert.Contains($"\"emblem_id\":{EmblemDataManager.MakeListForCreateClub()[2].id}", calls[0]);
        Assert.Contains($"\"shirt_item_id\":{UniformSetDataManager.AllDataToArray()[1].field_shirt_item_id}", calls[0]);
        Assert.Equal(TextDataManager.Change("C_NAME_ERROR_SIGNUP"), Dialog);
        Press("C_COMMON_BUTTON_OK");
        Assert.Equal((0, proposal), (scene.panelManager.CurrentIndex, scene.nameInputField.Text));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Answers at once with a finished task, so no test has to release a reply. A call without a
    /// body is noted as an empty string.
    /// </summary>
    Task<HttpReply> IHttp.Send(HttpCall call)
    {
        calls.Add(System.Text.Encoding.UTF8.GetString(call.Body ?? []));
        return Task.FromResult(new HttpReply(200, $$"""{"time":"20250101 120000","gmt_offset":"0","result_code":{{answer}}}"""));
    }

    /// <summary>
    /// Checks the text while the dialog is open, closes it, and then makes sure the form did not
    /// move on.
    /// </summary>
    private void AssertRefused(string text)
    {
        scene.OnButtonClickPanelNameDecide();
        Assert.Equal(TextDataManager.Change(text), Dialog);
        Press("C_COMMON_BUTTON_OK");
        Assert.Equal(0, scene.panelManager.CurrentIndex);
    }

    /// <summary>
    /// The area must come first, because choosing an area takes the town away.
    /// </summary>
    private void Settle()
    {
        Choose(scene.areaChoice, 1);
        Choose(scene.townChoice, 1);
    }

    /// <summary>
    /// Numbers count from 1 while list items count from 0. The button click comes before the list
    /// is used, as a player would open it.
    /// </summary>
    private void Choose(Choice choice, int number)
    {
        choice.OnButtonClick();
        choice.list!.GetItem(number - 1).Click();
        stage.Wait(.2f);
    }

    /// <summary>
    /// Setting the text skips the keyboard, so the input handler is called by hand to apply the
    /// rules for an entered name.
    /// </summary>
    private void Type(string text)
    {
        scene.nameInputField.Text = text;
        scene.OnFieldInputPanelName();
    }

    /// <summary>
    /// Waits on both sides: first for the dialog to be ready, then for it to close. First throws if
    /// no button carries the text id, which fails the test.
    /// </summary>
    private void Press(string text)
    {
        stage.Wait(.3f);
        stage.World.FindAll<LabelButton>().First(button => button.textId == text).Click();
        stage.Wait(.4f);
    }
}
