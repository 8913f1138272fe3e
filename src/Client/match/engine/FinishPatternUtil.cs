namespace Zel.Match;

/// <summary>Finds the skills that count in a situation of a match, and how strong they are there.</summary>
public static partial class FinishPatternUtil
{
    /// <summary>The percentage of a skill that has none of its own.</summary>
    public const int BASE_INTENSITY_RATIO = 100;

    private static readonly TableIndex<Dictionary<(int Base, int Skill), int>> intensityRatios = new(
        () => SkillTypeDataManager.AllData, IndexIntensityRatios);

    private static readonly TableIndex<ILookup<SkillGroupCategory, SkillGroupData>> groups = new(
        () => SkillGroupDataManager.AllData, () => SkillGroupDataManager.AllData.ToLookup(row => row.category_id));

    /// <summary>How strong a skill is, in percent, where it stands in for the base skill of its category.</summary>
    public static int GetIntensityRatio(Player.SkillID baseLogicSkillId, Player.SkillID logicSkillId)
    {
        var skill = logicSkillId == Player.SkillID.NULL ? baseLogicSkillId : logicSkillId;
        return intensityRatios.Value.GetValueOrDefault(((int)baseLogicSkillId, (int)skill), BASE_INTENSITY_RATIO);
    }

    /// <summary>How often a footballer uses the skills of a group now, all added up.</summary>
    public static int GetTotalRatioInGroup(Player player, SkillGroupCategory categoryId) =>
        groups.Value[categoryId].Sum(row => player.GetSkillUseRatioByLogicID((Player.SkillID)row.logic_skill_id));

    private static Dictionary<(int, int), int> IndexIntensityRatios()
    {
        var ratios = new Dictionary<(int, int), int>();
        foreach (var first in SkillTypeDataManager.AllData.Where(row => row.is_base_skill > 0).Select(row => row.logic_skill_id).Distinct())
            foreach (var row in SkillTypeDataManager.GetDataByLogicSkillId(first)!)
                ratios.TryAdd((first, row.logic_skill_id), row.intensity_percent);
        return ratios;
    }
}
