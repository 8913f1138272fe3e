namespace Zel;

/// <summary>The identifier by which the server knows this device, and with it the club that plays here.</summary>
public static class UiidUtility
{
    private const string UUID_KEY = "DEVICE_UUID";

    /// <summary>Made at the first call and kept from then on.</summary>
    public static string Get()
    {
        if (Preferences.Current.GetString(UUID_KEY) is { Length: > 0 } known) return known;
        var uuid = Guid.NewGuid().ToString().ToUpperInvariant();
        Preferences.Current.SetString(UUID_KEY, uuid);
        Preferences.Current.Save();
        return uuid;
    }

    public static string GetHvUuid() => Get();

    /// <summary>Makes this a new device.</summary>
    public static void Reset()
    {
        Preferences.Current.DeleteKey(UUID_KEY);
        Preferences.Current.Save();
    }
}
