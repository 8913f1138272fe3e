using System.Runtime.CompilerServices;
using Zel.ContentBuilder;
using Zel.DataBase;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>What the game ships with: its resources, bundles and tables, built from their sources when they changed.</summary>
public static class GameContent
{
    private static readonly string Output = Path.Combine(Repository.Root, "artifacts", "content");

    static GameContent()
    {
        new ContentBuild(Repository.Content, Output).Run();
        BundleStore.Server = Bundles;
        DataDefine.ReadResource = Resources.Text;
        foreach (var table in DataDefine.AllManager) table.LocalSetup();
    }

    public static IResources Resources { get; } = new ResourceFolder(Path.Combine(Output, "resources"));

    public static string Bundles => Path.Combine(Output, "bundles");

    /// <summary>Makes sure that bundles and tables are there.</summary>
    public static void Load() => RuntimeHelpers.RunClassConstructor(typeof(GameContent).TypeHandle);
}
