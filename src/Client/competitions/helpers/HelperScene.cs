using Zel.Acquisition;
using Zel.Engine;
using static Zel.GameStateManager;

namespace Zel.Competitions;

/// <summary>
/// Where a player settles whose footballers he borrows, and whom he lends. The server keeps both; nothing is handed back.
/// </summary>
public abstract class HelperScene : Component
{
    protected HelperScene(HelperKind kind) => (Kind, Guard, Choice, Dispatch) = (kind, new(this), new(this), new(this));

    public enum State
    {
        NONE,
        FRIEND_SELECT,

        /// <summary>The helpers that were chosen by hand, before they are saved.</summary>
        FRIEND_DECI,
        DISPATCH,
    }

    public State Current { get; private set; }

    /// <summary>The night cup leads here too, but takes no helpers.</summary>
    internal bool IsFromNightCup { get; } = PrevScene == GameScene.NightRepresentationGame;

    internal HelperKind Kind { get; }
    internal RequestGuard Guard { get; }
    internal HelperChoice Choice { get; }
    internal HelperDispatch Dispatch { get; }
    internal HelperPage Page { get; set; } = null!;

    /// <summary>One step back: from the chosen helpers to all, else to the top page.</summary>
    public void OnClickBackButton()
    {
        if (Guard.IsBusy) return;
        if (Current == State.FRIEND_DECI) Choice.BackFriendSelect();
        else GotoScene(GameScene.Top);
    }

    public void Decide()
    {
        if (Guard.IsBusy) return;
        if (Current == State.DISPATCH) Dispatch.onClickDisPatchPlayerDeci();
        else Choice.onClickPlayerDeci();
    }

    internal void ClickTab(RepresentationType tab)
    {
        var panel = PanelOf(tab);
        if (tab == RepresentationType.TOP) Kind.GoToCompetition();
        else if (!Guard.IsBusy && panel != Current)
        {
            Sound.PlaySe(ItemConstants.SE_ITEM_TAB_CHANGE);
            Load(panel);
        }
        // A tab that led nowhere gives the mark back.
        if (!World.IsLoadingLevel) Page.Show(Current);
    }

    internal void BringIn(State panel) => Page.Show(Current = panel);

    /// <summary>Reads the panel anew from the server; what was not saved is dropped.</summary>
    internal void Load(State panel)
    {
        Page.Clear();
        BringIn(panel);
        if (panel == State.DISPATCH) Dispatch.GetDispatchPlayer();
        else Choice.MoveFriendSelect();
    }

    /// <summary>A list did not come: in its place stands the way to ask again.</summary>
    internal void ShowTrouble(ListPane list, Action again)
    {
        list.Empty.SayFailure(again);
        list.Show<int>([], _ => null!);
    }

    protected override void OnStart() => Load(PanelOf(Kind.Entry));

    private static State PanelOf(RepresentationType tab) => tab == RepresentationType.FRIENDSELECT ? State.FRIEND_SELECT : State.DISPATCH;
}

public sealed class RepresentationFriendSelectScene() : HelperScene(HelperKind.Cup);

public sealed class LegendMissionFriendSelectScene() : HelperScene(HelperKind.Legend);
