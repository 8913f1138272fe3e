namespace Zel.Match;

/// <summary>Tunes a step of a pattern: what both sides bring is multiplied by match constants, which may be missing.</summary>
/// <param name="step">What their names begin with.</param>
internal sealed class AdvanceRate(string step)
{
    private readonly Constant offense = Constant.Match(step + "_OFFENSE_ADVANCE_RATE", 1);
    private readonly Constant defense = Constant.Match(step + "_DEFENSE_ADVANCE_RATE", 1);

    public int OfAttack(int power) => (int)(offense.Float * power);

    public int OfDefense(int power) => (int)(defense.Float * power);
}
