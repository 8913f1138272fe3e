/*
 * Runs failing requests against the game's real network host and dialogs, with only the transport
 * replaced. Fail installs host and transport, sends a message whose callback declines, and waits a
 * second so that the dialog can open. The tests then press Enter to close dialogs and read from
 * the log which errors were told, and in which order.
 */
using Zel.Network;

namespace Zel.Tests;

/// <summary>Failing requests in front of the real dialogs.</summary>
public class GameNetworkHostTests
{
    private readonly GameStage stage = new();
    private readonly List<string> log = [];

    private sealed class Server(Func<Task<HttpReply>> answer) : IHttp
    {
        public Task<HttpReply> Send(HttpCall call) => answer();
    }

    private void Fail(string name, Func<Task<HttpReply>> answer)
    {
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), new Server(answer));
        new MessageRestartTutorial(_ => false)
        {
            OnErrorDialog = (_, error, _) =>
            {
                log.Add($"{name} {error}");
                // False for a session error leaves the usual way back to the sign-in open; true
                // ends the matter here.
                return error != ErrorType.Session;
            },
        }.Send();
        stage.Wait(1);
    }

    [Fact]
    public void Requests_that_fail_together_are_both_told()
    {
        // This one throws before there is a task at all, whereas the second gets a regular reply
        // with status 503.
        Fail("first", () => throw new IOException());
        Fail("second", () => Task.FromResult(new HttpReply(503, "")));
        Assert.True(DialogManager.Instance.IsModal);
        stage.Press(Key.Enter);
        stage.Wait(1);
        // The second failure waits behind the first dialog and is told only after another Enter.
        Assert.Equal(["first Connect"], log);
        stage.Press(Key.Enter);
        stage.Wait(1);
        Assert.Equal(["first Connect", "second Connect"], log);
        Assert.False(DialogManager.Instance.IsModal);
    }

    [Fact]
    public void An_ended_session_leads_back_to_the_sign_in_with_free_hands()
    {
        stage.World.Catalogue.AddLevel("Login", () => []);
        NetworkManager.Instance.StartSession("s");
        // A dialog is already open when the session ends; it must not keep the player from the
        // sign-in.
        DialogManager.Instance.CallDefaulSuccesseDialog("Still open");
        Fail("request", () => Task.FromResult(new HttpReply(200, """{"time":"20250101 120000","result_code":3}""")));
        stage.Press(Key.Enter);
        stage.Wait(1);
        Assert.Equal(["request Session"], log);
        Assert.Equal(("Login", false), (stage.World.Level, NetworkManager.Instance.IsSession));
        DialogManager.Instance.DestroyAppliDialog();
        Assert.False(DialogManager.Instance.IsModal);
        Assert.Empty(stage.Errors);
    }
}
