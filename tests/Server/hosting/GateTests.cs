using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class GateTests(ServerStage stage)
{
    [Fact]
    public async Task Only_signed_requests_of_a_session_are_answered()
    {
        using var player = await stage.NewClub();
        var target = Player.Target("get_user");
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
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await player.Ask(Command.GetUser, query: "&user_id=me")).Code);
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await player.Ask(Command.GetUser, query: "&user_id=999999")).Code);
        Assert.Equal(StatusCode.INVALID_JSON, (await player.SendText(Command.SaveUser, "{\"help\":")).Code);
    }

    /// <summary>Letter for letter, as somebody would who listens on the way.</summary>
    [Fact]
    public async Task A_request_that_is_sent_again_changes_nothing()
    {
        using var player = await stage.NewClub();
        var (target, body) = (Player.Target("save_access_history"), "{\"to_id\":\"1\",\"scene_id\":\"15\"}");
        Assert.Equal(StatusCode.Success, (await player.SendText(target, body)).Code);
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await player.SendText(target, body)).Code);

        // A sign-in would throw the player out.
        (target, body) = (Player.Target(Command.DeviceLogin.GetUrl(player.Installation)), $"{{\"uuid\":\"{player.Uuid}\"}}");
        Assert.Equal(StatusCode.Success, (await player.SendText(target, body)).Code);
        await player.SignIn();
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await player.SendText(target, body)).Code);
        Assert.Equal(StatusCode.Success, (await player.Ask(Command.GetUser)).Code);
    }

    [Fact]
    public async Task Every_reply_tells_the_servers_time()
    {
        using var player = stage.NewPlayer();
        var status = (await player.Ask(Command.GetApplicationStatus)).Data;
        Assert.Equal(SettingsFile.ClientVersion, status.Get<int>(Key.newest_client_version));
        Assert.Matches("^[0-9]{8} [0-9]{6}$", status.Get<string>(Key.time));
        Assert.Equal(stage.Clock.GetLocalNow().Offset.TotalSeconds, int.Parse(status.Get<string>(Key.gmt_offset)));
    }
}
