using System.Security.Cryptography;
using System.Text;

namespace Zel;

/// <summary>
/// Keeps a device's identifier twice, beside the client's data folder: it is the only key to the club, so it must outlive that folder and
/// any one damaged file.
/// </summary>
public sealed class DeviceFile(string dataFolder)
{
    private const int CheckLength = 8;

    /// <summary>The file and its spare copy.</summary>
    public IReadOnlyList<string> Paths { get; } =
        [.. new[] { ".device", ".device-spare" }.Select(ending => Path.TrimEndingDirectorySeparator(dataFolder) + ending)];

    /// <summary>Null when neither copy is sound. A copy that is missing or damaged is made anew from the other.</summary>
    public string? Read()
    {
        var copies = Paths.Select(path => (Path: path, Uuid: ReadOrSetAside(path))).ToArray();
        if (copies.Select(copy => copy.Uuid).FirstOrDefault(uuid => uuid is not null) is not { } sound) return null;
        foreach (var copy in copies.Where(copy => copy.Uuid is null)) Write(copy.Path, sound);
        return sound;
    }

    public void Write(string uuid)
    {
        foreach (var path in Paths) Write(path, uuid);
    }

    private static void Write(string path, string uuid) =>
        SafeFile.Write(path, Encoding.UTF8.GetBytes($"{uuid} {CheckOf(uuid)}\n"), isPrecious: true);

    /// <summary>One wrong digit would make another good identifier, so each copy carries a check.</summary>
    private static string CheckOf(string uuid) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(uuid)))[..CheckLength];

    private static string? ReadOrSetAside(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            if (File.ReadAllText(path).Trim().Split(' ') is [var uuid, var check] && check == CheckOf(uuid)) return uuid;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogWarning($"the device's identifier can't be read e={error.Message}");
        }
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}").First(free => !File.Exists(free));
        File.Move(path, aside);
        Debug.LogError($"{path} was damaged and is now {aside}");
        return null;
    }
}
