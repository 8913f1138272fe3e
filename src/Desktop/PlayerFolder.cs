namespace Zel.Desktop;

/// <summary>What the game keeps for its player. A level that is only looked at leaves it alone.</summary>
internal static class PlayerFolder
{
    public static void Open()
    {
        Preferences.Current = new(Utility.DataFolder + "preferences.json");
        BundleStore.Cache = Utility.GetCachePath();
    }
}
