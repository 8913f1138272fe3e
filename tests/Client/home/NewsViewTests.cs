/*
 * Runs a NewsView on a stage with both of its lines to the outside replaced. Pages come from the
 * Web handler, which serves the page field and notes addresses in visits; calls to the game server
 * come to Send, which notes them in requests and answers from the reply field. A test sets page or
 * reply first, then calls Open or Speak, which wait in Settle until the page is at rest, and then
 * looks at Words, requests or visits. The page client is static, so the constructor swaps it and
 * Dispose puts it back.
 */
using System.Globalization;
using System.Net;
using System.Numerics;
using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Tests;

public sealed class NewsViewTests : IHttp, IDisposable
{
    private const string Path = "answer_survey";
    /// <summary>
    /// The text holds a closing script tag and quotes, so it reaches the page whole only if it is
    /// escaped on the way. The club name differs from the one set in the constructor to show which
    /// values are taken over.
    /// </summary>
    private const string Success = """
        {"result_code":0,"text":"</script>\"');","user":{"game_point":70,"club_name":"Theirs","user_box_cnt":4},
        "user_item_stacks":[{"item_id":3,"cnt":9}]}
        """;

    private readonly GameStage stage = new();
    /// <summary>
    /// Initialisers run before the constructor's body, so this still holds the client that was
    /// there before the swap.
    /// </summary>
    private readonly HttpClient usual = PageRequester.Http;
    private readonly NewsView view;
    private readonly List<JsonObject> requests = [];
    private readonly List<string> visits = [];
    /// <summary>
    /// An empty reply makes Send throw, which stands for a broken connection.
    /// </summary>
    private string page = "", reply = "";

