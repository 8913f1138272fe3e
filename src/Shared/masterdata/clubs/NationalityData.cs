/*
 * Describes a nationality by its names, its icon and the weight that
 * NationalityDataManager.GetRandom draws with.
 */
namespace Zel;

public class NationalityData : DataBasis, IPictured
{
    public int id;
    public string icon_id = "";
    public string short_name = "";
    public string name = "";

    /// <summary>Weight in a random draw.</summary>
    public int possibility;

    public PictureName Icon => new(icon_id, AssetBundleData.Type.ITEM);
}
