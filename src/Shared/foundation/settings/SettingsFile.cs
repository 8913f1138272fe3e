namespace Zel;

/// <summary>The file that tells a client of one version which regions and servers there are.</summary>
public static class SettingsFile
{
    public const int ClientVersion = 63024;

    /// <summary>Region and server for whoever has not chosen.</summary>
    public const string DefaultName = "default";

    /// <summary>Where the file lies on the server.</summary>
    public static readonly string Path = $"config/setting_0{ClientVersion}_a.zel";

    /// <exception cref="InvalidDataException">The file lists nothing for this version.</exception>
    /// <exception cref="Exception">The text is no such file; then its error tells why.</exception>
    public static OrderedDictionary<string, LOCALE_SETTING> Read(string text)
    {
        if (!JsonUtility.GetData(JsonReader.Read(text) as JsonObject, $"{ClientVersion}", out JsonObject? regions) || regions == null)
            throw new InvalidDataException($"missing settings for version {ClientVersion}");
        return new(regions.Select(region => KeyValuePair.Create(region.Key, ReadRegion(region.Key, (JsonObject)region.Value!))));
    }

    private static LOCALE_SETTING ReadRegion(string name, JsonObject region) => new()
    {
        LOCALE_NAME = (string)region["LOCALE_NAME"]!,
        SERVERS = new(((JsonObject)region["SERVERS"]!).Select(server =>
            KeyValuePair.Create(server.Key, ReadServer(name, server.Key, (JsonObject)server.Value!)))),
    };

    private static SERVER_SETTING ReadServer(string region, string name, JsonObject server)
    {
        var setting = new SERVER_SETTING { GAME_SERVER_NAME = name };
        foreach (var field in FieldSet.Of(typeof(SERVER_SETTING)))
            if (server.TryGetValue(field.Name, out var value))
                field.SetValue(setting, (string?)value);
        (setting.LOCALE, setting.SERVER_NAME) = (region, name);
        return setting;
    }
}
