/*
 * Checks what a request message does from Send to callback, dialog or return to the sign-in, with
 * NetworkStage as both server and host. A test sets the stage's answer, sends a message, steps the
 * world and then compares the noted events, the calls and the busy counter. The stage's clock
 * stands at half a second past noon on 1 January 2025 unless a test moves it, which makes time
 * stamps and clock gaps exact. NetworkManager, Settings and Preferences are reached through static
 * members, so the stage puts itself in as host and transport before each test.
 */
using Zel.Network;

namespace Zel.Tests;

public class ExchangeTests
{
    /// <summary>
    /// The test framework creates the class anew for each test, so events, calls and clock start
    /// fresh.
    /// </summary>
    private readonly NetworkStage stage = new();

    [Fact]
    public void An_exchange_runs_in_one_order()
    {
        stage.Answer = _ => stage.Reply("");
        var message = stage.Play(callback => new MessageRestartTutorial(callback));
        // The busy mark is gone before the callback runs, so a callback can send or show something
        // without finding its own request still counted.
        Assert.Equal(["busy", "send", "free", "callback"], stage.Events);
        Assert.Equal((true, true, StatusCode.Success, ErrorType.Non, new DateTime(2025, 1, 1, 12, 0, 0)),
            (message.IsDone, message.IsSuccess, message.StatusCode, message.ErrorType, message.ServerTime));
    }

    [Fact]
    public void Only_the_game_server_gets_signed_requests()
    {
        var manager = NetworkManager.Instance;
        manager.StartSession("secret");
        stage.Play(callback => new MessageInvite(callback, "é"));
        // The server address ends in a slash. Starting at its last character keeps that slash, so
        // the target begins with "/api".
        var target = stage.Call.Url[(NetworkStage.Server.Length - 1)..];
        // The stamp is the stage's clock in Unix seconds: noon UTC is 1735732800, and its 500
        // milliseconds give the .5.
        Assert.Equal("/api/v1/invite?client_type=2&client_version=63024&msg_time_stamp=1735732800.5", target);
        Assert.Equal("""{"invitation_id":"é"}"""u8.ToArray(), stage.Call.Body);
        Assert.Equal("application/json", stage.Call.ContentType);
        // The hash is worked out again over path with query, body bytes and key. Were the call
        // altered after signing, the two would differ.
        Assert.Equal(RequestHash.Calculate(target, stage.Call.Body, manager.KeyNetwork), stage.Call.Headers["X-ZEL-RequestHash"]);
        Assert.Equal("secret", stage.Call.Headers["X-ZEL-SessionId"]);

        manager.EndSession();
        stage.Play(callback => new MessageRestartTutorial(callback));
        Assert.Null(stage.Call.Body);
        // Without a session the request is still signed, but carries no session header.
        Assert.Equal(["X-ZEL-RequestHash"], stage.Call.Headers.Keys);

        Settings.Instance.Current.GET_APPLICATION_STATUS_URL = "http://elsewhere.test/status";
        stage.Play(callback => new MessageGetApplicationStatus(callback));
        // The settings are shared, so the address is taken out again before the assertions, which
        // could end the test early.
        Settings.Instance.Current.GET_APPLICATION_STATUS_URL = "";
        Assert.Equal("http://elsewhere.test/status?msg_time_stamp=1735732800.5", stage.Call.Url);
        // Another host sees neither hash nor session id, though the session has ended here
        // already; its address gets the time stamp only.
        Assert.Empty(stage.Call.Headers);
    }

