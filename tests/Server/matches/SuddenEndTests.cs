/*
 * Plays one league match against a server process of its own that is killed after Begin, after
 * Start and after Save. Each new process gets the same folder, so whatever the next answer still
 * knows must have been stored there. Player and PlayedMatch live on in the test and keep the
 * transaction id.
 */
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class SuddenEndTests : IDisposable
{
    /// <summary>
    /// A new directory for this test, handed to one server process after the other.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;

    /// <summary>
    /// Runs after the test, when its finally block has already stopped the last server.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The server dies after every answer; the player, who got none, asks the next one again.</summary>
    [Fact]
    public async Task A_match_goes_on_wherever_the_server_died()
    {
        var server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0");
        try
        {
            var player = server.NewPlayer();
            await player.Arrive();
            var (points, match) = ((await player.GetClub()).match_point, new PlayedMatch(player));
            await match.Begin();
            Restart();
            Assert.Equal(StatusCode.Success, await match.Start());
            Restart();
            // The start survived the kill, so the repeated one is recognised and not charged
            // again.
            Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, await match.Start());
            var report = await match.Report();
            var first = await match.Save(report);
            Restart();
            var again = await match.Save(report);
            Assert.Equal((StatusCode.Success, StatusCode.TRANSACTION_ALREADY_COMMITTED), (first.Code, again.Code));
            Assert.Equal(first.Data.Record<UserData>(Key.user).game_point, again.Data.Record<UserData>(Key.user).game_point);
            Assert.Equal(points - LeagueDataManager.Get(1).match_point_cost, (await player.GetClub()).match_point);
            Assert.Equal(1, again.Data.Record<LeagueMatchState>(Key.league_match_stats).win_cnt);

            void Restart()
            {
                server.Kill();
                server.Dispose();
                // Replaces the captured variable, so the finally block disposes of the process
                // that runs last.
                server = new ServerProcess(folder);
            }
        }
        finally
        {
            server.Dispose();
        }
    }
}
