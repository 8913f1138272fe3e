using System.Security.Cryptography;
using Zel.Engine;

namespace Zel;

/// <summary>The bundles of art that lie on this device, by the names that the table of bundles gives them.</summary>
public static class BundleStore
{
    public const string Extension = ".ast";

    /// <summary>Ends the name of the file that tells what a download was like when it arrived.</summary>
    private const string Seal = ".sha256";

    /// <summary>Where downloads go.</summary>
    public static string Cache { get; set; } = "";

    /// <summary>
    /// Where the server's own bundles lie, if it runs beside the game. A level that is opened without signing in takes them from there.
    /// </summary>
    public static string? Server { get; set; }

    /// <summary>Opens a bundle; nothing when it is missing or broken. Whoever opens it closes it.</summary>
    public static AssetBundle? Open(string name) =>
        AssetBundle.Load(Path.Combine(Cache, name + Extension))
            ?? (Server == null ? null : AssetBundle.Load(Path.Combine(Server, ServerName(name) + AssetBundle.Extension)));

    /// <summary>Remembers what a download is like that has just arrived.</summary>
    public static void SealDownload(string name) => Utility.EasySave(Cache, name + Extension + Seal, encrypt: false, seal =>
    {
        seal.Write(Measure(name + Extension));
        return true;
    });

    /// <summary>Deletes the downloads that were damaged since they arrived, so that they come again.</summary>
    public static void DropDamaged()
    {
        if (!Directory.Exists(Cache)) return;
        foreach (var seal in Directory.GetFiles(Cache, "*" + Seal).Select(file => Path.GetFileName(file)))
        {
            var bundle = seal[..^Seal.Length];
            if (Utility.EasyLoad(Cache, seal, decode: false, file => Measure(bundle).All(part => part == file.ReadByte()))) continue;
            Utility.EasyDeleteFile(Cache, bundle);
            Utility.EasyDeleteFile(Cache, seal);
        }
    }

    private static byte[] Measure(string bundle)
    {
        using var file = File.OpenRead(Path.Combine(Cache, bundle));
        return SHA256.HashData(file);
    }

    private static string ServerName(string name) =>
        AssetBundleDataManager.AllData.FirstOrDefault(row => row.file_name == name)?.manage_download_file ?? name;
}
