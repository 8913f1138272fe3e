using Zel.DataBase;
using Zel.Engine;

namespace Zel;

/// <summary>Puts into place what every level relies on, also one that is opened alone.</summary>
public static class GameSetup
{
    /// <param name="bundles">where a server beside the game keeps what it hands out</param>
    public static void Prepare(World world, string bundles)
    {
        GameLayers.SetUp(world.Layers);
        BundleStore.Server = bundles;
        DataDefine.ReadResource = world.Resources.Text;
        foreach (var table in DataDefine.AllManager) table.LocalSetup();
    }
}
