using Zel.Engine;
using Zel.Social;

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
        if (match.opponent_type == OpponentType.UserTeam) FD_UserDetailedInfoView.Open(guard, match.opponent_id);
        else if (!guard.IsBusy)
            FD_UserDetailedInfoView.Open(new(NpcClubDataManager.Get(match.opponent_id), FriendData.STATE.STATUS_NPC, null, false));
    }
}
