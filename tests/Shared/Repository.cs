namespace Zel.Tests;

/// <summary>The project's own files, which some tests read.</summary>
public static class Repository
{
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    public static string Content => Path.Combine(Root, "content");

    private static string FindRoot(string folder) =>
        File.Exists(Path.Combine(folder, "Zel.slnx")) ? folder : FindRoot(Path.GetDirectoryName(folder)!);
}
