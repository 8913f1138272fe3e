namespace Zel.Competitions;

/// <summary>A club in the ranking of a round.</summary>
public sealed record CupPlace(UserData Club, CupStanding Standing, int LeagueRank)
{
    public static CupPlace Of<T>(RankingInfoBase<T> row, CupRound round) where T : CupResultBase =>
        new(row.user, CupStanding.Of(row.info, round) with { Rank = row.phase_ranking }, row.league_ranking);

    /// <summary>The ranking with the player's club in it. One that is still empty stays so, unless for a walkover.</summary>
    public static List<CupPlace> WithOwn(List<CupPlace> ranking, CupPlace own) =>
        ranking.Exists(place => place.Club.id == own.Club.id) || (ranking.Count == 0 && !own.Standing.IsWalkover)
            ? ranking
            : [.. ranking, own with { Standing = own.Standing with { Rank = CupStanding.RANK_OUT } }];

    /// <summary>How many rows stand above the border; 0 where none is drawn.</summary>
    public static int FindBorder(List<CupPlace> ranking, CupRound round) =>
        round.HasBorder ? Math.Max(ranking.FindIndex(place => !round.LetsThrough(place.Standing.Rank)), 0) : 0;
}
