namespace Zel.Tests;

/// <summary>A copy of what the server goes by, for tests that change it.</summary>
internal static class ServerContent
{
    private static readonly string[] Copied = ["tables/*.csv", "texts/*.csv", "banners/*", "servers.json"];

    /// <summary>Makes the copy below a folder and says where it lies.</summary>
    public static string Copy(string folder)
    {
        var source = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(source, "Zel.slnx"))) source = Path.GetDirectoryName(source)!;
        source = Path.Combine(source, "content");
        var content = Path.Combine(folder, "content");
        foreach (var file in Copied.SelectMany(files => Directory.GetFiles(source, files)))
        {
            var copy = Path.Combine(content, Path.GetRelativePath(source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return content;
    }
}
