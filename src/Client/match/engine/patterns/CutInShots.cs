/*
 * Plays a move of three duels: the initiator against two defenders, the shooter against the side
 * back, then the shooter against the centre back. SideToC_CutInShot picks the men first and runs
 * the duels in that order, because each builds on the lastPassBonus left by the one before. Losing
 * one of the first two does not end the move but lowers that bonus. The second duel also tells the
 * third whether the shooter cut in by skill, and the third decides between the keeper and a failed
 * shot.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A forward draws two defenders, and the man behind him runs past the side back, cuts inside and shoots.</summary>
internal static class CutInShots
{
    private static readonly AbilitySum dribble = new(("CUTIN_SHOT_CONTROL_RATIO_1", Control));
    private static readonly AbilitySum firstTackle = new(("CUTIN_SHOT_DEFENSE_RATIO_1", Defense));
    private static readonly AbilitySum secondTackle = new(("CUTIN_SHOT_DEFENSE_RATIO_2", Defense));
    private static readonly AbilitySum run = new(("CUTIN_SHOT_ATK_SPEED_RATIO", Speed));
    private static readonly AbilitySum pursuit = new(("CUTIN_SHOT_DEF_SPEED_RATIO", Speed));
    private static readonly AbilitySum shot = new(("CUTIN_SHOT_CONTROL_RATIO_2", Control));
    private static readonly AbilitySum block = new(("CUTIN_SHOT_DEFENSE_RATIO_3", Defense));

    /// <summary>
    /// The number of a role, by default the forward of that wing; it is cast back to Roles when the
    /// initiator is chosen.
    /// </summary>
    private static readonly Constant leftInitiator = Constant.Game("LTOC_CUTINSHOT_SELECTINITIATOR_ROLE", (int)LeftFW);
    private static readonly Constant rightInitiator = Constant.Game("RTOC_CUTINSHOT_SELECTINITIATOR_ROLE", (int)RightFW);

    /// <summary>The side back in a back line of two, three or four.</summary>
    private static readonly int[][] leftBacks = [[0], [0], [2]], rightBacks = [[1], [2], [3]];

    public static void SideToC_CutInShot(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectItitiator((Roles)(side == Side.Left ? leftInitiator : rightInitiator).Int, Control);
        chance.SelectShooter(LeftSide.On(side), Agility);
        // The defenders face the other way, so an attack down the left meets their right wing.
        chance.SelectDefenders(side.Other());
        chance.PassTwoDefenders(chance.initiator!, chance.initiatorOpponent!, chance.lastPasserOpponent!);
        var isCutIn = chance.PassSideBack(chance.shooter!, chance.sideBackInCutInShotScene!);
        // PassCenterBack stands first so that the duel is played and recorded even when the goal
        // is already sure.
        if (chance.PassCenterBack(chance.shooter!, chance.shooterOpponent!, isCutIn) || chance.IsSureGoal)
            chance.vsKeeper(ShotType.Kick, NULL, PunchingSave);
        else chance.LevelOfSuccess = Result.ShotFailed;
    }

    /// <param name="side">The wing as the defenders see it.</param>
    private static void SelectDefenders(this FinishPattern chance, Side side)
    {
        // The order matters: IsFree compares with the fields filled so far, so each choice rules
        // out the men picked before it.
        var team = chance.DefendingTeam;
        chance.sideBackInCutInShotScene = chance.SelectByLastLine(side == Side.Left ? leftBacks : rightBacks, 0);
        var wing = LeftDF.On(side);
        // Takes the first free man of the wing role and turns to selectOtherPlayer only when there
        // is none.
        chance.initiatorOpponent = team.roleIndex[(int)wing].Select(place => team.fieldPlayers[place]).FirstOrDefault(chance.IsFree) ??
            chance.selectOtherPlayer(wing, Defense, isOpponent: true);
        chance.lastPasserOpponent = chance.GetFarthest(DeffensiveMF, side);
        chance.shooterOpponent = chance.GetFarthest(CenterBack, side);
    }

    /// <summary>Of those who have no part yet, the one farthest from that wing; roles list their places from the left.</summary>
    private static Player GetFarthest(this FinishPattern chance, Roles role, Side side)
    {
        var team = chance.DefendingTeam;
        var free = team.roleIndex[(int)role].Select(place => team.fieldPlayers[place]).Where(chance.IsFree);
        // An attack down the left passes Right here, so the first free place is taken, the
        // leftmost man.
        return (side == Side.Left ? free.LastOrDefault() : free.FirstOrDefault()) ??
            chance.selectOtherPlayer(role, Defense, isOpponent: true);
    }

    /// <summary>
    /// The shooter's opponent is not compared, as he is the last to be chosen.
    /// </summary>
    private static bool IsFree(this FinishPattern chance, Player player) =>
        player != chance.sideBackInCutInShotScene && player != chance.initiatorOpponent && player != chance.lastPasserOpponent;

    private static void PassTwoDefenders(this FinishPattern chance, Player attacker, Player first, Player second)
    {
        var attack = chance.calcRandomAjustParameter(dribble.Of(attacker));
        // Both defenders are added up before the random adjustment, so one draw covers the pair.
        // Strengths of 50 against 30 and 28 give -8 before it.
        var margin = attack - chance.calcRandomAjustParameter(firstTackle.Of(first) + secondTackle.Of(second));
        // A margin of zero goes to the defenders, and then both of them gain experience and lose
        // energy.
        foreach (var winner in margin > 0 ? [attacker] : new[] { first, second })
        {
            chance.GainEXP(winner);
            winner.ReduceEnergy();
        }
        chance.lastPassBonus += margin;
        chance.skillEmit(first, attacker, AggressiveSMF, SkillEffectType.DefenseUp, ref chance.initiaterOpponentSkill);
        chance.Degree(AttackingProcess.Start) = attack;
        // Recorded after the skill, so that anything it does to the bonus is in the figure.
        chance.Degree(AttackingProcess.Initiate) = chance.lastPassBonus;
    }

    /// <summary>Whether he cut in by skill: then nobody stops him before the keeper.</summary>
    private static bool PassSideBack(this FinishPattern chance, Player shooter, Player sideBack)
    {
        var attack = chance.calcRandomAjustParameter(run.Of(shooter));
        // Taken before the skills below add their intensity, so it shows the bare run.
        chance.Degree(AttackingProcess.Attacking) = attack + chance.lastPassBonus;
        var defense = chance.calcRandomAjustParameter(pursuit.Of(sideBack));

        var known = GetHigherSkillRatios(shooter, CutInShot);
        // The draw is made only when he has the skill at all; otherwise he falls back on a
        // dribble.
        var isCutIn = known.IsExist && chance.SkillEmitDecide(known.Value);
        var skill = isCutIn ? known.Use(CutInShot) : GetDribble(shooter);
        // A cut-in has already won its draw and is not tested again; a dribble still has to pass
        // one.
        var hasSkill = isCutIn || chance.SkillEmitDecide(shooter.GetSkillUseRatioByLogicID(skill.Id));
        if (hasSkill)
        {
            chance.shooterUsedSkill = skill;
            chance.GainEXP(shooter);
            attack += skill.GetIntensity(shooter);
        }
        var sprint = GetHigherSkillRatios(sideBack, Sprint);
        var hasSprint = chance.SkillEmitDecide(sprint.Value);
        if (hasSprint)
        {
            chance.sideBackSkillInCutInShotScene = sprint.Use(Sprint);
            chance.GainEXP(sideBack);
            defense += chance.sideBackSkillInCutInShotScene.GetIntensity(sideBack);
        }
        // Adds to the running bonus and records the total: a bonus of 10 with attack 70 and
        // defense 55 becomes 25.
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus += attack - defense;
        // A tie goes to the side back. The winner pays no energy when his own skill came off.
        var (winner, isSpared) = defense < attack ? (shooter, hasSkill) : (sideBack, hasSprint);
        chance.GainEXP(winner);
        if (!isSpared) winner.ReduceEnergy();
        // Tells of the skill and not of the race, so a shooter who lost still goes on with a lower
        // bonus.
        return isCutIn;
    }

    /// <summary>
    /// Chooses by level within the dribble group and uses plain Dribbling for a player who has
    /// none.
    /// </summary>
    private static UsedSkill GetDribble(Player player)
    {
        var known = GetHigherSkillLevelsInGroup(player, SkillGroupCategory.Dribble);
        var skill = known.IsExist ? known.Id : Dribbling;
        var ratio = GetIntensityRatio(GetBaseLogicSkillIdInGroup(SkillGroupCategory.Dribble, skill), skill);
        if (!IsEqualSkillCategory(CutInShot, skill)) return new(skill, skill, ratio);
        // It would pass for a cut-in shot, which it is not here.
        var other = SkillTypeDataManager.GetBaseSkillData((int)skill).FirstOrDefault(row => row.logic_skill_id != (int)CutInShot);
        // When the table offers no other logic id, the skill's own id serves.
        return new(skill, (Player.SkillID?)other?.logic_skill_id ?? skill, ratio);
    }

    private static bool PassCenterBack(this FinishPattern chance, Player shooter, Player centerBack, bool isCutIn)
    {
        // The bonus goes into the shooter's strength, so the margin replaces the old bonus below
        // instead of being added to it.
        var margin = chance.calcRandomAjustParameter(chance.lastPassBonus + shot.Of(shooter));
        margin -= chance.calcRandomAjustParameter(block.Of(centerBack));
        // After a cut-in the centre back gets no chance to use his covering skill.
        var known = isCutIn ? null : GetHigherSkillRatios(centerBack, DefenseCovering);
        if (known != null && chance.SkillEmitDecide(known.Value))
        {
            chance.GainEXP(centerBack);
            chance.shooterOpponentSkill = known.Use(DefenseCovering);
            margin -= chance.shooterOpponentSkill.GetIntensity(centerBack);
        }
        chance.Degree(AttackingProcess.Receiving) = chance.lastPassBonus = margin;
        // Here a margin of zero favours the shooter. A covering skill stops him even with points
        // to spare: 30 less an intensity of 10 leaves 20, yet the answer is false. A cut-in passes
        // even on a negative margin.
        return isCutIn || (margin >= 0 && !chance.shooterOpponentSkill.IsUsed);
    }
}
