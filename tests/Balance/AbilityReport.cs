/*
 * Measures what extra points are worth by replaying one set of matches: Print plays it unchanged,
 * then once for each change, and prints how far the balance of wins moved. Match.PlayAll seeds
 * each match by its number, so leagues and squads are drawn alike in each run and only the change
 * sets the runs apart. A change is passed as an Action<Team> and touches the first side alone.
 */
using Zel.Match;
using static Zel.Match.FieldPlayer;

namespace Zel.Balance;

/// <summary>Makes the men of a line better at one thing and lets the side play against its equals.</summary>
internal static class AbilityReport
{
    /// <summary>The men of a line share it.</summary>
    private const int More = 60;

    private static readonly FootballerPositionType[] lines =
        [FootballerPositionType.DF, FootballerPositionType.MF, FootballerPositionType.FW];

    private static readonly parameterIDs[] abilities =
    [
        parameterIDs.ShotPower, parameterIDs.Header, parameterIDs.Speed, parameterIDs.Toughness, parameterIDs.Agility,
        parameterIDs.Assist, parameterIDs.Control, parameterIDs.Defense, parameterIDs.Tactics, parameterIDs.Stamina,
    ];

    private static readonly (string Name, Action<Team> Improve)[] keeping =
    [
        ("Jump", team => team.goalKeeper.Jump += More),
        ("Saving", team => team.goalKeeper.Saving += More),
        ("Defense", team => team.goalKeeper.Defense += More),
        ("Toughness", team => team.goalKeeper.Toughness += More),
        ("Stamina", team => team.goalKeeper.Stamina += More),
    ];

    public static void Print(int count)
    {
        // Must use the same count as the runs below, or it would cover other matches than they do.
        var without = Play(count, _ => { });
        Console.WriteLine($"won more often than lost, in 100 matches: with {More} points more for the men of a line together\n");
        Console.WriteLine($"{"",-12}{string.Concat(lines.Select(line => $"{line,8}"))}");
        foreach (var ability in abilities)
            Console.WriteLine($"{ability,-12}{string.Concat(lines.Select(line => $"{Play(count, Teach(line, ability)) - without,8:F1}"))}");
        Console.WriteLine("\nkeeper");
        foreach (var (name, improve) in keeping) Console.WriteLine($"{name,-12}{Play(count, improve) - without,8:F1}");
    }

    private static Action<Team> Teach(FootballerPositionType line, parameterIDs ability) => team =>
    {
        var men = team.fieldPlayers.Where(man => man.positionCategory == line).ToArray();
        // Whole-number division: four men get 15 each, seven get 8 and so 56 in all. With no man
        // in the line the loop doesn't run, so nothing is divided by zero.
        foreach (var man in men) man.Parameters[(int)ability] += More / men.Length;
    };

    private static double Play(int count, Action<Team> improve)
    {
        var matches = Match.PlayAll(count, (_, random) =>
        {
            var league = random.Next(1, Match.Leagues + 1);
            var (side, other) = (Squads.GetStrangers(league, random), Squads.GetStrangers(league, random));
            // Comes after both squads are drawn, so that the change can't alter who plays.
            improve(side);
            side.UpdatePitchPlayers();
            return Match.Play(side, other, random);
        });
        // A draw counts 0: 45 wins and 30 defeats in 100 matches give 15.
        return 100 * matches.Average(match => Math.Sign(match.Difference));
    }
}
