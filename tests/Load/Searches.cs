/*
 * Measures four kinds of friend search in a world with 10,000 added clubs. Multiply writes the
 * copies straight into the database file of the running server, as joining so many players would
 * take far longer. Run then asks each query 60 times through the network and judges the medians.
 */
using Microsoft.Data.Sqlite;
using Zel.Network;

namespace Zel.Tests;

/// <summary>A search for friends among 10,000 clubs takes under 20 ms.</summary>
internal static class Searches
{
    private const int Clubs = 10_000, Rounds = 60, Wanted = 20;

    public static async Task<bool> Run(Trial trial)
    {
        using var player = await trial.Join();
        Multiply(Path.Combine(trial.Folder, "world.db"), player.UserId);
        var isFast = true;
        foreach (var query in new[] { "&type=1&value=5", "&type=2&value=38", "&type=3&value=club", "&type=3&value=4711" })
        {
            var (times, reply) = await Trial.Time(Rounds, () => player.Ask(Command.GetFriendCandidates, query: query + "&cnt=30"));
            var (median, found) = (times[Rounds / 2], reply.Data.Records<UserData>(Key.friend_candidates).Count);
            Console.WriteLine($"{query}: {found} clubs in {median:F1} ms");
            // A search that finds nobody could be quick for the wrong reason, so it fails as well.
            isFast &= median < Wanted && found > 0;
        }
        return isFast;
    }

    /// <summary>Copies a club, under other names and codes, to all levels and towns.</summary>
    private static void Multiply(string file, int model)
    {
        // Without pooling the file is really closed at the end of the method, and not kept open by
        // an idle connection.
        using var world = new SqliteConnection($"Data Source={file};Pooling=False");
        world.Open();
        using var command = world.CreateCommand();
        // The temporary table has no constraints, so the id can be null there. Its rowid runs from
        // 1 to 10,000 and makes names and codes distinct. The remainders spread the copies: row 39
        // gets level 40, row 40 level 1 again, so each level has 250 clubs.
        command.CommandText = $"""
            create temp table copies as
            with recursive numbers (n) as (select 1 union all select n + 1 from numbers where n < {Clubs})
            select clubs.* from clubs, numbers where id = {model};
            update copies set id = null, tutorial = -1, invitation_id = 'COPY' || rowid, club_name = 'Club ' || rowid,
                level = 1 + rowid % 40, hometown_id = 1 + rowid % 60;
            insert into clubs select * from copies;
            """;
        command.ExecuteNonQuery();
    }
}
