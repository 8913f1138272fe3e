namespace Zel.Desktop;

/// <summary>Where the game's files are: beside the program, or in the project that it was built in.</summary>
internal static class ContentFolder
{
    public static string Resources => Path.Combine(Find(), "resources");

    /// <summary>What a server beside the game hands out.</summary>
    public static string Bundles => Path.Combine(Find(), "bundles");

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            foreach (var name in new[] { "content", "artifacts/content" })
                if (Directory.Exists(Path.Combine(folder.FullName, name, "resources")))
                    return Path.Combine(folder.FullName, name);
        Console.Error.WriteLine("The game's content is missing: start it with ./play, which makes it.");
        return AppContext.BaseDirectory;
    }
}