    [Fact]
    public void Two_requests_run_side_by_side_and_release_what_they_took()
    {
        var answers = new Queue<TaskCompletionSource<HttpReply>>([new(), new()]);
        // First and Last only look into the queue. The sends below take the sources out, the first
        // request getting the first one.
        var (first, second) = (answers.First(), answers.Last());
        stage.Answer = _ => answers.Dequeue().Task;
        new MessageRestartTutorial(_ => true).Send();
        new MessageRestartTutorial(_ => true).Send();
        // Before any frame has run, only one of the two requests has started; the other joins once
        // the world is stepped.
        Assert.Equal((1, 1), (NetworkManager.Instance.ProcessCount, stage.Busy));
        stage.Run();
        Assert.Equal((2, 2, 2), (NetworkManager.Instance.ProcessCount, stage.Busy, stage.Calls.Count));
        // One request fails while the other still waits, so exactly one count of each kind must be
        // given back.
        second.SetException(new IOException("cut"));
        stage.Run();
        Assert.Equal((1, 1), (NetworkManager.Instance.ProcessCount, stage.Busy));
        // Destroying the manager's object with a request still open must give back the busy mark
        // that request holds.
        NetworkManager.Instance.Object.Destroy();
        stage.Run();
        Assert.Equal(0, stage.Busy);
        first.SetResult(new(200, ""));
    }

    [Fact]
    public void The_end_of_the_program_waits_for_what_is_being_saved()
    {
        var isSaved = false;
        stage.Answer = async _ =>
        {
            // This delay runs on the real clock and not on the world's frames, so Quit itself has
            // to wait for the answer to get the flag set.
            await Task.Delay(100);
            isSaved = true;
            return new(200, "");
        };
        new MessageRestartTutorial(_ => true).Send();
        stage.Run();
        stage.World.Quit();
        Assert.True(isSaved);
    }

    [Fact]
    public void An_ended_session_frees_the_player_once_and_for_all()
    {
        var late = new TaskCompletionSource<HttpReply>();
        stage.Answer = _ => late.Task;
        new MessageRestartTutorial(_ => true).Send();
        stage.Run();
        // Result code 3 is the session error. It clears the busy counter by force, although the
        // first request is still without an answer.
        stage.Answer = _ => stage.Reply("", 3);
        stage.Play(callback => new MessageRestartTutorial(callback), isHandled: false);
        Assert.Equal(0, stage.Busy);

        // This answer never comes, so the new request keeps its busy mark to the end of the test.
        stage.Answer = _ => new TaskCompletionSource<HttpReply>().Task;
        new MessageRestartTutorial(_ => true).Send();
        stage.Run();
        // The old request fails only now. If it gave back a mark once more, the counter would drop
        // from 1 to 0 and the new request would lose its own.
        late.SetException(new IOException());
        stage.Run();
        Assert.Equal(1, stage.Busy);
    }

