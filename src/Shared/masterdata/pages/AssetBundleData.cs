namespace Zel;

/// <summary>A downloadable bundle of art.</summary>
public class AssetBundleData : DataBasis
{
    public int id;

    /// <summary>The bundle's name on the device.</summary>
    public string file_name = "";
    public string manage_download_file = "";

    /// <summary>-1 for a bundle that was withdrawn.</summary>
    public int manage_version;

    /// <summary>File and version for development builds.</summary>
    public string dev_download_file = "";
    public int dev_version;
    public string sta_download_file = "";
    public int sta_version;
    public string apple_download_file = "";
    public int apple_version;
    public int filenum;

    /// <summary>The bundles that the game asks for by kind; the label is the bundle's name.</summary>
    public enum Type
    {
        [Label("player")] PLAYER = 0,
        [Label("sound")] SOUND = 1,
        [Label("gacha")] GACHA = 2,
        [Label("campaign")] CAMPAIGN = 3,
        [Label("stadium1")] STADIUM1 = 4,
        [Label("stadium2")] STADIUM2 = 5,
        [Label("stadium3")] STADIUM3 = 6,
        [Label("stadium4")] STADIUM4 = 7,
        [Label("tutorial")] TUTORIAL = 8,
        [Label("stadium5")] STADIUM5 = 9,
        [Label("stadium6")] STADIUM6 = 10,
        [Label("stadium7")] STADIUM7 = 11,
        [Label("stadium8")] STADIUM8 = 12,
        [Label("stadium9")] STADIUM9 = 13,
        [Label("locale")] LOCALE = 14,
        [Label("item")] ITEM = 15,
        [Label("cloth")] CLOTH = 16,
        [Label("locale2")] LOCALE2 = 17,
    }

    /// <summary>The parts of a footballer's look; the label begins the names of their bundles.</summary>
    public enum ModelType
    {
        [Label("tex_hair")] HAIR_TEXTURE = 0,
        [Label("tex_faceall")] FACEALL_TEXTURE = 1,
        [Label("tex_skin")] SKIN_TEXTURE = 2,
        [Label("model_body")] BODY_MODEL = 3,
        [Label("model_hair")] HAIR_MODEL = 4,
        [Label("model_head")] HEAD_MODEL = 5,
        MAX = 6,
    }
}
