/*
 * Plays the games of self training through the client's input and compares the experience and
 * money that come out with the terms of the game. OpenWithKeeperOf comes first in each test: it
 * sets the shared game field, rewrites the club in the server's world and opens the page. From
 * there Choose picks a game and returns its terms, Play sees it through to its end, and ReadResult
 * leads back to the page.
 */
using Zel.Footballers;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>The games of self training, played through the pointer and booked by a real server.</summary>
public sealed class MinigameTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    /// <summary>
    /// Money is written into the club at the start, so the price paid can be checked against a
    /// known sum.
    /// </summary>
    private const int Money = 100_000, Top = 100;
    private const string Start = "C_SELFTRAINING_BUTTON_START";

    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;
    private GameClient game = null!;

    /// <summary>
    /// Looked up at each use, because the page is gone while a game runs; then this is null in
    /// spite of its type.
    /// </summary>
    private SelfTrainingScene Page => game.World.Find<SelfTrainingScene>()!;

    /// <summary>The test runs by the real calendar.</summary>
    private int Campaign => CampaginSchedulesDataManager.GetSchduleData(
        game.World.LocalNow, GameConstantDataManager.Get("CAMPAIGN_TYPE_EXP_UP").intValue)?.target_id ?? 1;

    public void Dispose()
    {
        GameStateManager.ExitGame(force: true);
        Directory.Delete(device, recursive: true);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(50)]
    [InlineData(Top - 1)]
    public void A_good_player_passes_and_scores_and_an_idle_one_gets_nothing(int level)
    {
        OpenWithKeeperOf(level);
        foreach (var isGood in (bool[])[false, true])
        {
            foreach (var kind in Enum.GetValues<MINIGAME_TYPE>())
            {
                // The experience is read before the start, and the terms go by the level the man
                // has then, not by one he may gain.
                var (experience, terms) = (Page.SelectPlayer!.experience, Choose(kind));
                game.Press(Start);
                var rules = Play(isGood);
                ReadResult();
                Assert.InRange(rules.Score, isGood ? MinigameTerms.ClearPoint : 0, isGood ? int.MaxValue : 0);
                Assert.Equal(experience + terms.GetMiniGameExp(rules.Score) * Campaign, Page.SelectPlayer.experience);
                game.Press("C_SELFTRAINING_BUTTON_END");
                // Moves the training timer into the distant past, so that the next round can
                // start; the client learns of it only through the forced fetch.
                server.Change($"update clubs set training_full_at = 0 where id = {GameStateManager.UserId}");
                GameStateManager.UserData.GetServer(null, force: true);
                game.Rest();
            }
        }
    }

    [Fact]
    public void A_man_at_his_top_is_offered_no_start_though_the_games_of_his_level_can_be_won()
    {
        OpenWithKeeperOf(Top);
        game.Press(nameof(MINIGAME_TYPE.LIFTING));
        Assert.False(game.CanPress(Start));
        Assert.True(game.Shows(TextDataManager.Change("C_SELFTRAINING_LABEL_LEVEL_MAX")));
        // Zip pairs by the order of the enum and stops at the shorter list, so a new kind of game
        // needs its level added here. The ticket has to be set before the level is entered.
        foreach (var (kind, level) in Enum.GetValues<MINIGAME_TYPE>().Zip([ShootingMinigameMain.Level, MinigameMain.Level]))
        {
            Minigame.Ticket = new("never saved", 0, Top, new(kind, IndividualTrainingDataManager.Get(Top)));
            game.Enter(level);
            Assert.True(Play(isGood: true).Score >= MinigameTerms.ClearPoint);
        }
    }

    [Fact]
    public void A_server_that_is_killed_before_start_and_save_takes_and_gives_once()
    {
        OpenWithKeeperOf(50);
        var (experience, terms) = (Page.SelectPlayer!.experience, Choose(MINIGAME_TYPE.LIFTING));
        game.Wire.BreakAt = "start_individual_training";
        game.Press(Start);
        game.WaitFor("a word about the line", () => game.Dialog != null);
        // The first dialog is from the broken request. Closing it tries again, now against a dead
        // server, which brings the second.
        server.Kill();
        game.CloseDialog();
        game.WaitFor("another word about the line", () => game.Dialog != null);
        server.Restart();
        game.RegainLine();
        var rules = Play(isGood: true);
        server.Kill();
        game.WaitFor("a word about the line", () => game.Dialog != null);
        server.Restart();
        game.CloseDialog();
        ReadResult();
        Assert.Equal(experience + terms.GetMiniGameExp(rules.Score) * Campaign, Page.SelectPlayer.experience);
        Assert.Equal(Money - terms.Money, GameStateManager.UserData.Value!.game_point);
    }

    private void OpenWithKeeperOf(int level)
    {
        game = new GameClient(server.Installation, device);
        game.SignIn();
        var star = PcFootballerDataManager.AllData.First(man => man is { rarity_id: 7, position_id: FootballerPositionType.GK });
        // The row of the team's goalkeeper stays and becomes another man. A level above the usual
        // limit of his rarity needs the extra flag as well.
        server.Change(
            $"""
            update clubs set game_point = {Money} where id = {GameStateManager.UserId};
            update footballers set footballer_id = {star.id}, level = {level},
                is_extra_level = {(level > FootballerLevelDataManager.LevelMax[star.rarity_id] ? 1 : 0)}
            where id = {GameStateManager.TeamData.Value!.goalKeeper}
            """);
        GameStateManager.RefreshClub(_ => GameStateManager.GotoScene(GameScene.SelfTraining));
        game.WaitFor("the page", () => Page?.SelectPlayer != null);
    }

    private MinigameTerms Choose(MINIGAME_TYPE kind)
    {
        game.Press(kind.ToString());
        if (kind == MINIGAME_TYPE.SHOOTING) game.PressKey(Engine.Key.Enter);
        return new(kind, IndividualTrainingDataManager.Get(Page.SelectPlayer!.level));
    }

    private MinigameRules Play(bool isGood)
    {
        game.WaitFor("the game", () => game.World.Find<Minigame>() is { CurrentMode: Minigame.Mode.Play });
        var minigame = game.World.Find<Minigame>()!;
        if (isGood) MinigamePlayer.Play(game, minigame);
        // An idle player does nothing but wait here until the game ends by itself.
        game.WaitFor("its end", () => minigame.Rules.IsOver);
        return minigame.Rules;
    }

    /// <summary>
    /// The condition also acts: at each look it presses OK on the result panel, until the game is
    /// free again. While there is no page, the pattern fails on null and the wait goes on.
    /// </summary>
    private void ReadResult() => game.WaitFor("the result", () =>
    {
        if (Page is not { Mode: SelfTrainingScene.PANEL_TYPE.RESULT }) return false;
        game.PressAny("C_COMMON_BUTTON_OK");
        return game.IsFree;
    });
}
