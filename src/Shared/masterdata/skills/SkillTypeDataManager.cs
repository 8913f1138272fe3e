namespace Zel;

public class SkillTypeDataManager() : ManagerBase<SkillTypeDataManager, SkillTypeData>("skill_types")
{
    /// <summary>The category whose base skill this is, or NULL.</summary>
    public static SkillCategory GetSkillCategory(int logicSkillId) =>
        AllData.FirstOrDefault(row => row.logic_skill_id == logicSkillId && row.is_base_skill > 0)?.category_id ?? SkillCategory.NULL;

    public static bool IsBaseSkill(int logicSkillId) =>
        AllData.FirstOrDefault(row => row.logic_skill_id == logicSkillId) is { is_base_skill: > 0 };

    /// <summary>The category's rows but those of some logic skills; null, not empty, when none remains.</summary>
    public static SkillTypeData[]? GetDataByCategoryId(SkillCategory categoryId, int[]? exceptedLogicSkillIds)
    {
        var rows = AllData.Where(row => row.category_id == categoryId && exceptedLogicSkillIds?.Contains(row.logic_skill_id) != true);
        return rows.ToArray() is { Length: > 0 } found ? found : null;
    }

    /// <summary>The whole category of a base skill.</summary>
    public static SkillTypeData[]? GetDataByLogicSkillId(int logicSkillId) => GetDataByCategoryId(GetSkillCategory(logicSkillId), null);

    /// <summary>The base skills of every category that the logic skill stands in.</summary>
    public static SkillTypeData[] GetBaseSkillData(int logicSkillId) =>
        [.. AllData.Where(row => row.logic_skill_id == logicSkillId)
            .Select(row => AllData.FirstOrDefault(other => other.category_id == row.category_id && other.is_base_skill > 0))
            .OfType<SkillTypeData>()];
}
