using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A search for friends among 10,000 clubs takes under 20 ms.</summary>
internal static class Searches
{
    private const int Clubs = 10_000, Rounds = 60, Wanted = 20;

    public static async Task<bool> Run()
    {
        var folder = Directory.CreateTempSubdirectory("zel").FullName;
        try
        {
            await using var server = await GameServer.Start(["--urls", "http://127.0.0.1:0", "--data", folder]);
            using var player = new Player(server.Address, InstallationSettings.Load(folder));
            await player.Ask(Command.GetApplicationStatus);
            await player.Arrive();
            Multiply(Path.Combine(folder, "world.db"), player.UserId);
            var isFast = true;
            foreach (var query in new[] { "&type=1&value=5", "&type=2&value=38", "&type=3&value=club", "&type=3&value=4711" })
            {
                var (times, found) = (new List<double>(), 0);
                while (times.Count < Rounds)
                {
                    var start = Stopwatch.GetTimestamp();
                    var reply = await player.Ask(Command.GetFriendCandidates, query: query + "&cnt=30");
                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    found = reply.Data.Records<UserData>(Key.friend_candidates).Count;
                }
                var median = times.Order().ElementAt(Rounds / 2);
                Console.WriteLine($"{query}: {found} clubs in {median:F1} ms");
                isFast &= median < Wanted && found > 0;
            }
            return isFast;
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Copies a club, under other names and codes, to all levels and towns.</summary>
    private static void Multiply(string file, int model)
    {
        using var world = new SqliteConnection($"Data Source={file};Pooling=False");
        world.Open();
        using var command = world.CreateCommand();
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
