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
    /// The folder of the server that is played on. Earlier versions had one for all: what the last server wrote there moves to its own, and
    /// waits for it elsewhere when the player comes home first.
    /// </summary>
    private static string Find(string home, bool isAtHome)
    {
        var code = SHA256.HashData(Encoding.UTF8.GetBytes(InstallationSettings.Current.textKeySave));
        var (visited, waiting) = ($"{home}{Away}{Convert.ToHexStringLower(code)[..16]}/", $"{home}{Away}earlier/");
        try
        {
            if (isAtHome && IsReadable(home) == false) MoveOut(home, waiting);
            if (!isAtHome && IsReadable(home) == true) MoveOut(home, visited);
            if (!isAtHome && IsReadable(waiting) == true) Directory.Move(waiting, visited);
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

    /// <summary>The marks of both servers lie in one file, so each gets all of them.</summary>
    private static void MoveOut(string home, string folder)
    {
        Directory.CreateDirectory(folder);
        if (File.Exists(home + Marks)) File.Copy(home + Marks, folder + Marks, overwrite: true);
        Directory.Move(home + Documents, folder + Documents);
        if (Directory.Exists(home + Downloads)) Directory.Move(home + Downloads, folder + Downloads);
    }
}
