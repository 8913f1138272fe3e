using System.Text.Json;

namespace Zel;

/// <summary>Small values that a client keeps between its runs, by name.</summary>
public sealed class Preferences
{
    private readonly string? path;
    private readonly Dictionary<string, object?> values = [];

    /// <param name="path">The file that keeps them; without one they end with the program.</param>
    public Preferences(string? path = null)
    {
        this.path = path;
        if (!File.Exists(path)) return;
        try
        {
            values = new((JsonObject)JsonReader.Read(File.ReadAllText(path))!);
        }
        catch (Exception e) when (e is JsonException or InvalidCastException or ArgumentNullException)
        {
            Debug.LogError($"preferences are damaged e={e.Message}");
            IsLost = true;
        }
    }

    public static Preferences Current { get; set; } = new();

    /// <summary>The file was damaged, and the player has yet to hear that he begins with the usual ones.</summary>
    public bool IsLost { get; set; }

    public bool HasKey(string key) => values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key) as string ?? fallback;

    public int GetInt(string key, int fallback = 0) =>
        JsonConversion.TryConvert<int>(values.GetValueOrDefault(key), out var number) ? number : fallback;

    public void SetString(string key, string value) => values[key] = value;

    public void SetInt(string key, int value) => values[key] = value;

    public void DeleteKey(string key) => values.Remove(key);

    /// <summary>Until then changes are known to this run only.</summary>
    public void Save()
    {
        if (path == null) return;
        try
        {
            SafeFile.Write(path, JsonWriter.WriteBytes(values), isPrecious: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Debug.LogError($"preferences can't be saved e={e.Message}");
        }
    }
}
