namespace Zel;

/// <summary>Puts a logic skill into its category.</summary>
public class SkillTypeData : DataBasis
{
    public int id;
    public SkillCategory category_id;
    public string skill_name = "";

    /// <summary>Above 0 for the base skill of the category.</summary>
    public int is_base_skill;
    public int logic_skill_id;

    /// <summary>Of several skills of a category the match takes the higher one.</summary>
    public int priority;
    public int is_disp_name;

    /// <summary>Strength relative to the category's base skill.</summary>
    public int intensity_percent;
}
