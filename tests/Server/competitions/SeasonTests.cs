using Microsoft.Data.Sqlite;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class SeasonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_season_ends_also_while_nobody_is_there()
    {
        Player player;
        using (var server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0"))
        {
            player = server.NewPlayer();
            await player.Arrive();
            await server.WaitUntil(() =>
                Ask("select count(distinct hometown_id), 0 from clubs where is_computer = 1")[0].Key == HometownDataManager.Count);
            await new PlayedMatch(player).Play(1, 0);
        }
        var before = Ask("select id, league_id from clubs where is_computer = 1 order by id");
        Ask($"update clubs set league_point = 99 where id = {player.UserId}");

        using var later = new ServerProcess(folder, "--ahead", "28.00:00:00");
        Assert.Equal(1, (await player.GetClub()).league_id);
        Assert.Equal(Network.StatusCode.Success, (await new PlayedMatch(player).Play(0, 1)).Code);
        await player.SignIn();
        await player.SignIn();
        Assert.Equal(2, (await player.GetClub()).league_id);
        var after = Ask("select id, league_id from clubs where is_computer = 1 order by id");
        Assert.InRange(before.Except(after).Count(), 60, 80);
        Assert.All(before.Zip(after), pair => Assert.InRange(pair.Second.Value - pair.First.Value, -1, 1));
        Assert.Equal(before.CountBy(entry => entry.Value).ToHashSet(), after.CountBy(entry => entry.Value).ToHashSet());
    }

    /// <summary>Looks into the world, or changes it, while no server runs.</summary>
    private List<KeyValuePair<long, long>> Ask(string statement)
    {
        using var world = new SqliteConnection($"Data Source={Path.Combine(folder, "world.db")};Pooling=False");
        world.Open();
        using var command = world.CreateCommand();
        command.CommandText = statement;
        using var reader = command.ExecuteReader();
        var rows = new List<KeyValuePair<long, long>>();
        while (reader.Read()) rows.Add(new(reader.GetInt64(0), reader.GetInt64(1)));
        return rows;
    }
}
