using Zel.Engine;
using Zel.Home;

namespace Zel.Social;

/// <summary>Leads a new player through his first in-box, row by row, and then to the board of missions.</summary>
internal sealed class InBoxGuide(InBoxScene scene)
{
    /// <summary>What waits after the founding: presents of the first lessons, and the first day's bonus.</summary>
    private const int FirstGifts = 3;

    private InBoxListItem? InboxObject;

    /// <summary>The open dialog tells that a row was collected.</summary>
    public bool IsResultShown { get; set; }

    private ScrollList Rows => scene.mInBoxListPanel.List.List;

    public void Update()
    {
        if (!GameStateManager.IsFirstBonus) return;
        var dialogs = DialogManager.Instance;
        if (InboxObject is null)
        {
            if (dialogs.IsModal || TutorialManager.IsExec() || Rows is not { IsWorking: true, Count: > 0 }) return;
            // Whoever has played before he comes here has more waiting. He knows his way, and the hand would hold him for long.
            if (Rows.Count > FirstGifts) GameStateManager.IsFirstBonus = false;
            else Mark(Rows.GetItem(0).Object);
        }
        // A row that can't simply be collected would keep the mask on for good.
        else if (!InboxObject.IsAlive || dialogs.IsExistSystemDialog || (dialogs.IsExistAppliDialo && !IsResultShown))
        {
            Unmark();
            GameStateManager.IsFirstBonus = false;
        }
    }

    /// <summary>A collected row has gone. True when it was the last one, and the board has taken over.</summary>
    public bool GoOn(bool isPageEmpty)
    {
        IsResultShown = false;
        if (InboxObject is null) return false;
        Unmark();
        if (!isPageEmpty) return false;
        GameStateManager.IsFirstBonus = false;
        if (GameConstantDataManager.GetConstantData("ENABLE_TUTORIAL2") is not { intValue: 1 }) return false;
        MissionBoard.StartScene(scene.getNextInBoxItemList);
        return true;
    }

    private void Mark(SceneObject row)
    {
        var tutorial = TutorialManager.GetInstance();
        InboxObject = row.Get<InBoxListItem>()!;
        tutorial.MaskScreen(row, icon: false);
        tutorial.SetPushIcon(InboxObject.mButton.Object);
        tutorial.ScreenLimit(InboxObject.mSaleButton?.Object);
        tutorial.ScreenLimit(InboxObject.mPresentButton?.Object);
    }

    private void Unmark()
    {
        var tutorial = TutorialManager.GetInstance();
        InboxObject = null;
        tutorial.ResetScreenLimit();
        tutorial.ResetMask();
    }
}
