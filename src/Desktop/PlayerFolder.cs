namespace Zel.Desktop;

/// <summary>What the game keeps for its player. A level that is only looked at leaves it alone.</summary>
internal static class PlayerFolder
{
    /// <param name="hasClub">Whether there is a club that the player needs his key for.</param>
    /// <exception cref="StorageException">The folder can't be used, or the key is lost. The message is for the player.</exception>
    public static void Open(bool hasClub)
    {
        Preferences.Current = new(Utility.DataFolder + "preferences.json");
        UiidUtility.Keeper = new(Utility.DataFolder);
        if (hasClub) UiidUtility.Expect();
        // Now, while the player can still be told that it can't be read or written.
        UiidUtility.Get();
        BundleStore.Cache = Utility.GetCachePath();
    }
}
