namespace Zel.Server;

/// <summary>Where the game's content is: beside the program, or in the project that it was built in.</summary>
internal static class ContentFolder
{
    private const string Name = "content";

    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, Name, "tables")))
                return Path.Combine(folder.FullName, Name);
        throw new DirectoryNotFoundException("There is no content folder: name it with --content.");
    }

    /// <summary>The bundles that were built from a content folder.</summary>
    public static string FindBundles(string content)
    {
        var beside = Path.Combine(content, "bundles");
        return Directory.Exists(beside) ? beside : Path.Combine(content, "..", "artifacts", Name, "bundles");
    }
}
