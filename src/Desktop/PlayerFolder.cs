namespace Zel.Desktop;

/// <summary>What the game keeps for its player. A level that is only looked at leaves it alone.</summary>
internal static class PlayerFolder
{
    /// <exception cref="StorageException">The folder can't be used. The message is for the player.</exception>
    public static void Open()
    {
        Preferences.Current = new(Utility.DataFolder + "preferences.json");
        UiidUtility.Keeper = new(Utility.DataFolder);
        // Now, while the player can still be told that it can't be read or written.
        UiidUtility.Get();
        BundleStore.Cache = Utility.GetCachePath();
    }
}
