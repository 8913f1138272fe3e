using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// Knows a request that comes a second time, letter for letter: somebody caught it and sent it again, perhaps in another session.
/// Requests are remembered for a month. Of those forgotten only the latest time stamp is kept: nothing older is taken.
/// Whoever sends more in that time than any player does has only his last ones protected, or he could fill the disk.
/// </summary>
internal static class Repeats
{
    public const int MostOfOne = 20_000;

    private const int Term = 30 * 24 * 3600;
    private const string Forgotten = "forgotten requests";

    /// <param name="sender">a club, or for those without a session the household</param>
    /// <param name="stamp">When its client says that it was sent.</param>
    /// <returns>Whether it is new.</returns>
    public static bool Note(Work work, string sender, string hash, string stamp)
    {
        if (!double.TryParse(stamp, NumberStyles.Float, CultureInfo.InvariantCulture, out var sent) || !double.IsFinite(sent))
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        var number = 1 + work.Sql.Find<long>($"select number from answered where sender = {sender} order by number desc limit 1");
        var isNew = work.Sql.Run(
            $"""
            insert or ignore into answered (hash, sent_at, answered_at, sender, number)
            values ({Convert.FromHexString(hash)}, {Math.Min(sent, work.Time + 1)}, {work.Time}, {sender}, {number})
            """) > 0;
        if (!isNew) return false;
        // Not the code of a repeat, which clients take for a success: it may as well come from a clock that is weeks behind.
        if (sent <= work.Sql.Find<double?>($"select value from world where name = {Forgotten}"))
            throw new Refusal(StatusCode.REQUEST_TIMEOUT);
        Forget(work);
        work.Sql.Run($"delete from answered where sender = {sender} and number <= {number - MostOfOne}");
        return true;
    }

    [SetsRight]
    public static void PullBack(Work work)
    {
        work.Sql.Run($"update answered set answered_at = {work.Time}, sent_at = min(sent_at, {work.Time}) where answered_at > {work.Time}");
        work.Sql.Run($"update world set value = {work.Time - Term} where name = {Forgotten} and cast(value as real) > {work.Time}");
    }

    private static void Forget(Work work)
    {
        var stamps = work.Sql.All<double>($"delete from answered where answered_at < {work.Time - Term} returning sent_at");
        if (stamps.Count == 0) return;
        work.Sql.Run(
            $"""
            insert into world (name, value) values ({Forgotten}, {stamps.Max()})
            on conflict do update set value = max(cast(value as real), cast(excluded.value as real))
            """);
    }
}
