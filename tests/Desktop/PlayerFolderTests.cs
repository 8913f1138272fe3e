/*
 * Plays starts of the game against several servers in one temporary folder and checks which
 * options and marks each start finds. Start points the static settings at an installation, opens
 * its folder and loads; Leave changes and saves; Found reads back. All of this goes through
 * statics, so Dispose has to put them back.
 */
using Zel.Desktop;

namespace Zel.Tests;

public sealed class PlayerFolderTests : IDisposable
{
    private readonly string before = Utility.DataFolder;
    /// <summary>
    /// File names are appended directly, so the slash at the end is needed.
    /// </summary>
    private readonly string home = Directory.CreateTempSubdirectory("zel").FullName + "/zel/";
    private readonly InstallationSettings own = new(), friend = new();

    public void Dispose()
    {
        Utility.DataFolder = before;
        (UiidUtility.Keeper, Preferences.Current, InstallationSettings.Current) = (null, new(), new());
        // Without the trim, GetDirectoryName would only take off the last slash, and the temporary
        // folder above would stay behind.
        Directory.Delete(Path.GetDirectoryName(home.TrimEnd('/'))!, recursive: true);
    }

    [Fact]
    public void Every_server_keeps_its_own_options_and_marks_and_the_key_is_the_same_on_all()
    {
        Start(own);
        var key = UiidUtility.Get();
        Leave("home");
        Start(friend);
        Assert.Equal((true, ""), Found);
        Leave("friend");
        // The host has moved: another address, and the same server behind it.
        Start(new() { Host = "http://elsewhere/", textKeySave = friend.textKeySave });
        Assert.Equal((false, "friend"), Found);
        Start(own);
        Assert.Equal((false, "home"), Found);
        Assert.Equal(key, UiidUtility.Get());
        // The friend gives his country away.
        Start(friend, isAtHome: true);
        Assert.Equal((false, "friend"), Found);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_was_with_a_friend_when_there_was_one_folder_for_all_finds_things_as_he_left_them(bool goesHomeFirst)
    {
        // PlayerFolder.Open is not called here, so DataFolder is still the common folder.
        UseFolder(friend);
        Preferences.Current = new(home + "preferences.json");
        var key = UiidUtility.Get();
        Leave("both");
        // The first start at the friend's is killed while it moves them.
        Start(friend);
        // Start has moved DataFolder to the friend's. This makes a half-done move: the documents
        // are back in the common folder, and the friend's preferences are cut off after one sign.
        Directory.Move(Utility.DataFolder + "Documents", home + "Documents");
        File.WriteAllText(Utility.DataFolder + "preferences.json", "{");
        if (goesHomeFirst)
        {
            Start(own);
            Leave("home");
            File.WriteAllText(home + "Documents/game.sav", "damaged");
            Start(own);
            // The damaged save gives the music its default, on, while the mark comes from the
            // preferences and survives.
            Assert.Equal((true, "home"), Found);
            Leave("home");
        }
        Start(friend);
        Assert.Equal((false, "both"), Found);
        Assert.Equal(key, UiidUtility.Get());
        Leave("friend");
        Start(own);
        // Straight from the friend, home finds the old mark "both" but the music on; after an
        // earlier visit it finds what was left there.
        Assert.Equal((!goesHomeFirst, goesHomeFirst ? "home" : "both"), Found);
    }

    private static (bool Music, string Mark) Found => (SaveDataManager.Data.soundBgmEnable, Preferences.Current.GetString("MARK"));

    private void Start(InstallationSettings installation, bool isAtHome = false)
    {
        // The order counts: Open starts from the folder and installation set here, and Load needs
        // the folder that Open has chosen.
        UseFolder(installation);
        PlayerFolder.Open(isAtHome || installation == own, hasClub: false);
        SaveDataManager.Load();
    }

    private void UseFolder(InstallationSettings installation) => (Utility.DataFolder, InstallationSettings.Current) = (home, installation);

    /// <summary>Turns the music off, and marks something.</summary>
    private static void Leave(string mark)
    {
        SaveDataManager.Data.soundBgmEnable = false;
        SaveDataManager.Save();
        Preferences.Current.SetString("MARK", mark);
        Preferences.Current.Save();
    }
}
