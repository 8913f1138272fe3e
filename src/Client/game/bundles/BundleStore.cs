using Zel.Engine;

namespace Zel;

/// <summary>The bundles of art that lie on this device, by the names that the table of bundles gives them.</summary>
public static class BundleStore
{
    public const string Extension = ".ast";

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

    private static string ServerName(string name) =>
        AssetBundleDataManager.AllData.FirstOrDefault(row => row.file_name == name)?.manage_download_file ?? name;
}