    /// <summary>
    /// The view is created last, when the settings, both connections and the user data are in
    /// place.
    /// </summary>
    public NewsViewTests()
    {
        InstallationSettings.Current = new() { Host = "http://pages.test/", WebEventPaths = [Path] };
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), this);
        NetworkDefine.SetSeverURL(NetworkStage.Server);
        PageRequester.Http = new(new Web(address =>
        {
            // Noted before the exception is thrown, so requests for the broken page count as
            // visits too.
            visits.Add(address.AbsoluteUri);
            return address.AbsolutePath == "/broken" ? throw new InvalidOperationException("no page") : page;
        }));
        _ = GameStateManager.Instance;
        GameStateManager.UserData.Value = new() { game_point = 1, club_name = "Ours", tutorial = TutorialState.COMPLETION };
        view = stage.World.Create(NewsViewLayout.Template).Get<NewsView>()!;
        stage.Wait();
    }

    private static string Key => WebEventKey.Calculate(Path, InstallationSettings.Current.WebEventSalt);

    public void Dispose() => PageRequester.Http = usual;

    [Fact]
    public void A_page_slides_in_and_closes_by_button_and_key()
    {
        page = "<title>Good news</title><p>Hello";
        Open();
        Assert.Equal("Good news", view.Headline.Text);
        Assert.Equal(0, view.Object.LocalPosition.Y);
        Assert.True(stage.Click(view.Buttons.Child("Button_Back")!.Get<LabelButton>()!));
        // A closed panel rests 640 below its open place at 0.
        Assert.Equal((false, -640), (view.IsOpen(), view.Object.LocalPosition.Y));
        view.Open("http://pages.test/news");
        stage.Wait(.2f);
        Assert.InRange(view.Object.LocalPosition.Y, -300, -200);
        // This second Open comes while the panel is still sliding in. One Escape must then be
        // enough to close it and to leave the handler empty, so opening twice may not register
        // twice.
        view.Open("http://pages.test/news");
        stage.Press(Zel.Engine.Key.Escape);
        Assert.False(view.IsOpen());
        Assert.True(EscapeHandler.Instance.IsEmpty());
    }

    /// <summary>
    /// The numbers are the screen's width and height, then the expected side, top and bottom
    /// margins; the side counts for left and right alike. On 2400 by 1000 the page gets 2400 - 2 *
    /// 311 = 1778 of the width. Only the 4:3 screen, narrower in shape than 960 by 640, has a
    /// bottom margin.
    /// </summary>
    [Theory]
    [InlineData(960, 640, 0, 73, 0)]
    [InlineData(1280, 720, 0, 82, 0)]
    [InlineData(1024, 768, 0, 121, 42)]
    [InlineData(1600, 1000, 50, 115, 0)]
    [InlineData(2400, 1000, 311, 115, 0)]
    public void The_page_lies_below_the_headline_and_is_never_too_wide(int width, int height, int side, int top, int bottom)
    {
        stage.World.Screen.Resize(width, height);
        view.Open("http://pages.test/news");
        stage.Wait(.1f);
        // Measured while the panel is still on its way. The position is relative to the parent, so
        // it may hardly change by the time the panel has arrived.
        var place = view.webView.Object.LocalPosition;
        stage.Wait(.4f);
        // It has come in together with the panel.
        Assert.InRange(Vector3.Distance(place, view.webView.Object.LocalPosition), 0, 2);
        Assert.Equal((side, top, side, bottom), (view.MARGIN_LEFT, view.MARGIN_TOP, view.MARGIN_RIGHT, view.MARGIN_BOTTOM));
        Assert.Equal(0, view.Object.LocalPosition.Y);
    }

    [Fact]
    public void An_open_page_keeps_its_room_when_bands_above_and_below_it_come_and_go()
    {
        Open();
        // As in the game, where the panel is older than what fits the cameras.
        stage.World.Find("Letterbox")!.Destroy();
        stage.Wait();
        CameraUtility.setupCamera();
        var list = stage.World.Find("Page")!.GetInChildren<ScrollList>()!;
        var room = (list.ViewSize, list.Object.Position);
        // At 960 by 900 the screen is taller in shape than the 960 by 640 it started with, which
        // brings the bands; 640 takes them away again. The list must keep its size and place to
        // within 2 units both times.
        foreach (var height in new[] { 900, 640 })
        {
            stage.World.Screen.Resize(960, height);
            Settle();
            Assert.InRange(Vector2.Distance(room.ViewSize, list.ViewSize), 0, 2);
            Assert.InRange(Vector3.Distance(room.Position, list.Object.Position), 0, 2);
        }
    }

    /// <summary>
    /// After the answer come the expected game points, the count of item 3 and the number waiting
    /// in the box. With result code 5 the points stay at 1 although the answer offers 70, and a
    /// broken connection changes nothing either.
    /// </summary>
    [Theory]
    [InlineData(Success, 70, 9, 4)]
    [InlineData("""{"result_code":5,"user":{"game_point":70}}""", 1, 0, 0)]
    [InlineData("", 1, 0, 0)]
    public void The_server_answers_the_page_and_the_game_takes_over_what_it_has_and_what_waits(
        string answer, int money, int items, int waiting)
    {
        reply = answer;
        Speak($$"""{"type":"{{Path}}","key":"{{Key}}","n":[1,"a'b"]}""");
        Assert.Equal("a'b", ((JsonArray)Assert.Single(requests)["n"]!)[1]);
        // The page writes the second element of n and then the answer's text. A call that failed
        // hands it null, and an answer without a text gives "undefined".
        Assert.Equal("a'b " + (answer.Length == 0 ? "null" : answer.Contains("text") ? "</script>\"');" : "undefined"), Words());
        var club = GameStateManager.UserData.Value!;
        // The points and the box count come from the answer, but the club keeps the name "Ours"
        // although the server sent "Theirs".
        Assert.Equal(
            (money, "Ours", items, waiting), (club.game_point, club.club_name, GameStateManager.HaveItemStack(3), club.user_box_cnt));
        Assert.False(DialogManager.Instance.IsModal);
    }

    /// <summary>
    /// In turn: no JSON, JSON that is no object, no key, a wrong key, and a path that is not among
    /// the WebEventPaths.
    /// </summary>
    [Theory]
    [InlineData("no object")]
    [InlineData("[1]")]
    [InlineData("""{"type":"answer_survey"}""")]
    [InlineData("""{"type":"answer_survey","key":"0123456789abcdef"}""")]
    [InlineData("""{"type":"save_user","key":"@"}""")]
    public void A_message_without_the_right_key_or_for_another_path_is_ignored(string message)
    {
        // The placeholder becomes the correct key for save_user, so that case can only be refused
        // because of its path.
        Speak(message.Replace("@", WebEventKey.Calculate("save_user", InstallationSettings.Current.WebEventSalt)));
        Assert.Empty(requests);
        Assert.Equal("nothing", Words());
    }

    [Fact]
    public void Other_hosts_have_no_say()
    {
        // Path and key are both right here and the script sends at once, so the refusal rests on
        // the host alone.
        page = $$"""<p id=a>nothing</p><script>toHost('{"type":"{{Path}}","key":"{{Key}}"}')</script>""";
        Open("http://elsewhere.test/news");
        Assert.Empty(requests);
        Assert.Equal("nothing", Words());
    }

    [Fact]
    public void A_button_changes_the_page_and_a_foreign_link_goes_to_the_browser()
    {
        page = "<button id=b>Press</button><p id=a>nothing</p><p><a href='https://elsewhere.test/x'>Out</a></p>"
            + "<script>document.getElementById('b').onclick = () => { document.getElementById('a').textContent = 'pressed' }</script>";
        Open();
        var (opened, browser) = (new List<string>(), WebPage.OpenAddress);
        // OpenAddress is static. The list takes the place of the browser until the click is done,
        // and the old value returns before the addresses are compared.
        WebPage.OpenAddress = opened.Add;
        Assert.True(stage.Click(stage.World.FindAll<LabelButton>().Single(button => button.Text == "Press")));
        Settle();
        Assert.Equal("pressed", Words());
        Assert.True(stage.Click(stage.World.Find("LinkPiece")!.Get<TouchButton>()!));
        Settle();
        WebPage.OpenAddress = browser;
        Assert.Equal(["https://elsewhere.test/x"], opened);
    }

    [Fact]
    public void From_a_linked_page_the_way_leads_back_and_only_then_out()
    {
        page = "<p><a href='http://pages.test/missing'>On</a></p>";
        Open();
        Assert.False(view.ReturnButton.IsActive);
        Assert.True(stage.Click(stage.World.Find("LinkPiece")!.Get<TouchButton>()!));
        Settle();
        // Web answers this path with 404, so the notice for a missing page shows, while the way
        // back is open all the same.
        Assert.True(view.ReturnButton.IsActive && view.webView.Missing.IsActive);
        // The first Escape goes back to the page before and takes the notice away; only the second
        // one, with nothing left to go back to, closes the panel.
        stage.Press(Zel.Engine.Key.Escape);
        Settle();
        Assert.Equal((true, false, false), (view.IsOpen(), view.ReturnButton.IsActive, view.webView.Missing.IsActive));
        stage.Press(Zel.Engine.Key.Escape);
        Assert.False(view.IsOpen());
    }

    [Fact]
    public void The_games_own_pages_hear_how_far_the_players_clock_is_ahead_also_when_a_link_leads_there()
    {
        // Fourteen hours are 14 * 3600 = 50400 seconds, which the pages of the game's own host get
        // as a negative offset. The foreign address must keep its query as it is.
        TimeDifference.Store(TimeSpan.FromHours(-14));
        page = "<p><a href='cup'>On</a></p>";
        Open();
        Assert.True(stage.Click(stage.World.Find("LinkPiece")!.Get<TouchButton>()!));
        Settle();
        Open("http://elsewhere.test/news?a=b");
        // The difference is static, so it is cleared before the assertion can fail.
        TimeDifference.Store(default);
        Assert.Equal(
            ["http://pages.test/news?offset=-50400", "http://pages.test/cup?offset=-50400", "http://elsewhere.test/news?a=b"], visits);
    }

    [Fact]
    public void A_page_that_does_not_come_says_so()
    {
        Open("http://pages.test/missing");
        Assert.True(view.webView.Missing.IsActive);
        Assert.False(view.webView.Busy.IsActive);
    }

    [Fact]
    public void Pages_that_were_left_before_they_arrived_do_not_go_on()
    {
        Open();
        var withOne = CountThreads();
        for (var left = 1; left <= 10; left++)
        {
            // Even rounds ask for an address whose request throws and odd ones for a good page, so
            // both ways of leaving a page early are covered.
            view.Open(left % 2 == 0 ? "http://pages.test/broken" : "http://pages.test/news");
            // Open has made one visit before the loop, so round 1 waits for the second. Waiting
            // just for the request, without Settle, lets the next round replace a page that is
            // still loading.
            Assert.True(SpinWait.SpinUntil(() => visits.Count > left, TimeSpan.FromMinutes(1)));
        }
        view.Close();
        // The count must fall below that of a single open page, so the last page has to end along
        // with those that were replaced.
        Assert.True(SpinWait.SpinUntil(() => CountThreads() < withOne, TimeSpan.FromMinutes(1)));
    }

    Task<HttpReply> IHttp.Send(HttpCall call)
    {
        // The call is recorded before anything can fail, so a broken connection still shows up in
        // requests.
        requests.Add((JsonObject)JsonReader.Read(call.Body!)!);
        if (reply.Length == 0) throw new IOException("the line broke");
        var now = new DateTimeOffset(stage.World.LocalNow);
        var time = now.ToString("yyyyMMdd HHmmss", CultureInfo.InvariantCulture);
        // The time and offset go in front of the reply's own members by dropping its opening
        // brace: {"result_code":5} becomes {"time":"...","gmt_offset":"...","result_code":5}. The
        // reply must therefore begin with a brace and have at least one member. The time is the
        // stage's, so server and client agree on it.
        return Task.FromResult(new HttpReply(200, $$"""{"time":"{{time}}","gmt_offset":"{{now.Offset.TotalSeconds}}",{{reply[1..]}}"""));
    }

    /// <summary>Opens a page that says something as soon as it is there, and shows what it hears.</summary>
    private void Speak(string message)
    {
        // The page sends its message when the host calls it with init, and any later call puts the
        // answer into the paragraph. Writing the message as JSON turns it into a valid script
        // string, whatever quotes it holds.
        page = "<p id=a>nothing</p><script>function callbackFromHost(m, r) {"
            + $"if (m.type === 'init') toHost({JsonWriter.Write(message)});"
            + "else document.getElementById('a').textContent = m.n[1] + ' ' + (r ? r.text : r); }</script>";
        Open();
    }

    private void Open(string address = "http://pages.test/news")
    {
        view.Open(address);
        Settle();
    }

    /// <summary>Lets the page's thread and the requests come to rest.</summary>
    private void Settle()
    {
        // Ends only after an unbroken run of rounds at rest; a busy round starts the count again.
        // Each round moves the stage by a tenth of a second and also sleeps, because the page's
        // thread runs in real time and not in the stage's.
        for (var quiet = 0; quiet < 12; quiet++)
        {
            stage.Wait(.1f);
            Thread.Sleep(10);
            if (!view.webView.IsAtRest) quiet = 0;
        }
        Assert.Empty(stage.Errors);
    }

    /// <summary>How many pages there are: each has a thread. One that ends while it is looked at doesn't count.</summary>
    private static int CountThreads() => Directory.GetDirectories("/proc/self/task").Count(thread =>
    {
        try
        {
            // Linux keeps a thread's name in comm and cuts it to 15 characters, so only the
            // beginning is compared.
            return File.ReadAllText(thread + "/comm").StartsWith("AngleSharp", StringComparison.Ordinal);
        }
        catch (IOException)
        {
            return false;
        }
    });

    /// <summary>
    /// Joins the parts of the visible drawings below the web view and stops at a part that reads
    /// exactly "Out", so the link on the button test's page is left out.
    /// </summary>
    private string Words() => string.Concat(stage.World.Find<WebView>()!.Object.GetAllInChildren<TextDrawing>(includeInactive: false)
        .Where(text => text.Parts != null).SelectMany(text => text.Parts!).Select(part => part.Text).TakeWhile(text => text != "Out"));

    private sealed class Web(Func<Uri, string> page) : HttpMessageHandler
    {
        /// <summary>
        /// The page function runs for the missing address as well, so it is noted in visits and
        /// gets a body with its 404. An exception from that function goes straight to the caller.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) => Task.FromResult(
            new HttpResponseMessage(request.RequestUri!.AbsolutePath == "/missing" ? HttpStatusCode.NotFound : HttpStatusCode.OK)
            {
                Content = new StringContent(page(request.RequestUri), null, "text/html"), RequestMessage = request,
            });
    }
}
