using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The second page of a new room: its stake, and what its matches cost.</summary>
public sealed class RtmPanelBetItem : RtmPanel
{
    private const int Choices = 6;

    private RealtimeMatchBetItemsData[] offered = [];
    private TabBar? stakes;

    /// <summary>Where the choice stands. It is made anew each time: every regulation has stakes of its own.</summary>
    public required SceneObject StakesAnchor { get; init; }

    public required Label labelBetItemCount { get; init; }
    public required Label labelPossessionItemCount { get; init; }
    public required Label labelOneMatchCost { get; init; }
    public required Label labelAllMatchCost { get; init; }

    public override void SetUpPanel()
    {
        offered =
        [
            .. Enumerable.Range(1, Choices)
                .Select(row => RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetRow(Info.regulationType, row))
                .OfType<RealtimeMatchBetItemsData>(),
        ];
        Info.betItemCount = offered.FirstOrDefault()?.bet_item_cnt ?? 0;
        stakes?.Object.Destroy();
        stakes = BetItemLayout.CreateChoice(offered, OnClickBet);
        StakesAnchor.Children.Add(Piece.At(0, 0, -1, stakes));
        labelPossessionItemCount.Text =
            TextDataManager.Change("C_REALTIME_MATCH_BET_ITEM_POSSESSION_COUNT") + GameStateManager.HaveItemStack(LiveRules.Coin);
        calcShowMatchCost();
        Hold();
    }

    public void OnClickNext() => Push(() =>
    {
        var entrance = new RoomEntrance(Scene, Guard);
        if (Club.max_match_point < Info.matchCost) RtmDialogs.Warn("C_REALTIME_MATCH_BET_ITEM_WARNING_MESSAGE_7");
        else if (Info.isPrivate && RtmSwitches.MayHostWatch) entrance.AskAndCreateRoom();
        else entrance.CreateRoom(isPlaying: true);
    });

    public override void OnClickBack() => Push(() => Scene.BringIn(PanelId.Panel_Regulation));

    private void OnClickBet(int tab)
    {
        Push(() => Info.betItemCount = offered[tab].bet_item_cnt);
        calcShowMatchCost();
    }

    private void calcShowMatchCost()
    {
        var rounds = (int)BracketPlan.TypeOf(Info.teamCount);
        stakes!.Selected = Math.Max(0, Array.FindIndex(offered, row => row.bet_item_cnt == Info.betItemCount));
        labelBetItemCount.Text = $"{Info.betItemCount}";
        (labelOneMatchCost.Text, labelAllMatchCost.Text) = ($"- {Info.matchCost}", $"- {rounds * Info.matchCost}");
    }
}