    /// <summary>
    /// Each row goes through the whole path in the theory below. A missing time gives 11110, a time
    /// or offset that can't be read 11111. Against a device clock of 12:00, a server time of 11:58
    /// is refused while 12:03 passes, so the last row is the one success and has no dialog.
    /// </summary>
    public static TheoryData<string, int, string?, string, bool> Failures => new()
    {
        // reply, HTTP status, dialog, the error class and the status, whether the player goes back to the sign-in
        { "", 500, "C_NETWORK_MESSGE_ERROR_CONNECT", "Connect Non", false },
        { "", 200, "C_NETWORK_MESSGE_ERROR_CONNECT", "Connect NothingHtml", false },
        { "<html>Your room number?</html>", 200, "C_NETWORK_MESSGE_ERROR_CONNECT", "Connect WrongJson", false },
        { "[1]", 200, "C_NETWORK_MESSGE_ERROR_CONNECT", "Connect WrongJson", false },
        { "{", 200, "C_NETWORK_MESSGE_ERROR_CONNECT", "Connect WrongJson", false },
        { """{"result_code":0}""", 200, "C_NETWORK_MESSGE_ERROR_ETC", "Etc 11110", true },
        { """{"time":"2025-01-01","result_code":0}""", 200, "C_NETWORK_MESSGE_ERROR_ETC", "Etc 11111", true },
        { """{"time":"20250101 120000","gmt_offset":"x","result_code":0}""", 200, "C_NETWORK_MESSGE_ERROR_ETC", "Etc 11111", true },
        { """{"time":"20250101 120000"}""", 200, "C_NETWORK_MESSGE_ERROR_ETC", "Etc NothingStatusCode", true },
        { """{"time":"20250101 120000","result_code":10000}""", 200, "C_NETWORK_MESSGE_ERROR_ETC", "Etc WrongStatusCode", true },
        { """{"time":"20250101 120000","result_code":123456}""", 200, "C_NETWORK_MESSGE_ERROR_ETC", "Etc UNKNOWN_ERROR", true },
        { """{"time":"20250101 120000","result_code":1,"m":"No such action: x"}""", 200, "C_NETWORK_MESSGE_ERROR_ETC",
            "Etc SERVER_NOT_UPDATE", true },
        { """{"time":"20250101 120000","result_code":101}""", 200, "C_NETWORK_MESSGE_ERROR_REQUEST_TIMEOUT", "Etc REQUEST_TIMEOUT", true },
        { """{"time":"20250101 120000","result_code":100}""", 200, "C_NETWORK_MESSGE_ERROR_MAINTENANCE", "Maintainance MAINTAINANCE",
            true },
        { """{"time":"20250101 120000","result_code":3}""", 200, "C_NETWORK_MESSGE_ERROR_SESSION", "Session SESSION_ERROR", true },
        { """{"time":"20250101 115800","result_code":0}""", 200, "C_NETWORK_MESSGE_FRAME_TIME_ERROR", "Etc ServerTimeOverGapError", true },
        { """{"time":"20250101 120300","result_code":0}""", 200, null, "Non Success", false },
    };

    [Theory]
    [MemberData(nameof(Failures))]
    public void Every_failure_has_its_dialog_and_its_way_back(string reply, int http, string? dialog, string outcome, bool toLogin)
    {
        stage.Answer = _ => NetworkStage.Plain(reply, http);
        NetworkManager.Instance.StartServerTimeCheck(default);
        // The callback accepts only in the row without a dialog; in the others it declines, which
        // lets the dialog follow.
        var message = stage.Play(callback => new MessageRestartTutorial(callback), isHandled: dialog == null);
        // A status may be given by name or by number, so "Etc 11110" matches through the second
        // form.
        Assert.Contains(outcome, new[] { $"{message.ErrorType} {message.StatusCode}", $"{message.ErrorType} {(int)message.StatusCode}" });
        // Dialog texts can hold values. TextOf cuts them off at the first brace, hence the
        // comparison of beginnings.
        Assert.StartsWith(dialog == null ? "callback" : NetworkStage.TextOf(dialog), stage.Events[^1], StringComparison.Ordinal);
        Assert.Equal(outcome.StartsWith("Session", StringComparison.Ordinal), stage.Events.Contains("force free"));
        // The reply's text is kept only for HTTP status 200, even when it turns out to be no valid
        // JSON.
        Assert.Equal((0, http == 200 ? reply : null), (stage.Busy, message.ReceivedHtml));

        // Closing the dialog is what leads to the sign-in. In the successful row no dialog was
        // shown and there is nothing to close.
        stage.Close?.Invoke();
        Assert.Equal(toLogin, stage.Events[^1] == "login");
        // The handler is asked when the dialog closes, not when it opens. Returning true claims
        // the error, so a second closing no longer leads to the sign-in.
        message.OnErrorDialog = (_, _, _) => true;
        stage.Events.Clear();
        stage.Close?.Invoke();
        Assert.Empty(stage.Events);
    }

    [Fact]
    public void Whoever_sleeps_over_an_answer_has_no_wrong_clock()
    {
        NetworkManager.Instance.StartServerTimeCheck(default);
        stage.Answer = _ =>
        {
            // The device's clock jumps from 12:00 to 20:00 between sending and answer, as after a
            // sleep. The server's 12:00 still fits the moment of sending, so the first request
            // passes. The second is sent at 20:00, gets 12:00 again and fails.
            stage.Later = TimeSpan.FromHours(8);
            return stage.Reply("");
        };
        Assert.True(stage.Play(callback => new MessageRestartTutorial(callback)).IsSuccess);
        Assert.Equal(StatusCode.ServerTimeOverGapError, stage.Play(callback => new MessageRestartTutorial(callback)).StatusCode);
    }

