namespace Zel.Match;

/// <summary>How a pattern weighs both sides of a step by abilities of its own choice.</summary>
internal sealed class StepStrength(AbilityWeights attack, AbilityWeights defense)
{
    public float OfAttack(Player attacker) => attack.CalcPlayerParam(attacker);

    public float OfDefense(Player defender) => defense.CalcPlayerParam(defender);

    public void Replace(Player attacker, Player defender, ref int offensePower, ref int defensePower) =>
        (offensePower, defensePower) = ((int)OfAttack(attacker), (int)OfDefense(defender));
}
