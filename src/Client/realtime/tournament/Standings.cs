using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A tournament at one moment, as it looks to the player's club.</summary>
public sealed class Standings(ResponseGetRealtimeMatchTournamentInfo reply, DateTime now)
{
    public TournamentTeamInfo?[] Slots { get; } = TournamentTeamInfo.Of(reply.realtime_match_tournament_info, now);

    public TournamentState State => reply.tournament_state;

    public int Phase => reply.current_phase;

    public bool IsInFinal => Phase == (int)reply.tournament_type;

    public bool IsRematch => reply.is_rematch == 1;

    public bool HasOpponent => reply.current_opponent_user != null || reply.npc_id > 0;

    /// <summary>The farthest slot that the club has reached; -1 when its player only watches.</summary>
    public int OwnIndex => Array.FindLastIndex(Slots, slot => slot is { Team.IsOwn: true });

    public TournamentTeamInfo? Own => Slots.ElementAtOrDefault(OwnIndex);

    /// <summary>-1 while the club has no opponent.</summary>
    public int OpponentIndex =>
        !HasOpponent ? -1 : Array.FindLastIndex(Slots, slot => slot != null && (reply.current_opponent_user is { } club
        ? slot.Team.Is(club.user!.id, OpponentType.UserTeam)
        : slot.Team.Is(reply.npc_id!.Value, OpponentType.NpcTeam)));

    public TournamentTeamInfo? Champion => Slots[BracketPlan.Champion(reply.tournament_type.Clubs())];

    /// <summary>The clubs that have staked.</summary>
    public int Staking => Slots.Take(BracketPlan.StartingSlots).Count(slot => slot?.Team.TeamType == OpponentType.UserTeam);

    /// <summary>What the club has won.</summary>
    /// <param name="terms">of the room's stake</param>
    public IEnumerable<(ItemData Item, int Count)> FindPrizes(RealtimeMatchBetItemsData terms)
    {
        var (coins, tickets) = LiveRules.GetPrize(
            terms, reply.tournament_type, Own is { canReward: true }, Champion is { Team.IsOwn: true }, Staking * terms.bet_item_cnt);
        if (coins > 0) yield return (ItemDataManager.Get(LiveRules.Coin), coins);
        if (tickets > 0) yield return (ItemDataManager.Get(LiveRules.Ticket), tickets);
    }

    /// <summary>The time for the club's own pair, or the longest wait for one; none when it has no more to play.</summary>
    public TimeSpan WaitTime => State != TournamentState.InProgress || Own is not { IsDecided: false } own ? default
        : Slots[BracketPlan.Partner(OwnIndex)] != null ? own.leftTime
        : TimeUntilFilled(BracketPlan.Partner(OwnIndex));

    private TimeSpan TimeUntilFilled(int slot)
    {
        if (slot < BracketPlan.StartingSlots) return default;
        var before = BracketPlan.Before(slot);
        return Slots[before]?.leftTime ?? new[] { before, before + 1 }.Max(TimeUntilFilled);
    }
}
