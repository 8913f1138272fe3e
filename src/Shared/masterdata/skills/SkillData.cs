namespace Zel;

/// <summary>A skill at one level: the row id is the skill number times 10 plus the level.</summary>
public class SkillData : DataBasis
{
    public int id;
    public int skill_id;
    public int level;

    /// <summary>Row of the next level.</summary>
    public int next_skill_id;
    public string name = "";

    /// <summary>Not kept in memory.</summary>
    public string description = "";

    /// <summary>How often the match uses the skill when it could.</summary>
    public int possibility;
    public int intensity;

    /// <summary>What the match does for the skill.</summary>
    public int logic_skill_id;
    public int skill_type;

    /// <summary>The skill ball that carries the skill.</summary>
    public int item_id;

    public override void AfterSetup() => description = "";
}
