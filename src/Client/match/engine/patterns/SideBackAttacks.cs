/*
 * Sends a side back past the opposing forward, lets a midfielder play the pass and has the side
 * back run on to it before the shooter finishes. SideToSide_SideBackAttack chooses the men, then
 * plays the three steps in that order. They share lastPassBonus: the first sets it, the second
 * carries it through a match and the third adds to it. The third also reads the skill the side
 * back used in the first, so the steps cannot change places.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A side back overlaps: past the forward who tracks him, into the path of the pass, and on behind the defence.</summary>
internal static class SideBackAttacks
{
    private static readonly AbilitySum start = new(("SIDEBACK_INITIAL_SPEED_RATIO", Speed));
    private static readonly AbilitySum tracking = new(("FW_INITIAL_SPEED_RATIO", Speed));
    private static readonly AbilitySum pass = new(("CH_CONTROL_RATIO_IN_SIDE_ATTACK", Control));
    private static readonly AbilitySum press = new(("DH_DEFENSE_RATIO_IN_SIDE_ATTACK", Defense));
    private static readonly AbilitySum sprint = new(("SIDEBACK_SPEED_RATIO", Speed));
    private static readonly AbilitySum cross = new(("SIDEBACK_ASSIST_RATIO", Assist));
    private static readonly AdvanceRate runRate = new("LASTPASS_SIDEBACK_ATTACK"), shotRate = new("CANSHOOT_SIDEBACK_ATTACK");

    /// <summary>Who of a back line of two, three or four marks the shooter, and who else runs back.</summary>
    private static readonly int[][] defendersOfLeft = [[1, 0], [2, 0, 1], [1, 2, 0, 3]];
    /// <summary>
    /// The row is the length of the line less two. The first number marks the shooter and the rest
    /// fill defenders A, B and C: an attack down the left against four gives place 0 to the shooter
    /// and then 3, 1 and 2.
    /// </summary>
    private static readonly int[][] defendersOfRight = [[0, 1], [0, 2, 1], [0, 3, 1, 2]];

    public static void SideToSide_SideBackAttack(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        var lastLine = chance.team.roleIndex[(int)LastLine];
        // In a line of four the side backs stand at places 2 and 3 and are taken directly; with
        // another length the man is drawn by speed.
        if (lastLine.Length == 4) chance.initiator = chance.team.fieldPlayers[side == Side.Left ? 2 : 3];
        else chance.SelectItitiator(LeftDF.On(side), Speed);
        chance.SelectInitiatorOpponent(RightFW.On(side), Speed);
        chance.SelectLastPasser(CenterMF, Control);
        chance.SelectLastPasserOpponent(DeffensiveMF, Defense);
        chance.SelectShooter(LeftFW.On(side), Control);
        chance.SelectDefenders(side.Other());

        chance.SideBackVsForward(chance.initiator!, chance.initiatorOpponent!);
        chance.CenterHalfPass(chance.lastPasser!, chance.lastPasserOpponent!);
        chance.SideBackOffTheBall(chance.initiator!);
        if (chance.CanShoot(ShotType.Kick, NULL, CutInShot, SuperClear, advance: shotRate))
            chance.vsKeeper(ShotType.Kick, ControlShot, PunchingSave);
    }

    /// <param name="side">The wing as the defenders see it.</param>
    private static void SelectDefenders(this FinishPattern chance, Side side)
    {
        var lines = side == Side.Left ? defendersOfLeft : defendersOfRight;
        chance.shooterOpponent = chance.SelectByLastLine(lines, 0);
        // One man fills both fields. Unlike the shooter's opponent, he and the two below have no
        // substitute and stay null when the line is too short.
        chance.sideBackInCutInShotScene = chance.defenderAinCutScene = chance.DefendingTeam.GetByLastLine(lines, 1);
        chance.defenderBinCutScene = chance.DefendingTeam.GetByLastLine(lines, 2);
        chance.defenderCinCutScene = chance.DefendingTeam.GetByLastLine(lines, 3);
    }

    private static void SideBackVsForward(this FinishPattern chance, Player sideBack, Player forward)
    {
        // Sets the bonus afresh, so anything it held before is dropped.
        chance.lastPassBonus = chance.playerMatch(sideBack, forward, start.Of(sideBack), tracking.Of(forward)).Margin;
        chance.skillEmits(sideBack, forward, ref chance.initiaterUsedSkill, Sprint, AggressiveSMF);
        chance.skillEmit(forward, sideBack, AggressiveDMF, SkillEffectType.DefenseUp, ref chance.initiaterOpponentSkill);
        chance.Degree(AttackingProcess.Initiate) = chance.lastPassBonus;
    }

    private static void CenterHalfPass(this FinishPattern chance, Player midfielder, Player opponent)
    {
        // The bonus so far strengthens the pass and is thus contained in the margin that replaces
        // it.
        var power = chance.lastPassBonus + pass.Of(midfielder);
        chance.lastPassBonus = chance.playerMatch(midfielder, opponent, power, press.Of(opponent)).Margin;
        chance.Degree(AttackingProcess.Attacking) = chance.lastPassBonus;
        ref var used = ref chance.lastPasserUsedSkill;
        // Counted after the Degree was recorded, so the skill shows only in later figures.
        chance.lastPassBonus += chance.TestAndEmitSkill(midfielder, opponent, TechnicalPass, ref used);
        if (!used.IsUsed) chance.skillEmit(midfielder, opponent, AggressiveDMF, SkillEffectType.AttackUp, ref used);
    }

    private static void SideBackOffTheBall(this FinishPattern chance, Player sideBack)
    {
        // Comes before the run is recorded, so that the sprint is part of the LastPass figure.
        chance.UseSecondSprint(sideBack);
        var speed = sprint.Of(sideBack);
        var drawn = (int)(Duels.playRandomFactor.Float * speed);
        // The bounds are sorted because the factor may lie on either side of one. A speed of 80
        // gives 40 to 79 at a factor of 0.5, and 80 to 119 at 1.5.
        var run = chance.Random.Next(Math.Min(speed, drawn), Math.Max(speed, drawn)) + cross.Of(sideBack);
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus += runRate.OfAttack(run);
        // The array has to exist before its one slot can be passed by reference.
        chance.exInitiatorUsedSkills = new UsedSkill[1];
        chance.lastPassBonus += chance.TestAndEmitSkill(sideBack, null, TechnicalPass, ref chance.exInitiatorUsedSkills[0]);
    }

    /// <summary>What carried him past the forward carries him on; otherwise he tries once more.</summary>
    private static void UseSecondSprint(this FinishPattern chance, Player sideBack)
    {
        // He tries Sprint if he has it and Overlap if not.
        var (first, skill) = (chance.initiaterUsedSkill, GetHigherSkillRatios(sideBack, Sprint).IsExist ? Sprint : Overlap);
        ref var second = ref chance.sideBackSecondSprint;
        // A Sprint from the first step is not drawn again but carried over below. After another
        // skill he tries afresh, and only if that fails does the first one serve twice.
        if (!first.IsOf(Sprint)) chance.skillEmit(sideBack, null, skill, SkillEffectType.AttackUp, ref second);
        if (second.IsUsed) return;
        if (first.IsUsed)
        {
            second = first;
            // The intensity is added by hand, since no skillEmit runs for a skill that is carried
            // over.
            chance.lastPassBonus += first.GetIntensity(sideBack);
        }
        else chance.skillEmit(sideBack, null, AggressiveSMF, SkillEffectType.AttackUp, ref second);
    }
}
