using System.Globalization;

namespace Zel.Footballers;

/// <summary>Keeps a footballer from being sold, moved, given or traded by mistake. Only this device knows of it.</summary>
public static class FootballerLock
{
    /// <summary>The key of what stands in the place of his buttons.</summary>
    public const string Reason = "TEXT_LOCKED";

    public static bool IsOn(OwnedFootballerData footballer) => Preferences.Current.GetInt(KeyOf(footballer)) == 1;

    public static void Toggle(OwnedFootballerData footballer)
    {
        Preferences.Current.SetInt(KeyOf(footballer), IsOn(footballer) ? 0 : 1);
        Preferences.Current.Save();
    }

    private static string KeyOf(OwnedFootballerData footballer) =>
        string.Create(CultureInfo.InvariantCulture, $"IS_LOCK_{GameStateManager.UserData.Value!.id}_{footballer.id}");
}
