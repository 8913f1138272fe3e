using Zel.Network;
using Zel.Server;

namespace Zel.Balance;

/// <summary>How often the club of a played season wins what there is to win. Averages over clubs that nobody has don't show it.</summary>
internal static class SeasonReport
{
    private const int Week = 7, MatchesPerCup = 5;

    /// <param name="season">the folder in which it kept its worlds</param>
    public static void Print(string season, int count)
    {
        var worlds = Directory.GetDirectories(season).Order();
        var evenings = worlds.AsParallel().AsOrdered().Select(world => Measure(world, count)).ToArray();
        var cups = evenings[0].Cups.Keys;
        Console.WriteLine($"            league  power    won  drawn{string.Concat(cups.Select(cup => $"{cup,12}"))}   room of 8");
        // The first days differ much.
        foreach (var some in evenings.Index()
            .GroupBy(at => at.Index < Week ? $"day {at.Index + 1}" : $"week {(at.Index / Week) + 1}", at => at.Item))
        {
            Console.WriteLine(
                $"{some.Key,-10}{some.Average(one => one.League),8:F1}{some.Average(one => one.Power),7:F0}"
                + $"{some.Average(one => one.Won),7:F0}{some.Average(one => one.Drawn),7:F0}"
                + string.Concat(cups.Select(cup => $"{some.Average(one => one.Cups[cup]),12:F0}"))
                + $"{some.Average(one => one.Rooms),12:F0}");
        }
    }

    private static Evening Measure(string world, int count)
    {
        using var club = new PlayedClub(world);
        var league = club.PlayLeague(MatchesPerCup * count);
        return new(
            club.League, club.Power, league.Share(goals => goals > 0), league.Share(goals => goals == 0),
            club.Cups.ToDictionary(NameOf, cup => Share(() => club.WinsCup(cup))), Share(() => club.WinsRoom(TournamentType.Octal)));

        double Share(Func<bool> wins) => Enumerable.Range(0, count).Select(_ => wins()).ToArray().Share(isWon => isWon);
    }

    /// <summary>A club grows out of the first of the week's cups into the other.</summary>
    private static string NameOf(CupRound cup) =>
        cup is { NeedsDeck: false } && cup.Kind == CupKind.Day ? "weekly" : cup.Row.icon.Replace("cup_", "", StringComparison.Ordinal);

    /// <summary>All but league and power in percent.</summary>
    private sealed record Evening(int League, int Power, double Won, double Drawn, Dictionary<string, double> Cups, double Rooms);
}
