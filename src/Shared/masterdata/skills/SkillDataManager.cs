namespace Zel;

public class SkillDataManager() : ManagerBase<SkillDataManager, SkillData>("skills")
{
    /// <summary>All levels of a skill.</summary>
    public static SkillData[] MakeList(int skillId) => [.. AllData.Where(skill => skill.skill_id == skillId)];

    /// <summary>The skill that a skill ball carries, or null.</summary>
    public static SkillData? GetSkill(int in_SkillBall_ItemId) => AllData.FirstOrDefault(skill => skill.item_id == in_SkillBall_ItemId);
}
