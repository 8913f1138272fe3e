using System.Net;

namespace Zel.Server;

/// <summary>Lets in only so many at once, and of one household only a part of them, so that it never keeps the others out.</summary>
/// <param name="ofOne">the most of one household</param>
internal sealed class Crowd(int ofOne)
{
    /// <summary>
    /// So many can have all their places. It is also a question of files: a system may allow a program no more than 1,024.
    /// </summary>
    private const int Households = 7;

    private readonly Dictionary<string, int> inside = [];
    private int all;

    /// <summary>False when there is no place: then nothing happens.</summary>
    /// <param name="address">null for whoever speaks for many: only the limit for all holds for him</param>
    public async Task<bool> Admit(IPAddress? address, Func<Task> visit)
    {
        var household = address == null ? null : Household.Of(address);
        if (!Enter(household)) return false;
        try
        {
            await visit().ConfigureAwait(false);
            return true;
        }
        finally
        {
            Leave(household);
        }
    }

    private bool Enter(string? household)
    {
        lock (inside)
        {
            if (all >= ofOne * Households || (household != null && inside.GetValueOrDefault(household) >= ofOne)) return false;
            all++;
            if (household != null) inside[household] = inside.GetValueOrDefault(household) + 1;
            return true;
        }
    }

    private void Leave(string? household)
    {
        lock (inside)
        {
            all--;
            if (household != null && --inside[household] == 0) inside.Remove(household);
        }
    }
}
