/*
 * Settles whether a shot beats the keeper, at penalties and free kicks too. IsGoal goes through
 * fixed steps: skills that can't be stopped, the shooter's skill, the keeper's skill, and Meet
 * compares plain power where these leave it open. The steps share their state through the chance:
 * lastPassBonus and the skill that took the shooter past his marker come in, while used skills,
 * experience and Degree go out. The answer is only a bool, and the caller sets the result and
 * books the goal.
 */
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>The last step of every chance: the shot meets the keeper. Skills decide first, then power.</summary>
internal sealed class KeeperDuel
{
    private const float SecondSkillFactor = 1.5f;

    private static readonly Constant breakingFactor = Constant.Match("KEEPER_BREAKING_FACTOR");

    private readonly FinishPattern chance;
    private readonly Player shooter;
    private readonly GoalKeeper keeper;

    /// <summary>In a staged match the user scores once, and never concedes.</summary>
    private readonly bool isSureGoal, isSureSave;

    public KeeperDuel(FinishPattern chance)
    {
        this.chance = chance;
        // Stored in the chance as well, since a keeper hurt by a long shot is looked up there
        // after the duel.
        chance.TheGoalKeeper = keeper = chance.DefendingTeam.goalKeeper;
        shooter = (chance.secondKickersShot ? chance.secondFreeKicker : chance.shooter)!;
        isSureGoal = chance.IsSureGoal;
        isSureSave = chance.IsStagedForDefense;
    }

    /// <summary>
    /// A reference, so assigning to it changes the chance itself. On entry it may still hold the
    /// skill used against the marker.
    /// </summary>
    private ref UsedSkill Used => ref chance.shooterUsedSkill;

    public bool IsGoal(ShotType shot, Player.SkillID shooterSkill, Player.SkillID keeperSkill, StepStrength? strength)
    {
        shooter.ReduceEnergy();
        if (!isSureSave && IsUnstoppable()) return true;
        var hasSkill = !isSureSave && UseShooterSkill(shot, shooterSkill);
        if (hasSkill && BeatTheKeeperSkill(keeperSkill)) return true;

        var (power, saving) = GetPowers(shot, strength);
        // With a skill, UseShooterSkill has already recorded intensity plus bonus here, and plain
        // power must not overwrite it.
        if (!hasSkill) chance.Degree(AttackingProcess.Shot) = power;
        chance.keeperToughness = keeper.GKParam(keeper.Toughness);

        if (isSureGoal) return hasSkill || Meet(power, saving);
        var known = GetHigherSkillRatios(keeper, keeperSkill);
        var skill = known.Use(keeperSkill);
        if (!chance.SkillEmitDecide(known.Value, isSureSave))
        {
            // The first keeper skill failed, so another is looked up. A shooter with a skill
            // scores if there is none, or if his own beats it too. Otherwise the second skill must
            // win a draw of its own, or power decides.
            var other = chance.AnotherKeeperSkill(keeperSkill, skill.Id, keeper);
            if (hasSkill && (!other.IsUsed || BeatTheKeeperSkill(other.Id))) return true;
            if (!other.IsUsed || !chance.SkillEmitDecide(GetLead(keeper, other, skill))) return Meet(power, saving);
            skill = other;
        }
        chance.keeperSkill = skill;
        chance.GainEXP(keeper);
        return Save(power - skill.GetIntensity(keeper) - saving);
    }

    /// <summary>Great headers who came forward, and dribblers who cut in by skill.</summary>
    private bool IsUnstoppable()
    {
        // Used was set on the way past the marker, so this rewards a run or dribble that has
        // already succeeded. The keeper gets no draw at all.
        var skill =
            Used.IsOf(Sp_TovanHead2) ? Sp_TovanHead2 :
            Used.IsOf(TovanHead) ? TovanHead :
            chance.Kind == AttackKind.CutInDribble && Used.IsOf(CutInDribble) ? CutInDribble :
            NULL;
        if (skill == NULL) return false;
        chance.Degree(AttackingProcess.Shot) = chance.lastPassBonus + shooter.GetSkillIntensityByLogicID(skill, Used.Id);
        // A dribbler has learned by it already, when he passed his marker.
        if (skill != CutInDribble) chance.GainEXP(shooter);
        return true;
    }

    private bool UseShooterSkill(ShotType shot, Player.SkillID wanted)
    {
        var (skill, ratio) = GetShooterSkill(shot, wanted);
        var isFired = chance.SkillEmitDecide(ratio, isSureGoal);
        // The draw above doesn't matter here: an exclusive skill that took him past his marker
        // counts for the shot as well and stays in Used.
        if (IsExclusive()) chance.IsExclusiveShootSkill = true;
        else
        {
            if (!isFired)
            {
                // A failed draw gives one more try, but only if the first skill was a real one and
                // another exists. Its rate is just its lead over the first.
                var other = chance.AnotherShooterSkill(wanted, skill, shooter, isVsKeeper: true);
                if (!skill.IsUsed || !other.IsUsed) return false;
                if (!chance.SkillEmitDecide(GetLead(shooter, other, skill), isSureGoal)) return false;
                skill = other;
            }
            // The earlier skill has to move to the second slot before the next line overwrites it.
            if (Used.IsUsed) chance.shooterSecondSkill = Used;
            Used = skill;
        }
        chance.GainEXP(shooter);
        chance.Degree(AttackingProcess.Shot) = Used.GetIntensity(shooter) + chance.lastPassBonus;
        return true;
    }