    [Fact]
    public void A_callback_decides_whether_a_dialog_follows()
    {
        stage.Answer = _ => stage.Reply("");
        var declined = stage.Play(callback => new MessageRestartTutorial(callback), isHandled: false);
        // The server reported success, yet a callback that returns false turns the message into an
        // error.
        Assert.Equal(ErrorType.Etc, declined.ErrorType);
        Assert.StartsWith(NetworkStage.TextOf("C_NETWORK_MESSGE_ERROR_ETC"), stage.Events[^1], StringComparison.Ordinal);

        stage.Events.Clear();
        // Without a callback nobody can decline: a success ends silently, while the failure below
        // still gets its dialog.
        new MessageRestartTutorial(null).Send();
        stage.Run();
        Assert.Equal("free", stage.Events[^1]);

        stage.Answer = _ => stage.Reply("", 20);
        new MessageRestartTutorial(null).Send();
        stage.Run();
        Assert.StartsWith(NetworkStage.TextOf("C_NETWORK_MESSGE_ERROR_ETC"), stage.Events[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void The_time_zones_of_device_and_server_are_told_apart()
    {
        NetworkManager.Instance.StartServerTimeCheck(default);
        stage.Answer = _ => NetworkStage.Plain("""{"time":"20250101 200000","gmt_offset":"28800","result_code":0}""");
        var message = stage.Play(callback => new MessageRestartTutorial(callback));
        // 20:00 at an offset of 28800 seconds, or 8 hours, is 12:00 UTC and agrees with the
        // device, so no gap is reported. The stored difference is device minus server: 0 - 8
        // hours.
        Assert.Equal((true, TimeSpan.FromHours(8), "-08:00:00"),
            (message.IsSuccess, message.GMTOffset, Preferences.Current.GetString("TIME_DIFFERENCE")));
    }

    [Fact]
    public void A_body_that_cant_be_written_is_a_failure_and_not_a_get()
    {
        var broken = new UserData { field_uniform_items = new BrokenSet() };
        var message = stage.Play(callback => new MessageSaveUser(callback, broken, null));
        // Nothing reached the transport, and the lone callback event shows that the busy mark
        // wasn't set either.
        Assert.Equal((false, ErrorType.Connect, 0), (message.IsSuccess, message.ErrorType, stage.Calls.Count));
        Assert.Equal(["callback"], stage.Events);
    }

    [Fact]
    public void Nothing_to_ask_for_means_no_callback()
    {
        // Send returns false when it has nothing to request, and the callback would throw if it
        // were called all the same.
        Assert.False(new MessageExtractSkillBall(_ => throw new InvalidOperationException(), 0, 3, null).Send());
        stage.Run();
        Assert.Empty(stage.Events);
    }

    [Fact]
    public void Addresses_keep_what_is_escaped_and_escape_the_rest_once()
    {
        // Escapes already there, such as %2D, stay as they are, while a lone % becomes %25.
        // Brackets and commas remain.
        Assert.Equal("http://a/b?c=%2D%7C%C3%A9%20%25&d=[1],2%23", UrlText.Escape("http://a/b?c=%2D|é %&d=[1],2#"));
        // Piece takes a bare value, so & and # are escaped too and can't begin another parameter
        // or cut the address short.
        Assert.Equal("&value=a%26b%23%25%20%C3%A9", UrlText.Piece("value", "a&b#% é"));
        Assert.Equal("&ids=5,9", UrlText.Piece("ids", "5,9"));
    }

    private sealed class BrokenSet : UniformItemSet;
}
