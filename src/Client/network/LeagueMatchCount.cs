using System.Globalization;

namespace Zel.Network;

/// <summary>How many league matches the club played today, which some replies tell.</summary>
internal static class LeagueMatchCount
{
    public static void Read(Payload reply)
    {
        if (reply.Find(Key.match_count, "") is { Length: > 0 } count)
            Settings.Instance.LeagueMatchCountForDaily = int.Parse(count, CultureInfo.InvariantCulture);
    }
}
