/*
 * Fills GameResult with an invented match and opens the result screen on it. The three stages
 * differ only in the goals and the opponent that they hand to Show, which derives the outcome from
 * the score once the goals are in.
 */
using Zel.Club;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The result screen after matches that were never played.</summary>
internal static class ResultStage
{
    [Level("Result after a win", IsStage = true)]
    private static IEnumerable<SceneObject> Win() => Show(3, 1, "Vellmark 09");

    [Level("Result after a draw", IsStage = true)]
    private static IEnumerable<SceneObject> Draw() => Show(0, 0, "Vellmark 09");

    [Level("Result after a rout", IsStage = true)]
    private static IEnumerable<SceneObject> Rout() => Show(0, 10, "Wolkenmoor Wanderers");

    /// <summary>
    /// The own goals also set the second half's formation id, 1 + own: the win has 1 and 4, the
    /// other two have 1 twice.
    /// </summary>
    private static IEnumerable<SceneObject> Show(int own, int other, string opponent)
    {
        StageSquad.SignIn();
        // The names come from the signed-in squad, so SignIn goes first. The fixed seed repeats
        // the same draws each time.
        var (random, names) = (new Random(1), ClientState.Current.OwnedFootballers!.Values.Select(man => man.GetName()).ToArray());
        GameResult.ResetThemAll();
        GameResult.Score.PlayerTeam.Goals.AddRange(Goals(own));
        GameResult.Score.OpposingTeam.Goals.AddRange(Goals(other));
        // The best of them went off at half-time.
        GameResult.playerTeamRatings =
            [.. names.Take(16).Select((name, i) => new MemberRating(name, i > 11 ? 0 : i > 10 ? 9 : random.Next(35, 90) / 10f))];
        (GameResult.formationPrize.useFormationId_in1stHalf, GameResult.formationPrize.useFormationId_in2ndHalf) = (1, 1 + own);
        (GameResult.opponentName, GameResult.opponentEmblemID) = (opponent, 9);
        (GameResult.result, GameResult.isGameFinished) = (GameResult.Score.Result, true);
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(new("Page"))];

        // Spreads the goals evenly up to minute 89: three fall in 29, 59 and 89. Zero goals give
        // an empty range, so nothing is divided by zero. Scorers are drawn from indexes 1 to 10,
        // which takes at least eleven names.
        IEnumerable<Goal> Goals(int count) =>
            Enumerable.Range(1, count).Select(i => new Goal(names[random.Next(1, 11)], 0, 89 * i / count));
    }
}
