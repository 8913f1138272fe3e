/*
 * Finds a skill's name under ten times its id plus its level: id 12 at level 3 reads 123.
 */
namespace Zel.Match;

public static class GameText
{
    public static string GetSkillNameByTypeAndLevel(int skillId, int skillLevel) => SkillDataManager.Get(skillId * 10 + skillLevel).name;
}
