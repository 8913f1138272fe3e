/*
 * Decides by a draw whether an outplayed opponent commits a foul: each man's power is summed from
 * one chosen ability and his toughness, and the gap between them becomes the rate of the draw.
 */
using static Zel.Match.FieldPlayer;

namespace Zel.Match;

/// <summary>Defenders who are outplayed may reach for the man instead of the ball.</summary>
internal static class Fouls
{
    private static readonly Constant attackFactor = Constant.Match("FAUL_ATK_PARAM_FACTOR");
    private static readonly Constant defenseFactor = Constant.Match("FAUL_DEF_PARAM_FACTOR");
    private static readonly Constant toughnessFactor = Constant.Match("FAUL_TOUGHNESS_FACTOR");
    private static readonly Constant minRate = Constant.Match("MIN_FAUL_RATE"), maxRate = Constant.Match("MAX_FAUL_RATE");

    /// <param name="ability">What the two fight with.</param>
    public static bool isFauled(this FinishPattern chance, Player player, Player opponent, parameterIDs ability)
    {
        var attack = GetPower(player, ability, attackFactor);
        var defense = GetPower(opponent, ability, defenseFactor);
        if (defense >= attack) return false;
        // The rate is kept between minRate and maxRate. Attack 120, defense 90 and a bonus of 5
        // give 35 before the limits. The bonus comes too late to cause a foul when defense is
        // already level.
        return chance.SkillEmitDecide(Math.Max(minRate.Int, Math.Min(maxRate.Int, attack + chance.lastPassBonus - defense)));
    }

    private static int GetPower(Player player, parameterIDs ability, Constant factor) =>
        (int)(factor.Float * player.GetParameter(ability)) + (int)(toughnessFactor.Float * player.GetParameter(parameterIDs.Toughness));
}
