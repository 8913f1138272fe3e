using System.Reflection;
using System.Runtime.InteropServices;

namespace Zel;

/// <summary>
/// Starts the game's programs by the .NET that runs this one, which need not be on the path, or by the one that they carry.
/// </summary>
public static class ProgramCommand
{
    private static readonly string ending = OperatingSystem.IsWindows() ? ".exe" : "";

    /// <summary>What starts this very program once more.</summary>
    public static string[] Own => For(Assembly.GetEntryAssembly()!.Location);

    public static string[] For(string assembly)
    {
        var host = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../..", "dotnet" + ending));
        return File.Exists(host) ? [host, assembly] : [Path.ChangeExtension(assembly, null) + ending];
    }
}
