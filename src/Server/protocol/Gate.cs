/*
 * Takes a request from its raw body to a finished JSON answer. Answer lets Decide find the result
 * and Send write it. Decide reads the body, checks the hash, then goes through the rations and the
 * turns to Serve, which admits the caller and runs the handler in a transaction. Refusals and
 * failures come back up as exceptions and become result codes in Decide. Rations and turns are
 * counted in this object's memory, so the limits hold only among requests that share one instance.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Connections;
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

    /// <summary>Bytes. The largest honest bodies, a club's record or the log of a mini-game, have a few thousand.</summary>
    public const int LargestBody = 64 * 1024;

    private readonly Rations rations = new();
    private readonly Turns turns = new();
    private readonly Dictionary<string, Handler> handlers = Handler.FindAll(installation);
    private readonly string key = Utility.GetKeyNetworkFromString(installation.textKeyNetwork);

    /// <summary>Whether players are to come back later.</summary>
    public required Func<bool> IsClosed { get; init; }

    /// <param name="path">The request's path behind the API's version.</param>
    public async Task Answer(HttpContext context, string path)
    {
        var (code, content, common) = await Decide(context.Request, path).ConfigureAwait(false);
        await Send(context, world.Now.Local, code, content, common).ConfigureAwait(false);
    }

    public static async Task Send(HttpContext context, DateTimeOffset moment, StatusCode code, JsonObject content, byte[] common)
    {
        var reply = new JsonObject
        {
            [Key.time] = moment.ToString(TimeFormat, CultureInfo.InvariantCulture),
            [Key.gmt_offset] = moment.Offset.TotalSeconds.ToString(CultureInfo.InvariantCulture),
        };
        reply[Key.result_code] = (int)code;
        foreach (var (name, value) in content) reply.Add(name, value);
        context.Response.ContentType = "application/json; charset=utf-8";
        // Say own is {"a":1} and common is {"b":2}: the last brace of own becomes a comma, the
        // first of common is left out when sent, and together they read {"a":1,"b":2}. Common
        // itself must stay untouched, for PackedAnswer knows it again by its reference.
        var own = JsonWriter.WriteBytes(reply);
        // Two objects become one.
        if (common.Length > 0) own[^1] = (byte)',';
        if (common.Length > 0 && PackedAnswer.IsWanted(context.Request))
        {
            context.Response.Headers.ContentEncoding = "gzip";
            await context.Response.Send(PackedAnswer.Of(own, common).Content).ConfigureAwait(false);
            return;
        }
        await context.Response.Body.WriteAsync(own).ConfigureAwait(false);
        // With an empty common the minimum is 0 and nothing more is sent; own has then kept its
        // closing brace.
        await context.Response.Send(common.AsMemory(Math.Min(1, common.Length))).ConfigureAwait(false);
    }

    private async Task<(StatusCode Code, JsonObject Content, byte[] Common)> Decide(HttpRequest request, string path)
    {
        if (IsClosed()) return (StatusCode.MAINTAINANCE, [], []);
        // An unknown path isn't refused yet. It must first pass the hash check, so only a caller
        // with the right hash is told that there is no such action.
        var handler = handlers.GetValueOrDefault(path);
        try
        {
            var body = HttpMethods.IsPost(request.Method) ? await ReadBody(request).ConfigureAwait(false) : null;
            // Reckoned over the target as it was sent, before decoding. Public handlers skip the
            // comparison below, but their hash still serves to tell repeats.
            var hash = RequestHash.Calculate(request.HttpContext.Features.Get<IHttpRequestFeature>()!.RawTarget, body, key);
            if (handler is not { Mark.IsPublic: true } && !IsSame(hash, request.Headers[RequestHash.Header].ToString()))
                return (StatusCode.INVALID_REQUEST_HASH, [], []);
            if (handler == null) return (StatusCode.UNKNOWN_ERROR, new JsonObject { ["message"] = "No such action: " + path }, []);
            // The ration lies outside the turn, so requests that still wait already count.
            // Refusals must pass through Use before they are caught below, for it reads their code
            // to decide whether the use is given back.
            var call = await rations.Use(
                handler.Mark.Ration, request.HttpContext.Connection.RemoteIpAddress, world.Now.Local.DateTime,
                () => Run(handler, request, Body.Parse(body), hash)).ConfigureAwait(false);
            return (call.Code, call.Reply, call.Common);
        }
        catch (Refusal refusal)
        {
            return (refusal.Code, [], []);
        }
        catch (DiskFullException full)
        {
            log.LogError("{Error}", full.Message);
            return (StatusCode.DISK_FULL, [], []);
        }
        catch (Exception error) when (error is JsonException or BadHttpRequestException or ConnectionResetException
            or OperationCanceledException)
        {
            log.LogInformation("{Request} lacks something: {Error}", handler?.Name, error.Message);
            // The web server would try to read the rest of a body that broke off, and log at length that it can't.
            if (error is ConnectionResetException) request.HttpContext.Abort();
            return (StatusCode.INVALID_REQUEST_PARAMETER, [], []);
        }
        catch (Exception error)
        {
            log.LogError(error, "{Request} failed", handler?.Name);
            return (StatusCode.UNKNOWN_ERROR, [], []);
        }
    }

    private Task<Call> Run(Handler handler, HttpRequest request, Body body, string hash)
    {
        // Where a session is required, it names the sender. Elsewhere the household and the
        // handler do, so two players of one household share the places for the same open handler,
        // but not for different ones.
        var hasSession = handler.Mark is { IsOpen: false, IsPublic: false };
        var sender = hasSession ? SessionOf(request) : $"{HouseholdOf(request)} {handler.Name}";
        return turns.Take(sender, request.HttpContext, () => Serve(handler, request, body, hash));
    }

    private async Task<Call> Serve(Handler handler, HttpRequest request, Body body, string hash)
    {
        var mark = handler.Mark;
        // A handler with Prepare does its slow part in a read transaction, with a Call of its own.
        // Answer then admits the session again, as it may have ended in the meantime.
        var answer = handler.Answer ?? await world.Read((sql, moment) => handler.Prepare!(Admit(sql, moment))).ConfigureAwait(false);
        return await (mark.Reads ? world.Read(Answer) : world.Write(Answer)).ConfigureAwait(false);

        Call Answer(Sql sql, Moment moment)
        {
            var call = Admit(sql, moment);
            if (!mark.Reads && request.Query.TryGetValue(TimeStamp, out var stamp)) AnswerOnce(call, stamp.ToString());
            else answer(call);
            return call;
        }

        // A first sending is noted, answered and kept. The same request again is refused, unless
        // the handler takes repeats. With the asking header it gets the kept answer, or
        // NEVER_ARRIVED if it was never noted, without the handler being run. The kept answer must
        // be looked up first, because noting would find a repeat and refuse it.
        void AnswerOnce(Call call, string stamp)
        {
            var isAsking = request.Headers.ContainsKey(RequestHash.AskingHeader);
            if (isAsking && LastAnswers.Repeat(call, hash)) return;
            call.IsRepeat = !Repeats.Note(call, call.UserId > 0 ? $"{call.UserId}" : HouseholdOf(request), hash, stamp);
            if (call.IsRepeat && !mark.TakesRepeats) throw new Refusal(StatusCode.TRANSACTION_ALREADY_COMMITTED);
            // It is noted all the same: should the request itself still come, it is a repeat.
            if (isAsking && !call.IsRepeat) call.Code = StatusCode.NEVER_ARRIVED;
            else answer(call);
            // Code and reply are final only now. If the handler throws, neither this nor the note
            // survives the transaction, and the same request can be sent again.
            if (mark is { IsOpen: false, TakesRepeats: false }) LastAnswers.Keep(call, hash);
        }

        Call Admit(Sql sql, Moment moment)
        {
            var session = SessionOf(request);
            var userId = sql.Find<int>($"select user_id from accounts where session = {Secret.Digest(session)} and is_barred = 0");
            // An unknown session and a barred account look alike here: both give 0. Open and
            // public handlers go on with that 0 as the UserId.
            if (userId == 0 && mark is { IsOpen: false, IsPublic: false }) throw new Refusal(StatusCode.SESSION_ERROR);
            return new Call(sql, moment, request.Query, body)
            {
                SessionId = session, UserId = userId, Installation = installation, Tables = tables.Sent,
            };
        }
    }

    private static string SessionOf(HttpRequest request) => request.Headers[RequestHash.SessionHeader].ToString();

    private static string HouseholdOf(HttpRequest request) => Household.Of(request.HttpContext.Connection.RemoteIpAddress!);

    /// <summary>Of one that is too large no more is held than of the largest that is taken.</summary>
    private static async Task<byte[]> ReadBody(HttpRequest request)
    {
        if (request.ContentLength > LargestBody) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        // One byte more than may come, so that an overlong body shows itself. Without a declared
        // length there is room for 65,537 bytes: 65,536 are taken, 65,537 refused.
        var room = new byte[(request.ContentLength ?? LargestBody) + 1];
        var length = await request.Body.ReadAtLeastAsync(room, room.Length, throwOnEndOfStream: false).ConfigureAwait(false);
        return length <= LargestBody ? room[..length] : throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
    }

    /// <summary>
    /// For equal lengths the time taken doesn't show where the two differ. Letter case counts.
    /// </summary>
    private static bool IsSame(string expected, string given) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(given));
}
