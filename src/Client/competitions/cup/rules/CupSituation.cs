namespace Zel.Competitions;

/// <summary>What the server last told of a series of cups: the rounds around this moment, and the club's results.</summary>
public sealed record CupSituation(
    CupRound? Current, CupRound? Next, CupResultBase nowCupResult, CupResultBase previousCupResult, int league_ranking)
{
    /// <summary>In the current round.</summary>
    public CupStanding Standing => Current is null ? new() : CupStanding.Of(nowCupResult, Current);

    /// <summary>The club's result in the cup that is under way. In the night between two rounds that is the previous one.</summary>
    public CupResultBase Ongoing => Current is null && Next?.Cup == previousCupResult.cup_number ? previousCupResult : nowCupResult;

    /// <summary>The cup whose prizes are on show, 0 for none.</summary>
    public int ShowcaseCup => nowCupResult.cup_number != 0 ? nowCupResult.cup_number : Next?.Cup ?? 0;
}
