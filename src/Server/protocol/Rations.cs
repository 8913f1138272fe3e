using System.Net;
using Zel.Network;

namespace Zel.Server;

/// <summary>Counts what each address has used of its rations today. The server's own computer has no limits.</summary>
internal sealed class Rations
{
    /// <summary>Enough for a school class behind one address; a new club asks twice.</summary>
    private static readonly Dictionary<Ration, (int Daily, StatusCode Refusal)> Limits = new()
    {
        [Ration.Foundings] = (200, StatusCode.SAME_DEVICE_TOKEN_LIMIT),
        [Ration.Passwords] = (60, StatusCode.TERMINAL_CHANGE_DISABLED),
    };

    private readonly Dictionary<(Ration, string), int> used = [];
    private DateTime today;

    public void Use(Ration ration, IPAddress? address, DateTime now)
    {
        if (ration == Ration.None || address == null || IPAddress.IsLoopback(address)) return;
        var key = (ration, Household.Of(address));
        lock (used)
        {
            if (today != now.Date) used.Clear();
            today = now.Date;
            if (used.GetValueOrDefault(key) >= Limits[ration].Daily) throw new Refusal(Limits[ration].Refusal);
            used[key] = used.GetValueOrDefault(key) + 1;
        }
    }
}
