using System.Net;

namespace Zel.Server;

/// <summary>Lets in only so many at once, and of one household only a part of them, so that it never keeps the others out.</summary>
/// <param name="ofOne">A game takes two or three places, and gives them back when it is left alone.</param>
internal sealed class Crowd(int ofOne)
{
    private const int Households = 12;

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
