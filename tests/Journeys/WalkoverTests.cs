/*
 * Follows one club through a cup in which it has no opponent, from Monday noon to the result in
 * the following night. Start restarts the server and signs a client in, both with the same shifted
 * clock. The second call uses the same device folder and server, so the same club comes back to
 * its result.
 */
using Zel.Competitions;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

public sealed class WalkoverTests : IDisposable
{
    private readonly StartTests.Server server = new();
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;
    /// <summary>
    /// A distance from the present time, not a date. Start adds to it and hands the sum to server
    /// and client.
    /// </summary>
    private readonly TimeSpan monday = ClockShift.Read("Monday 12:00")!.Value;

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(device, recursive: true);
    }

    /// <summary>The window is narrower than the game's picture, which must not hide a notice from the player.</summary>
    [Fact]
    public void A_club_alone_in_its_group_has_no_match_and_hears_in_the_night_that_it_is_through()
    {
        var game = Start(TimeSpan.Zero);
        CupJourney.Arrive(game, CupJourney.Cup);
        // Without the computer's seats the player is alone in the group. The visit to the top page
        // then takes him out of the cup and in again, now that the rows are gone.
        server.Change("delete from cup_matches; delete from cup_seats where is_computer");
        game.Open("Top");
        CupJourney.Arrive(game, CupJourney.Cup);
        game.Press(CupJourney.Next);
        game.Rest();
        Assert.True(game.Shows(TextDataManager.Change("C_CUP_WIN_BY_DEFAULT")));
        game.Press(CupJourney.Next);
        Assert.Equal(TextDataManager.Change("C_CUP_MESSAGE_ERROR_NO_OPPONENT"), game.CloseDialog());

        // The first client ends before the server restarts and a second one takes over its device
        // folder.
        game.World.Quit();
        game = Start(TimeSpan.FromHours(15));
        game.Enter(CupJourney.Cup);
        game.WaitFor("the result", () => game.CanPress("C_CUP_BUTTON_CONTINUE"));
        game.Rest();
        Assert.All(["C_CUP_WIN_BY_DEFAULT", "C_CUP_RESULT_THROUGH"], key => Assert.True(game.Shows(TextDataManager.Change(key))));
        var area = HometownDataManager.Get(GameStateManager.UserData.Value!.hometown_id).areaData.name;
        // The number of pages before this text is not fixed here, so the loop presses on until the
        // area's name is shown.
        while (!game.Shows(TextDataManager.Format("C_CUP_MESSAGE_NEXT_PHASE_AREA", area)))
        {
            game.Press("C_CUP_BUTTON_CONTINUE");
            game.Rest();
        }
        game.Press("C_CUP_BUTTON_CONTINUE");
        game.WaitFor("what the next round is", () => game.Shows(CupSeries.Day.Situation.Next!.Row.description));
    }

    private GameClient Start(TimeSpan later)
    {
        // 15 hours after Monday 12:00 is Tuesday 03:00. The format "c" writes a shift of two days
        // and three hours as 2.03:00:00, whatever the culture.
        var ahead = monday + later;
        server.Restart("--urls", "http://127.0.0.1:0", $"--ahead={ahead:c}");
        var game = new GameClient(server.Installation, device, ahead, new() { Size = (1024, 768) });
        game.SignIn();
        return game;
    }
}
