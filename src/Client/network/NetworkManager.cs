using System.Collections;
using System.Security.Cryptography;
using Zel.Engine;

namespace Zel.Network;

/// <summary>Carries every request to the game server and holds what identifies this client there.</summary>
public class NetworkManager : Component
{
    public const string MANAGER_PREFAB = "Network/NetworkManager";

    /// <summary>So long a window that was closed waits for what it still has to save.</summary>
    private static readonly TimeSpan patienceAtTheEnd = TimeSpan.FromSeconds(2);

    private readonly HashSet<Task> underWay = [];
    private int busyRound;
    private Task? deadline;

    /// <summary>Takes the outcome of an exchange; false lets the transport show a dialog.</summary>
    public delegate bool Callback(object idnt, bool success, string? html);

    public static NetworkManager Instance =>
        Singleton<NetworkManager>.Instance ?? World.Current.Create(MANAGER_PREFAB).Get<NetworkManager>()!;

    /// <summary>The rest of the game as the network sees it.</summary>
    public static INetworkHost Host { get; set; } = new GameNetworkHost();

    public static IHttp Http { get; set; } = new HttpTransport();

    /// <summary>Signs requests; the masters of a separate server are enciphered with it too.</summary>
    public string KeyNetwork => Utility.GetKeyNetworkFromString(InstallationSettings.Current.textKeyNetwork);

    /// <summary>Opens the client's own files.</summary>
    public string KeySave => InstallationSettings.Current.textKeySave;

    public string Uiid { get; private set; } = "";
    public string HvUuid { get; private set; } = "";

    /// <summary>Empty without a session.</summary>
    public string SessionId { get; private set; } = "";
    public bool IsSession => SessionId.Length > 0;

    /// <summary>Whether replies are checked for a device clock that runs ahead.</summary>
    public bool IsSererTimeCheck { get; private set; }

    /// <summary>The device's time minus the server's at sign-in.</summary>
    public TimeSpan GetServerTimeGap { get; private set; }

    /// <summary>Posts what has no request class.</summary>
    public NetManager Poster { get; } = new();

    /// <summary>Exchanges in progress.</summary>
    public int ProcessCount { get; private set; }

    /// <summary>How far the device's wall clock is ahead of UTC.</summary>
    public TimeSpan DeviceOffset => TimeSpan.FromMinutes(Math.Round((World.LocalNow - World.UtcNow.UtcDateTime).TotalMinutes));

    /// <summary>For development: exchanges fail before they leave, or are signed so that the server refuses them.</summary>
    public bool debugForceErrorNetwork { get; set; }
    public bool debugForceErrorServer { get; set; }

    /// <summary>The class name of the only request that the forced errors hit; empty for all.</summary>
    public string debugForceErrorLimitIdnt { get; set; } = "";

    public void StartSession(string sessionId) => SessionId = sessionId;

    public void EndSession() => SessionId = "";

    public void StartServerTimeCheck(TimeSpan gap) => (IsSererTimeCheck, GetServerTimeGap) = (true, gap);

    public void EndServerTimeCheck() => (IsSererTimeCheck, GetServerTimeGap) = (false, default);

    /// <summary>Reads the device's identifiers again.</summary>
    public void UpdateUiid() => (Uiid, HvUuid) = (UiidUtility.Get(), UiidUtility.GetHvUuid());

    /// <param name="param">Null for a GET.</param>
    public void Send(object idnt, Callback? callback, string url, byte[]? param, string? contentType)
    {
        var work = new ReqWork(idnt, callback, url, (byte[]?)param?.Clone(), contentType ?? "application/x-www-form-urlencoded");
        if (deadline is null) Run(Process(work));
        else ProcessAtOnce(work, deadline);
    }

    /// <summary>For the end of the program, when no frame follows: what is sent in here is waited for on the spot.</summary>
    public void SendAtOnce(Action send)
    {
        deadline = Task.Delay(patienceAtTheEnd);
        try
        {
            send();
        }
        finally
        {
            deadline = null;
        }
    }

