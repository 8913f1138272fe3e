using System.Diagnostics;
using System.Globalization;
using System.Text;
using Zel.Network;

namespace Zel.Tests;

/// <summary>Somebody who speaks with the server as the game does, request by request.</summary>
public sealed class Player(string address, InstallationSettings installation, string? uuid = null) : IDisposable
{
    private static readonly Lock stamping = new();
    private static double lastStamp;

    private readonly HttpClient http = new();
    private readonly string key = Utility.GetKeyNetworkFromString(installation.textKeyNetwork);

    public string Uuid { get; } = uuid ?? Guid.NewGuid().ToString().ToUpperInvariant();
    public InstallationSettings Installation => installation;
    public string Session { get; set; } = "";

    /// <summary>The address for which he asks, as a proxy would tell it.</summary>
    public string? Caller { get; set; }

    /// <summary>He has sent it before, and only asks for the answer.</summary>
    public bool IsAsking { get; set; }

    /// <summary>Hears of every request: its target, how long the answer took, and the code.</summary>
    public Action<string, TimeSpan, StatusCode>? Heard { get; set; }

    public int UserId { get; private set; }

    private JsonObject Device => new()
    {
        [Key.uuid] = Uuid, [Key.hv_uuid] = Uuid, [Key.device_model] = "Bench (Test)", [Key.client_edition] = 1,
    };

    /// <summary>The address of a request as a client writes it, with a time stamp of its own.</summary>
    public static string Target(string path, string query = "")
    {
        // Of two players who ask for the same in the same moment, the server would take one for a repeat of the other.
        double stamp;
        lock (stamping) stamp = lastStamp = Math.Max(lastStamp + 1e-6, (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds);
        return $"/api/v1/{path}?client_type=2&client_version={SettingsFile.ClientVersion}{query}"
            + $"&msg_time_stamp={stamp.ToString(CultureInfo.InvariantCulture)}";
    }

    public Task<Reply> Ask(Command command, JsonObject? body = null, string query = "") => Ask(command.GetUrl(installation), body, query);

    public Task<Reply> Ask(string path, JsonObject? body = null, string query = "") =>
        SendBytes(Target(path, query), body == null ? null : JsonWriter.WriteBytes(body));

    /// <summary>Signs and sends a body that may be none.</summary>
    public Task<Reply> SendText(Command command, string body) => SendText(Target(command.GetUrl(installation)), body);

    public Task<Reply> SendText(string target, string body) => SendBytes(target, Encoding.UTF8.GetBytes(body));

    public Task<Reply> SendBytes(string target, byte[]? body) => Send(target, body, RequestHash.Calculate(target, body, key));

    /// <summary>Sends what may be wrong.</summary>
    public async Task<Reply> Send(string target, byte[]? body, string hash)
    {
        using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, address.TrimEnd('/') + target);
        if (body != null) request.Content = new ByteArrayContent(body) { Headers = { ContentType = new("application/json") } };
        if (Session.Length > 0) request.Headers.Add(RequestHash.SessionHeader, Session);
        request.Headers.Add(RequestHash.Header, hash);
        if (IsAsking) request.Headers.Add(RequestHash.AskingHeader, "1");
        if (Caller != null) request.Headers.Add("X-Forwarded-For", Caller);
        var start = Stopwatch.GetTimestamp();
        using var response = await http.SendAsync(request);
        response.EnsureSuccessStatusCode();
        var (content, time) = (await response.Content.ReadAsByteArrayAsync(), Stopwatch.GetElapsedTime(start));
        var reply = new Reply((JsonObject)JsonReader.Read(content)!);
        Heard?.Invoke(target, time, reply.Code);
        return reply;
    }

    /// <summary>Founds the provisional club of a new device.</summary>
    public async Task<Reply> Arrive()
    {
        var reply = await Ask(Command.SignUpDummy, Club("ZEL"));
        if (reply.Code == StatusCode.Success) Enter(reply);
        return reply;
    }

    public async Task<Reply> SignIn()
    {
        var reply = await Ask(Command.DeviceLogin, Device);
        if (reply.Code == StatusCode.Success) Enter(reply);
        return reply;
    }

    public async Task<UserData> GetClub() => (await Ask(Command.GetUser)).Data.Record<UserData>(Key.user);

    public async Task<List<OwnedFootballerData>> GetFootballers() =>
        (await Ask(Command.GetUserTeam)).Data.Records<OwnedFootballerData>(Key.user_footballers);

    /// <summary>A new club as the game asks for it.</summary>
    public JsonObject Club(string name, int town = 38, int emblem = 1, int kits = 1)
    {
        var set = UniformSetDataManager.Get(kits);
        return JsonHelper.ToJson(new UserData
        {
            club_name = name, hometown_id = town, emblem_id = emblem,
            field_uniform_items = set.field_uniform_items, keeper_uniform_items = set.keeper_uniform_items,
        }, Device)!;
    }

    public void Dispose() => http.Dispose();

    private void Enter(Reply reply) => (Session, UserId) = (reply.Data.Get<string>("session_id"), reply.Data.Get<int>(Key.user_id));
}
