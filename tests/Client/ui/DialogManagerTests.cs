/*
 * Puts the shared DialogManager through what can cover the screen: dialogs, running requests,
 * plain modal reasons and touch limits. They meet in the count of modal reasons and in the masks,
 * so the tests read CountModal or IsModal and try whether a button can still be reached. The stage
 * field comes before the manager field and is therefore built first. Dialog callbacks write to one
 * log, which shows their order.
 */
using Zel.Engine;
using static Zel.SystemDialog;

namespace Zel.Tests;

public class DialogManagerTests
{
    private readonly GameStage stage = new();
    private readonly DialogManager manager = DialogManager.Instance;
    private readonly List<string> log = [];

    [Fact]
    public void A_second_dialog_of_a_kind_is_refused_and_an_error_comes_above_the_first()
    {
        manager.ForceOffset = new(0, 180, 0);
        var first = manager.CallAppliDialog("First", AppearanceType.Infomation, ButtonType.Ok, Log("first"));
        // The offset is put back at once, so it raises only the first dialog, by 180.
        manager.ForceOffset = default;
        // The refused call still returns a dialog that can be given a label, so callers need no
        // check. It adds nothing to the count, and "second" stays out of the log.
        manager.CallAppliDialog("Second", AppearanceType.Infomation, ButtonType.Ok, Log("second")).SetButtonLabel(Result.Ok, "Late");
        Assert.Equal(1, manager.CountModal);
        var error = manager.CallSystemDialog("Error", AppearanceType.Error, ButtonType.Ok, Log("error"));
        var mask = manager.objectScreenMaskAppli.Position.Z;
        // A smaller Z is nearer to the player: 70 before the application mask puts the error in
        // front of the first dialog, which stands 30 before it.
        Assert.Equal((mask - 30, mask - 70), (first.Object.Position.Z, error.Object.Position.Z));
        stage.Wait(1);
        // The first dialog is still open but lies behind the error's mask. It answers only after
        // the error has gone, when its own mask is still up.
        Assert.False(stage.Click(first.GetButton(Result.Ok).Button));
        Assert.True(stage.Click(error.GetButton(Result.Ok).Button));
        Assert.True(manager.objectScreenMaskAppli.IsActive);
        Assert.False(manager.objectScreenMaskSystem.IsActive);
        Assert.True(stage.Click(first.GetButton(Result.Ok).Button));
        Assert.Equal(["error 0", "first 0"], log);
        Assert.False(manager.IsModal);
    }

    [Fact]
    public void A_request_covers_a_dialog_until_it_ends()
    {
        var dialog = manager.CallDefaulSuccesseDialog("Saved");
        stage.Wait(1);
        manager.AddNetworkAccess();
        Assert.Equal((2, true), (manager.CountModal, manager.objectMarkNetworkAccess.IsActive));
        Assert.False(stage.Click(dialog.GetButton(Result.Ok).Button));
        stage.Press(Key.Escape);
        Assert.True(manager.IsExistAppliDialo);
        manager.SubNetworkAccess();
        // One release too many for a request is ignored, and the count stays at 1 for the open
        // dialog. SubModal is stricter and throws below zero.
        manager.SubNetworkAccess();
        Assert.Equal((1, false), (manager.CountModal, manager.objectMarkNetworkAccess.IsActive));
        Assert.True(stage.Click(dialog.GetButton(Result.Ok).Button));
    }

    [Theory]
    [InlineData(.25f, 1)]
    [InlineData(.05f, 0)]
    public void Requests_one_after_the_other_are_one_wait_unless_each_is_over_at_once(float seconds, float shown)
    {
        manager.AddNetworkAccess();
        for (var request = 0; request < 8; request++)
        {
            stage.Wait(seconds);
            // The next request begins in the same frame in which the last one ends. Eight of .25
            // seconds therefore count as one wait and the mark is fully seen, while eight of .05
            // seconds leave it at 0.
            manager.SubNetworkAccess();
            manager.AddNetworkAccess();
        }
        var mark = manager.objectMarkNetworkAccess.Get<Opacity>()!;
        Assert.Equal(shown, mark.Value);
        manager.SubNetworkAccess();
        // A single frame without a request ends the wait, so the mark of the next request starts
        // from 0 again.
        stage.Wait();
        manager.AddNetworkAccess();
        Assert.Equal(0, mark.Value);
    }

