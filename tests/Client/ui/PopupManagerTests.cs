/*
 * Checks that popups keep the screen behind them out of reach and hand back clicks, keyboard focus
 * and the Escape key once they are gone. Tests open popups through the shared PopupManager, answer
 * them with keys or clicks, and then try a button on the stage behind. Others look at what a popup
 * draws: coloured words, skills and arrows for changed values.
 */
using Zel.Engine;

namespace Zel.Tests;

public class PopupManagerTests
{
    private readonly GameStage stage = new();
    private readonly PopupManager popups = PopupManager.Instance;
    private readonly List<string> log = [];

    [Fact]
    public void The_screen_is_out_of_reach_until_the_last_popup_is_closed()
    {
        var play = stage.AddButton();
        popups.ShowMessage(MessagePopup.POPUP_TYPE.YES_NO, "One", "?", () => log.Add("yes"), () => log.Add("no"));
        popups.ShowMessage(MessagePopup.POPUP_TYPE.OK, "Two", "!", () => log.Add("ok"));
        Assert.False(stage.Click(play.Button));
        stage.Press(Key.Escape);
        // Closing the upper popup must not free the screen while the lower one is still open.
        Assert.False(stage.Click(play.Button));
        stage.Press(Key.Escape);
        // Escape goes to the latest popup first. There it counts as ok, since that is the only
        // answer, and in the yes-or-no popup it counts as no.
        Assert.Equal(["ok", "no"], log);
        Assert.False(popups.isPopUpExist());
        // The second half of a double click would not count.
        stage.Wait(.5f);
        Assert.True(stage.Click(play.Button));
        Assert.Equal(1, play.Clicks);
    }

    [Fact]
    public void After_a_popup_the_keyboard_is_where_it_was()
    {
        var asked = stage.AddButton();
        stage.Press(Key.Tab);
        // The answer yes opens a second popup out of the callback of the first. The focus to
        // return to must survive this handover, so it ends on the button chosen before both.
        popups.ShowMessage(
            MessagePopup.POPUP_TYPE.YES_NO, "One", "?", () => popups.ShowMessage(MessagePopup.POPUP_TYPE.OK, "Two", "!"));
        stage.Press(Key.Tab);
        stage.Press(Key.Tab);
        stage.Press(Key.Enter);
        stage.Press(Key.Tab);
        stage.Press(Key.Escape);
        Assert.False(popups.isPopUpExist());
        Assert.Same(asked.Button, stage.World.Focus.Current);
    }

    [Fact]
    public void A_popup_that_goes_or_fails_without_a_word_gives_the_screen_back()
    {
        popups.ShowMessage(MessagePopup.POPUP_TYPE.OK, "Gone", "with its level");
        stage.World.Catalogue.AddLevel("Next", () => []);
        // The popup disappears with its level and gets no answer, yet its hold on the screen must
        // end.
        stage.World.LoadLevel("Next");
        stage.Wait();
        var play = stage.AddButton();
        // The callback throws while the popup closes. The stage records the error, and the popup
        // must still let go of the screen.
        popups.ShowMessage(MessagePopup.POPUP_TYPE.OK, "Failing", "caller", () => throw new("oops"));
        stage.Press(Key.Escape);
        // The prize does not exist, so building the popup itself fails. The exception reaches the
        // caller, and no block may be left from the half-made popup.
        Assert.Throws<KeyNotFoundException>(() => popups.ShowGachaPopup("Prizes", [new() { item_id = -5 }]));
        Assert.Contains("oops", Assert.Single(stage.Errors));
        Assert.True(stage.Click(play.Button));
        Assert.True(EscapeHandler.Instance.IsEmpty());
    }

    [Fact]
    public void The_game_may_colour_words_and_names_may_not()
    {
        // Neutralise puts an invisible word joiner after each "<", so a name with tags is drawn as
        // it was typed. The tags written by the game still split the text into coloured parts.
        var text = $"<color=red>Short of</color> {TextCode.Neutralise("<color=lime>Bob</color>")}";
        var popup = popups.ShowMessage(MessagePopup.POPUP_TYPE.OK, "<color=red>WARNING</color>", text);
        var parts = popup.GetAllInChildren<TextDrawing>().Where(drawing => drawing.Parts is not null).Select(drawing => drawing.Parts!);
        Assert.Equal(["WARNING", "Short of", " <\u2060color=lime>Bob<\u2060/color>"], parts.SelectMany(p => p).Select(part => part.Text));
    }

    [Fact]
    public void A_dialog_above_a_popup_can_be_answered()
    {
        popups.ShowMessage(MessagePopup.POPUP_TYPE.OK, "Popup", "below");
        var dialog = DialogManager.Instance.CallDefaultFailureDialog("Above");
        stage.Wait(1);
        Assert.True(stage.Click(dialog.GetButton(SystemDialog.Result.Ok).Button));
        // IsModal turns false although the popup is still open, so popups are not counted there.
        Assert.False(DialogManager.Instance.IsModal);
        Assert.True(popups.isPopUpExist());
    }

    /// <summary>
    /// An unknown type yields null, not an exception, and callers have to check for it.
    /// </summary>
    [Fact]
    public void Types_without_a_popup_have_no_template() => Assert.Null(popups.getPopupTemplate<Popup>((PopupManager.POPUP_TYPE)9));

    [Fact]
    public void A_footballer_shows_only_what_he_has_and_what_changes()
    {
        // This man has a first skill and no third, while the second is left open. Changes
        // therefore expects one or two skill entries.
        var before = PcFootballerDataManager.AllData.First(
            f => f is { position_id: FootballerPositionType.FW, skill_id1: not 0, skill_id3: 0 });
        Assert.Equal(0, Changes(before, null));
        // All values are copied except speed, because a value left out would be 0 and add an arrow
        // of its own.
        var after = new PcFootballerData
        {
            position_id = before.position_id, skill_id1 = before.skill_id1, skill_id2 = before.skill_id2,
            kick = before.kick, heading = before.heading, speed = before.speed + 3, toughness = before.toughness,
            finish = before.finish, assist = before.assist, control = before.control, defense = before.defense,
            strategy = before.strategy, stamina = before.stamina, jump = before.jump, saving = before.saving,
        };
        // His speed and with it his power.
        Assert.Equal(2, Changes(before, after));

        // Counts the arrows in the popup, one for each value that differs. Without a next
        // footballer there is nothing to compare, hence 0.
        int Changes(PcFootballerData data, PcFootballerData? next)
        {
            var popup = popups.ShowFootballerDetail(data, next);
            stage.Wait();
            Assert.Equal(data.skill_id2 == 0 ? 1 : 2, popup.Children.Count(c => c.Name == "Skill"));
            var arrows = popup.GetAllInChildren<Icon>().Count(icon => icon.Symbol == "arrow-right");
            popups.HidePopup(popup);
            return arrows;
        }
    }
}
