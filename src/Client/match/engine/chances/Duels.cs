namespace Zel.Match;

/// <summary>Luck, and what it does to those who meet.</summary>
internal static class Duels
{
    /// <summary>The upper end of every duel draw.</summary>
    public static readonly Constant playRandomFactor = Constant.Match("PLAY_RANDOM_FACTOR");

    /// <summary>Whether something that happens so many times in a hundred happens now.</summary>
    public static bool SkillEmitDecide(this FinishPattern chance, int skillRatio) => chance.Random.Next(100) < skillRatio;

    /// <summary>The same, but in a staged match it always happens if it can.</summary>
    public static bool SkillEmitDecide(this FinishPattern chance, int skillRatio, bool isStaged) =>
        chance.SkillEmitDecide(skillRatio) || (isStaged && skillRatio > 0);

    /// <summary>What a strength comes to in a duel.</summary>
    public static int calcRandomAjustParameter(this FinishPattern chance, float power) =>
        chance.CalcRandomAjustParameter(power, playRandomFactor.Float);

    /// <summary>Something between a value and its multiple.</summary>
    public static int CalcRandomAjustParameter(this FinishPattern chance, float parameter, float adjuster) =>
        (int)chance.Draw(parameter, adjuster);

    /// <summary>The same before it is cut to a whole number.</summary>
    public static float Draw(this FinishPattern chance, float parameter, float adjuster) =>
        parameter + (parameter * adjuster - parameter) * chance.Random.NextSingle();

    /// <summary>Two meet. The winner, in doubt the defender, learns by it and gets tired.</summary>
    /// <returns>What the attacker's strength came to, and by how much it was the greater.</returns>
    public static (int Attack, int Margin) playerMatch(
        this FinishPattern chance, Player attacker, Player defender, float offensePower, float defensePower)
    {
        var attack = chance.calcRandomAjustParameter(offensePower);
        var margin = attack - chance.calcRandomAjustParameter(defensePower);
        var winner = margin > 0 ? attacker : defender;
        chance.GainEXP(winner);
        winner.ReduceEnergy();
        return (attack, margin);
    }

    public static (int Attack, int Margin) playerMatch(
        this FinishPattern chance, Player attacker, Player defender, StepStrength strength) =>
        chance.playerMatch(attacker, defender, strength.OfAttack(attacker), strength.OfDefense(defender));
}
