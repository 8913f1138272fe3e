namespace Zel;

/// <summary>A row of awards: a footballer or an item, and how many.</summary>
public abstract class AwardBase : DataBasis
{
    public int footballer_id;
    public int item_id;
    public int cnt;

    /// <summary>It names nothing, and is passed over.</summary>
    public bool IsEmpty => footballer_id == 0 && item_id == 0;
}
