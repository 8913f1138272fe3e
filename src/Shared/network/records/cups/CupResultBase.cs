namespace Zel;

/// <summary>What a club's results in a cup and in a night cup have in common: whose they are and where.</summary>
public abstract class CupResultBase
{
    /// <summary>The cup's number; for a night cup the id of its schedule.</summary>
    public int cup_number;
    public int user_id;
    public int region_id, block_id, area_id, hometown_id;

    public enum PASSED
    {
        LOSE = 1,
        WIN = 2,
        WIN_BY_DEFAULT = 3,
    }

    /// <summary>Forgets the result; the block and the goal difference stay.</summary>
    public virtual void Clear() => cup_number = user_id = region_id = area_id = hometown_id = 0;
}
