namespace Zel;

/// <summary>A kind of banner on the top page.</summary>
public class BannerTypesData : DataBasis
{
    public const string RESOURCE_TEXTURE_PATH = "Top/Banner/";

    public int id, seq;
    public string file_name = "", url = "", scene_name = "";
    public int type, campaign_type, campaign_target_id, assetbundle_id;
    public string description = "";
}
