/*
 * Follows the banner carousel from fetching its list to the scene or page a banner leads to, and
 * checks the cursor on its own. Server sits beneath PageRequester.Http, answers with the list a
 * test has set and counts the calls for it. The constructor sets the folder, the client and the
 * address before it creates the carousel; a test then sets the list, calls Prepare and lets time
 * pass with Wait. Dispose puts the earlier client back and deletes the folder.
 */
using System.Globalization;
using System.Net;
using Zel.Home;

namespace Zel.Tests;

public sealed class BannerTests : IDisposable
{
    private const string Pixel = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

    /// <summary>
    /// Each test gets a folder of its own, so a list cached by one can not answer for the next.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName + "/";
    private readonly HttpClient http = PageRequester.Http;
    private readonly GameStage stage = new();
    private readonly BannerCarousel carousel;
    private readonly Server server = new();

    public BannerTests()
    {
        Utility.DataFolder = folder;
        PageRequester.Http = new(server);
        // The list of servers would come in between.
        for (var settings = Settings.Instance; !settings.IsReady; Thread.Sleep(1)) stage.Wait();
        Settings.Instance.Current.INGAME_BANNER = server.Address.AbsoluteUri;
        carousel = stage.World.Add(BannerCarouselLayout.Create()).Get<BannerCarousel>()!;
    }

    public void Dispose()
    {
        PageRequester.Http = http;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Banners_whose_time_has_come_take_turns_and_are_fetched_once_an_hour()
    {
        // Three of the five are running: "one", "two", which starts this very moment, and "three".
        // "over" ended an hour ago and "early" begins in an hour.
        server.List =
            $"[{Banner("one", -1, 1)},{Banner("over", -2, -1)},{Banner("two", 0, 1)},{Banner("early", 1, 2)},{Banner("three", -1, 1)}]";
        carousel.Prepare();
        stage.Wait(.2f);
        var turns = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            stage.Wait(5);
            turns.Add(carousel.m_bannerListController.index);
        }
        // One step for every five seconds, and from the last of the three back to the first.
        Assert.Equal([1, 2, 0, 1], turns);
        // The window becomes narrower.
        BannerCarouselLayout.Fit(carousel.Object, 400);
        stage.Wait();
        // The banner on show stays the same in the narrower window. The middle one of three is at
        // 1 / (3 - 1) = .5 of the way.
        Assert.Equal((1, .5f), (carousel.m_bannerListController.index, carousel.m_bannerListController.scrollList.ScrollPosition));
        carousel.Prepare();
        stage.Wait();
        // The second Prepare is served from the cache, so the server has still been called once.
        Assert.Equal(1, server.Calls);
        // Ten seconds on either side of an hour from now: the list is still given at 3590 seconds
        // and gone at 3610.
        Assert.NotNull(BannerCache.Load(stage.World.LocalNow.AddSeconds(3590)));
        Assert.Null(BannerCache.Load(stage.World.LocalNow.AddSeconds(3610)));
    }

    [Fact]
    public void A_banner_waits_for_a_pointer_that_may_press_it_but_not_for_one_that_was_left_there()
    {
        server.List = $"[{Banner("one", -1, 1)},{Banner("two", -1, 1)},{Banner("three", -1, 1)}]";
        carousel.Prepare();
        stage.Wait(.2f);
        stage.World.Input.Pointer = new(480, 320);
        // The waits add up to 20, 29 and 35 seconds. A pointer at rest on the banner holds it
        // through the first two, and by the third the carousel has moved on.
        Assert.Equal([0, 0, 1], new[] { 20f, 9, 6 }.Select(IndexAfter));
        // A small move makes the pointer count again, so 20 more seconds change nothing. Once it
        // is off the banner, six seconds are enough.
        stage.World.Input.Pointer = new(485, 320);
        Assert.Equal(1, IndexAfter(20));
        stage.World.Input.Pointer = new(480, 600);
        Assert.Equal(2, IndexAfter(6));

        int IndexAfter(float seconds)
        {
            stage.Wait(seconds);
            return carousel.m_bannerListController.index;
        }
    }