    /// <summary>The skill that the shooter tries, and how often it comes off.</summary>
    private (UsedSkill Skill, int Ratio) GetShooterSkill(ShotType shot, Player.SkillID wanted)
    {
        // Nobody is a penalty taker as such: other skills make him one.
        var skill = wanted == Sp_PenaltyKick ? Find(Sp_PenaltyKick, Sp_PenaltyKick) : wanted == NULL ? default : new UsedSkill(wanted);
        // Without a usable wish, headers and direct shots fall back on a skill of their own kind;
        // other shots go without.
        if (!skill.IsUsed)
        {
            skill = shot switch
            {
                ShotType.Head or ShotType.DivingHead => Find(SuperHeader),
                ShotType.DirectShot => Find(DirectShot),
                _ => default,
            };
            return (skill, shooter.GetSkillUseRatioByLogicID(skill.Id));
        }
        var ratio = shooter.GetSkillUseRatioByLogicID(skill.Id);
        // A second skill in the same chance comes easier: 30 becomes 45, and 25 becomes 37 because
        // the fraction is cut.
        if (Used.IsUsed) ratio = (int)(ratio * SecondSkillFactor);
        if (skill.Id is not (SuperHeader or SpinlessShot or TechnicalKick)) return (skill, ratio);
        var variants = GetHigherSkillRatios(shooter, skill.Id, skill.Id);
        // The variant wins ties, but its own rate isn't raised. If 20 has become 30 above, a
        // variant needs at least 30 to replace it.
        return variants.IsExist && variants.Value >= ratio ? (variants.Use(skill.Id), variants.Value) : (skill, ratio);
    }

    private UsedSkill Find(Player.SkillID skill, params Player.SkillID[] excepted) =>
        GetHigherSkillRatios(shooter, skill, excepted) is { IsExist: true } known ? known.Use(skill) : default;

    private bool IsExclusive() =>
        Used.IsUsed && chance.FindInGroup(SkillGroupCategory.ExclusiveShoot, Used.Id).Any(row => !row.IsLimitBaseSkill((int)Used.Base));

    /// <summary>Whether the skill of the shot leaves that skill of the keeper no chance.</summary>
    private bool BeatTheKeeperSkill(Player.SkillID keeperSkill)
    {
        // Punching is hard to beat in every attack, one-on-one saves only after a grounder cross
        // or a decoy. Against other saves the shooter's skill wins; against hard ones it wins only
        // if it has no row in the PunchingBeat group.
        var isHard = IsEqualSkillCategory(PunchingSave, keeperSkill) ||
            (chance.Kind is AttackKind.GrounderCross or AttackKind.Decoy && IsEqualSkillCategory(OneOnOne, keeperSkill));
        return !isHard || !chance.FindInGroup(SkillGroupCategory.PunchingBeat, Used.Id).Any();
    }

    private (int Power, int Saving) GetPowers(ShotType type, StepStrength? strength)
    {
        // A given strength replaces the table and the shot factors entirely, but the bonus still
        // counts for the attack.
        if (strength != null) return ((int)strength.OfAttack(shooter) + chance.lastPassBonus, (int)strength.OfDefense(keeper));
        var shot = KeeperShot.Get(type);
        return (
            ShotFactors.OfFootballer(type, shot.GetShotPower(chance, shooter)),
            ShotFactors.OfKeeper(type, shot.GetSavingPower(type, keeper)));
    }

    /// <summary>
    /// The rate for a second try. After a failed 30, a skill with 45 gets only 15, so two tries
    /// don't add up to 75.
    /// </summary>
    private static int GetLead(Player player, UsedSkill skill, UsedSkill other) =>
        player.GetSkillUseRatioByLogicID(skill.Id) - player.GetSkillUseRatioByLogicID(other.Id);

    /// <summary>Power against power, with an advantage for the keeper.</summary>
    private bool Meet(int power, int saving)
    {
        if (isSureGoal)
        {
            chance.GainEXP(shooter);
            return true;
        }
        if (isSureSave)
        {
            chance.GainEXP(keeper);
            return Save(-saving);
        }
        var margin = power - saving;
        if (margin >= 0)
        {
            // Being level isn't enough: the lead must exceed a number from half the saving power
            // to just below all of it. With saving 100, a power of 150 never scores, 170 scores on
            // 50 to 69, and 200 scores on every draw.
            var wanted = chance.Random.Next(saving / 2, saving);
            if (wanted < margin) return Score();
            // Only a shot that was at least as strong as the save can hurt the keeper, so this is
            // set just here.
            chance.keeperBreakingPower = (int)(breakingFactor.Float * power);
            margin -= wanted;
        }
        chance.GainEXP(keeper);
        keeper.ReduceEnergy();
        return Save(margin);
    }

    private bool Score()
    {
        chance.GainEXP(shooter);
        shooter.ReduceEnergy();
        return true;
    }

    private bool Save(int margin)
    {
        chance.Degree(AttackingProcess.Failed) = margin;
        return false;
    }
}
