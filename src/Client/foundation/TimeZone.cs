namespace Zel;

/// <summary>Where in the world the device lies.</summary>
public static class TimeZone
{
    /// <summary>A name such as "Asia/Hong_Kong".</summary>
    public static string GetTimeZoneID()
    {
        var id = TimeZoneInfo.Local.Id;
        return TimeZoneInfo.TryConvertWindowsIdToIanaId(id, out var name) ? name : id;
    }
}
