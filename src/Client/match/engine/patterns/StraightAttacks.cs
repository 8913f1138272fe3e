/*
 * Resolves three direct attacks as extension methods that work on one FinishPattern and leave
 * their results in it. The men are picked first, because the later steps read chance.shooter and
 * the others from the chance. The counter and the through ball then ask CanShoot and meet the
 * keeper if it agrees. The middle shot goes through ShootFromDistance instead.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>The shortest ways to the goal: a long ball, a pass through the back line, a shot from afar.</summary>
internal static class StraightAttacks
{
    private static readonly AdvanceRate counterShot = new("CANSHOOT_COUNTER"), middleShot = new("CANSHOOT_MIDDLE");

    public static void CtoC_Counter(this FinishPattern chance)
    {
        chance.SelectLastPasser(LastLine, Assist);
        chance.SelectShooter(FW, Speed);
        chance.SelectShooterOpponent(LastLine, Speed);
        var shooter = chance.shooter!;
        // Degree hands back a reference, so the sum is stored in the chance itself. No last pass
        // is played here: a shooter with speed 70 and agility 60 simply gets 130.
        chance.Degree(AttackingProcess.LastPass) = shooter.GetParameter(Speed) + shooter.GetParameter(Agility);
        if (chance.CanShoot(ShotType.Counter, NULL, Fantasista, DefenseCovering, advance: counterShot))
            chance.vsKeeper(ShotType.OneOnOne, ControlShot, OneOnOne);
    }

    public static void CtoC_Through(this FinishPattern chance)
    {
        chance.SelectLastPasser(CenterMF, Control);
        chance.SelectLastPasserOpponent(CenterMF, Defense);
        chance.SelectShooter(FW, Agility);
        chance.SelectShooterOpponent(LastLine, Defense);
        chance.LastPass(Control, Defense, NULL, NULL, isChasing: true);
        if (chance.CanShoot(ShotType.ControlShot, KillerPass, Fantasista, DefenseCovering))
            chance.vsKeeper(ShotType.OneOnOne, ControlShot, OneOnOne);
    }

    public static void CtoC_Middle(this FinishPattern chance)
    {
        chance.SelectInitiatorOpponent(LastLine, Defense);
        chance.SelectLastPasserOpponent(LastLine, Defense);
        chance.SelectShooterOpponent(LastLine, Defense);
        chance.SelectShooter(All, ShotPower);
        chance.SelectItitiator(FW, Agility);
        chance.SelectLastPasser(FW, Agility);
        // The upper bound is exclusive: shot power 80 rolls 0 to 79, which middleShot then turns
        // into the bonus. The shooter has to be selected before this.
        chance.lastPassBonus = middleShot.OfAttack(chance.Random.Next(0, chance.shooter!.GetParameter(ShotPower)));
        chance.Degree(AttackingProcess.Receiving) = chance.lastPassBonus;
        chance.ShootFromDistance(ShotType.Kick, SpinlessShot, PunchingSave);
    }
}
