/*
 * Checks that preferences pass from one run to the next through their file, and that only what was
 * saved successfully is kept. A second Preferences on the same path plays the next run.
 */
namespace Zel.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    private string FilePath => folder.File("preferences.json");

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Saved_values_are_there_in_the_next_run()
    {
        var first = new Preferences(FilePath);
        first.SetString("LOCALE", "Ásia");
        first.SetInt("FIRST_LOGIN", 3);
        first.SetString("SERVER", "gone");
        first.DeleteKey("SERVER");
        first.Save();
        // The next run must still read 3: this change is either not saved at all or, on Linux,
        // saved without success.
        first.SetInt("FIRST_LOGIN", 4);
        if (OperatingSystem.IsLinux())
        {
            // What finds no room on the disk leaves the old file in its place.
            File.CreateSymbolicLink(FilePath + ".new", "/dev/full");
            // The link sends the new file to a device that is always full. Save must neither throw
            // nor move the link into the place of the good file.
            first.Save();
            Assert.Null(new FileInfo(FilePath).LinkTarget);
        }

        var second = new Preferences(FilePath);

        Assert.Equal(("Ásia", 3, 7), (second.GetString("LOCALE"), second.GetInt("FIRST_LOGIN"), second.GetInt("SERVER", 7)));
        Assert.False(second.HasKey("SERVER"));
    }

    /// <summary>
    /// Empty text is no JSON, and the other two are JSON but no object. In all three cases the
    /// defaults are used and IsLost is set.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("null")]
    public void A_damaged_file_counts_as_none(string text)
    {
        File.WriteAllText(FilePath, text);

        var preferences = new Preferences(FilePath);
        Assert.Equal(("new", true), (preferences.GetString("LOCALE", "new"), preferences.IsLost));
    }
}
