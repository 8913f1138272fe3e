namespace Zel;

/// <summary>The identifier by which the server knows this device, and with it the club that plays here.</summary>
public static class UiidUtility
{
    private const string UUID_KEY = "DEVICE_UUID";

    /// <summary>Where the identifier is safe. Without such a place it lies among the preferences, as it did in earlier versions.</summary>
    public static DeviceFile? Keeper { get; set; }

    private static string? Older => Preferences.Current.GetString(UUID_KEY) is { Length: > 0 } known ? known : null;

    /// <summary>Made at the first call and kept from then on.</summary>
    public static string Get() => Keeper?.Read() ?? Keep(Older ?? Make());

    /// <summary>For a device that must have one already.</summary>
    /// <exception cref="LostDeviceException" />
    public static void Expect()
    {
        if (Keeper is not null && (Keeper.Read() ?? Older) is null) throw new LostDeviceException("missing", Keeper.Paths);
    }

    public static string GetHvUuid() => Get();

    /// <summary>Makes this a new device.</summary>
    public static void Reset() => Keep(Make());

    private static string Make() => Guid.NewGuid().ToString().ToUpperInvariant();

    private static string Keep(string uuid)
    {
        Keeper?.Write(uuid);
        if (Keeper is null) Preferences.Current.SetString(UUID_KEY, uuid);
        else Preferences.Current.DeleteKey(UUID_KEY);
        Preferences.Current.Save();
        return uuid;
    }
}
