/*
 * Decides whether the shooter gets his shot away, before KeeperDuel takes over. Succeeds lets the
 * marker try to block first, then counts runs from behind, then the skills of passer and shooter,
 * and finally Meet compares power. Gains pile up in chance.lastPassBonus on the way, and a skill
 * that sets isFree means that Meet can no longer fail. Every failure goes through Fail, which ends
 * the chance. One object serves one attempt, since isFree is not reset.
 */
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>The shooter tries to get his shot away past his marker.</summary>
internal sealed class ShotAttempt(FinishPattern chance, StepStrength? strength, AdvanceRate? advance)
{
    private const float SecondSkillFactor = 1.5f;

    private readonly Player shooter = chance.shooter!, marker = chance.shooterOpponent!;

    /// <summary>A skill of passer or shooter made the way free.</summary>
    private bool isFree;

    /// <summary>Whether the shot flies, and what it looks like then; otherwise the chance has ended.</summary>
    public bool Succeeds(ShotType wish, Player.SkillID passerSkill, Player.SkillID shooterSkill, Player.SkillID markerSkill)
    {
        // The block comes first, so a marker's skill can end the chance before any attacking skill
        // is tried. A sure goal skips it.
        if (!chance.IsSureGoal && IsBlocked(markerSkill)) return false;
        // An overlap adds to the bonus but doesn't set isFree, so he must still win the duel
        // unless a skill helps him.
        if (chance.defenderOverlapped && !chance.shooterUsedSkill.IsUsed) UseRun(Overlap);
        if ((chance.tovanBrellikOverlapped || chance.tovanBrellikOverlapped2) && !chance.shooterUsedSkill.IsUsed)
        {
            UseRun(chance.tovanBrellikOverlapped2 ? Sp_TovanHead2 : TovanHead);
            chance.whichTypeOfShot = chance.Kind == AttackKind.EarlyCross ? ShotType.DivingHead : ShotType.Head;
            // Leaves without a duel: the marker can't stop this header any more. KeeperDuel looks
            // for the same skill later.
            return true;
        }
        if (passerSkill != NULL) UsePasserSkill(passerSkill);
        if (shooterSkill != NULL) UseShooterSkill(shooterSkill);
        shooter.ReduceEnergy();
        marker.ReduceEnergy();
        return Meet(ShotValue.Choose(wish, shooter));
    }

    private bool Meet(ShotValue value)
    {
        chance.whichTypeOfShot = strength == null ? value.Shot : ShotType.Kick;
        var (offense, defense) = (value.Shooter.Of(shooter), value.Marker.Of(marker));
        strength?.Replace(shooter, marker, ref offense, ref defense);
        if (advance != null) (offense, defense) = (advance.OfAttack(offense), advance.OfDefense(defense));
        offense += chance.lastPassBonus;
        // Whoever is weaker fails without a draw, unless a skill made him free or the attack is
        // staged. Then he is lifted to one above the defense, and both sides are still drawn.
        if (offense < defense && !isFree)
        {
            if (!chance.IsStagedForAttack) return Fail(defense);
            offense = defense + 1;
        }
        var margin = chance.calcRandomAjustParameter(offense) - chance.calcRandomAjustParameter(defense);
        if (isFree)
        {
            // A free man can only gain here. With a bonus of 40, a margin of -15 leaves 40 and a
            // margin of 10 makes it 50.
            chance.lastPassBonus += Math.Max(margin, 0);
            chance.Degree(AttackingProcess.Receiving) = chance.lastPassBonus;
            return true;
        }
        // Without a skill the margin replaces the bonus, because offense already contains the old
        // one.
        if (margin > 0) chance.Degree(AttackingProcess.Receiving) = chance.lastPassBonus = margin;
        else if (!chance.IsStagedForAttack) return Fail(-margin);
        else chance.Degree(AttackingProcess.Receiving) = chance.Degree(AttackingProcess.LastPass) + margin;
        shooter.ReduceEnergy();
        chance.GainEXP(shooter);
        return true;
    }

    /// <param name="power">By how much the marker was better.</param>
    private bool Fail(int power)
    {
        // Returns false in every case, so callers can end with it; IsBlocked negates it to report
        // a block.
        chance.Degree(AttackingProcess.Receiving) = chance.Degree(AttackingProcess.LastPass) - power;
        marker.ReduceEnergy();
        chance.GainEXP(marker);
        chance.LevelOfSuccess = Result.ShotFailed;
        return false;
    }

