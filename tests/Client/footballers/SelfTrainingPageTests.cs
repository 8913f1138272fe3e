/*
 * Checks the self-training page: its list of men, its steps back and forth, and its refusal when
 * money is short. Each test changes the signed-in club first where it needs to and then calls
 * Open, which loads the level and returns its scene.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using static Zel.Footballers.SelfTrainingScene;

namespace Zel.Tests;

public sealed class SelfTrainingPageTests : IDisposable
{
    private readonly GameStage stage = new();

    public SelfTrainingPageTests()
    {
        // The stage's own camera has to go when the level loads and not be carried into it.
        stage.World.Find<Camera>()!.Object.KeepAcrossLevels = false;
        StageSquad.SignIn();
    }

    private static TeamData Team => GameStateManager.TeamData.Value!;

    public void Dispose()
    {
        stage.World.Quit();
        ClientState.Current = new();
        // Comes last, so that errors raised while quitting are caught and the shared state is
        // renewed even if this fails.
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void An_unknown_man_is_passed_over_and_an_empty_place_ends_the_list()
    {
        (Team.user_footballer_id2, Team.user_footballer_id6) = (987_654, null);
        Open();
        // Place 2 holds an id that nobody has, so fieldPlayers[1] is skipped and the list goes on.
        // Place 6 is null and ends it, though men may follow.
        Assert.Equal(
            [Team.goalKeeper, Team.fieldPlayers[0], .. Team.fieldPlayers[2..5]],
            stage.World.FindAll<MemberListItem>().Select(row => row.FootballerID));
    }

    [Fact]
    public void The_steps_lead_back_as_they_came_and_the_man_stays_chosen_meanwhile()
    {
        var page = Open();
        page.OnClickSelectShoot();
        page.OnClickSelectPlayer();
        // Chosen but then cancelled, so the goalkeeper from before must come back.
        page.OnClickPanel(Team.fieldPlayers[0], info: false);
        page.OnClickCancelTraining();
        Assert.Equal((PANEL_TYPE.SELECT, Team.goalKeeper), (page.Mode, page.SelectPlayer!.id));
        page.OnClickEndTraining();
        page.OnClickSelectLifting();
        page.OnClickCancelTraining();
        stage.Wait();
        // A real click on the second row, which is fieldPlayers[0], proves that the rows answer
        // again after stepping back from lifting.
        Assert.True(stage.Click(stage.World.FindAll<MemberListItem>().ElementAt(1).Get<ListRow>()!));
        Assert.Equal((PANEL_TYPE.SELECTTRAINING, Team.fieldPlayers[0]), (page.Mode, page.SelectPlayer.id));
    }

    [Fact]
    public void A_club_without_the_money_is_told_so()
    {
        var page = Open();
        // One short of the price for the level of the chosen man, the smallest lack there can be.
        GameStateManager.UserData.Value!.game_point = IndividualTrainingDataManager.Get(page.SelectPlayer!.level).game_point - 1;
        page.OnClickSelectLifting();
        page.GoToMiniGameScene();
        stage.Wait(.5f);
        Assert.Equal(TextDataManager.Change("C_SELFTRAINING_MESSAGE_ERROR_LACK_MONEY"), stage.World.Find<SystemDialog>()!.pageMessage);
    }

    private SelfTrainingScene Open()
    {
        stage.World.LoadLevel("SelfTraining");
        stage.Wait(.3f);
        return stage.World.Find<SelfTrainingScene>()!;
    }
}
