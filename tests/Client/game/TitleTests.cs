/*
 * Runs the login level against a server inside the test: the class itself is the IHttp that
 * NetworkManager sends through, and Settings.Download hands out a fixed list of regions. A test
 * sets the reply, the time zone or the download first, then calls OpenTitle, presses buttons by
 * their text key and looks at the dialogs, the servers called and the pages opened. The download,
 * the time zone and the browser are static hooks, so Dispose puts the earlier ones back.
 */
using System.Text;
using Zel.Network;

namespace Zel.Tests;

/// <summary>The title in front of a server that says what the test wants.</summary>
public sealed class TitleTests : IHttp, IDisposable
{
    /// <summary>
    /// The first server of tw has an empty name, and the time zone test finds it on a button under
    /// its key, "first". The server of us and the second one of tw have no address.
    /// </summary>
    private const string Regions =
        """
        {"63024":{
            "default":{"LOCALE_NAME":"World","SERVERS":{"default":{"GAME_SERVER_URL":"http://game.test/"}}},
            "us":{"LOCALE_NAME":"America","SERVERS":{"one":{}}},
            "tw":{"LOCALE_NAME":"Taiwan","SERVERS":{"first":{"GAME_SERVER_URL":"http://tw.test/","GAME_SERVER_NAME":""},"second":{}}}}}
        """;

    /// <summary>
    /// Field initializers run before the body of the constructor, so these three hold the hooks as
    /// they were before the test replaced them.
    /// </summary>
    private readonly Func<string, Task<byte[]>> web = Settings.Download;
    private readonly Func<string> timeZone = RegionAndServerSelector.GetTimeZoneID;
    private readonly Action<string> browser = WebPage.OpenAddress;
    private readonly List<string> calls = [], opened = [];
    private readonly GameStage stage = new();
    /// <summary>
    /// Members of a JSON object without the braces, because Send sets them behind its own members.
    /// A leading comma would spoil the reply.
    /// </summary>
    private string reply = """ "newest_client_version":63024,"client_update_location":null""";

