using Zel.Engine;
using Zel.Network;

namespace Zel.Footballers;

/// <summary>The last league matches. A click on one opens the opponent above the list, which stays as it is.</summary>
public sealed class ST_RecordHistoryView : Component
{
    private readonly RequestGuard guard;

    public ST_RecordHistoryView() => guard = new(this);

    public required ListPane historyList { get; init; }

    public void SetupView(IEnumerable<LeagueMatchHistory> entries) =>
        historyList.Show(entries, match => ST_RecordHistoryPanel.Create(match, () => ClickHistoryPanel(match)));

    private void ClickHistoryPanel(LeagueMatchHistory match)
    {
        if (match.opponent_type == OpponentType.UserTeam)
            guard.Fetch(done => new MessageGetUser(done, match.opponent_id, null), reply => OpenDetail(Describe(reply)));
        else if (!guard.IsBusy) OpenDetail(new(NpcClubDataManager.Get(match.opponent_id), FriendData.STATE.STATUS_NPC, null, false));
    }

    private static FriendData Describe(MessageGetUser reply) =>
        new(reply.UserData!, reply.FriendStatus == 0 ? FriendData.STATE.STATUS_INITIAL : (FriendData.STATE)reply.FriendStatus, null, false);

    private static void OpenDetail(FriendData opponent) => SceneDoor.TellClosed(opponent.userData.club_name);
}
