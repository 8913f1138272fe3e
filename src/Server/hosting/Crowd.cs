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

    private readonly Dictionary<Line, string?> inside = [];

    /// <summary>
    /// Whoever comes when all places are taken gets that of the line that needs it least. False when the server is at work for each of
    /// them: then nothing happens.
    /// </summary>
    /// <param name="address">null for whoever speaks for many: only the limit for all holds for him</param>
    public async Task<bool> Admit(Line line, IPAddress? address, Func<Task> visit)
    {
        if (!Enter(line, address == null ? null : Household.Of(address))) return false;
        try
        {
            await visit().ConfigureAwait(false);
            return true;
        }
        finally
        {
            lock (inside) inside.Remove(line);
        }
    }

    private bool Enter(Line line, string? household)
    {
        lock (inside)
        {
            var own = inside.Where(other => household != null && other.Value == household);
            var hasAll = own.Count() >= ofOne;
            if (hasAll || inside.Count / Households >= ofOne)
            {
                var rivals = (hasAll ? own : inside).Select(rival => rival.Key)
                    .Where(rival => rival.State < LineState.Served).OrderBy(rival => rival.QuietSince).ToList();
                // Who has come or asked of late stays, or games that start together would throw each other out.
                if (rivals.Take((rivals.Count + 1) / 2).MinBy(rival => rival.State) is not { } quietest) return false;
                inside.Remove(quietest);
                quietest.Close();
            }
            inside.Add(line, household);
            return true;
        }
    }
}
