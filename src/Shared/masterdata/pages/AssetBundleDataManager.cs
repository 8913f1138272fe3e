using System.Globalization;

namespace Zel;

public class AssetBundleDataManager() : ManagerBase<AssetBundleDataManager, AssetBundleData>("assetbundles")
{
    /// <summary>The bundle at a place of the table, null past its end.</summary>
    public static AssetBundleData? GetData(int index) => AllData.ElementAtOrDefault(index);

    /// <summary>The bundle that holds a part of a family, or null: its download file is named family_first_last.</summary>
    public static string? GetAssetModelName(string assetName, int id)
    {
        foreach (var bundle in AllData)
        {
            var file = ClientState.Current.ForDevelopment ? bundle.dev_download_file : bundle.manage_download_file;
            if (!file.Contains(assetName, StringComparison.Ordinal)) continue;

            var parts = file.Replace(assetName, "", StringComparison.Ordinal).Split('_');
            if (ToNumber(parts[1]) <= id && id <= ToNumber(parts[2])) return bundle.file_name;
        }
        return null;
    }

    private static int ToNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
