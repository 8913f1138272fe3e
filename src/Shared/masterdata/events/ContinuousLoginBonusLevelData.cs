namespace Zel;

/// <summary>The stamp card for clubs of some levels.</summary>
public class ContinuousLoginBonusLevelData : DataBasis
{
    public int id;
    public int schedule_id;
    public int level_from, level_to;
    public string bg = "";

    /// <summary>Name of the stamp's picture, empty for no stamp.</summary>
    public string stamp = "";
}