    public TitleTests()
    {
        // Region and server are remembered here, so a choice left by an earlier test would change
        // which buttons appear.
        Preferences.Current = new();
        Settings.Download = _ => Task.FromResult(Encoding.UTF8.GetBytes(Regions));
        WebPage.OpenAddress = opened.Add;
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), this);
    }

    public void Dispose()
    {
        (Settings.Download, RegionAndServerSelector.GetTimeZoneID, WebPage.OpenAddress) = (web, timeZone, browser);
        Preferences.Current = new();
    }

    [Theory]
    [InlineData("https://zel.example/new", "https://zel.example/new")]
    [InlineData("file:///bin/sh", null)]
    [InlineData("/bin/sh", null)]
    public void An_old_client_is_led_to_the_new_one_and_nowhere_else(string address, string? shown)
    {
        reply = $""" "newest_client_version":63025,"client_update_location":"{address}" """;
        OpenTitle();
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_VERSION"), stage.World.Find<SystemDialog>()!.pageMessage);
        Assert.NotNull(Find(TextDataManager.Change("C_NETWORK_BUTTON_UPDATE_VERSION")));
        stage.Press(Key.Enter);
        // Enter closes the dialog in each case, but the web address alone reaches the browser; for
        // the file address and the bare path the list stays empty.
        Assert.Equal(shown == null ? [] : [shown], opened);
        Assert.False(DialogManager.Instance.IsModal);
    }

    [Fact]
    public void The_region_of_the_time_zone_is_offered_and_remembered()
    {
        RegionAndServerSelector.GetTimeZoneID = () => "Asia/Taipei";
        OpenTitle();
        Press("C_LOGIN_BUTTON_START");
        Assert.NotNull(Find("Taiwan"));
        Assert.NotNull(Find("first"));
        Press("C_LOGIN_BUTTON_START");
        // The first call goes to the default region and the next two to the server of tw, which
        // shows that the choice changed the address.
        Assert.Equal(["http://game.test", "http://tw.test", "http://tw.test"], calls);
        // The keys of the list are stored, not the names on the buttons: "tw" and not "Taiwan".
        Assert.Equal(("tw", "first"), (Preferences.Current.GetString("LOCALE"), Preferences.Current.GetString("SERVER")));
    }

    [Fact]
    public void Without_a_region_there_is_no_start_but_a_way_back()
    {
        // None of the three regions is offered for this time zone, so the selector shows its own
        // name, and a second start sends nothing more.
        RegionAndServerSelector.GetTimeZoneID = () => "Europe/Oslo";
        OpenTitle();
        Press("C_LOGIN_BUTTON_START");
        Assert.NotNull(Find(TextDataManager.Change("C_REGION_SELECTOR_NAME")));
        Press("C_LOGIN_BUTTON_START");
        Assert.Single(calls);
        // Escape leads back to the title instead of quitting. Press passes over a missing button,
        // so the selector found afterwards is the proof that the title was there.
        stage.Press(Key.Escape);
        Press("C_LOGIN_BUTTON_DEVICE_CHANGE");
        Assert.NotNull(Find(TextDataManager.Change("C_REGION_SELECTOR_NAME")));
        Assert.False(stage.World.WantsToQuit);
    }

    [Fact]
    public void Servers_that_were_out_of_reach_at_the_start_are_looked_for_again()
    {
        var list = Settings.Download;
        Settings.Download = _ => Task.FromException<byte[]>(new HttpRequestException("no line"));
        RegionAndServerSelector.GetTimeZoneID = () => "Asia/Taipei";
        OpenTitle();
        Press("C_LOGIN_BUTTON_START");
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"), stage.World.Find<SystemDialog>()!.pageMessage);
        Press("C_COMMON_BUTTON_OK");
        // The list comes back before the second start. Finding Taiwan then shows that a failed
        // download is tried again and not kept as the result.
        Settings.Download = list;
        Press("C_LOGIN_BUTTON_START");
        Assert.NotNull(Find("Taiwan"));
        Assert.False(DialogManager.Instance.IsModal);
    }

    [Fact]
    public void A_device_that_signs_out_becomes_a_new_one()
    {
        // The flag is off while the title opens and is turned on afterwards, with one wait before
        // the sign-out button is needed.
        SaveDataManager.Data.makeUserData = false;
        OpenTitle();
        SaveDataManager.Data.makeUserData = true;
        stage.Wait();
        var device = NetworkManager.Instance.Uiid;
        // Four rounds, each warning with each key, and none may change the device's id. With
        // "exist":0 a first warning has to be passed by GoOn, so there the key answers the second
        // dialog.
        foreach (var isWarned in new[] { false, true })
            foreach (var key in new[] { Engine.Key.Enter, Engine.Key.Escape })
            {
                reply = isWarned ? """ "exist":0 """ : """ "message":"No such action" """;
                Press("C_LOGIN_BUTTON_LOGOUT");
                var warning = TextDataManager.Change(isWarned ? "VK_LOGOUT_WARNING_NO_PASSWORD" : "VK_LOGOUT_WARNING");
                Assert.Equal(warning, stage.World.Find<SystemDialog>()!.pageMessage);
                if (isWarned) GoOn();
                stage.Press(key);
                stage.Wait(.3f);
                Assert.Equal((device, false), (NetworkManager.Instance.Uiid, DialogManager.Instance.IsModal));
            }
        // The reply is still the one of the last round, "exist":0, so two dialogs have to be
        // passed before the id changes. A last notice is then closed with OK.
        Press("C_LOGIN_BUTTON_LOGOUT");
        GoOn();
        GoOn();
        Assert.NotEqual(device, NetworkManager.Instance.Uiid);
        Press("C_COMMON_BUTTON_OK");
        Assert.False(DialogManager.Instance.IsModal || stage.World.Find<LoginScene>()!.LogoutButton!.ActiveSelf);

        // Clicks the danger button of the open dialog. Enter will not do here, as the rounds above
        // show that it leaves the device as it is.
        void GoOn()
        {
            Assert.True(stage.Click(stage.World.Find<SystemDialog>()!.buttonDanger.Button));
            stage.Wait(.4f);
        }
    }

    Task<HttpReply> IHttp.Send(HttpCall call)
    {
        // Keeps scheme and host without the path, so the tests compare which server was called and
        // not what was asked.
        calls.Add(new Uri(call.Url).GetLeftPart(UriPartial.Authority));
        return Task.FromResult(new HttpReply(200, $$"""{"time":"20250101 120000","gmt_offset":"0","result_code":0,{{reply}}}"""));
    }

    /// <summary>
    /// Whatever the title is to meet, such as the reply, the time zone or the download, has to be
    /// set before this call.
    /// </summary>
    private void OpenTitle()
    {
        stage.World.LoadLevel("Login");
        stage.Wait(.5f);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Looks for the text key and not for the text on show. Without such a button it just waits, so
    /// a caller has to check the effect itself.
    /// </summary>
    private void Press(string text)
    {
        if (stage.World.FindAll<LabelButton>().FirstOrDefault(button => button.textId == text) is { } button) stage.Click(button);
        stage.Wait(.5f);
    }

    /// <summary>
    /// Compares the text on show, so a key has to go through TextDataManager.Change first. The
    /// result is null when no button bears the text.
    /// </summary>
    private LabelButton? Find(string text) => stage.World.FindAll<LabelButton>().FirstOrDefault(button => button.Text == text);
}
