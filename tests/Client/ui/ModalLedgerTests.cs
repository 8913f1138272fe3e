/*
 * Runs thousands of random steps that take and release reasons for blocking input, then checks
 * that nothing is left. The debts that the test took itself are paid back from the owed stack, and
 * the remaining dialogs are answered with Enter. The modal count, the busy mark, the Escape
 * handler and a real click must then all show that input is free.
 */
using Zel.Engine;
using static Zel.SystemDialog;

namespace Zel.Tests;

/// <summary>One reason that is never taken back would lock the game, so a long random walk must end with none.</summary>
public class ModalLedgerTests
{
    private readonly GameStage stage = new();
    private readonly Stack<Action> owed = new();
    /// <summary>
    /// The fixed seed repeats the same walk on each run. Steps, waits and failures draw from this
    /// one sequence, so adding a step or a draw changes the walk that follows.
    /// </summary>
    private readonly Random random = new(5);
    private int callsThatFailed;

    [Fact]
    public void After_any_mix_of_dialogs_popups_lists_errors_and_resets_input_is_free()
    {
        stage.World.Catalogue.AddLevel("Other", () => []);
        // The steps run in any order, so those that need a certain state test for it themselves: a
        // debt is paid only if one is owed, and the limit starts only if none is on.
        Action[] steps =
        [
            () => DialogManager.Instance.CallAppliDialog("Really?", AppearanceType.Confirm, ButtonType.YesNo, (_, _) => MayFail()),
            () => DialogManager.Instance.CallSystemDialog("Lost", AppearanceType.Error, ButtonType.Ok, (_, _) => MayFail()),
            () => Assert.Throws<FormatException>(() => DialogManager.Instance.CallDefaulSuccesseDialog("#%$ie#")),
            () => PopupManager.Instance.ShowMessage(MessagePopup.POPUP_TYPE.YES_NO, "A", "B", MayFail, MayFail),
            () => stage.World.Find<Popup>()?.Object.Destroy(),
            () => stage.World.Find<SystemDialog>()?.Object.Destroy(),
            () => Owe(DialogManager.Instance.AddModal, DialogManager.Instance.SubModal),
            () => Owe(DialogManager.Instance.AddNetworkAccess, DialogManager.Instance.SubNetworkAccess),
            () => { if (owed.Count > 0) owed.Pop()(); },
            BuildList,
            () => stage.Press(Key.Escape),
            () => stage.Press(Key.Enter),
            () => { if (!DialogManager.Instance.IsUiLimit) DialogManager.Instance.StartUiLimit((SceneObject?)null); },
            DialogManager.Instance.ForceDisableNetworkAccess,
            DialogManager.Instance.DestroyAppliDialog,
            () => stage.World.LoadLevel("Other"),
        ];
        for (var i = 0; i < 3000; i++)
        {
            steps[random.Next(steps.Length)]();
            // Waits last 0 to 3 frames, so a step often meets dialogs or lists that are still
            // opening, closing or being built.
            stage.Wait(random.Next(4) * GameStage.Frame);
        }

        while (owed.Count > 0) owed.Pop()();
        // The limit has no entry in the stack and must be ended separately. Debts may be paid
        // after a forced reset or a level change, and the count must still end at exactly 0, not
        // below.
        if (DialogManager.Instance.IsUiLimit) DialogManager.Instance.EndUiLimit();
        for (var i = 0; i < 50; i++)
        {
            stage.Press(Key.Enter);
            stage.Wait(.5f);
        }
        stage.Wait(1);
        Assert.Equal((0, false), (DialogManager.Instance.CountModal, DialogManager.Instance.IsNetworkAccess));
        Assert.True(EscapeHandler.Instance.IsEmpty());
        Assert.All(stage.Errors, error => Assert.Contains("oops", error));
        // Each callback that throws must be recorded once. A higher count would mean a failure was
        // reported twice, a lower one that it was swallowed.
        Assert.Equal(callsThatFailed, stage.Errors.Count);
        var play = stage.AddButton();
        Assert.True(stage.Click(play.Button));
        Assert.Equal(1, play.Clicks);
    }

    private void MayFail()
    {
        if (random.Next(2) == 0) return;
        callsThatFailed++;
        throw new("oops");
    }

    /// <summary>
    /// Takes a reason at once and keeps the action that returns it. The stack pays the latest debt
    /// first.
    /// </summary>
    private void Owe(Action take, Action giveBack)
    {
        take();
        owed.Push(giveBack);
    }

    /// <summary>A screen raises the busy mark, and the list takes it back when its rows stand or one of them fails.</summary>
    private void BuildList()
    {
        var rows = new Rows { Test = this };
        stage.World.Add(new("List") { Components = { new ScrollList { ViewSize = new(100, 100) }, rows } });
        DialogManager.Instance.AddNetworkAccess();
        rows.Run(rows.IEnumSetupList());
    }

    private sealed class Rows : ListGenerator
    {
        public Rows() => RowTemplate = () => new("Row") { Components = { new ListItem { Size = new(100, 20) } } };

        public required ModalLedgerTests Test { get; init; }

        protected override int GetListCount() => 3;

        protected override void SetListItem(ListItem item)
        {
            // Only one of the three rows can fail, about every second time, so the walk meets both
            // finished and broken lists.
            if (item.Index == 2) Test.MayFail();
        }
    }
}
