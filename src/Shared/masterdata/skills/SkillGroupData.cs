namespace Zel;

/// <summary>Groups a logic skill for the finish patterns.</summary>
public class SkillGroupData : DataBasis
{
    public int id;
    public SkillGroupCategory category_id;
    public string skill_name = "";
    public int logic_skill_id;

    /// <summary>A logic skill that goes first in the group, 0 for none.</summary>
    public int priority;

    /// <summary>The finish patterns the skill is limited to, negative for none.</summary>
    public int finish_pattern_limit_1, finish_pattern_limit_2;

    /// <summary>Whether the skill must not be used in the pattern.</summary>
    public bool IsLimitFinishPattern(int finishPatternId)
    {
        if (finishPatternId == finish_pattern_limit_1) return false;
        if (finish_pattern_limit_1 < 0 && finish_pattern_limit_2 < 0) return false;
        return finishPatternId != finish_pattern_limit_2;
    }

    /// <summary>Whether another logic skill goes first.</summary>
    public bool IsLimitBaseSkill(int logicSkillId) => priority != 0 && priority != logicSkillId;
}
