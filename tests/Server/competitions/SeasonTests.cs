/*
 * Checks what the end of a season does to the leagues, once through real server processes and once
 * on LeagueTable alone. The first test runs two servers in turn over one folder, the second 28
 * days ahead, and compares the clubs before and after with Ask, which opens the database file
 * directly. The second test plays forty seeded seasons in a scratch database and works out the
 * expected promotions itself.
 */
using Microsoft.Data.Sqlite;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class SeasonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;

    /// <summary>
    /// Runs after the test's own servers and connections are disposed, so nothing of theirs still
    /// holds the database file.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_season_ends_also_while_nobody_is_there()
    {
        Player player;
        using (var server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0"))
        {
            player = server.NewPlayer();
            await player.Arrive();
            // Waits until each hometown has a computer-run club. The 0 is there because Ask reads
            // two columns from each row.
            await server.WaitUntil(() =>
                Ask("select count(distinct hometown_id), 0 from clubs where is_computer = 1")[0].Key == HometownDataManager.Count);
            await new PlayedMatch(player).Play(1, 0);
        }
        var before = Ask("select id, league_id from clubs where is_computer = 1 order by id");
        // Enough points to go up, written between the two servers.
        Ask($"update clubs set league_point = 99 where id = {player.UserId}");

        using var later = new ServerProcess(folder, "--ahead", "28.00:00:00");
        // The season is over, but the player is still in his old league and can save a match. He
        // moves up when he signs in, and the second sign-in must not lift him again.
        Assert.Equal(1, (await player.GetClub()).league_id);
        Assert.Equal(Network.StatusCode.Success, (await new PlayedMatch(player).Play(0, 1)).Code);
        await player.SignIn();
        await player.SignIn();
        Assert.Equal(2, (await player.GetClub()).league_id);
        var after = Ask("select id, league_id from clubs where is_computer = 1 order by id");
        // Counts the id and league pairs that are gone, which means the clubs that changed league.
        Assert.InRange(before.Except(after).Count(), 60, 80);
        Assert.All(before.Zip(after), pair => Assert.InRange(pair.Second.Value - pair.First.Value, -1, 1));
        // Each league keeps its number of computer-run clubs: for one that goes from 2 to 3,
        // another must come down.
        Assert.Equal(before.CountBy(entry => entry.Value).ToHashSet(), after.CountBy(entry => entry.Value).ToHashSet());
    }

    /// <summary>Of a small league hardly anybody is left to come down when its own best go up.</summary>
    [Fact]
    public async Task Leagues_of_any_size_keep_their_computer_run_clubs_while_players_go_up()
    {
        const int Count = 60, Seasons = 40;
        using var scratch = new ScratchWorld();
        using var database = new Database(scratch.File);
        await database.Write(sql =>
        {
            var work = new Work(sql, new Moment(DateTimeOffset.UnixEpoch, TimeZoneInfo.Utc));
            for (var club = 0; club < Count; club++) sql.Insert(Clubs.Table, Founding.Begin(work));
            for (var season = 0; season < Seasons; season++) Play(work, new Random(season));
            return 0;
        });

        static void Play(Work work, Random dice)
        {
            // Points from 0 to 59, each given once, so no two clubs tie and exactly one has none.
            var points = Enumerable.Range(0, Count).ToArray();
            dice.Shuffle(points);
            // Ids are taken to run from 1 in the order of founding. About three clubs in four are
            // computer-run.
            var clubs = points.Select((point, place) =>
                (Id: place + 1, League: dice.Next(League.Top) + 1, Points: point, IsComputer: dice.Next(4) > 0)).ToList();
            foreach (var (id, league, point, isComputer) in clubs)
            {
                work.Sql.Run($"update clubs set league_id = {league}, league_point = {point}, is_computer = {isComputer} where id = {id}");
                work.Sql.Save("league_records", new LeagueMatchState(league), ("user_id", id));
            }
            var table = new LeagueTable(work, dice);
            table.Pass(0);
            table.Save();

            Assert.Equal(clubs.Where(club => club.IsComputer).Select(club => club.League).Order(),
                work.Sql.All<int>($"select league_id from clubs where is_computer = 1 order by league_id"));
            // The best two of each league below the top go up, but never a club without points.
            // The list still holds the leagues from before the pass.
            var best = clubs.Where(club => club.Points > 0 && club.League < League.Top).GroupBy(club => club.League)
                .SelectMany(league => league.OrderByDescending(club => club.Points).Take(2));
            // Players who go up are noted in promotions. Deleting the rows while reading them
            // leaves the table empty for the next season.
            Assert.Equal(best.Where(club => !club.IsComputer).Select(club => club.Id).Order(),
                work.Sql.All<int>($"delete from promotions returning user_id").Order());
        }
    }

    /// <summary>Looks into the world, or changes it, while no server runs.</summary>
    private List<KeyValuePair<long, long>> Ask(string statement)
    {
        // Without pooling the file is let go as soon as the connection is disposed, so the folder
        // can be deleted.
        using var world = new SqliteConnection($"Data Source={Path.Combine(folder, "world.db")};Pooling=False");
        world.Open();
        using var command = world.CreateCommand();
        command.CommandText = statement;
        // Runs changes as well as queries; an update simply yields no rows.
        using var reader = command.ExecuteReader();
        var rows = new List<KeyValuePair<long, long>>();
        while (reader.Read()) rows.Add(new(reader.GetInt64(0), reader.GetInt64(1)));
        return rows;
    }
}
