namespace Zel.Match;

/// <summary>The three skills of a footballer, each at its level; null where a slot is empty.</summary>
public sealed class OwnedSkill
{
    private readonly SkillData?[] slots = new SkillData?[CommonFootballerData.SKILL_COUNT];

    /// <param name="rows">Rows of the skill table by slot; 0 or less leaves a slot empty.</param>
    public OwnedSkill(params ReadOnlySpan<int> rows)
    {
        for (var slot = 0; slot < rows.Length; slot++)
            if (rows[slot] > 0) slots[slot] = SkillDataManager.Get(rows[slot]);
    }

    public SkillData? this[int slot] => slots[slot];

    /// <summary>The first skill for which the match does that.</summary>
    public SkillData? Find(Player.SkillID logicId)
    {
        foreach (var skill in slots)
            if (skill != null && skill.logic_skill_id == (int)logicId) return skill;
        return null;
    }

    /// <summary>The skill of that number, whatever its level.</summary>
    public SkillData? FindById(int id)
    {
        foreach (var skill in slots)
            if (skill?.skill_id == id) return skill;
        return null;
    }
}
