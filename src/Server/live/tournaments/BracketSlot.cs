using Zel.Network;

namespace Zel.Server;

/// <summary>A club in one round of a tournament, with the match that it plays there.</summary>
internal sealed class BracketSlot
{
    public int id, room_id, number;
    public OpponentType kind;

    /// <summary>A club's user id, or a row of the league's matches against clubs of the tables.</summary>
    public int entrant_id;

    public MatchState state;

    /// <summary>The score of its own match; null until that is saved.</summary>
    public int? goals, conceded;

    public long deadline;
    public int rematches;

    /// <summary>It lost because the deadline passed.</summary>
    public bool is_late;

    /// <summary>It has been given back a match that broke off, which happens once in a pair.</summary>
    public bool has_broken_off;

    public bool IsPlaying => state is MatchState.Playing or MatchState.PlayingInRematch;

    public bool IsOut => state is MatchState.Quit or MatchState.Lost;

    public bool IsDecided => IsOut || state == MatchState.Won;

    public NpcClubData? TableClub =>
        kind == OpponentType.NpcTeam ? NpcClubDataManager.Get(LeagueNpcMatchDataManager.Get(entrant_id).npc_club_id) : null;

    public bool Holds(int userId) => kind == OpponentType.UserTeam && entrant_id == userId;

    /// <summary>Whether a match against such a club is one against this slot.</summary>
    public bool IsNamed(OpponentType type, int clubId) => type == kind && clubId == (TableClub?.id ?? entrant_id);

    public void KickOff() => state = rematches > 0 ? MatchState.PlayingInRematch : MatchState.Playing;
}
