/*
 * Plays a corner kick: picks the men of both sides, draws how good the kick is, and lets the
 * header meet the keeper if CanShoot allows it.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

internal static class CornerKicks
{
    private static readonly AbilitySum kicker = new(
        ("CK_SELECT_CONTROL_FACTOR", Control), ("CK_SELECT_KICK_FACTOR", ShotPower), ("CK_SELECT_ASSIST_FACTOR", Assist));

    /// <summary>
    /// The same abilities under factors of their own: kicker helps to choose the man, this one
    /// limits how well he kicks.
    /// </summary>
    private static readonly AbilitySum kick = new(
        ("CK_CONTROL_FACTOR", Control), ("CK_KICK_FACTOR", ShotPower), ("CK_ASSIST_FACTOR", Assist));

    public static void Side_CornerKick(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Left;
        chance.SelectShooter(All, Header);
        // Needs the shooter, who therefore has to be selected first.
        chance.Draw(ref chance.lastPasser, chance.team, All, GetKickerValue, [chance.shooter]);
        chance.SelectItitiator(All, ShotPower);
        chance.SelectInitiatorOpponent(All, Defense);
        chance.SelectLastPasserOpponent(All, Defense);
        chance.SelectShooterOpponent(LastLine, Header);
        // The upper bound is excluded, so a sum of 50 draws 0 to 49. Degree and bonus share that
        // one draw.
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus = chance.Random.Next(0, kick.Of(chance.lastPasser!));
        if (chance.CanShoot(ShotType.Head, PinpointCross, NULL, SuperClear))
            chance.vsKeeper(chance.whichTypeOfShot, SuperHeader, SuperSaving);
    }

    private static int GetKickerValue(Player player) =>
        kicker.Of(player) + Math.Max(GetHigherSkillRatios(player, PinpointCross).Value, GetHigherSkillRatios(player, TechnicalKick).Value);
}
