using Zel.Server;

namespace Zel.Balance;

/// <summary>A usual club plays the week's cup again and again: the server's groups and tables, the game's matches.</summary>
internal static class CupReport
{
    /// <summary>Where half an hour a day has brought a club by each level.</summary>
    private static readonly (int Level, int League)[] Careers =
        [(3, 3), (10, 7), (11, 8), (20, 10), (25, 11), (33, 12), (50, 14), (70, 17)];

    public static void Print(int count)
    {
        Console.WriteLine("level  league  cup           through round 1      2      3   wins it   rivals of round 1 from its area");
        using var world = new CupWorld();
        foreach (var (level, league) in Careers)
        {
            var rounds = CupKind.Day.RoundsOf(CupKind.Day.Rounds.First(round => round.Admits(level)).Cup);
            var runs = Enumerable.Range(0, count).Select(_ => world.PlayCup(rounds, level, league)).ToArray();
            var shares = rounds.Select(round => $"{runs.Share(run => run.RoundsPassed >= round.Phase),7:F1}");
            Console.WriteLine(
                $"{level,4}{league,7}    {rounds[0].Row.icon,-22}{string.Concat(shares)}{runs.Average(run => run.Neighbours),12:F1}");
        }

        // The usual eleven would not be let into the cups that limit its stars.
        var weekend = CupKind.Day.Rounds.First(round => round is { NeedsDeck: true, Rules: { max_rarities: 0, deck_cost: 0 } });
        Console.WriteLine("\nlevel  league   wins a night cup   a weekend cup");
        foreach (var (level, league) in Careers)
        {
            Console.WriteLine($"{level,4}{league,7}{Wins(CupKind.Night.Rounds.First()),16:F1}{Wins(weekend),16:F1}");

            double Wins(CupRound cup) =>
                Enumerable.Range(0, count).Select(_ => world.PlayCup([cup], level, league)).ToArray().Share(run => run.RoundsPassed == 1);
        }
    }
}
