using System.Collections;
using System.Diagnostics;
using Zel.DataBase;
using Zel.Engine;
using Zel.Network;

namespace Zel.Tests;

/// <summary>A player's computer: a folder that outlives the game, and the game on it, without a window.</summary>
public sealed class PlayersComputer : INetworkHost, IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName + "/";
    private readonly ShiftedClock clock = new();
    private World? world;

    /// <summary>How far its clock is wrong.</summary>
    public TimeSpan Ahead { get => clock.Ahead; set => clock.Ahead = value; }

    /// <summary>What the player was told.</summary>
    public List<string> Dialogs { get; } = [];

    public string DeviceModel => "Bench (Test)";

    /// <summary>Starts the game anew, for the server of that installation, and lets it load what it has.</summary>
    public void StartGame(InstallationSettings installation)
    {
        Utility.DataFolder = folder;
        InstallationSettings.Current = installation;
        Preferences.Current = new Preferences(folder + "preferences.json");
        foreach (var table in DataDefine.AllManager) table.Clear();
        world?.Quit();
        world = new World(new() { Clock = clock, Catalogue = new(typeof(NetworkManager).Assembly) });
        NetworkManager.Host = this;
        NetworkManager.Http = new HttpTransport();
        WaitUntil(() => Settings.Instance.IsReady);
        RunToEnd(GameTotalDataManager.Instance.LoadAll());
    }

    /// <summary>Sends a request and waits for its end.</summary>
    public T Ask<T>(Func<Message.Callback, T> make) where T : Message
    {
        var isAnswered = false;
        var message = make(_ => isAnswered = true);
        Assert.True(message.Send());
        WaitUntil(() => isAnswered);
        return message;
    }

    /// <summary>Brings the tables up to date as the sign-in does; false when there was nothing to fetch.</summary>
    public bool FetchTables()
    {
        var versions = Ask(done => new MessageGetMasterVersions(done));
        Assert.True(versions.IsSuccess);
        if (!GameTotalDataManager.Instance.CheckUpdateAll(versions.Versions)) return false;
        var masters = Ask(done => new MessageGetMasters(done));
        RunToEnd(GameTotalDataManager.Instance.SetupAll(masters.Versions, masters.Datas));
        Assert.False(GameTotalDataManager.Instance.IsSetupFailed);
        return true;
    }

    /// <summary>The file in which the game keeps a table.</summary>
    public static string FileOf(string table) => Utility.GetCachePath() + table + ".db";

    public void Dispose()
    {
        world?.Quit();
        Directory.Delete(folder, recursive: true);
    }

    void INetworkHost.AddNetworkAccess() { }

    void INetworkHost.SubNetworkAccess() { }

    void INetworkHost.ForceDisableNetworkAccess() { }

    void INetworkHost.ShowError(string text, Action closed, Action? declined) => Dialogs.Add(text);

    void INetworkHost.ShowWarning(string text) => Dialogs.Add(text);

    void INetworkHost.GotoLogin() { }

    private void WaitUntil(Func<bool> isReached)
    {
        for (var watch = Stopwatch.StartNew(); !isReached(); Thread.Sleep(2))
        {
            Assert.True(watch.Elapsed < Patience, "the game waits in vain");
            world!.Step(.02f);
        }
    }

    private static void RunToEnd(IEnumerator run)
    {
        while (run.MoveNext()) { }
    }
}
