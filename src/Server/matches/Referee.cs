using Zel.Network;

namespace Zel.Server;

/// <summary>Believes clients only what can have happened in a match.</summary>
internal static class Referee
{
    /// <summary>Each half has five chances, and none brings more than one goal.</summary>
    private const int MostGoals = 10;

    /// <summary>The eleven and the bench.</summary>
    private const int MostFootballers = 16;

    /// <summary>Duels and skills that a whole side learns from in a match. Among 400,000 matches none had more than 47.</summary>
    private const int MostActions = 80;

    /// <summary>Those of one man. Among 300,000 sides no man had more than 14.</summary>
    private const int MostActionsOfOne = 25;

    /// <param name="own">the footballers of the club</param>
    /// <param name="prize">experience that each gets for the result alone</param>
    /// <param name="lesson">experience for a duel won or a skill shown</param>
    /// <param name="lenders">whose men may have scored too</param>
    public static void Check(MatchResultParameter match, Dictionary<long, OwnedFootballerData> own, int prize, int lesson, Lenders? lenders)
    {
        var (learned, scorer) = (match.experiences, (match as ScoredMatchParameter)?.user_scorer_footballer_id ?? 0);
        var isPossible = match is { user_score: >= 0 and <= MostGoals, opponent_score: >= 0 and <= MostGoals }
            && match.user_score + match.opponent_score <= MostGoals
            && (match.user_score == 0 || match is not ScoredMatchParameter || own.ContainsKey(scorer) || lenders?.HaveLent(scorer) == true)
            && learned.Length <= MostFootballers
            && learned.DistinctBy(entry => entry.user_footballer_id).Count() == learned.Length
            && learned.All(entry => own.ContainsKey(entry.user_footballer_id) && entry.experience >= prize)
            && learned.All(entry => entry.experience - prize <= MostActionsOfOne * lesson)
            && learned.Sum(entry => (long)entry.experience - prize) <= MostActions * lesson;
        if (!isPossible) throw new Refusal(StatusCode.INCONSISTENT);
    }
}
