/*
 * Plays sides of the same league against each other, breaks their chances down by finish pattern,
 * and sums up chances, penalties, the home share and interceptions. A pattern that didn't come up
 * gets no row.
 */
using Zel.Match;

namespace Zel.Balance;

internal static class PatternReport
{
    public static void Print(int count)
    {
        var chances = Match.PlayAll(count, Match.PlayEquals).SelectMany(match => match.Chances).ToArray();
        Console.WriteLine("pattern                    chances    goals   saved  blocked");
        foreach (var some in chances.GroupBy(chance => chance.FinishPatternID).OrderBy(some => some.Key).Select(some => some.ToArray()))
        {
            var pattern = some[0].FinishPatternID;
            // The share is of all chances, the other columns are of this pattern's own: 50 of 1000
            // chances, 10 of them goals, give 5.0 and 20.0.
            var (share, goals) = (100.0 * some.Length / chances.Length, some.Share(Figures.IsGoal));
            var saved = some.Share(chance => chance.LevelOfSuccess == FinishPattern.Result.ShotSaved);
            var blocked = some.Share(chance => chance.LevelOfSuccess == FinishPattern.Result.ShotFailed);
            Console.WriteLine($"{(int)pattern,2} {pattern,-22}{share,7:F1} %{goals,9:F1}{saved,8:F1}{blocked,9:F1}");
        }
        // The first figure is per match, not a percentage: 1260 chances in 200 matches give 6.3.
        Console.WriteLine($"   all{chances.Length / (double)count,28:F1}  {chances.Share(Figures.IsGoal),9:F1}");
        var penalties = chances.Where(chance => chance.shooter_PK != null).ToArray();
        // Without any penalty the share is 0.0 / 0, which gives NaN and no exception.
        Console.WriteLine($"   penalties{penalties.Length / (double)count,22:F2}  {penalties.Share(Figures.IsGoal),9:F1}");
        Console.WriteLine($"   at home{chances.Share(chance => chance.playerTeam == chance.team),24:F1} %");
        Console.WriteLine($"   intercepted{chances.Share(chance => chance.isIntercepted),20:F1} %");
    }
}
