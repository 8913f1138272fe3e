/*
 * Plays two exchanges between the last passer and the shooter, then the final pass and the shot,
 * with no initiator of its own. The initiator's opponent faces the passer in the first exchange
 * and the last passer's opponent faces the shooter in the second. Both margins gather in
 * lastPassBonus, so the order of the steps must stay.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>Two men play their way down the wing.</summary>
internal static class OneTwoThrees
{
    /// <summary>
    /// The number picks the constants of each step; the fourth weighs speed where the others weigh
    /// assist.
    /// </summary>
    private static readonly StepStrength first = Step(1), second = Step(2), lastPass = Step(3), receiving = Step(4, "SPEED");
    private static readonly StepStrength shot =
        new(new("SIDE_ONE_TWO_THREE_SHOT_", ["FINISH"]), new("SIDE_ONE_TWO_THREE_KEEPER_", ["SAVING", "DEFENSE"]));

    public static void sideToSide_OneTwoThree(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectLastPasser(LeftSide.On(side), Assist);
        chance.SelectShooter(FW, Agility);
        chance.SelectInitiatorOpponent(RightDF.On(side), Defense);
        chance.SelectLastPasserOpponent(RightDF.On(side), Speed);
        chance.SelectShooterOpponent(CenterBack, Speed);

        chance.PassTwice(chance.lastPasser!, chance.shooter!);
        chance.LastPass(Assist, Defense, NULL, NULL, isChasing: false, lastPass);
        if (chance.CanShoot(ShotType.Kick, KillerPass, LineBreak, DefenseCovering, receiving))
            chance.vsKeeper(ShotType.ControlShot, LineBreak, OneOnOne, shot);
    }

    private static void PassTwice(this FinishPattern chance, Player passer, Player shooter)
    {
        // A reference and not a copy, so the methods called below see the running total in the
        // chance itself.
        ref var bonus = ref chance.lastPassBonus;
        ref var used = ref chance.lastPasserUsedSkill;
        var opponent = chance.initiatorOpponent!;
        var (attack, margin) = chance.playerMatch(passer, opponent, first);
        bonus += margin;
        bonus += chance.TestAndEmitSkill(passer, opponent, TechnicalPass, ref used);
        // Passer's skills share one slot, so the aggressive ones are tried only while it is empty.
        if (!used.IsUsed) chance.skillEmits(passer, opponent, ref used, AggressiveDMF, AggressiveSMF);
        chance.skillEmit(opponent, passer, AggressiveDMF, SkillEffectType.DefenseUp, ref chance.initiaterOpponentSkill);
        chance.Degree(AttackingProcess.Start) = attack;
        chance.Degree(AttackingProcess.Initiate) = bonus;

        opponent = chance.lastPasserOpponent!;
        bonus += chance.playerMatch(shooter, opponent, second).Margin;
        // The shooter's pass skill has a slot of its own, apart from the passer's.
        bonus += chance.TestAndEmitSkill(shooter, opponent, TechnicalPass, ref chance.shooterThirdSkill);
        chance.Degree(AttackingProcess.Attacking) = bonus;
    }

    /// <summary>
    /// Step(2) reads names that begin with SIDE_ONE_TWO_THREE_ATTACK_2_ and
    /// SIDE_ONE_TWO_THREE_DEFENSE_2_.
    /// </summary>
    private static StepStrength Step(int number, string ability = "ASSIST") => new(
        new($"SIDE_ONE_TWO_THREE_ATTACK_{number}_", [ability, "CONTROL"]),
        new($"SIDE_ONE_TWO_THREE_DEFENSE_{number}_", ["SPEED", "DEFENSE"]));
}
