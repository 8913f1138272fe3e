/*
 * Takes a fresh client through the founding of a club and checks that the club lasts. Both tests
 * use the static game state, which follows the client in use, and a device folder that is new for
 * each test.
 */
namespace Zel.Tests;

/// <summary>A new player's road from the title to a club of his own.</summary>
public sealed class FoundingTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    public void Dispose() => Directory.Delete(device, recursive: true);

    [Fact]
    public void A_new_player_founds_his_club_and_finds_it_again()
    {
        var game = new GameClient(server.Installation, device);
        game.Arrive();
        Assert.Equal(GameClient.Founding, game.World.Level);
        game.FoundClub("Lamp Shop Rovers");
        game.EnterTop();
        var club = GameStateManager.UserData.Value!;
        Assert.Equal(("Lamp Shop Rovers", true), (club.club_name, club.IsCompletedTutorial()));
        // The player picked neither shirt nor emblem, so the club must get the first of each that
        // is offered.
        Assert.Equal(UniformSetDataManager.AllData.First().field_uniform_items.shirt_item_id, club.field_uniform_items.shirt_item_id);
        Assert.Equal(EmblemDataManager.MakeListForCreateClub()[0].id, club.emblem_id);

        // A second client on the same device folder is known to the server and arrives at the top
        // screen, not at the founding.
        var again = new GameClient(server.Installation, device);
        again.Arrive();
        Assert.Equal(("Top", "Lamp Shop Rovers"), (again.World.Level, GameStateManager.UserData.Value!.club_name));
    }

    [Fact]
    public void An_answer_that_is_lost_on_its_way_costs_no_club()
    {
        var game = new GameClient(server.Installation, device);
        game.Arrive();
        // The line breaks for the founding request only: the player sees the connection error, the
        // line is mended, and he presses the same buttons again without typing the name anew. The
        // repeat must lead him into his club.
        game.Wire.BreakAfter = 0;
        game.FoundClub("Twice Told");
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"), game.CloseDialog());
        game.Wire.BreakAfter = null;
        game.Press("C_CREATECLUB_BUTTON_FOUND");
        game.Press("C_COMMON_BUTTON_YES");
        game.EnterTop();
        Assert.Equal("Twice Told", GameStateManager.UserData.Value!.club_name);
    }
}
