using System.Net;
using Zel.Network;
using static Zel.Network.StatusCode;

namespace Zel.Server;

/// <summary>Counts what each address has used of its rations today. The server's own computer has no limits.</summary>
internal sealed class Rations
{
    /// <summary>How many requests are answered with one of the codes that count.</summary>
    private static readonly Dictionary<Ration, (int Daily, StatusCode[] Counted)> Limits = new()
    {
        // Enough for a school class behind one address; a new club asks twice.
        [Ration.Foundings] = (200, [Success]),
        [Ration.Guesses] = (60, [USER_NOT_FOUND, TERMINAL_CHANGE_USER_PASSWORD_IS_NOT_CORRECT, TERMINAL_CHANGE_USER_PASSWORD_BANNED]),
    };

    private readonly Dictionary<(Ration, string), int> used = [];
    private DateTime today;

    /// <summary>Has a request answered, unless its address has used its ration up.</summary>
    public async Task<Call> Use(Ration ration, IPAddress? address, DateTime now, Func<Task<Call>> answer)
    {
        if (ration == Ration.None || address == null || IPAddress.IsLoopback(address)) return await answer().ConfigureAwait(false);
        var (key, code) = ((ration, Household.Of(address)), UNKNOWN_ERROR);
        // It counts from the beginning, or many at once would all get through.
        Take(key, now.Date);
        try
        {
            var call = await answer().ConfigureAwait(false);
            code = call.Code;
            return call;
        }
        catch (Refusal refusal)
        {
            code = refusal.Code;
            throw;
        }
        finally
        {
            if (!Limits[ration].Counted.Contains(code)) GiveBack(key);
        }
    }

    private void Take((Ration Ration, string) key, DateTime day)
    {
        lock (used)
        {
            if (today != day) used.Clear();
            today = day;
            if (used.GetValueOrDefault(key) >= Limits[key.Ration].Daily) throw new Refusal(API_CALL_TOO_MUCH);
            used[key] = used.GetValueOrDefault(key) + 1;
        }
    }

    private void GiveBack((Ration, string) key)
    {
        lock (used)
        {
            // A new day may have begun meanwhile.
            if (used.TryGetValue(key, out var count)) used[key] = count - 1;
        }
    }
}
