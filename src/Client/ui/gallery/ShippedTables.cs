using Zel.DataBase;
using Zel.Engine;

namespace Zel;

/// <summary>Gives a stage the texts, constants and names of bundles that ship with the game, which a whole game loads at its start.</summary>
public static class ShippedTables
{
    private static readonly IManagerBase[] needed =
        [TextDataManager.Instance, GameConstantDataManager.Instance, NationalityDataManager.Instance, ItemDataManager.Instance, AssetBundleDataManager.Instance];

    public static void Load()
    {
        if (TextDataManager.Count > 0) return;
        DataDefine.ReadResource = path => World.Current.Resources.Text(Path.ChangeExtension(path, null));
        foreach (var table in needed) table.LocalSetup();
    }
}
