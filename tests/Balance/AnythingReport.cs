/*
 * Plays matches between random sides in parallel, counts how often each finish pattern comes up,
 * and prints the five rarest. An exception in a match leaves Parallel.For and ends the report.
 */
using Zel.Match;

namespace Zel.Balance;

/// <summary>Any sides with any skills: nothing may break, and every way to attack must come up.</summary>
internal static class AnythingReport
{
    public static void Print(int count)
    {
        var skills = SkillDataManager.AllData.Select(skill => skill.id).ToArray();
        var patterns = new int[Enum.GetValues<Formation.FinishPattern>().Length];
        Parallel.For(0, count, number =>
        {
            var random = new Random(number);
            var (home, away) = (GetSide(random), GetSide(random));
            // Matches on several threads share this array, hence the atomic count. The pattern's
            // number is its index.
            foreach (var chance in Match.Play(home, away, random).Chances) Interlocked.Increment(ref patterns[(int)chance.FinishPatternID]);
        });
        Console.WriteLine($"{count} matches. Rarest patterns:");
        // A pattern that didn't come up at all sorts to the front with 0.
        foreach (var (pattern, times) in patterns.Index().OrderBy(pattern => pattern.Item).Take(5))
            Console.WriteLine($"{times,9} {(Formation.FinishPattern)pattern}");

        Team GetSide(Random random)
        {
            var side = Squads.GetStrangers(random.Next(1, Match.Leagues + 1), random);
            // GetItems may draw the same skill more than once.
            foreach (var player in side.Starters) player.ownedSkill = new OwnedSkill(random.GetItems(skills, 3));
            return side;
        }
    }
}
