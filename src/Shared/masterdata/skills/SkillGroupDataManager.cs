namespace Zel;

public class SkillGroupDataManager() : ManagerBase<SkillGroupDataManager, SkillGroupData>("skill_groups")
{
    /// <summary>The group's rows but those of some logic skills; null, not empty, when none remains.</summary>
    public static SkillGroupData[]? GetDataByCategoryId(SkillGroupCategory categoryId, int[]? exceptedLogicSkillIds)
    {
        var rows = AllData.Where(row => row.category_id == categoryId && exceptedLogicSkillIds?.Contains(row.logic_skill_id) != true);
        return rows.ToArray() is { Length: > 0 } found ? found : null;
    }
}
