/*
 * Checks how the list of servers is fetched, chosen from and kept between launches. Start plays
 * one launch: it replaces the static Settings.Download with a prepared answer, makes a new World
 * and steps it until the settings are ready. Several calls of Start in one test are successive
 * launches of the same client, because the preferences are emptied only in the constructor.
 */
using System.Text;
using Zel.Engine;
using Zel.Network;

namespace Zel.Tests;

public sealed class SettingsTests : IDisposable
{
    /// <summary>
    /// Only the table under "63024" counts. The server "east" has no name and "default" doesn't
    /// mention Flurry, so the tests also see what happens to absent values.
    /// </summary>
    private const string File =
        """
        {"1":{},"63024":{
            "asia":{"LOCALE_NAME":"Asia","SERVERS":{"east":{"GAME_SERVER_URL":"http://east/","ENABLE_FLURRY":"1"}}},
            "default":{"LOCALE_NAME":"World","SERVERS":{"default":{"GAME_SERVER_URL":"http://world/","GAME_SERVER_NAME":"Terra"}}}}}
        """;

    /// <summary>
    /// The delegate is static, so Dispose has to put it back for other tests.
    /// </summary>
    private readonly Func<string, Task<byte[]>> web = Settings.Download;

    public SettingsTests() => Preferences.Current = new();

    public void Dispose() => Settings.Download = web;

    [Fact]
    public void The_servers_come_from_the_file_in_its_order()
    {
        var settings = Start(File);

        Assert.Equal(["Asia", "World"], settings.All.Values.Select(region => region.LOCALE_NAME));
        Assert.Equal(("default", "Terra"), (settings.Current.LOCALE, settings.Current.GAME_SERVER_NAME));
        // A server without a name takes its key as the name, and its LOCALE is the key of the
        // region around it.
        Assert.Equal(("east", "asia"),
            (settings.All["asia"].SERVERS["east"].GAME_SERVER_NAME, settings.All["asia"].SERVERS["east"].LOCALE));
        Assert.Equal("http://world/api/v1/", NetworkDefine.URL_API_BASE);
        Assert.False(FlurryEvent.IsEnabled);
    }

    /// <summary>
    /// In turn: no connection, an empty file, one cut off, one without the expected key, a region
    /// without servers, and an address of the wrong type.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{\"630")]
    [InlineData("""{"63025":{}}""")]
    [InlineData("""{"63024":{"default":{"LOCALE_NAME":"World"}}}""")]
    [InlineData("""{"63024":{"default":{"LOCALE_NAME":"World","SERVERS":{"default":{"GAME_SERVER_URL":5}}}}}""")]
    public void Without_a_readable_file_the_last_good_one_serves_again_and_again(string? file)
    {
        // No good file has been seen yet, so the list is empty and the installation's own host
        // serves.
        var offline = Start(file);
        Assert.Empty(offline.All);
        Assert.Equal(InstallationSettings.Current.Host, NetworkDefine.URL_SERVER);

        // Two bad launches follow the good one, because the first of them must not replace the
        // file that was kept.
        Start(File);
        Start(file);

        Assert.Equal("http://world/", Start(file).Current.GAME_SERVER_URL);

        // A friend's installation, whose server isn't running yet: the way home would be wrong.
        var home = InstallationSettings.Current;
        InstallationSettings.Current = new() { Host = "http://friend/" };
        // The kept file counts only for the host it came with. Under another host the list is
        // empty again, and that host itself is used.
        Assert.Equal((0, "http://friend/"), (Start(file).All.Count, NetworkDefine.URL_SERVER));
        InstallationSettings.Current = home;
    }

    [Fact]
    public void The_players_choice_is_kept_until_he_forgets_it()
    {
        var settings = Start(File);
        // The region has no "west", so the choice is refused.
        Assert.False(settings.SetConfig("asia", "west", needSave: true));
        Assert.True(settings.SetConfig("asia", "east", needSave: true));
        Assert.Equal("http://east/", NetworkDefine.URL_SERVER);

        settings = Start(File);
        Assert.Equal("east", settings.Current.SERVER_NAME);
        Assert.True(FlurryEvent.IsEnabled);

        // The chosen server is missing from this file, so the default stands in for one launch.
        // The choice itself is kept, as the next launch shows. Only the quoted key is replaced;
        // the address stays.
        Assert.Equal("default", Start(File.Replace("\"east\"", "\"north\"")).Current.SERVER_NAME);
        Assert.Equal("east", Start(File).Current.SERVER_NAME);

        settings.ResetConfig();
        Assert.Equal("default", Start(File).Current.SERVER_NAME);
    }

    [Fact]
    public void A_server_may_bring_its_own_logo()
    {
        var picture =
            Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAADUlEQVR4nGP4z8AARAAI/gH/xp559wAAAABJRU5ErkJggg==");
        // Only the default server has a GAME_SERVER_NAME, so the logo is added to that one, which
        // is also the current one.
        var file = File.Replace("\"GAME_SERVER_NAME\"", "\"COMPANY_LOGO\":\"http://logo\",\"GAME_SERVER_NAME\"");

        Assert.Equal(2, Start(file, picture).LogoTexture?.Width);
        // Neither bytes that are no picture nor a failed download may keep the settings from
        // becoming ready.
        Assert.Null(Start(file, [1, 2, 3]).LogoTexture);
        Assert.Null(Start(file).LogoTexture);
    }

    /// <summary>A client that starts; without a file there is no connection.</summary>
    private static Settings Start(string? file, byte[]? logo = null)
    {
        // The answer comes asynchronously, as from a network, and null becomes the exception of a
        // failed request.
        Settings.Download = async address =>
        {
            await Task.Yield();
            return (address == "http://logo" ? logo : file is null ? null : Encoding.UTF8.GetBytes(file))
                ?? throw new HttpRequestException();
        };
        var world = new World(new());
        var settings = Settings.Instance;
        // The download goes on outside the world's steps, so real time has to pass between them;
        // after ten seconds the test fails instead of hanging.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                world.Step(.02f);
                return settings.IsReady;
            },
            TimeSpan.FromSeconds(10)));
        return settings;
    }
}
