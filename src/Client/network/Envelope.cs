using System.Globalization;
using System.Text.Json;

namespace Zel.Network;

/// <summary>
/// What every reply says besides its content: the server's clock, its time zone and the result code. Reading stops at the first
/// fault; what was read until then stays.
/// </summary>
public sealed class Envelope
{
    private const string TimeFormat = "yyyyMMdd HHmmss";

    /// <summary>How the server names a command that it doesn't know yet.</summary>
    private const string UnknownAction = "No such action:";

    private Envelope()
    {
    }

    public JsonObject? Data { get; private set; }
    public DateTime ServerTime { get; private set; }
    public TimeSpan? GMTOffset { get; private set; }

    /// <summary>The result code as it came, 0 when none did.</summary>
    public int RawCode { get; private set; }
    public StatusCode StatusCode { get; private set; }

    /// <param name="html">Null when no reply came.</param>
    /// <param name="sentAt">When the request left, by the device's clock.</param>
    public static Envelope Read(string? html, NetworkManager manager, DateTimeOffset sentAt)
    {
        var envelope = new Envelope();
        envelope.StatusCode = envelope.ReadSteps(html, manager, sentAt);
        return envelope;
    }

    private StatusCode ReadSteps(string? html, NetworkManager manager, DateTimeOffset sentAt)
    {
        if (html == null) return StatusCode.Non;
        if (html.Length == 0) return StatusCode.NothingHtml;
        if ((Data = Parse(html)) == null) return StatusCode.WrongJson;
        return ReadClock(manager, sentAt) ?? ReadResult(html);
    }

    /// <summary>The status when the times are at fault.</summary>
    private StatusCode? ReadClock(NetworkManager manager, DateTimeOffset sentAt)
    {
        if (!JsonUtility.GetData<string>(Data, Key.time, out var time) || time == null) return StatusCode.NothingServerTime;
        if (!DateTime.TryParseExact(time, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var serverTime))
            return StatusCode.WrongServerTime;
        ServerTime = serverTime;

        if (JsonUtility.GetData<string>(Data, Key.gmt_offset, out var offset) && offset != null)
        {
            if (!int.TryParse(offset, NumberStyles.Integer, CultureInfo.InvariantCulture, out var seconds))
                return StatusCode.WrongOffsetTime;
            GMTOffset = TimeSpan.FromSeconds(seconds);
            TimeDifference.Store(manager.DeviceOffset - GMTOffset.Value);
        }
        // A device clock that is behind does no harm. The one now tells nothing: the device may have slept since the request left.
        var left = sentAt.UtcDateTime + manager.DeviceOffset;
        var isAhead = left - (ServerTime + TimeDifference.Stored) > NetworkDefine.LIMIT_SERVER_TIME_GAP;
        return manager.IsSererTimeCheck && isAhead ? StatusCode.ServerTimeOverGapError : null;
    }

    private StatusCode ReadResult(string html)
    {
        if (!JsonUtility.GetData<int>(Data, Key.result_code, out var code)) return StatusCode.NothingStatusCode;
        RawCode = code;
        return StatusCodeUtil.Change(code) switch
        {
            StatusCode.Non => StatusCode.WrongStatusCode,
            StatusCode.UNKNOWN_ERROR when html.Contains(UnknownAction, StringComparison.Ordinal) => StatusCode.SERVER_NOT_UPDATE,
            var status => status,
        };
    }

    private static JsonObject? Parse(string html)
    {
        try
        {
            return JsonReader.Read(html) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
