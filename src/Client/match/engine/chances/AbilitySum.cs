using static Zel.Match.FieldPlayer;

namespace Zel.Match;

/// <summary>Abilities of a field player, each weighed by a match constant and cut to a whole number before it is added.</summary>
/// <param name="terms">Without a constant an ability counts as it is.</param>
internal sealed class AbilitySum(params (string? Factor, parameterIDs Ability)[] terms)
{
    private readonly (Constant? Factor, parameterIDs Ability)[] terms =
        Array.ConvertAll(terms, term => (term.Factor == null ? null : Constant.Match(term.Factor), term.Ability));

    public int Of(Player player)
    {
        var sum = 0;
        foreach (var (factor, ability) in terms) sum += (int)((factor?.Float ?? 1) * player.GetParameter(ability));
        return sum;
    }
}
