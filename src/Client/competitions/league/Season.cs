namespace Zel.Competitions;

/// <summary>Where a club stands in its league, and whom it meets next.</summary>
public sealed record Season(LeagueData League, LeagueMatchState Record)
{
    private const int PointsOfWin = 3;

    /// <summary>Null in the top league.</summary>
    public LeagueData? NextLeague => League.id < LeagueDataManager.Count ? LeagueDataManager.Get(League.id + 1) : null;

    public int Played => Record.win_cnt + Record.draw_cnt + Record.lose_cnt;

    public int gamePoints => PointsOfWin * Record.win_cnt + Record.draw_cnt;

    /// <summary>At least one: it is a match that lifts a club, even if its points would do already.</summary>
    public int neededWins => Math.Max((League.promotion_score - gamePoints + PointsOfWin - 1) / PointsOfWin, 1);

    /// <summary>The season opens at home, then home and away take turns.</summary>
    public bool isHomeGame => Played % 2 == 0;

    /// <summary>Matches from one club of the tables to the next.</summary>
    private int Round => League.user_match_cnt + 1;

    public static Season Of(int league, IReadOnlyDictionary<int, LeagueMatchState>? records) =>
        new(LeagueDataManager.Get(league), records?.GetValueOrDefault(league) ?? new(league));

    public OpponentType JudgeOpponentType() =>
        Played == 0 || (Round != 0 && Played % Round == 0) ? OpponentType.NpcTeam : OpponentType.UserTeam;

    /// <summary>The league's own clubs come in turn.</summary>
    public LeagueNpcMatchData GetNpcMatch()
    {
        var clubs = LeagueNpcMatchDataManager.MakeList(League.id);
        return clubs[Played == 0 ? 0 : Played / Round % clubs.Length];
    }

    public Entrant Announce(UserData club) => Entrant.Of(club, (Record.win_cnt, Record.draw_cnt, Record.lose_cnt));
}
