using System.Globalization;
using Zel.Network;

namespace Zel;

/// <summary>How many footballers of a cup's line-up may fulfil each condition, by the condition's id.</summary>
public class CupConditionInfo
{
    public Dictionary<int, CupConditionDetail> cupConditionInfo = [];

    public CupConditionInfo(string text) => ParseFromJson(text);

    /// <param name="text">{"condition":{"min":"1","max":"3"}}; either limit may be left out, or be a number.</param>
    public void ParseFromJson(string text)
    {
        cupConditionInfo = [];
        if (JsonReader.Read(text) is not JsonObject conditions) throw new FormatException("cup conditions are no object: " + text);
        foreach (var (condition, limits) in conditions)
        {
            var detail = new CupConditionDetail();
            if (Limit(limits, CupConditionDetail.KEY_MIN_PLAYER) is { } min) detail.min_number = min;
            if (Limit(limits, CupConditionDetail.KEY_MAX_PLAYER) is { } max) detail.max_number = max;
            cupConditionInfo[int.Parse(condition, CultureInfo.InvariantCulture)] = detail;
        }
    }

    private static int? Limit(object? limits, string key) =>
        ((JsonObject?)limits)?.GetValueOrDefault(key) is { } limit ? Payload.ToInt(limit) : null;
}