    [Fact]
    public void The_caller_may_open_the_next_dialog_in_the_same_place_and_may_fail()
    {
        // The callback of "One" opens "Two" while "One" is closing, so the place must already be
        // free or "Two" would be refused as a second dialog of its kind.
        manager.CallDefaulSuccesseDialog("One", (_, _) => manager.CallDefaulSuccesseDialog("Two", (_, _) => throw new("oops")));
        stage.Press(Key.Escape);
        Assert.True(manager.IsExistAppliDialo);
        stage.Press(Key.Escape);
        Assert.Contains("oops", Assert.Single(stage.Errors));
        // The callback of "Two" threw, yet the dialog has closed and given back its modal reason;
        // the error is reported once through the stage.
        Assert.False(manager.IsModal);
        Assert.Null(stage.World.Find<SystemDialog>());
    }

    /// <summary>
    /// The kind of dialog and its buttons must fit each other, errors do not go through
    /// CallAppliDialog, and a start tag in the text needs its end tag. Each breach throws with a
    /// message of its own.
    /// </summary>
    [Theory]
    [InlineData(AppearanceType.Warning, ButtonType.YesNo, "yes-no dialog wrong appearance type=Warning")]
    [InlineData(AppearanceType.Confirm, ButtonType.Ok, "not yes-no dialog wrong appearance type=Confirm")]
    [InlineData(AppearanceType.Error, ButtonType.Ok, "appli dialog wrong appearance type=Error")]
    [InlineData(AppearanceType.Tips, ButtonType.Ok, "wrong TAG start=#%$is# end=#%$ie# message=[half#%$is#]", "half#%$is#")]
    public void Misuse_is_told_and_leaves_nothing_behind(
        AppearanceType appearance, ButtonType buttons, string message, string text = "Hello")
    {
        var error = Assert.ThrowsAny<Exception>(() => manager.CallAppliDialog(text, appearance, buttons, null));
        Assert.Equal(message, error.Message);
        stage.Wait();
        Assert.False(manager.IsModal);
        // A refused call must not have counted itself or pushed a way out, or the screen and the
        // Escape key would stay taken by a dialog that is not there.
        Assert.True(EscapeHandler.Instance.IsEmpty());
    }

    [Fact]
    public void A_touch_limit_leaves_one_button_and_none_while_a_dialog_is_open()
    {
        var (chosen, other, raised) = (stage.AddButton(-200), stage.AddButton(200), stage.AddButton(-200, 200));
        raised.Button.Object.SetParent(chosen.Button.Object);
        // The child lies 50 below its parent, clear of its 40 high face, and 5 nearer to the
        // player. It is there to show that a nearer child of the chosen button does not stick out
        // through the mask of a dialog.
        raised.Button.Object.LocalPosition = new(0, -50, -5);
        manager.StartUiLimit(chosen.Button.Object);
        Assert.True(stage.Click(chosen.Button));
        Assert.False(stage.Click(other.Button));
        manager.CallDefaulSuccesseDialog("Well done");
        Assert.False(stage.Click(chosen.Button));
        Assert.False(stage.Click(raised.Button));
        stage.Press(Key.Escape);
        Assert.True(stage.Click(chosen.Button));
        manager.EndUiLimit();
        // The end of the limit gives the button back its depth of 0 and its standard layer, and
        // frees the others. A second end has no limit to close and throws.
        Assert.Equal((0f, GameLayers.Standard), (chosen.Button.Object.Position.Z, chosen.Button.Object.Layer));
        Assert.True(stage.Click(other.Button));
        Assert.Throws<InvalidOperationException>(manager.EndUiLimit);
    }

    [Fact]
    public void After_a_dialog_the_keyboard_is_where_it_was()
    {
        var asked = stage.AddButton();
        // The first Tab puts the focus on the screen's button. The second moves within the dialog,
        // where Enter closes it, and the focus must then return to the first.
        stage.Press(Key.Tab);
        manager.CallDefaultYesNoDialog("Sure?", null);
        stage.Press(Key.Tab);
        stage.Press(Key.Enter);
        Assert.Same(asked.Button, stage.World.Focus.Current);
    }

    [Fact]
    public void Reasons_from_before_a_forced_reset_release_as_nothing()
    {
        manager.AddModal();
        manager.CallDefaulSuccesseDialog("Open when the session ends");
        manager.ForceDisableNetworkAccess();
        manager.DestroyAppliDialog();
        // The forced calls have already cleared the count, so this late release of the AddModal
        // above is swallowed and leaves 0. No earlier reason is left for the next one, which
        // throws with -1.
        manager.SubModal();
        Assert.Equal(0, manager.CountModal);
        Assert.Equal("DialogManager#SubModal wrong count=-1", Assert.Throws<InvalidOperationException>(manager.SubModal).Message);
    }

    private Dialog.Callback Log(string name) => (_, result) => log.Add($"{name} {result}");
}
