using System.Globalization;

namespace Zel.Network;

/// <summary>How far the device's wall clock is ahead of the server's because they lie in different time zones.</summary>
public static class TimeDifference
{
    private const string SaveKey = "TIME_DIFFERENCE";

    /// <summary>Zero until a server answered.</summary>
    public static TimeSpan Stored
    {
        get
        {
            TimeSpan.TryParseExact(Preferences.Current.GetString(SaveKey), "c", CultureInfo.InvariantCulture, out var difference);
            return difference;
        }
    }

    public static void Store(TimeSpan difference)
    {
        var text = difference.ToString("c", CultureInfo.InvariantCulture);
        if (Preferences.Current.GetString(SaveKey) == text) return;
        Preferences.Current.SetString(SaveKey, text);
        Preferences.Current.Save();
    }
}