    /// <summary>Shows that the game waits; give back what it answers.</summary>
    internal int AddBusy()
    {
        Host.AddNetworkAccess();
        return busyRound;
    }

    internal void SubBusy(int round)
    {
        if (round == busyRound) Host.SubNetworkAccess();
    }

    /// <summary>Frees the player at once; whoever still waits has nothing to give back then.</summary>
    internal void ForceFree()
    {
        busyRound++;
        Host.ForceDisableNetworkAccess();
    }

    /// <summary>Signs a call when it goes to the game server, and sends it.</summary>
    internal Task<HttpReply> Exchange(HttpCall call, object? idnt = null)
    {
        try
        {
            var isHit = debugForceErrorLimitIdnt.Length == 0 || debugForceErrorLimitIdnt == idnt?.GetType().Name;
            if (isHit && debugForceErrorNetwork) throw new IOException("DEBUG FORCE ERROR");
            var headers = Sign(call);
            if (idnt is Message { IsAsking: true }) headers[RequestHash.AskingHeader] = "1";
            if (isHit && debugForceErrorServer && headers.Count > 0)
                headers[RequestHash.Header] = Convert.ToHexStringLower(SHA256.HashData([]));
            return Http.Send(call with { Headers = headers });
        }
        catch (Exception e)
        {
            return Task.FromException<HttpReply>(e);
        }
    }

    protected override void OnCreate()
    {
        if (Singleton<NetworkManager>.Claim(this)) UpdateUiid();
    }

    protected override void OnFrame() => Poster.update();

    /// <summary>The player's own server ends with the game: a result that it was just told to save would be lost.</summary>
    protected override void OnQuit() => Task.WaitAny(Task.WhenAll(underWay), Task.Delay(patienceAtTheEnd));

    private IEnumerator Process(ReqWork work)
    {
        // A second exchange only steps off on the next frame: they don't queue.
        if (ProcessCount > 0) yield return null;
        ProcessCount++;
        int? round = work.idnt is Message { IsQuiet: true } ? null : AddBusy();
        // The name says enough: some addresses are secrets.
        FirebaseStatic.Instance.CrashlyticsLog($"{work.idnt.GetType().Name} begins, {ProcessCount} under way");
        Task<HttpReply>? answer = null;
        try
        {
            yield return null;
            underWay.Add(answer = Exchange(work.ToCall(), work.idnt));
            yield return answer;
            work.Take(answer);
        }
        finally
        {
            if (answer is not null) underWay.Remove(answer);
            ProcessCount--;
            if (round is { } busy) SubBusy(busy);
        }
        Finish(work);
    }

    private void ProcessAtOnce(ReqWork work, Task tooLate)
    {
        var answer = Exchange(work.ToCall(), work.idnt);
        Task.WaitAny(answer, tooLate);
        work.Take(answer);
        Finish(work);
    }

    /// <summary>The headers that the game server asks for; nobody else gets to see them.</summary>
    private Dictionary<string, string> Sign(HttpCall call)
    {
        var headers = new Dictionary<string, string>();
        var server = NetworkDefine.URL_SERVER;
        if (server.Length == 0 || !call.Url.StartsWith(server, StringComparison.Ordinal)) return headers;
        if (IsSession) headers[RequestHash.SessionHeader] = SessionId;
        headers[RequestHash.Header] = RequestHash.Calculate("/" + call.Url[server.Length..], call.Body, KeyNetwork);
        return headers;
    }

    private static void Finish(ReqWork work)
    {
        var success = work.error == null;
        FirebaseStatic.Instance.CrashlyticsLog($"{work.idnt.GetType().Name} ends {work.error ?? "well"}");
        if (work.callback?.Invoke(work.idnt, success, work.html) ?? success) return;
        Host.ShowError(
            success ? ErrorDialogs.Describe((int)StatusCode.NetworkManagerError) : TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"),
            () => { });
    }
}
