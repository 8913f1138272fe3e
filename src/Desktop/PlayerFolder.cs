namespace Zel.Desktop;

/// <summary>What the game keeps for its player. A level that is only looked at leaves it alone.</summary>
internal static class PlayerFolder
{
    public static void Open()
    {
        Preferences.Current = new(Utility.DataFolder + "preferences.json");
        UiidUtility.Keeper = new(Utility.DataFolder);
        // Now, while a folder that can't be written still ends the start with a plain sentence.
        UiidUtility.Get();
        BundleStore.Cache = Utility.GetCachePath();
    }
}
