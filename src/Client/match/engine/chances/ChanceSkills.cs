using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>The skills that patterns try by themselves, outside the common steps.</summary>
internal static class ChanceSkills
{
    /// <summary>Forgets what the attack brought to use; a set piece begins anew.</summary>
    public static void ClearSkill(this FinishPattern chance)
    {
        chance.initiaterUsedSkill.Id = chance.initiaterOpponentSkill.Id = NULL;
        chance.lastPasserUsedSkill.Id = chance.lastPasserSecondSkill.Id = chance.lastPasserOponentSkill.Id = NULL;
        chance.shooterUsedSkill.Id = chance.shooterSecondSkill.Id = chance.shooterThirdSkill.Id = chance.shooterOpponentSkill.Id = NULL;
        chance.keeperSkill.Id = chance.sideBackSkillInCutInShotScene.Id = chance.sideBackSecondSprint.Id = NULL;
    }

    /// <summary>The rows that give a skill its place in a group, as far as they hold for this pattern.</summary>
    public static IEnumerable<SkillGroupData> FindInGroup(this FinishPattern chance, SkillGroupCategory group, Player.SkillID skill) =>
        FinishPatternUtil.GetGroup(group)
            .Where(row => row.logic_skill_id == (int)skill && !row.IsLimitFinishPattern((int)chance.FinishPatternID));

    /// <summary>Tries a skill of the attacker, which tires his opponent.</summary>
    /// <param name="forceEmit">It does not fail him if he has it.</param>
    /// <returns>What it adds to the attack, 0 when it came to nothing.</returns>
    public static int TestAndEmitSkill(
        this FinishPattern chance, Player attacker, Player? defender, Player.SkillID emitBaseSkill, ref FinishPattern.UsedSkill usedSkill,
        bool forceEmit = false)
    {
        var known = FinishPatternUtil.GetHigherSkillRatios(attacker, emitBaseSkill);
        if (!chance.SkillEmitDecide(forceEmit && known.IsExist ? 100 : known.Value)) return 0;
        usedSkill = known.Use(emitBaseSkill);
        chance.GainEXP(attacker);
        defender?.ReduceEnergy();
        return usedSkill.GetIntensity(attacker);
    }

    /// <summary>Tries a skill that works for or against the attack.</summary>
    /// <param name="isStaged">It does not fail him if he has it.</param>
    public static void skillEmit(
        this FinishPattern chance, Player invoker, Player? target, Player.SkillID invoke_skill, SkillEffectType skill_effect,
        ref FinishPattern.UsedSkill usedSkill, bool isStaged = false)
    {
        var known = FinishPatternUtil.GetHigherSkillRatios(invoker, invoke_skill);
        if (!chance.SkillEmitDecide(known.Value, isStaged)) return;
        usedSkill = known.Use(invoke_skill);
        var intensity = usedSkill.GetIntensity(invoker);
        chance.lastPassBonus += skill_effect == SkillEffectType.AttackUp ? intensity : -intensity;
        if (skill_effect == SkillEffectType.Chasing) target!.ChasedAndTired(intensity);
        chance.GainEXP(invoker);
    }

    /// <summary>Tries one skill for the attack after the other until one comes to use.</summary>
    public static void skillEmits(
        this FinishPattern chance, Player invoker, Player? target, ref FinishPattern.UsedSkill usedSkill,
        params ReadOnlySpan<Player.SkillID> skills)
    {
        foreach (var skill in skills)
        {
            chance.skillEmit(invoker, target, skill, SkillEffectType.AttackUp, ref usedSkill);
            if (usedSkill.IsUsed) return;
        }
    }
}
