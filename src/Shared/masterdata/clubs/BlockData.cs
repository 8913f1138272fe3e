namespace Zel;

/// <summary>A part of the country.</summary>
public class BlockData : DataBasis
{
    public int id;
    public Region region_id;
    public string name = "";
}
