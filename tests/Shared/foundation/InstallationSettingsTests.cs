/*
 * Exercises the settings file of an installation in a temporary folder. LoadOrCreate makes the
 * file with fresh secrets or fills in what an existing one lacks, Load reads it back, and a file
 * that cannot be parsed raises an error. xUnit makes a new instance for each test, so each one
 * starts with an empty folder that Dispose deletes.
 */
namespace Zel.Tests;

public sealed class InstallationSettingsTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    private string FilePath => folder.File(InstallationSettings.FileName);

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Secrets_are_made_once_and_shared()
    {
        var made = InstallationSettings.LoadOrCreate(folder.Path);

        Assert.Equal(made.textKeyNetwork, InstallationSettings.LoadOrCreate(folder.Path).textKeyNetwork);
        Assert.Equal(made.DeviceLogin, InstallationSettings.Load(folder.Path).DeviceLogin);
        // Two unrelated instances differ, so the equalities above come from the file and not from
        // a fixed default.
        Assert.NotEqual(made.textKeyNetwork, new InstallationSettings().textKeyNetwork);
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
    }

    [Fact]
    public void An_older_file_gets_what_it_lacks_and_keeps_the_rest()
    {
        File.WriteAllText(FilePath, """{"textKeySave":"old","note":"mine"}""");

        var settings = InstallationSettings.LoadOrCreate(folder.Path);

        Assert.Equal("old", settings.textKeySave);
        // Load reads the file afresh, so this shows that the added ClubSignUp was saved and not
        // only held in memory.
        Assert.Equal(settings.ClubSignUp, InstallationSettings.Load(folder.Path).ClubSignUp);
        Assert.Contains("\"note\":\"mine\"", File.ReadAllText(FilePath));
    }

    /// <summary>New keys would lock every player out of his files.</summary>
    [Fact]
    public void A_damaged_file_is_never_replaced()
    {
        File.WriteAllText(FilePath, "{\"textKeySave\":");

        var error = Assert.Throws<DamagedFileException>(() => InstallationSettings.LoadOrCreate(folder.Path));
        Assert.Contains($"{InstallationSettings.FileName} in {Path.GetDirectoryName(FilePath)}", error.Message);
        Assert.Equal("{\"textKeySave\":", File.ReadAllText(FilePath));
    }
}
