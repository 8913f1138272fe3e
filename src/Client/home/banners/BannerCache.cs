using System.Text;

namespace Zel.Home;

/// <summary>Keeps the list of banners on this device for a while, so that it need not be fetched at every visit.</summary>
public static class BannerCache
{
    public const string BANNER_FILENAME = "banner.json", BANNER_EXPIRE_IN_SECOND = "BANNER_EXPIRE_IN_SECOND";

    private const int DefaultExpiry = 3600;

    /// <summary>The list as it came from the server; null when there is none or it is too old.</summary>
    public static string? Load(DateTime now)
    {
        string? json = null;
        Utility.EasyLoad(Utility.GetDocumentPath(), BANNER_FILENAME, decode: true, file =>
        {
            using var reader = new BinaryReader(file, Encoding.UTF8);
            var age = now - new DateTime(reader.ReadInt64());
            var expiry = GameConstantDataManager.GetConstantData(BANNER_EXPIRE_IN_SECOND)?.intValue ?? DefaultExpiry;
            if (age > TimeSpan.FromSeconds(expiry)) return false;
            json = reader.ReadString();
            return true;
        });
        return json;
    }

    public static void Save(string json, DateTime now)
    {
        Utility.EasySave(Utility.GetDocumentPath(), BANNER_FILENAME, encrypt: true, file =>
        {
            using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
            writer.Write(now.Ticks);
            writer.Write(json);
            return true;
        });
    }
}
