/*
 * Kills a server process while it closes a cup round, and checks that the next process on the same
 * database closes it exactly once. The folder of the ScratchWorld outlives the processes, and the
 * test looks into the database over a connection of its own. Start gives a process its time, noon
 * of a day counted from the coming Monday.
 */
using Microsoft.Data.Sqlite;
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class CupOutageTests : IDisposable
{
    private readonly ScratchWorld world = new();
    /// <summary>
    /// Lies 1 to 7 days ahead: a Wednesday gives 7 - 2 = 5, a Sunday 7 - 6 = 1, and a Monday the
    /// one after it.
    /// </summary>
    private readonly DateTime monday = DateTime.Today.AddDays(7 - (((int)DateTime.Today.DayOfWeek + 6) % 7));

    public void Dispose() => world.Dispose();

    /// <param name="days">After a hundred the tables have forgotten the prizes, and the result waits no longer.</param>
    [Theory]
    [InlineData(14, true)]
    [InlineData(100, false)]
    public async Task A_round_closes_once_however_late_and_wherever_the_server_dies(int days, bool isShown)
    {
        CupClub club;
        using var sql = world.Connect();
        using (var first = Start(0, "--urls", "http://127.0.0.1:0"))
        {
            club = await CupClub.Found(first.NewPlayer());
            // Founding it has earned an award, which is not the cup's.
            sql.Run($"delete from box where user_id = {club.Id}");
            await first.WaitUntil(() => sql.Find<int>($"select count(*) from clubs") >= 40);
            await club.TurnUp();
            await club.WinRound();
        }
        var (round, prizes) = (club.Round, sql.Find<int>($"select count(*) from cup_prizes where round = {club.Round} and rank_start = 1"));

        // The last step of the closing never ends.
        sql.RunScript(
            """
            create trigger stuck before update on cup_rounds
            begin select count(*) from footballers a, footballers b, footballers c, footballers d, footballers e; end
            """);
        using (var dying = Start(days))
        {
            // The request hangs in the trigger, so it is awaited only after the process is dead.
            var asking = club.TurnUp();
            await dying.WaitUntil(IsLocked);
            dying.Kill();
            await Assert.ThrowsAsync<HttpRequestException>(() => asking);
        }
        // The closing was cut off before its commit, so none of its prizes may remain.
        Assert.Equal(0, CountPrizes());
        sql.RunScript("drop trigger stuck");

        using var later = Start(days);
        var result = await club.GetResult(Key.previous_cup_result);
        Assert.Equal(isShown ? (1, 12, false) : (0, 0, false), (result.ranking[0], result.win_point[0], result.result_viewed[0]));
        Assert.Equal(StatusCode.Success, await club.View(round));
        Assert.Equal(0, (await club.GetResult(Key.previous_cup_result)).cup_number);
        // The prizes arrive even after a hundred days, when the result is no longer shown.
        Assert.Equal((2, 2), (prizes, CountPrizes()));

        int CountPrizes() => sql.Find<int>($"select count(*) from box where user_id = {club.Id} and reason_id = {InBoxReason.REWARD}");
    }

    private ServerProcess Start(int day, params string[] options) =>
        new(world.Folder, ["--ahead", $"{monday.AddDays(day).AddHours(12) - DateTime.Now:c}", .. options]);

    /// <summary>Whether the server has been writing for a whole second.</summary>
    private bool IsLocked()
    {
        using var file = new SqliteConnection($"Data Source={world.File};Pooling=False;Default Timeout=1");
        file.Open();
        try
        {
            // BeginTransaction asks for the write lock at once. If another process holds it, the
            // call gives up after the timeout of one second and throws; otherwise the empty
            // transaction is rolled back.
            file.BeginTransaction().Dispose();
            return false;
        }
        catch (SqliteException)
        {
            return true;
        }
    }
}
