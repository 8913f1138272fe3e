using System.Security.Cryptography;
using System.Text.Json;

namespace Zel;

/// <summary>
/// What one installation of the game keeps to itself: where its server is and the secrets that server and clients share. A new
/// record has new secrets.
/// </summary>
[JsonSerializable]
public class InstallationSettings
{
    public const string FileName = "installation.json";

    private const string LowerCase = "abcdefghijklmnopqrstuvwxyz0123456789";
    private const string UpperCase = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_";

    /// <summary>The address where a client asks for everything else, ending in a slash.</summary>
    public string Host = "http://127.0.0.1:8080/";

    /// <summary>The text that holds the key by which requests are signed.</summary>
    public string textKeyNetwork = RandomNumberGenerator.GetHexString(320, lowercase: true);

    /// <summary>The passphrase of the client's own files.</summary>
    public string textKeySave = RandomNumberGenerator.GetHexString(64, lowercase: true);

    /// <summary>The paths of the two requests that make or open a club without a session.</summary>
    public string DeviceLogin = RandomNumberGenerator.GetString(LowerCase, 31);
    public string ClubSignUp = RandomNumberGenerator.GetString(LowerCase, 31);

    /// <summary>Goes into the proof by which a new device shows that it knows a club's password.</summary>
    public string PasswordSalt = RandomNumberGenerator.GetHexString(32, lowercase: true);

    /// <summary>Encipher the text of QR codes.</summary>
    public string QrKey = RandomNumberGenerator.GetString(UpperCase, 24);
    public string QrVector = RandomNumberGenerator.GetString(UpperCase, 27);

    /// <summary>By this the game knows pages of its own server.</summary>
    public string WebEventSalt = RandomNumberGenerator.GetString("!#$%()*+,-./:;=?@[]^_{|}~", 8);

    /// <summary>What such a page may ask the server for.</summary>
    public List<string> WebEventPaths = [];

    /// <summary>The installation that this client belongs to.</summary>
    public static InstallationSettings Current { get; set; } = new();

    /// <summary>Whether players on other computers can reach the server.</summary>
    public bool IsShared => !new Uri(Host).IsLoopback;

    /// <summary>Where a text leads; null without http:// or https:// before it.</summary>
    public static Uri? ReadAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? address : null;

    public static InstallationSettings Load(string folder)
    {
        var path = Path.Combine(folder, FileName);
        var settings = FromJson(path, Read(path));
        return Parse(path, () => ReadAddress(settings.Host) is null ? null : settings);
    }

    /// <summary>
    /// What the folder's file lacks, or all at the first start, is made and kept there. A wrong address does no harm to a server: it writes
    /// its own.
    /// </summary>
    public static InstallationSettings LoadOrCreate(string folder)
    {
        var path = Path.Combine(folder, FileName);
        var settings = File.Exists(path) ? Read(path) : [];
        var known = settings.Count;
        foreach (var (key, value) in JsonHelper.ToJson(new InstallationSettings())!) settings.TryAdd(key, value);
        var whole = FromJson(path, settings);
        if (settings.Count > known) Write(path, settings);
        return whole;
    }

    public void Save(string folder) => Write(Path.Combine(folder, FileName), JsonHelper.ToJson(this)!);

    private static void Write(string path, JsonObject settings) =>
        SafeFile.Write(path, JsonWriter.WriteBytes(settings), isPrecious: true);

    private static JsonObject Read(string path) => Parse(path, () => (JsonObject?)JsonReader.Read(File.ReadAllText(path)));

    private static InstallationSettings FromJson(string path, JsonObject settings) =>
        Parse(path, () => (InstallationSettings?)JsonHelper.JsonToObject(typeof(InstallationSettings), settings));

    private static T Parse<T>(string path, Func<T?> read)
    {
        try
        {
            return read() ?? throw new JsonException("no settings");
        }
        catch (Exception error) when (error is JsonException or InvalidCastException)
        {
            throw new DamagedFileException(
                path,
                "Move it to another folder and start again: your club stays, only your options are reset. "
                + "If you play on somebody else's server, ask for a new copy.");
        }
    }
}
