using static Zel.Match.FieldPlayer;

namespace Zel.Match;

/// <summary>
/// The abilities that count on one side of a step, found in the tables: every match constant whose name begins with the
/// prefix weighs the ability that the rest of its name says.
/// </summary>
/// <param name="named">Where a pattern names its abilities, only these count, and each must have its constant.</param>
internal sealed class AbilityWeights(string prefix, string[]? named = null)
{
    private static readonly Dictionary<string, parameterIDs> ofFieldPlayers = new()
    {
        ["KICK"] = parameterIDs.ShotPower,
        ["HEADING"] = parameterIDs.Header,
        ["SPEED"] = parameterIDs.Speed,
        ["TOUGHNESS"] = parameterIDs.Toughness,
        ["FINISH"] = parameterIDs.Agility,
        ["ASSIST"] = parameterIDs.Assist,
        ["CONTROL"] = parameterIDs.Control,
        ["DEFENSE"] = parameterIDs.Defense,
    };

    private readonly TableIndex<(string Ability, float Weight)[]> weights = new(
        () => MatchConstantDataManager.AllData,
        () => [.. (named?.Select(ability => MatchConstantDataManager.Get(prefix + ability)) ?? MatchConstantDataManager.AllData)
            .Where(row => row.name.StartsWith(prefix, StringComparison.Ordinal))
            .Select(row => (row.name[prefix.Length..], row.floatValue))]);

    public float CalcPlayerParam(Player player)
    {
        var sum = 0f;
        foreach (var (ability, weight) in weights.Value) sum += weight * GetAbility(player, ability);
        return sum;
    }

    private static int GetAbility(Player player, string ability) => player is not GoalKeeper keeper
        ? player.GetParameter(ofFieldPlayers.GetValueOrDefault(ability, (parameterIDs)(-1)))
        : ability switch
        {
            "JUMP" => keeper.GKParam(keeper.Jump),
            "SAVING" => keeper.GKParam(keeper.Saving),
            "DEFENSE" => keeper.GKParam(keeper.Defense),
            "TOUGHNESS" => keeper.GKParam(keeper.Toughness),
            _ => 0,
        };
}
