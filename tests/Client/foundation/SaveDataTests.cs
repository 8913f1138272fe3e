/*
 * Sends settings and bundle versions through a real file in a temporary data folder and back.
 * SaveDataManager.Data is shared by the whole process, so the constructor loads from the empty
 * folder and Dispose loads again from the former one. Tests read Data anew after each Load.
 */
namespace Zel.Tests;

public sealed class SaveDataTests : IDisposable
{
    private readonly string home = Utility.DataFolder;

    public SaveDataTests()
    {
        Utility.DataFolder = Directory.CreateTempSubdirectory("zel").FullName + "/";
        SaveDataManager.Load();
    }

    public void Dispose()
    {
        // The folder goes first, while DataFolder still names it; the last Load then clears this
        // test's values out of Data.
        Directory.Delete(Utility.DataFolder, recursive: true);
        Utility.DataFolder = home;
        SaveDataManager.Load();
    }

    [Fact]
    public void What_was_saved_comes_back_and_sets_the_sound()
    {
        (SaveDataManager.Data.soundBgmEnable, SaveDataManager.Data.frame_rate) = (false, 30);
        SaveDataManager.Data.UpdateBundleVersion(502, 7, Bundle("cloth"));
        SaveDataManager.Data.UpdateBundleVersion(106, 8, Bundle("model_head12"));
        SaveDataManager.Save();
        // This is the opposite of what was saved, so only Load can have switched it off again.
        Sound.EnableBgm = true;
        SaveDataManager.Load();

        var data = SaveDataManager.Data;
        Assert.Equal((false, true, 30, 7, 8),
            (data.soundBgmEnable, data.soundSeEnable, data.frame_rate, data.bundleversion_cloth, data.bundleversion_model_head[12]));
        Assert.False(Sound.EnableBgm);
        // The head's version was stored with id 106 and is found with id 1: the file name decides,
        // and its number 12 is the place in the array. A bundle that was never stored has version
        // 0.
        Assert.Equal((7, 8, 0),
            (data.GetBundleVersion(502, Bundle("cloth")), data.GetBundleVersion(1, Bundle("model_head12")),
                data.GetBundleVersion(15, Bundle("x"))));
    }

    /// <summary>Files of older and newer games, and one that is no record.</summary>
    [Theory]
    [InlineData("""{"version":1,"makeUserData":true}""", true)]
    [InlineData("""{"version":2,"makeUserData":true}""", false)]
    [InlineData("""{"version":0,"makeUserData":true}""", false)]
    [InlineData("[1]", false)]
    public void Another_games_record_is_used_only_when_it_is_understood(string file, bool isUsed)
    {
        // Writing the bytes directly allows versions and shapes that Save would not produce.
        Utility.EasySave(Utility.GetDocumentPath(), "game.sav", true, stream =>
        {
            stream.Write(System.Text.Encoding.UTF8.GetBytes(file));
            return true;
        });
        SaveDataManager.Load();

        // The frame rate is in none of the files. It is 60 both when a used record lacks it and
        // when a refused record gives way to a new one.
        Assert.Equal((isUsed, 60, 1), (SaveDataManager.Data.makeUserData, SaveDataManager.Data.frame_rate, SaveDataManager.Data.version));
    }

    [Theory]
    [InlineData("model_head100")]
    [InlineData("model_head-1")]
    [InlineData("model_heads")]
    public void A_model_without_a_place_has_no_version(string name)
    {
        SaveDataManager.Data.UpdateBundleVersion(1, 5, Bundle(name));

        // The version 5 must vanish: it may not be found under the name, nor land in the field for
        // "model", with which these names begin.
        Assert.Equal((0, 0), (SaveDataManager.Data.GetBundleVersion(1, Bundle(name)), SaveDataManager.Data.bundleversion_model));
    }

    private static AssetBundleData Bundle(string name) => new() { file_name = name };
}
