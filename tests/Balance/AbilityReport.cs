using Zel.Match;
using static Zel.Match.FieldPlayer;

namespace Zel.Balance;

/// <summary>Makes a whole side better at one thing and lets it play against its equals.</summary>
internal static class AbilityReport
{
    private const int More = 20;

    /// <summary>The keeper is but one, so he gets more of it.</summary>
    private const int MoreInGoal = 60;

    private static readonly (string Name, Action<Team> Improve)[] abilities =
    [
        .. new[]
        {
            parameterIDs.ShotPower, parameterIDs.Header, parameterIDs.Speed, parameterIDs.Toughness, parameterIDs.Agility,
            parameterIDs.Assist, parameterIDs.Control, parameterIDs.Defense, parameterIDs.Tactics, parameterIDs.Stamina,
        }.Select(ability => (ability.ToString(), Teach(ability))),
        ("keeper: Jump", team => team.goalKeeper.Jump += MoreInGoal),
        ("keeper: Saving", team => team.goalKeeper.Saving += MoreInGoal),
        ("keeper: Defense", team => team.goalKeeper.Defense += MoreInGoal),
        ("keeper: Toughness", team => team.goalKeeper.Toughness += MoreInGoal),
        ("keeper: Stamina", team => team.goalKeeper.Stamina += MoreInGoal),
    ];

    public static void Print(int count)
    {
        var without = Play(count, _ => { });
        Console.WriteLine($"won more often than lost, in 100 matches: with {More} points more for each man, or {MoreInGoal} for the keeper\n");
        foreach (var (name, improve) in abilities) Console.WriteLine($"{name,-20}{Play(count, improve) - without,8:F1}");
    }

    private static Action<Team> Teach(parameterIDs ability) => team =>
    {
        foreach (var man in team.fieldPlayers) man.Parameters[(int)ability] += More;
    };

    private static double Play(int count, Action<Team> improve)
    {
        var matches = Match.PlayAll(count, (_, random) =>
        {
            var league = random.Next(1, Match.Leagues + 1);
            var (side, other) = (Squads.GetStrangers(league, random), Squads.GetStrangers(league, random));
            improve(side);
            side.UpdatePitchPlayers();
            return Match.Play(side, other, random);
        });
        return 100 * matches.Average(match => Math.Sign(match.Difference));
    }
}
