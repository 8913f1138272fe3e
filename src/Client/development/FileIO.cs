namespace Zel.Development;

/// <summary>Files for experiments, in a folder of their own among the game's data. A name that leads out of it is refused.</summary>
public static class FileIO
{
    private static string Folder => Path.GetFullPath(Path.Combine(Utility.DataFolder, "Development")) + Path.DirectorySeparatorChar;

    public static bool MakeFolder(string name) => Try(name, path => Directory.CreateDirectory(path));

    /// <summary>Replaces the file if there is one.</summary>
    public static bool Write(string name, byte[] bytes) => Try(name, path =>
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllBytes(path, bytes);
    });

    /// <summary>Empty when the file can't be read.</summary>
    public static byte[] Read(string name)
    {
        byte[] bytes = [];
        Try(name, path => bytes = File.ReadAllBytes(path));
        return bytes;
    }

    private static bool Try(string name, Action<string> work)
    {
        try
        {
            var path = Path.GetFullPath(name, Folder);
            if (!path.StartsWith(Folder, StringComparison.Ordinal)) return false;
            work(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Debug.LogWarning($"FileIO fail name={name} e={e.Message}");
            return false;
        }
    }
}
