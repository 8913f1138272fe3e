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

    /// <summary>Null when there is neither copy. One that is missing or damaged is made anew from the other.</summary>
    /// <exception cref="LostDeviceException">No copy is sound.</exception>
    public string? Read()
    {
        var copies = Paths.Select(path => (Path: path, Uuid: ReadCopy(path))).ToArray();
        if (copies.Select(copy => copy.Uuid).FirstOrDefault(uuid => uuid is not null) is not { } sound)
            return Paths.Where(File.Exists).ToArray() is { Length: > 0 } damaged ? throw new LostDeviceException("damaged", damaged) : null;
        foreach (var copy in copies.Where(copy => copy.Uuid is null))
        {
            SetAside(copy.Path);
            Write(copy.Path, sound);
        }
        return sound;
    }

    public void Write(string uuid)
    {
        foreach (var path in Paths) Write(path, uuid);
    }

    /// <summary>Gives what is there other names, so that the device can have a new identifier.</summary>
    public void SetAside()
    {
        foreach (var path in Paths) SetAside(path);
    }

    private static void Write(string path, string uuid) =>
        SafeFile.Write(path, Encoding.UTF8.GetBytes($"{uuid} {CheckOf(uuid)}\n"), isPrecious: true);

    /// <summary>One wrong digit would make another good identifier, so each copy carries a check.</summary>
    private static string CheckOf(string uuid) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(uuid)))[..CheckLength];

    /// <summary>Null when it is missing or damaged. One that only others may read is neither.</summary>
    private static string? ReadCopy(string path)
    {
        try
        {
            return File.ReadAllText(path).Trim().Split(' ') is [var uuid, var check] && check == CheckOf(uuid) ? uuid : null;
        }
        catch (IOException error)
        {
            Debug.LogWarning($"the device's identifier can't be read e={error.Message}");
            return null;
        }
    }

    private static void SetAside(string path)
    {
        if (!File.Exists(path)) return;
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}").First(free => !File.Exists(free));
        File.Move(path, aside);
        Debug.LogError($"{path} was damaged and is now {aside}");
    }
}