    private bool IsBlocked(Player.SkillID markerSkill)
    {
        var known = GetHigherSkillRatios(marker, markerSkill);
        if (markerSkill != NULL) UseMarkerSkill(known, markerSkill, chance.IsStagedForDefense);
        // A second try for these attacks. If it fires, it overwrites the skill that fired before.
        if (chance.Kind is AttackKind.PostPlay or AttackKind.Counter) UseMarkerSkill(GetHigherSkillRatios(marker, Sprint), Sprint);
        ref var used = ref chance.shooterOpponentSkill;
        // A plain chase only tires the shooter, which UseMarkerSkill has already done. Any other
        // skill ends the chance here.
        if (used.IsUsed && !(used.Base == Chasing && used.IsOf(Chasing)))
        {
            shooter.ReduceEnergy();
            return !Fail(used.GetIntensity(marker));
        }
        // Great headers clear what a plain tackle did not reach.
        if (known.Use(markerSkill).Id != SuperClear || !UseMarkerSkill(GetHigherSkillRatios(marker, TovanClear), TovanClear)) return false;
        // The local is a reference to the chance's field, so it now holds the clearance that has
        // just fired.
        var power = used.GetIntensity(marker);
        shooter.ChasedAndTired(power);
        return !Fail(power);
    }

    private bool UseMarkerSkill(SKillSet known, Player.SkillID wanted, bool isStaged = false)
    {
        if (!chance.SkillEmitDecide(known.Value, isStaged)) return false;
        chance.shooterOpponentSkill = known.Use(wanted);
        if (wanted == Chasing) shooter.ChasedAndTired(chance.shooterOpponentSkill.GetIntensity(marker));
        return true;
    }

    /// <summary>He came forward for this ball, and nobody expected him.</summary>
    private void UseRun(Player.SkillID run)
    {
        ref var used = ref chance.shooterUsedSkill;
        used = GetHigherSkillRatios(shooter, run).Use(run);
        marker.ReduceEnergy();
        chance.GainEXP(shooter);
        // An overlap wipes out a bad pass, the headers don't: with a bonus of -10 and an intensity
        // of 30, the first gives 30 and the others 20.
        chance.lastPassBonus = (run == Overlap ? Math.Max(chance.lastPassBonus, 0) : chance.lastPassBonus) + used.GetIntensity(shooter);
        chance.Degree(AttackingProcess.Receiving) = chance.lastPassBonus;
    }

    private void UsePasserSkill(Player.SkillID wanted)
    {
        var passer = chance.lastPasser!;
        var skill = new UsedSkill(wanted);
        if (wanted == PostPlay && GetHigherSkillRatios(passer, PostPlay, PostPlay) is { IsExist: true } variants)
            skill = variants.Use(PostPlay);
        var ratio = passer.GetSkillUseRatioByLogicID(skill.Id);
        // As at the last pass, a substitute is sought only when the rate is 0, not after a failed
        // draw.
        if (ratio == 0 && chance.AnotherLastPasserSkill(wanted, passer) is { IsUsed: true } other)
            (skill, ratio) = (other, passer.GetSkillUseRatioByLogicID(other.Id));
        // A passer who already used a skill finds the next one easier: 20 becomes 30. The older
        // one then moves to the second slot.
        if (chance.lastPasserUsedSkill.IsUsed) ratio = (int)(ratio * SecondSkillFactor);
        if (!chance.SkillEmitDecide(ratio, chance.IsStagedForAttack)) return;
        if (chance.lastPasserUsedSkill.IsUsed) chance.lastPasserSecondSkill = chance.lastPasserUsedSkill;
        chance.lastPasserUsedSkill = skill;
        chance.GainEXP(passer);
        passer.ReduceEnergy();
        MakeFree(skill.GetIntensity(passer));
    }

    private void UseShooterSkill(Player.SkillID wanted)
    {
        var skill = new UsedSkill(wanted);
        if (wanted is Dribbling or Fantasista or LineBreak && GetHigherSkillRatios(shooter, wanted, wanted) is { IsExist: true } variants)
            skill = variants.Use(wanted);
        var isFired = chance.SkillEmitDecide(shooter.GetSkillUseRatioByLogicID(skill.Id), chance.IsStagedForAttack);
        // Needs a failed draw, a passer who countered by skill in either slot, and a shooter who
        // knows it too. Then it fires without another draw.
        if (!isFired && chance.Kind == AttackKind.TwoTopCounter &&
            (chance.lastPasserUsedSkill.IsOf(CounterAttack) || chance.lastPasserSecondSkill.IsOf(CounterAttack)) &&
            GetHigherSkillRatios(shooter, CounterAttack) is { IsExist: true } runs)
        {
            // Two who counter together can't be held.
            (skill, isFired) = (runs.Use(CounterAttack), true);
        }
        if (!isFired)
        {
            skill = chance.AnotherShooterSkill(wanted, skill, shooter, isVsKeeper: false);
            // Here the other skill is drawn at its full rate, not just at its lead over the first
            // as against the keeper.
            if (!skill.IsUsed || !chance.SkillEmitDecide(shooter.GetSkillUseRatioByLogicID(skill.Id))) return;
        }
        chance.shooterUsedSkill = skill;
        chance.GainEXP(shooter);
        MakeFree(skill.GetIntensity(shooter));
    }

    private void MakeFree(int intensity)
    {
        marker.ReduceEnergy();
        // A negative bonus is dropped before the skill counts, and two skills add up: from -20,
        // intensities of 30 and 25 lead to 30 and then 55.
        chance.lastPassBonus = Math.Max(chance.lastPassBonus, 0) + intensity;
        isFree = true;
    }
}
