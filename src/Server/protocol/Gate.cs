using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http.Features;
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// Where the game's requests come in. Each is checked, answered in one transaction, and told the server's time and a result code;
/// the HTTP status is always 200.
/// </summary>
internal sealed class Gate(InstallationSettings installation, Timekeeper world, MasterTables tables, ILogger<Gate> log)
{
    public const string Path = "api/v1/";

    private const string TimeFormat = "yyyyMMdd HHmmss";

    /// <summary>Only requests with this piece differ whenever they are sent anew.</summary>
    private const string TimeStamp = "msg_time_stamp";

    private readonly Dictionary<string, Handler> handlers = Handler.FindAll(installation);
    private readonly string key = Utility.GetKeyNetworkFromString(installation.textKeyNetwork);

    /// <summary>Whether players are to come back later.</summary>
    public required Func<bool> IsClosed { get; init; }

    /// <param name="path">The request's path behind the API's version.</param>
    public async Task Answer(HttpContext context, string path)
    {
        var body = HttpMethods.IsPost(context.Request.Method) ? await ReadBody(context.Request).ConfigureAwait(false) : null;
        var moment = world.Now.Local;
        var reply = new JsonObject
        {
            [Key.time] = moment.ToString(TimeFormat, CultureInfo.InvariantCulture),
            [Key.gmt_offset] = moment.Offset.TotalSeconds.ToString(CultureInfo.InvariantCulture),
        };
        var (code, content) = await Decide(context.Request, path, body).ConfigureAwait(false);
        reply[Key.result_code] = (int)code;
        foreach (var (name, value) in content) reply.Add(name, value);
        context.Response.ContentType = "application/json; charset=utf-8";
        await context.Response.Body.WriteAsync(JsonWriter.WriteBytes(reply)).ConfigureAwait(false);
    }

    private async Task<(StatusCode, JsonObject)> Decide(HttpRequest request, string path, byte[]? body)
    {
        if (IsClosed()) return (StatusCode.MAINTAINANCE, []);
        var handler = handlers.GetValueOrDefault(path);
        var hash = RequestHash.Calculate(request.HttpContext.Features.Get<IHttpRequestFeature>()!.RawTarget, body, key);
        if (handler is not { Mark.IsPublic: true } && !IsSame(hash, request.Headers[RequestHash.Header].ToString()))
            return (StatusCode.INVALID_REQUEST_HASH, []);
        if (handler == null) return (StatusCode.UNKNOWN_ERROR, new JsonObject { ["message"] = "No such action: " + path });
        try
        {
            return await (handler.Mark.Reads ? world.Read(Answer) : world.Write(Answer)).ConfigureAwait(false);
        }
        catch (Refusal refusal)
        {
            return (refusal.Code, []);
        }
        catch (JsonException error)
        {
            log.LogInformation("{Request} lacks something: {Error}", handler.Answer.Method.Name, error.Message);
            return (StatusCode.INVALID_REQUEST_PARAMETER, []);
        }
        catch (Exception error)
        {
            log.LogError(error, "{Request} failed", handler.Answer.Method.Name);
            return (StatusCode.UNKNOWN_ERROR, []);
        }

        (StatusCode, JsonObject) Answer(Sql sql, Moment moment)
        {
            var session = request.Headers[RequestHash.SessionHeader].ToString();
            var userId = sql.Find<int>($"select user_id from accounts where session = {Secret.Digest(session)} and is_barred = 0");
            if (userId == 0 && handler.Mark is { IsOpen: false, IsPublic: false }) throw new Refusal(StatusCode.SESSION_ERROR);
            if (!handler.Mark.Reads && request.Query.ContainsKey(TimeStamp)) NoteOnce(sql, hash, handler.Mark.IsOpen ? 0 : userId);

            var call = new Call(sql, moment, request.Query, Parse(body))
            {
                SessionId = session, UserId = userId, Installation = installation, Tables = tables.Sent,
            };
            handler.Answer(call);
            return (call.Code, call.Reply);
        }
    }

    /// <summary>A request that comes a second time, letter for letter, was caught and sent again by somebody: it changes nothing.</summary>
    /// <param name="userId">Whose session it belongs to; 0 for one that needs none, such as a sign-in.</param>
    private static void NoteOnce(Sql sql, string hash, int userId)
    {
        var digest = Convert.FromHexString(hash);
        var isNew = userId == 0
            ? sql.Run($"insert or ignore into entries (hash) values ({digest})")
            : sql.Run($"insert or ignore into answered (user_id, hash) values ({userId}, {digest})");
        if (isNew == 0) throw new Refusal(StatusCode.TRANSACTION_ALREADY_COMMITTED);
    }

    private static async Task<byte[]> ReadBody(HttpRequest request)
    {
        using var body = new MemoryStream();
        await request.Body.CopyToAsync(body).ConfigureAwait(false);
        return body.ToArray();
    }

    private static bool IsSame(string expected, string given) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(given));

    private static JsonObject? Parse(byte[]? body)
    {
        try
        {
            return body is { Length: > 0 } ? (JsonObject?)JsonReader.Read(body) : null;
        }
        catch (Exception error) when (error is JsonException or InvalidCastException)
        {
            throw new Refusal(StatusCode.INVALID_JSON);
        }
    }
}
