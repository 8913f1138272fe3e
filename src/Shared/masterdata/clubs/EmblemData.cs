namespace Zel;

public class EmblemData : DataBasis, IPictured
{
    public int id;

    /// <summary>The item that stands for the emblem among the club's things.</summary>
    public int item_id;
    public EmblemConditionId condition_id;
    public int condition_value;
    public string name = "";
    public string description = "";
    public string icon = "";

    public PictureName Icon => new(icon, AssetBundleData.Type.ITEM);
}
