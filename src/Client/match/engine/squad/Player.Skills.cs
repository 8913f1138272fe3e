namespace Zel.Match;

/// <summary>What the match asks of a footballer's skills; of several that fit, the one in the lowest slot answers.</summary>
public abstract partial class Player
{
    private static readonly Constant isChecking = Constant.Game("ENABLE_CAN_USE_SKILL_CHECKING", 0);

    /// <summary>By <see cref="SpeedStatus"/>.</summary>
    private static readonly Constant[] ratios =
    [
        Constant.Game("ENERGY_SKILL_RATIO_DECLINE", 0),
        Constant.Game("ENERGY_SKILL_RATIO_WALK", 0),
        Constant.Game("ENERGY_SKILL_RATIO_HALF", 0),
        Constant.Game("ENERGY_SKILL_RATIO_FULL", 0),
    ];

    public int GetSkillLevel(int id) => ownedSkill.FindById(id)?.level ?? 0;

    public int GetSkillLevelByLogicID(SkillID logicId) => ownedSkill.Find(logicId)?.level ?? 0;

    public string GetSkillNameByIndex(int slot) => ownedSkill[slot]?.name ?? "";

    public string GetSkillNameByID(int id) => ownedSkill.FindById(id)?.name ?? "";

    public string GetSkillNameByLogicID(SkillID logicId) => logicId == SkillID.NULL ? "NONE" : ownedSkill.Find(logicId)?.name ?? "";

    /// <summary>What the match does for a skill of his, -1 for one he lacks.</summary>
    public int GetLogicalID(int id) => ownedSkill.FindById(id)?.logic_skill_id ?? -1;

    public int GetSkillIntensityByLogicID(SkillID logicId) => ownedSkill.Find(logicId)?.intensity ?? 0;

    /// <param name="ratio">Percent of the skill's own intensity.</param>
    public int GetSkillIntensityByLogicID(SkillID logicId, int ratio) =>
        GetSkillIntensityByLogicID(logicId) * ratio / FinishPatternUtil.BASE_INTENSITY_RATIO;

    /// <summary>How strong a skill is where it stands in for the base skill of its category.</summary>
    public int GetSkillIntensityByLogicID(SkillID baseLogicId, SkillID logicId) =>
        GetSkillIntensityByLogicID(logicId, FinishPatternUtil.GetIntensityRatio(baseLogicId, logicId));

    /// <summary>How often in a hundred times he uses a skill now; tired footballers do less often.</summary>
    public int GetSkillUseRatioByLogicID(SkillID logicId)
    {
        var possibility = GetSkillUseRatioByLogicID(logicId, ownedSkill);
        return possibility == 0 ? 0 : (int)(possibility * GetSkillRatioMutiplier());
    }

    /// <summary>The same for a fresh footballer.</summary>
    public static int GetSkillUseRatioByLogicID(SkillID logicId, OwnedSkill skills) =>
        logicId == SkillID.NULL ? 0 : skills.Find(logicId)?.possibility ?? 0;

    public float GetSkillRatioMutiplier() => isChecking.Int == 1 ? ratios[(int)GetSpeedStatus()].Float : 1;

    public bool CanUseSkill() => GetSkillRatioMutiplier() > 0;
}
