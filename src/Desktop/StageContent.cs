using Zel.DataBase;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>The tables and bundles for a level that is opened alone; on the road through the game the first scenes bring them.</summary>
internal static class StageContent
{
    public static void Load(IResources resources)
    {
        BundleStore.Server = ContentFolder.Bundles;
        DataDefine.ReadResource = resources.Text;
        foreach (var table in DataDefine.AllManager) table.LocalSetup();
    }
}
