/*
 * Tests what the server does around a command: it checks hash, session and parameters, remembers
 * the requests it has answered, and rations an address. Most tests found a club on the shared
 * ServerStage, send requests as a Player and compare the status codes; the test of the ration uses
 * a Rations object without the server. Replays need the same target and body again, so those tests
 * build them once and send them with SendText.
 */
using System.Net;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class GateTests(ServerStage stage) : IDisposable
{
    /// <summary>
    /// The stage outlives the test, while xUnit disposes this instance after each one. Without the
    /// reset, the 31 days that one test adds would reach the tests after it.
    /// </summary>
    public void Dispose() => stage.Clock.Ahead = TimeSpan.Zero;

    [Fact]
    public async Task Only_signed_requests_of_a_session_are_answered()
    {
        using var player = await stage.NewClub();
        var target = Player.Target("get_user");
        // The session is valid here, so the refusal can only come from the hash. A wrong hash and
        // an empty one get the same code.
        Assert.Equal(StatusCode.INVALID_REQUEST_HASH, (await player.Send(target, null, new string('0', 64))).Code);
        Assert.Equal(StatusCode.INVALID_REQUEST_HASH, (await player.Send(target, null, "")).Code);
        player.Session = "nobody's";
        Assert.Equal(StatusCode.SESSION_ERROR, (await player.Ask(Command.GetUser)).Code);
    }

    [Fact]
    public async Task Nonsense_is_refused()
    {
        using var player = await stage.NewClub();
        var unknown = await player.Ask("fly_to_the_moon");
        Assert.Equal(StatusCode.UNKNOWN_ERROR, unknown.Code);
        Assert.Contains("No such action:", JsonWriter.Write(unknown.Json));
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await player.Ask(Command.SaveUser, [])).Code);
        // "me" cannot be read as a number and is a wrong parameter; 999999 can be read but belongs
        // to no club, which gives USER_NOT_FOUND.
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await player.Ask(Command.GetUser, query: "&user_id=me")).Code);
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await player.Ask(Command.GetUser, query: "&user_id=999999")).Code);
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await player.Ask(Command.GetUserTeam, query: "&user_id=999999")).Code);
        Assert.Equal(StatusCode.INVALID_JSON, (await player.SendText(Command.SaveUser, "{\"help\":")).Code);
    }

    /// <summary>Letter for letter, as somebody would who listens on the way. He may have a session of his own.</summary>
    [Fact]
    public async Task A_request_that_is_sent_again_changes_nothing()
    {
        using var player = await stage.NewClub();
        // Built once and kept, because Player.Target makes a different request each time it is
        // called, even with the same body.
        var (target, body) = (Player.Target("request_switch_hometown"), "{\"hometown_id\":1}");
        Assert.Equal(StatusCode.Success, (await player.SendText(target, body)).Code);
        using var listener = await stage.NewClub();
        // The listener's session is good, yet the request is refused: a repeat is known by the
        // request itself, not by the session that brings it.
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await listener.SendText(target, body)).Code);
        await player.SignIn();
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await player.SendText(target, body)).Code);

        // A sign-in would throw the player out.
        (target, body) = (Player.Target(Command.DeviceLogin.GetUrl(player.Installation)), $"{{\"uuid\":\"{player.Uuid}\"}}");
        Assert.Equal(StatusCode.Success, (await player.SendText(target, body)).Code);
        await player.SignIn();
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await player.SendText(target, body)).Code);
        // The session of the last SignIn still answers, which shows that the repeated login was
        // not carried out.
        Assert.Equal(StatusCode.Success, (await player.Ask(Command.GetUser)).Code);

        // Nor does it get in when it has been forgotten.
        stage.Clock.Ahead = TimeSpan.FromDays(31);
        Assert.Equal(StatusCode.Success, (await player.SignIn()).Code);
        // This counts the rows of all senders, so the answers from before the jump of 31 days are
        // gone, the one to the repeated login among them.
        await stage.Change(work => Assert.Equal(1, work.Sql.Find<int>($"select count(*) from answered")));
        // No stored answer is left to recognise the request by, so it is refused for its age:
        // REQUEST_TIMEOUT in place of TRANSACTION_ALREADY_COMMITTED.
        Assert.Equal(StatusCode.REQUEST_TIMEOUT, (await player.SendText(target, body)).Code);
        Assert.Equal(StatusCode.Success, (await player.Ask(Command.GetUser)).Code);
    }

    [Fact]
    public async Task Of_one_club_only_the_last_requests_are_remembered()
    {
        using var player = await stage.NewClub();
        var sender = $"{player.UserId}";
        for (var request = 0; request < 2; request++) await player.Ask(Command.BeginLeagueMatchTransaction, []);
        // As though there had been thousands between the two.
        await stage.Change(work => work.Sql.Run(
            $"update answered set number = {Repeats.MostOfOne + 1} where sender = {sender} and number = 2"));
        // The new answer gets the highest number plus one, MostOfOne + 2. Number 1 is now more
        // than MostOfOne behind and is dropped; the renumbered one is just within reach and stays.
        await player.Ask(Command.BeginLeagueMatchTransaction, []);
        await stage.Change(work => Assert.Equal(
            [Repeats.MostOfOne + 1, Repeats.MostOfOne + 2],
            work.Sql.All<int>($"select number from answered where sender = {sender} order by number")));
    }

    [Fact]
    public async Task A_lost_answer_comes_when_asked_for_and_what_has_not_arrived_by_then_is_never_done()
    {
        const string Draw = """{"gacha_group_id":2,"is_my_ticket":0,"cost":50,"reference":""}""";
        using var player = await stage.NewClub();
        using var listener = await stage.NewClub();
        var money = (await player.GetClub()).Money;
        // The same body under two targets makes two requests. The first is carried out and its
        // answer treated as lost; the second is held back as if it were still on its way.
        var (lost, late) = (NewTarget(), NewTarget());
        var drawn = await player.SendText(lost, Draw);
        await player.SignIn();

        // With IsAsking set, a request asks what became of it and is not carried out.
        player.IsAsking = listener.IsAsking = true;
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await listener.SendText(lost, Draw)).Code);
        // Asked twice, since handing out the stored answer must not use it up. The same id both
        // times means that no second footballer was drawn.
        for (var time = 0; time < 2; time++) Assert.Equal(ManIn(drawn), ManIn(await player.SendText(lost, Draw)));
        // Asking settles the matter: the server notes the unknown request, so that it is refused
        // below when it arrives after all.
        Assert.Equal(StatusCode.NEVER_ARRIVED, (await player.SendText(late, Draw)).Code);
        player.IsAsking = false;
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await player.SendText(late, Draw)).Code);
        Assert.Equal(money - 50, (await player.GetClub()).Money);

        string NewTarget() => Player.Target(Command.PlayGacha.GetUrl(player.Installation));

        static long ManIn(Reply reply) => reply.Data.Record<OwnedFootballerData>(Key.user_footballer).id;
    }

    [Fact]
    public async Task An_address_has_a_daily_ration_unless_it_is_the_own_computer()
    {
        const int Daily = 60;
        var (rations, today) = (new Rations(), DateTime.Today);
        for (var use = 0; use < 1000; use++) Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess("::ffff:127.0.0.1"));
        for (var use = 0; use < Daily; use++) Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess($"2001:db8::{use}"));
        Assert.Equal(StatusCode.API_CALL_TOO_MUCH, await Guess("2001:db8::1"));
        Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess("192.0.2.1"));
        today = today.AddDays(1);
        Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess("2001:db8::1"));

        // The guarded call itself fails with USER_NOT_FOUND, so this code means that Use let it
        // run, and API_CALL_TOO_MUCH that it did not. The local variable today is captured, so
        // moving it on a day reaches the next guess.
        async Task<StatusCode> Guess(string address) => (await Assert.ThrowsAsync<Refusal>(() => rations.Use(
            Ration.Guesses, IPAddress.Parse(address), today, () => throw new Refusal(StatusCode.USER_NOT_FOUND)))).Code;
    }

    [Fact]
    public async Task Every_reply_tells_the_servers_time()
    {
        using var player = stage.NewPlayer();
        var status = (await player.Ask(Command.GetApplicationStatus)).Data;
        Assert.Equal(SettingsFile.ClientVersion, status.Get<int>(Key.newest_client_version));
        Assert.Matches("^[0-9]{8} [0-9]{6}$", status.Get<string>(Key.time));
        // The offset is sent as text in whole seconds: two hours ahead of UTC is "7200".
        Assert.Equal(stage.Clock.GetLocalNow().Offset.TotalSeconds, int.Parse(status.Get<string>(Key.gmt_offset)));
    }
}
