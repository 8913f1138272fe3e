using System.Runtime.CompilerServices;

namespace Zel.Tests;

/// <summary>Keeps tests that save something out of the folder of whoever plays on this computer.</summary>
internal static class TestDevice
{
    [ModuleInitializer]
    internal static void Use()
    {
        var folder = Directory.CreateTempSubdirectory("zel");
        Utility.DataFolder = Path.Combine(folder.FullName, "zel") + "/";
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
    }
}
