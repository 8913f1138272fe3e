/*
 * Plays sides of strangers from leagues near each other, sorts the matches by how far one side
 * leads in strength, and prints for each range how often the stronger one wins.
 */
namespace Zel.Balance;

internal static class StrengthReport
{
    /// <summary>Leads of the stronger side, in percent of the other.</summary>
    private static readonly int[] steps = [0, 2, 4, 6, 9, 11, 15, 20, 30, 50];

    public static void Print(int count)
    {
        var matches = Match.PlayAll(count, (_, random) =>
        {
            var league = random.Next(1, Match.Leagues + 1);
            // At most five leagues away, and kept within the range: league 2 with -4 becomes 1.
            var other = Math.Clamp(league + random.Next(-5, 6), 1, Match.Leagues);
            return Match.Play(Squads.GetStrangers(league, random), Squads.GetStrangers(other, random), random);
        });
        Console.WriteLine("stronger by   matches    won  drawn   lost   goals   at home: won   lost");
        // Neighbouring steps make the ranges 0-2, 2-4 and so on to 30-50, with the upper end left
        // out.
        foreach (var (from, to) in steps.Zip(steps[1..]))
        {
            var some = matches.Where(match => Math.Abs(match.Lead) >= from && Math.Abs(match.Lead) < to).ToArray();
            if (some.Length == 0) continue;
            // The product is positive when the side with the lead also scored more, be it at home
            // or away.
            var (won, drawn) = (some.Share(match => match.Difference * match.Lead > 0), some.Share(match => match.Difference == 0));
            var (home, away) = (some.Share(match => match.Difference > 0), some.Share(match => match.Difference < 0));
            var (lost, goals) = (100 - won - drawn, some.Average(match => match.Goals));
            Console.WriteLine(
                $"{from,4}-{to,2} %{some.Length,14}{won,7:F1}{drawn,7:F1}{lost,7:F1}{goals,8:F2}{home,15:F1}{away,7:F1}");
        }
    }
}
