namespace Zel.Match;

public static partial class FinishPatternUtil
{
    private static readonly TableIndex<Dictionary<int, SkillTypeData[]>> categories = new(
        () => SkillTypeDataManager.AllData,
        () => SkillTypeDataManager.AllData.Where(row => row.is_base_skill > 0).DistinctBy(row => row.logic_skill_id)
            .ToDictionary(row => row.logic_skill_id, row => SkillTypeDataManager.GetDataByLogicSkillId(row.logic_skill_id)!));

    /// <summary>Whether a skill can stand in for the base skill.</summary>
    public static bool IsEqualSkillCategory(Player.SkillID baseSkill, Player.SkillID skill) =>
        intensityRatios.Value.ContainsKey(((int)baseSkill, (int)skill));

    /// <summary>The rows of a group of skills, whoever has them.</summary>
    public static IEnumerable<SkillGroupData> GetGroup(SkillGroupCategory group) => groups.Value[group];

    /// <summary>The skills that can stand in for a base skill, valued by how often the footballer uses them now.</summary>
    public static SKillSet GetHigherSkillRatios(Player player, Player.SkillID baseSkill, params Player.SkillID[] excepted)
    {
        var set = GetCategory(baseSkill, player.GetSkillUseRatioByLogicID, excepted);
        if (PickUp.Rule > 0) set.myPlayer = player;
        return set;
    }

    /// <summary>The same, valued by their levels.</summary>
    public static SKillSet GetHigherSkillLevels(Player player, Player.SkillID baseSkill, params Player.SkillID[] excepted) =>
        GetCategory(baseSkill, player.GetSkillLevelByLogicID, excepted);

    /// <summary>The footballer's skills of a group, valued by how often he uses them now.</summary>
    public static SKillSet GetHigherSkillRatiosInGroup(Player player, SkillGroupCategory group) =>
        Search(groups.Value[group], player.GetSkillUseRatioByLogicID, row => row.logic_skill_id, row => row.priority, []);

    /// <summary>The same, valued by their levels.</summary>
    public static SKillSet GetHigherSkillLevelsInGroup(Player player, SkillGroupCategory group, params Player.SkillID[] excepted) =>
        Search(groups.Value[group], player.GetSkillLevelByLogicID, row => row.logic_skill_id, row => row.priority, excepted);

    /// <summary>How often a footballer uses the skills that can stand in for a base skill, all added up.</summary>
    public static int GetTotalRatio(Player player, Player.SkillID baseSkill) =>
        GetCategory(baseSkill, player.GetSkillUseRatioByLogicID, []).skillValues!.Sum(skill => skill.skillValue);

    public static int GetTotalLevel(Player player, Player.SkillID baseSkill) =>
        GetCategory(baseSkill, player.GetSkillLevelByLogicID, []).skillValues!.Sum(skill => skill.skillValue);

    /// <summary>The base skill of the group that a skill can stand in for, NULL when there is none.</summary>
    public static Player.SkillID GetBaseLogicSkillIdInGroup(SkillGroupCategory group, Player.SkillID skill) =>
        groups.Value[group].Select(row => (Player.SkillID)row.logic_skill_id).FirstOrDefault(first => IsEqualSkillCategory(first, skill));

    private static SKillSet GetCategory(Player.SkillID baseSkill, Func<Player.SkillID, int> value, Player.SkillID[] excepted) =>
        Search(categories.Value.GetValueOrDefault((int)baseSkill, []), value, row => row.logic_skill_id, row => row.priority, excepted);

    private static SKillSet Search<T>(
        IEnumerable<T> rows, Func<Player.SkillID, int> value, Func<T, int> skill, Func<T, int> priority, Player.SkillID[] excepted)
    {
        var pool = PoolSkillValues(rows, value, skill);
        if (excepted.Length > 0) pool.RemoveAll(found => excepted.Contains((Player.SkillID)found.logicSkillId));
        return new SKillSet
        {
            skillValues = pool.Count < 2
                ? [.. pool]
                : [.. pool.OrderByDescending(found => priority((T)found.skillData!)).ThenByDescending(found => found.skillValue)],
        };
    }
}
