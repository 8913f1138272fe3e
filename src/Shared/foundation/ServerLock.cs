namespace Zel;

/// <summary>Only one server works in a data folder: the one that keeps this file open.</summary>
public static class ServerLock
{
    private const string Name = "server.lock";

    /// <exception cref="IOException">Somebody else has it, or the disk doesn't take it.</exception>
    public static FileStream Take(string folder) =>
        new(Path.Combine(folder, Name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

    public static bool IsHeld(string folder)
    {
        if (!File.Exists(Path.Combine(folder, Name))) return false;
        try
        {
            Take(folder).Dispose();
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return DiskTrouble.IsInUse(error);
        }
    }
}
