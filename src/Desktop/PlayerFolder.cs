using System.Security.Cryptography;
using System.Text;

namespace Zel.Desktop;

/// <summary>
/// What the game keeps for its player. Each server that he visits has a folder of its own below: it can't read what was enciphered for
/// another, and all of them number clubs and footballers alike. A level that is only looked at leaves everything alone.
/// </summary>
internal static class PlayerFolder
{
    private const string Away = "Away/", Marks = "preferences.json", Documents = "Documents/", Downloads = "Library/";

    /// <param name="isAtHome">Whether he plays on the server of this folder.</param>
    /// <param name="hasClub">Whether there is a club that the player needs his key for.</param>
    /// <exception cref="StorageException">The folder can't be used, or the key is lost. The message is for the player.</exception>
    public static void Open(bool isAtHome, bool hasClub)
    {
        var home = Utility.DataFolder;
        // The key counts on every server, and may still lie among the oldest preferences.
        Preferences.Current = new(home + Marks);
        UiidUtility.Keeper = new(home);
        if (hasClub) UiidUtility.Expect();
        // Now, while the player can still be told that it can't be read or written.
        UiidUtility.Get();
        if (Find(home, isAtHome) is var folder && folder != home)
        {
            Preferences.Current = new(folder + Marks);
            Utility.DataFolder = folder;
        }
        BundleStore.Cache = Utility.GetCachePath();
    }

    /// <summary>
    /// The folder of the server that is played on. Earlier versions had one for all: what a friend's server wrote there moves out,
    /// and waits until the player is there again.
    /// </summary>
    private static string Find(string home, bool isAtHome)
    {
        var code = SHA256.HashData(Encoding.UTF8.GetBytes(InstallationSettings.Current.textKeySave));
        var (visited, waiting) = ($"{home}{Away}{Convert.ToHexStringLower(code)[..16]}/", $"{home}{Away}earlier/");
        // It stays that server's, also when its country has moved here.
        if (Directory.Exists(visited + Documents)) return visited;
        try
        {
            // While others wait, what home can't read is its own, and damaged.
            if (isAtHome && IsReadable(home) == false && !Directory.Exists(waiting + Documents)) Move(home, waiting);
            if (!isAtHome && new[] { home, waiting }.FirstOrDefault(place => IsReadable(place) == true) is { } left) Move(left, visited);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogWarning($"the files of another server can't be moved e={error.Message}");
        }
        // What could not move is used where it lies.
        return isAtHome || IsReadable(home) == true ? home : visited;
    }

    /// <summary>Whether the server that is played on has written what lies in a folder; null when nothing can be read.</summary>
    private static bool? IsReadable(string folder)
    {
        try
        {
            return Utility.DecodeData(File.ReadAllBytes(folder + Documents + SaveDataManager.FileName)).Length > 0;
        }
        catch (InvalidDataException)
        {
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>
    /// The marks of both servers lie in one file, so each gets all of them. The documents decide where the rest is looked for: if the game
    /// ends before they have moved, the next start tries again, and downloads that stay behind come anew.
    /// </summary>
    private static void Move(string from, string to)
    {
        Directory.CreateDirectory(to);
        if (File.Exists(from + Marks)) File.Copy(from + Marks, to + Marks, overwrite: true);
        Directory.Move(from + Documents, to + Documents);
        if (Directory.Exists(from + Downloads)) Directory.Move(from + Downloads, to + Downloads);
    }
}
