namespace Zel.Competitions;

/// <summary>A round that is over and that the player has yet to hear of.</summary>
/// <param name="Rank">Or <see cref="CupStanding.RANK_WIN_BY_DEFAULT"/>.</param>
public sealed record UnseenResult(CupRound Round, int Rank)
{
    /// <summary>Of a past cup only the last round that the club reached is told, and none before one that was seen.</summary>
    /// <param name="settled">The rounds that the server has closed, in their order.</param>
    public static UnseenResult? InPrevious(CupResultBase result, IEnumerable<CupRound> settled) =>
        FirstPlayed(result, settled.Reverse().TakeWhile(round => !CupStanding.Of(result, round).IsViewed));

    /// <inheritdoc cref="InPrevious" path="/param"/>
    public static UnseenResult? InCurrent(CupResultBase result, IEnumerable<CupRound> settled, CupRound? running, DateTime now) =>
        FirstPlayed(result, settled.TakeWhile(round => round.Id != running?.Id)
            .Where(round => !CupStanding.Of(result, round).IsViewed && round.End <= now));

    private static UnseenResult? FirstPlayed(CupResultBase result, IEnumerable<CupRound> rounds) => (
        from round in rounds
        let standing = CupStanding.Of(result, round)
        where standing.IsEntered && (standing.Played > 0 || standing.IsWalkover)
        select new UnseenResult(round, standing.Played > 0 ? standing.Rank : CupStanding.RANK_WIN_BY_DEFAULT)).FirstOrDefault();
}
