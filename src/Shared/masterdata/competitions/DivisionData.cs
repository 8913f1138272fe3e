namespace Zel;

/// <summary>A division shown on the team plates of live matches.</summary>
public class DivisionData : DataBasis
{
    public int id;
    public string name = "";
    public int division_number;
    public string image_id = "";

    public PictureName Icon => new(image_id, AssetBundleData.Type.ITEM);
}
