namespace Zel;

/// <summary>What a level asks of the footballers of one growth group.</summary>
public class FootballerLevelData : DataBasis
{
    public int id;

    /// <summary>The rarity of the footballers that grow this way.</summary>
    public int group_id;
    public int level;

    /// <summary>1 for a level above the normal top.</summary>
    public int is_extra_level;

    /// <summary>Experience to gather at this level before the next one.</summary>
    public int experience;
    public int bonus_point;
}