    [Theory]
    [InlineData("rubbish")]
    [InlineData("""[{"action_type":"URL"}]""")]
    [InlineData(null)]
    public void A_list_that_can_not_be_had_or_read_is_asked_for_again(string? list)
    {
        server.List = list;
        // A failure is not cached: the first visit makes one call and the second another, and the
        // list stays empty both times.
        for (var visit = 1; visit <= 2; visit++)
        {
            carousel.Prepare();
            stage.Wait(.2f);
            Assert.Equal((visit, 0), (server.Calls, carousel.m_bannerListController.scrollList.Count));
        }
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_banner_without_picture_costs_no_other_and_an_expired_list_goes()
    {
        // Without its picture the first banner still keeps its place, so two are counted.
        server.List = $"[{Banner("bare", -9, 9).Replace(Pixel, "")},{Banner("two", -9, 9)}]";
        var controller = carousel.m_bannerListController;
        carousel.Prepare();
        stage.Wait(.2f);
        Assert.Equal(2, controller.scrollList.Count);
        // Two marks 20 apart are centred on zero, at -10 and 10, and the first is lit for the
        // banner on show.
        Assert.Equal([(-10, true), (10, false)], controller.Marks.Icons.Select(mark => (mark.Object.LocalPosition.X, mark.On.IsActive)));

        // Overwrites the cache with a list dated two hours back, which is past its hour. As the
        // server now has none either, the old banners and their marks have to go.
        BannerCache.Save(server.List, stage.World.LocalNow.AddHours(-2));
        server.List = null;
        carousel.Prepare();
        stage.Wait(.2f);
        Assert.Equal((0, 0), (controller.scrollList.Count, controller.Marks.Icons.Count));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 2)]
    public void The_cursor_always_wraps_forward_and_backward_only_in_a_loop(bool loop, int before)
    {
        // The cursor runs from 2 up to but not including 5. Forward from 4 leads to 2 in both
        // cases; back from 2 leads to 4 in a loop and otherwise stays at 2, and the move is noted
        // as SUB_MOVE either way.
        var cursor = new CursolController(2, 5, loop) { Index = 4 };
        cursor.advanceCursol();
        Assert.Equal((2, 4), (cursor.Index, cursor.m_prevIndex));
        cursor.prevCursol();
        Assert.Equal((before, CursolController.ECursolMove.SUB_MOVE), (cursor.Index, cursor.m_eCursolMove));
    }

    [Fact]
    public void Banners_lead_to_scenes_and_pages_of_the_web_only()
    {
        var (open, pages) = (WebPage.OpenAddress, new List<string>());
        WebPage.OpenAddress = pages.Add;
        // Of the three, the web address alone is opened. The small letters of "url" do as well as
        // the capitals used elsewhere.
        foreach (var address in new[] { "https://zel.example/", "file:///etc/passwd", "calc.exe" })
            new BannerData { action_type = "url", action_value = address }.Follow();
        WebPage.OpenAddress = open;
        Assert.Equal(["https://zel.example/"], pages);

        // Registers an empty shop level, so that the redirect has somewhere to go. An unknown
        // scene name starts no loading.
        stage.World.Catalogue.AddLevel(GameScene.Shop.GetLabel(), () => []);
        new BannerData { action_type = "REDIRECT", action_value = "NOWHERE" }.Follow();
        Assert.False(stage.World.IsLoadingLevel);
        new BannerData { action_type = "REDIRECT", action_value = "SHOP" }.Follow();
        Assert.Equal((true, GameScene.Shop), (stage.World.IsLoadingLevel, GameStateManager.Scene));
    }

    /// <summary>A banner for some hours from now.</summary>
    private string Banner(string name, int from, int to)
    {
        // Read once, so that both ends of the period count from the same moment.
        var now = stage.World.LocalNow;
        return $$"""
            {"action_type":"URL","action_value":"{{name}}","start_at":"{{At(from)}}","end_at":"{{At(to)}}","image":"{{Pixel}}"}
            """;

        string At(int hours) => now.AddHours(hours).ToString(ServerTime.Format, CultureInfo.InvariantCulture);
    }

    private sealed class Server : HttpMessageHandler
    {
        /// <summary>Each test has its own: what an earlier world still fetches comes through the same client.</summary>
        public Uri Address { get; } = new($"http://banners/{Guid.NewGuid()}.json");

        /// <summary>
        /// Null makes the server answer "not found".
        /// </summary>
        public string? List { get; set; }
        public int Calls { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            // Requests for any other path get "not found" and are not counted, so they can not
            // disturb the number of calls.
            var isOwn = request.RequestUri?.AbsolutePath == Address.AbsolutePath;
            if (isOwn) Calls++;
            return Task.FromResult(!isOwn || List is null
                ? new HttpResponseMessage(HttpStatusCode.NotFound)
                : new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(List) });
        }
    }
}
