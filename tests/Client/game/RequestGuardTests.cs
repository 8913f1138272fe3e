/*
 * Puts the request guard through refusals, broken lines, late replies and lost sessions, with real
 * dialogs and real static game state. The test class is the HTTP line: each send is noted and
 * parked in a queue, and nothing is answered until a test completes the oldest entry, well or
 * badly. Most tests start a sale through Sell, feed it replies, and read the log of callbacks
 * together with the flag that says the club is in doubt. They usually end by checking that no
 * lock, dialog, request or error is left over.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Tests;

/// <summary>The real dialogs and the real game state, on a line that the test holds in its hand.</summary>
public sealed class RequestGuardTests : IHttp, IDisposable
{
    /// <summary>
    /// These must equal the last segment of the request address, since that is how a sent command
    /// is named.
    /// </summary>
    private const string Sale = "sell_item", User = "get_user", Squad = "get_user_team", Stacks = "get_user_item_stacks",
        League = "get_league_match_stats", Training = "get_tactical_training_states";
    private const string Warning = "C_PLAYERLIST_MESSAGE_NOT_SELL_THIS_PLAYER";

    /// <summary>
    /// The one refusal that the screen has words for; other codes go the general way.
    /// </summary>
    private static readonly Refusals refusals = new() { [StatusCode.ITEM_CANNOT_SELL] = Warning };

    private readonly GameStage stage = new();
    private readonly List<string> sent = [], log = [];
    /// <summary>
    /// Addresses of requests that carried the asking header. Being a set, it holds one entry
    /// however often the same address is asked, which lets a test prove that repeated questions
    /// concern the same write.
    /// </summary>
    private readonly HashSet<string> questions = [];
    private readonly Queue<(string Command, TaskCompletionSource<HttpReply> Reply)> waiting = [];
    private readonly SceneObject screen;
    private readonly RequestGuard guard;

    /// <summary>
    /// Sets up a signed-in club with no items and no friend points. The guard is tied to a screen
    /// object of its own, so a test can destroy that screen while a request is under way.
    /// </summary>
    public RequestGuardTests()
    {
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), this);
        NetworkDefine.SetSeverURL(NetworkStage.Server);
        // The real sign-in would begin with requests of its own.
        stage.World.Catalogue.AddLevel(GameStateManager.LOGIN_SCENE, () => []);
        _ = GameStateManager.Instance;
        NetworkManager.Instance.StartSession("one");
        GameStateManager.ItemStack.UpdateData([]);
        GameStateManager.AdoptUser(Club(friendPoints: 0));
        screen = stage.World.Add(new("Screen") { Components = { new Opacity() } });
        guard = new(screen.Get<Opacity>()!) { Refreshed = () => log.Add("refreshed") };
    }

    /// <summary>
    /// A cut line throws, half a reply is text that ends too early, and missing content is a
    /// well-formed success without the expected members.
    /// </summary>
    public enum Fault
    {
        LineCut,
        HalfAReply,
        ContentMissing,
    }

    /// <summary>A write in doubt takes six exchanges; each fails in each way, with and without its screen.</summary>
    public static IEnumerable<object[]> Cuts =>
        from at in Enumerable.Range(0, 6)
        from fault in Enum.GetValues<Fault>()
        from isScreenLeft in (bool[])[false, true]
        // A write that got lost is asked after.
        where at < 5 || fault == Fault.ContentMissing || isScreenLeft
        select new object[] { at, fault, isScreenLeft };

    private static SystemDialog? Dialog => World.Current.Find<SystemDialog>();

    /// <summary>
    /// In doubt, five reads go before the sale, so "at" names the exchange that fails. With at = 2,
    /// user and squad are answered, the item stacks fail, and three commands have been sent.
    /// Thirty-six combinations less the two filtered out make 34 cases.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cuts))]
    public void A_line_cut_at_any_point_leaves_no_lock_and_no_count(int at, Fault fault, bool isScreenLeft)
    {
        GameStateManager.IsClubInDoubt = true;
        Assert.True(Sell("Sell it?"));
        Dialog!.OnButtonClickYes();
        for (var i = 0; i < at; i++) Answer();
        // The guard is still busy with the first sale, so a second one is turned away.
        Assert.False(Sell());
        if (isScreenLeft) screen.Destroy();
        Spoil(fault);
        Assert.True(GameStateManager.IsClubInDoubt);
        CloseDialogs();
        AssertFree();
        Assert.Equal(at + 1, sent.Count);
        // With at = 5 the refresh has already been logged, so it is left out of the comparison. A
        // destroyed screen hears nothing, not even of the failure.
        Assert.Equal(isScreenLeft ? [] : ["failed"], log.Except(["refreshed"]));
    }

    /// <summary>
    /// The first broken reply is followed by a silent question about the write's fate; each later
    /// break shows a dialog, and Yes asks again. That makes four sends of the sale command. Either
    /// fate settles the doubt, but only success counts as done.
    /// </summary>
    [Theory]
    [InlineData(StatusCode.Success, "done")]
    [InlineData(StatusCode.NEVER_ARRIVED, "failed")]
    public void Nothing_leaves_before_the_server_has_said_what_became_of_a_lost_write(StatusCode fate, string outcome)
    {
        Sell();
        foreach (var (fault, isTold) in ((Fault, bool)[])[(Fault.HalfAReply, false), (Fault.LineCut, true), (Fault.HalfAReply, true)])
        {
            Spoil(fault);
            Assert.Equal(isTold, Dialog is not null);
            Assert.False(Sell());
            Dialog?.OnButtonClickYes();
            stage.Wait(.5f);
        }
        Answer(fate);
        Assert.Equal([Sale, Sale, Sale, Sale], sent);
        Assert.Single(questions);
        Assert.Equal([outcome], log);
        Assert.False(GameStateManager.IsClubInDoubt);
        AssertFree();
    }

    /// <summary>
    /// The first cut is the sale itself and the second the question after it, which brings up the
    /// dialog. Declining ends the session and opens the sign-in level.
    /// </summary>
    [Fact]
    public void Whoever_waits_in_vain_for_the_fate_of_a_write_can_leave_for_the_title()
    {
        Sell();
        Spoil(Fault.LineCut);
        Spoil(Fault.LineCut);
        stage.Wait(.5f);
        Dialog!.OnButtonClickNo();
        stage.Wait(.5f);
        Assert.Equal((GameStateManager.LOGIN_SCENE, false), (stage.World.Level, NetworkManager.Instance.IsSession));
        Assert.Equal([Sale, Sale], sent);
        Assert.Equal(0, DialogManager.Instance.CountModal);
    }

    /// <summary>
    /// The five reads go out in order, then the refresh is reported, then the sale leaves. The
    /// second sale goes out directly, because the doubt is over.
    /// </summary>
    [Fact]
    public void In_doubt_a_write_begins_with_what_the_server_holds()
    {
        GameStateManager.IsClubInDoubt = true;
        Sell();
        for (var i = 0; i < 6; i++) Answer();
        Sell();
        Answer();
        Assert.Equal([User, Squad, Stacks, League, Training, Sale, Sale], sent);
        Assert.Equal(["refreshed", "done", "done"], log);
        // Both numbers come from the canned replies: 70 friend points from the user record and a
        // count of 2 for item 1.
        Assert.Equal((70, 2), (GameStateManager.UserData.Value!.greeting_point, GameStateManager.HaveItemStack(1)));
        AssertFree();
    }

    /// <summary>
    /// A known refusal shows the screen's own text, and the failed callback waits until that dialog
    /// is closed. The club is not in doubt, since the server has plainly answered.
    /// </summary>
    [Fact]
    public void A_refusal_is_told_in_the_screens_words_and_any_other_leads_to_the_sign_in()
    {
        Sell();
        Answer(StatusCode.ITEM_CANNOT_SELL);
        Assert.Equal((TextDataManager.Change(Warning), 0), (Dialog!.pageMessage, log.Count));
        CloseDialogs();
        Assert.Equal(["failed"], log);
        Assert.False(GameStateManager.IsClubInDoubt);
        AssertFree();

        Sell();
        Answer(StatusCode.INCONSISTENT);
        CloseDialogs();
        Assert.Equal(GameStateManager.LOGIN_SCENE, stage.World.Level);
        AssertFree();
    }

    /// <summary>
    /// While the question is open the guard is already taken, so a second sale is refused. Either
    /// way of ending it frees the guard without a request.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_question_that_is_declined_or_taken_away_sends_nothing(bool isDeclined)
    {
        Sell("Sell it?");
        Assert.False(Sell());
        if (isDeclined) Dialog!.OnButtonClickNo();
        else DialogManager.Instance.DestroyAppliDialog();
        stage.Wait(.5f);
        Assert.Empty(sent);
        AssertFree();
    }

    /// <summary>
    /// Neither done nor failed may be logged. If just the screen is gone, the club is left in
    /// doubt; if the session is over, there is no doubt to keep.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_success_that_comes_too_late_calls_nobody(bool isSessionOver)
    {
        Sell();
        stage.Wait(.1f);
        if (isSessionOver) GameStateManager.ExitGame(force: true);
        else screen.Destroy();
        Answer();
        Assert.Empty(log);
        Assert.Equal(!isSessionOver, GameStateManager.IsClubInDoubt);
        AssertFree();
    }

    /// <summary>
    /// After the cut, history and bar both stay on page 1 and no rows are drawn, and a failed read
    /// puts nothing in doubt. The second try arrives at page 2 of 2, so Next is switched off and
    /// Previous on.
    /// </summary>
    [Fact]
    public void A_history_turns_its_page_only_when_that_has_come()
    {
        var bar = stage.World.Add(new("Bar")).Add(new PagerBar());
        var history = new PagedHistory<GatyaHistoryData>(
            guard, bar, (done, page) => new MessageGetGatyaHistory(done, page), _ => log.Add("rows"));
        history.Open();
        Answer(content: Page(1));
        Assert.True(stage.Click(bar.Next));
        Spoil(Fault.LineCut);
        CloseDialogs();
        Assert.Equal((1, 1, 1), (history.Page, bar.Page, log.Count));
        Assert.False(GameStateManager.IsClubInDoubt);
        stage.Click(bar.Next);
        Answer(content: Page(2));
        Assert.Equal((2, true, false), (bar.Page, bar.Previous.controlIsEnabled, bar.Next.controlIsEnabled));

        static string Page(int page) => $""" "now_page":{page},"max_page":2,"count_per_page":30,"gacha_footballer_histories":[]""";
    }

    /// <summary>
    /// Missions are bits: 0b11 means that 1 and 2 are clear and 3 is not. Item stack 3 must follow
    /// the friend points at each adoption, also down to 0.
    /// </summary>
    [Fact]
    public void An_adopted_record_keeps_clears_that_nobody_has_shown_and_its_friend_points_are_the_stack()
    {
        foreach (var (missions, points) in (ReadOnlySpan<(int, int)>)[(0b01, 40), (0b11, 25), (0b11, 0)])
        {
            var club = Club(points);
            club.tutorial2.status = missions;
            GameStateManager.AdoptUser(club);
            Assert.Equal(points, GameStateManager.HaveItemStack(3));
        }
        var board = GameStateManager.UserData.Value!.tutorial2;
        Assert.Equal((true, true, false), (board.IsClear(1), board.IsClear(2), board.IsClear(3)));
    }

    /// <summary>
    /// The game state is static and would otherwise reach into the next test.
    /// </summary>
    public void Dispose() => GameStateManager.ExitGame(force: true);

    /// <summary>
    /// The returned task stays open until End completes it, which is what lets a test act in the
    /// middle of an exchange.
    /// </summary>
    Task<HttpReply> IHttp.Send(HttpCall call)
    {
        var (command, reply) = (new Uri(call.Url).Segments[^1], new TaskCompletionSource<HttpReply>());
        sent.Add(command);
        if (call.Headers.ContainsKey(RequestHash.AskingHeader)) questions.Add(call.Url);
        waiting.Enqueue((command, reply));
        return reply.Task;
    }

    private static UserData Club(int friendPoints)
    {
        var kits = UniformSetDataManager.Get(1);
        return new()
        {
            level = 1,
            greeting_point = friendPoints,
            tutorial = TutorialState.COMPLETION,
            field_uniform_items = kits.field_uniform_items,
            keeper_uniform_items = kits.keeper_uniform_items,
        };
    }

    private static string Json(object record) => JsonWriter.Write(JsonHelper.ToJson(record)!);

    /// <summary>
    /// Members without outer braces, ready to be set into a reply. The last case serves both the
    /// user record and the sale.
    /// </summary>
    private static string ContentOf(string command) => command switch
    {
        Squad => $""" "user_team":{Json(new TeamData { formation_id = 3 })},"user_footballers":[],"formation_ids":[1]""",
        Stacks => """ "items":[{"item_id":1,"cnt":2}]""",
        League => """ "league_match_stats":[],"league_match_histories":[]""",
        Training => """ "user_tactical_training_states":{}""",
        _ => $""" "user":{Json(Club(70))},"emblem_ids":[],"friend_status":0,"total_login_count":1,"item_id":8,"item_count":200""",
    };

    /// <summary>
    /// The content follows a comma, so it must hold at least one member or the JSON breaks.
    /// </summary>
    private static HttpReply Reply(StatusCode status, string content) =>
        new(200, $$"""{"time":"20250101 120000","result_code":{{(int)status}},{{content}}}""");

    /// <summary>
    /// The result says whether the guard took the sale on, not whether the sale succeeded.
    /// </summary>
    private bool Sell(string? question = null) => guard.Send(
        done => new MessageSellItem(done, ItemType.ITEM, 1), _ => log.Add("done"), refusals, question, failed: _ => log.Add("failed"));

    private void Answer(StatusCode status = StatusCode.Success, string? content = null) =>
        End((command, reply) => reply.SetResult(Reply(status, content ?? ContentOf(command))));

    /// <summary>
    /// Forty characters end right after the colon of "result_code", so half a reply breaks off
    /// before it says how the request went.
    /// </summary>
    private void Spoil(Fault fault) => End((command, reply) =>
    {
        if (fault == Fault.LineCut) reply.SetException(new HttpRequestException("cut"));
        else if (fault == Fault.HalfAReply) reply.SetResult(new(200, Reply(StatusCode.Success, ContentOf(command)).Text[..40]));
        else reply.SetResult(Reply(StatusCode.Success, "\"other\":1"));
    });

    /// <summary>
    /// The first wait lets the request leave, the second lets its outcome be handled. Dequeue
    /// throws on an empty queue, so a request that was never sent fails the test here.
    /// </summary>
    private void End(Action<string, TaskCompletionSource<HttpReply>> end)
    {
        stage.Wait(.1f);
        var (command, reply) = waiting.Dequeue();
        end(command, reply);
        stage.Wait(.1f);
    }

    /// <summary>
    /// Closes one dialog if there is one, and leaves time before and after for it to open and go.
    /// </summary>
    private void CloseDialogs()
    {
        stage.Wait(.5f);
        Dialog?.OnButtonClickOk();
        stage.Wait(.5f);
    }

    private void AssertFree()
    {
        Assert.Equal((false, 0, 0), (guard.IsBusy, DialogManager.Instance.CountModal, NetworkManager.Instance.ProcessCount));
        Assert.Empty(waiting);
        Assert.True(EscapeHandler.Instance.IsEmpty());
        Assert.Empty(stage.Errors);
    }
}
