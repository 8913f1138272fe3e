/*
 * Collects one record per request and sums them up at the end. The first Note has the shape of
 * Player.Heard, so it can be hooked up there; it stores the request and passes codes from Faults
 * on to the second Note, which counts equal texts. Both stores are concurrent, so many players may
 * note at once. Report then prints a line for all requests and one for each path.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Zel.Network;
using static Zel.Network.StatusCode;

namespace Zel.Tests;

/// <summary>What was asked, how long each answer took, and what came of it.</summary>
internal sealed class Traffic
{
    private static readonly StatusCode[] Answers = [Success, TRANSACTION_ALREADY_COMMITTED, USER_BOX_RAISED_LEVEL];

    /// <summary>No player gets these by following the rules.</summary>
    private static readonly StatusCode[] Faults =
        [UNKNOWN_ERROR, INVALID_JSON, SESSION_ERROR, INVALID_REQUEST_HASH, INVALID_REQUEST_PARAMETER, INCONSISTENT];

    private readonly ConcurrentQueue<(string Path, double Time, StatusCode Code)> requests = new();
    private readonly ConcurrentDictionary<string, int> faults = new();

    /// <summary>The paths that were answered with more than a refusal.</summary>
    public IEnumerable<string> Served => requests.Where(request => !IsRefusal(request.Code)).Select(request => request.Path).Distinct();

    public static bool IsRefusal(StatusCode code) => !Answers.Contains(code);

    public void Note(string target, TimeSpan time, StatusCode code)
    {
        // "/api/v1/has_user_password?client_type=2" splits into "", "api", "v1",
        // "has_user_password" and the query, so index 3 is the path without its parameters.
        var path = target.Split('/', '?')[3];
        requests.Enqueue((path, time.TotalMilliseconds, code));
        if (Faults.Contains(code)) Note($"{path} was answered with {code}");
    }

    public void Note(string fault) => faults.AddOrUpdate(fault, 1, (_, count) => count + 1);

    /// <summary>Prints it all.</summary>
    /// <returns>whether all went well, and the milliseconds within which 95 of 100 were answered</returns>
    public (bool IsFaultless, double Slow) Report(TimeSpan length)
    {
        // A snapshot, so that the total and the groups agree even if more is noted meanwhile.
        var all = requests.ToArray();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"\n{all.Length / length.TotalSeconds:F0} requests a second"));
        // The column widths must match those in Tell: 46, four times 8, and 9.
        Console.WriteLine($"{"",-46}   count refused  median    95 %  longest");
        Tell("all", all);
        var kinds = all.GroupBy(request => request.Path).OrderBy(kind => kind.Key, StringComparer.Ordinal);
        foreach (var kind in kinds) Tell(kind.Key, [.. kind]);
        foreach (var (fault, count) in faults.OrderByDescending(fault => fault.Value)) Console.WriteLine($"{count} times: {fault}");
        // Ordinary refusals do not spoil the result; only noted faults do.
        return (faults.IsEmpty, Slowest(all));
    }

    private static void Tell(string name, (string Path, double Time, StatusCode Code)[] some)
    {
        // Needs at least one request, as median and longest are taken by index. Of four times the
        // median is the third.
        var times = some.Select(request => request.Time).Order().ToArray();
        var refused = some.Count(request => IsRefusal(request.Code));
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{name,-46}{some.Length,8}{refused,8}{times[times.Length / 2],8:F1}{Slowest(some),8:F1}{times[^1],9:F1}"));
    }

    /// <summary>
    /// Integer division keeps the index below the length: 200 requests give index 190, and up to 20
    /// give the longest time.
    /// </summary>
    private static double Slowest((string Path, double Time, StatusCode Code)[] some) =>
        some.Select(request => request.Time).Order().ElementAt(some.Length * 95 / 100);
}
