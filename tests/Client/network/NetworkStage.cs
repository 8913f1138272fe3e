using Zel.Engine;
using Zel.Network;

namespace Zel.Tests;

/// <summary>A world whose server answers what the test says, and whose dialogs only leave a note.</summary>
public sealed class NetworkStage : INetworkHost, IHttp
{
    public const string Server = "http://game.test/";

    private readonly HandClock clock = new();

    public NetworkStage()
    {
        GameContent.Load();
        World = new World(new() { Clock = clock, Catalogue = new(typeof(NetworkManager).Assembly) });
        World.Failed += (place, error) => Failures.Add($"{place}: {error.Message}");
        NetworkManager.Host = this;
        NetworkManager.Http = this;
        NetworkDefine.SetSeverURL(Server);
        Preferences.Current.SetString("TIME_DIFFERENCE", "");
        ClientState.Current = new();
        Answer = _ => Reply("");
    }

    public World World { get; }

    /// <summary>What the device's clock has moved on since the beginning.</summary>
    public TimeSpan Later { set => clock.Later = value; }

    /// <summary>What happened, in order.</summary>
    public List<string> Events { get; } = [];
    public List<string> Failures { get; } = [];
    public List<HttpCall> Calls { get; } = [];
    public HttpCall Call => Calls[^1];

    /// <summary>The busy mark's counter.</summary>
    public int Busy { get; private set; }

    /// <summary>Closes the dialog that was shown last.</summary>
    public Action? Close { get; private set; }

    /// <summary>What the server answers: a body, or a task of the test's own.</summary>
    public Func<HttpCall, Task<HttpReply>> Answer { get; set; }

    public string DeviceModel => "Bench (Test)";

    /// <summary>The reply of a server with that result code and content; its clock is the device's.</summary>
    public Task<HttpReply> Reply(string content, int code = 0) =>
        Plain($$"""{"time":"20250101 120000","gmt_offset":"0","result_code":{{code}}{{(content.Length > 0 ? "," : "")}}{{content}}}""");

    public static Task<HttpReply> Plain(string text, int status = 200) => Task.FromResult(new HttpReply(status, text));

    /// <summary>A text of the game up to the first value in it.</summary>
    public static string TextOf(string key) => TextDataManager.Change(key).Split('{')[0];

    /// <summary>Sends a request and lets it run to its end. The callback answers as told.</summary>
    public T Play<T>(Func<Message.Callback, T> make, bool isHandled = true) where T : Message
    {
        var message = make(_ =>
        {
            Events.Add("callback");
            return isHandled;
        });
        Assert.True(message.Send());
        Run();
        return message;
    }

    public void Run(int frames = 6)
    {
        for (var i = 0; i < frames; i++) World.Step(.02f);
    }

    Task<HttpReply> IHttp.Send(HttpCall call)
    {
        Events.Add("send");
        Calls.Add(call);
        return Answer(call);
    }

    void INetworkHost.AddNetworkAccess()
    {
        Busy++;
        Events.Add("busy");
    }

    void INetworkHost.SubNetworkAccess()
    {
        Busy--;
        Events.Add("free");
    }

    void INetworkHost.ForceDisableNetworkAccess()
    {
        Busy = 0;
        Events.Add("force free");
    }

    void INetworkHost.ShowError(string text, Action closed, Action? declined)
    {
        Events.Add(text);
        Close = closed;
    }

    void INetworkHost.ShowWarning(string text) => Events.Add("warning " + text);

    void INetworkHost.GotoLogin() => Events.Add("login");

    /// <summary>Noon in a country that keeps no summer time.</summary>
    private sealed class HandClock : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.Zero, "Test", "Test");

        public TimeSpan Later { get; set; }

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2025, 1, 1, 12, 0, 0, 500, TimeSpan.Zero) + Later;
    }
}
