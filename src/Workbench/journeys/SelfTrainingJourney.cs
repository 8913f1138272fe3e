/*
 * Trains footballers in the two mini-games and checks what they gain and what the club pays. The
 * first journey goes from choice to spent points on a good line; the second breaks each request,
 * leaves a game halfway and comes back to it. MinigamePlayer plays the games, while the helpers
 * here wait for a game, take pictures at set moments and read the result. Values are noted before
 * each step that may change them, and men are found again by id, since clients are replaced on the
 * way.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;

namespace Zel.Workbench.Journeys;

internal static class SelfTrainingJourney
{
    private const string Level = "SelfTraining", Start = "C_SELFTRAINING_BUTTON_START", Done = "C_SELFTRAINING_BUTTON_END";
    private const string Shooting = nameof(MINIGAME_TYPE.SHOOTING), Lifting = nameof(MINIGAME_TYPE.LIFTING);

    /// <summary>
    /// Looked up in the current world at each use, so it follows a restart. It is null while the
    /// training page isn't there.
    /// </summary>
    private static SelfTrainingScene Page => World.Current.Find<SelfTrainingScene>()!;
    private static OwnedFootballerData Trainee => Page.SelectPlayer!;
    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>A young starter plays both games, rises, and spends his points.</summary>
    [Journey]
    private static void BothGames(GameClient game)
    {
        game.Open(Level);
        game.Picture("choice");
        // Rows without a footballer are passed over. A low level is wanted because the shooting
        // must raise it by one at least.
        game.Click<ListRow>(row => row.Get<MemberListItem>() is { } item && Find(item.FootballerID).level < 10);
        var (id, level) = (Trainee.id, Trainee.level);
        game.Press(Shooting);
        game.Press("VK_TRAINING_CHANGE_BUTTON");
        game.Picture("stake");
        game.PressKey(Engine.Key.Enter);
        game.Picture("help");
        game.Press(Start);
        Shoot(game);
        game.WaitFor("the report", () => game.Dialog != null);
        game.Picture("report");
        ReadResult(game);
        game.Picture("result");
        // A higher level on another man would prove nothing, so the id is checked with it.
        game.Expect(Trainee.id == id && Trainee.level > level, "the same man, some levels higher");

        game.Press(Done);
        game.Press(Lifting);
        game.Press(Start);
        Lift(game);
        ReadResult(game);
        game.Picture("result of lifting");
        game.Expect(game.World.TargetFrameRate == SaveDataManager.Data.frame_rate, "the player's own frame rate");

        game.Press(Done);
        // Noted after both games and before the points are spent. Each point must add one to his
        // total: 300 and 5 points make 305 after the restart.
        var (power, teamPower, points) = (Trainee.GetTotal(), LineUpPower.GetTeamTotal(), Trainee.bonus_point);
        game.Click<LabelButton>(button => button.Object.GetInParents<MemberListItem>()?.FootballerID == id);
        game.Click<LabelButton>(button => button.Kind == ButtonKind.Primary);
        // One click for each point, on a plus that is still enabled. The points may thus go to
        // different abilities, which leaves the sum the same.
        for (var point = 0; point < points; point++) game.Click<LabelButton>(button => button is { Icon: "plus", controlIsEnabled: true });
        game.Press("C_COMMON_BUTTON_OK");
        game.Picture("profile");
        game.PressKey(Engine.Key.Escape);
        game.Picture("points spent");
        // Single also fails if he is listed twice.
        var his = game.World.FindAll<MemberListItem>().Single(row => row.FootballerID == id).Object;
        game.Expect(!his.GetInChildren<PlayerInformationButton>()!.HasPoints && game.Shows("Points 0"), "no points left");

        // The new client has to read everything again, so the check below sees what was saved and
        // not what was merely shown.
        game = game.ComeBack(TimeSpan.FromMinutes(1));
        game.SignIn();
        game.Expect(Find(id).GetTotal() == power + points && LineUpPower.GetTeamTotal() > teamPower, "a stronger man and team");
    }

    /// <summary>A reserve of the last page trains on a day of double experience, and every request fails once or twice.</summary>
    [Journey(At = "Saturday 12:00")]
    private static void GamesOnABadLine(GameClient game)
    {
        game.Open(Level);
        game.Click<LabelButton>(button => button.Text == TextDataManager.Change("C_TEAM_TAB_RESERVES"));
        game.Click<LabelButton>(button => button.Icon == "chevron-right" && button.Object.GetInParents<PagerBar>() != null);
        game.Click<ListRow>(number: 2);
        game.Picture("reserve");
        // Noted before the start, which takes the price.
        var (id, experience, money, stamina) = (Trainee.id, Trainee.experience, Club.game_point, Club.training_point);
        // Built from his level before the game, since the experience gained may change the level
        // and with it the terms.
        var terms = new MinigameTerms(MINIGAME_TYPE.LIFTING, IndividualTrainingDataManager.Get(Trainee.level));
        game.Press(Lifting);
        game.Picture("help of lifting");
        // The first of three requests to fail. Each time the next one is named before the dialog
        // is closed, because closing it tries again: begin fails, then passes while start fails,
        // then start passes and save is left waiting for the end of the game.
        game.Wire.BreakAt = "begin_individual_training_transaction";
        game.Press(Start);
        foreach (var next in (string[])["start_individual_training", "save_individual_training"])
        {
            game.WaitFor("a word about the line", () => game.Dialog != null);
            game.Wire.BreakAt = next;
            game.CloseDialog();
        }
        var lifting = WaitForGame<MinigameMain>(game);
        // Play stops at a score of 12, and with no more kicks the ball falls and ends the game.
        MinigamePlayer.Play(game, lifting, () => lifting.Rules.Score == 12);
        game.WaitFor("the fall", () => lifting.Rules.IsOver);
        game.Wire.IsDead = true;
        game.WaitFor("a word about the line", () => game.Dialog != null);
        // The line is back but BreakAt still names the save, so the next try fails too. Only once
        // it is cleared does the third go through.
        game.Wire.IsDead = false;
        game.CloseDialog();
        game.WaitFor("another word about the line", () => game.Dialog != null);
        game.Wire.BreakAt = null;
        game.CloseDialog();
        ReadResult(game);
        game.Picture("double experience");
        // A gain of 100 must read "100 x 2 = 200" and add 200 to his experience; 100 or 400 would
        // mean it was not doubled, or saved twice.
        var gain = terms.GetMiniGameExp(12);
        game.Expect(Trainee.id == id && game.Shows($"{gain} x 2 = {2 * gain}") && game.Shows("Page 2"), "his result, on his page");
        game.Expect(Trainee.experience == experience + 2 * gain, "the experience once, doubled once");
        game.Expect((Club.game_point, Club.training_point) == (money - terms.Money, stamina - terms.Stamina), "the price paid once");

        // The session ends in the middle of a game.
        game.Press("C_SELFTRAINING_BUTTON_RETRY");
        WaitForGame<MinigameMain>(game);
        // Read once the second game is running, so its price is already off. This balance is the
        // measure for the rest of the journey.
        money = Club.game_point;
        GameStateManager.GotoLogin();
        game.WaitForTitle();
        game.Expect(game.World.TargetFrameRate == SaveDataManager.Data.frame_rate, "the player's own frame rate");
        game = game.ComeBack(TimeSpan.FromSeconds(1));
        game.Arrive();
        var isTold = false;
        game.ReadNotices(() =>
        {
            // Other notices may come first and are passed over; isTold is set only by the one
            // about the game.
            if (!game.IsAsked("C_SELFTRAINING_BROKEN_OFF_CREDITED")) return;
            game.Picture("broken off");
            isTold = true;
        });
        game.Expect(isTold, "what became of the game that was left");
        game.Expect(Find(id).experience == experience + 2 * gain && Club.game_point == money, "nothing from the game that was left");

        // It was paid already, and the club has nothing left.
        Club.game_point = Club.training_point = 0;
        game.Open(Level);
        Page.OnClickPanel(id, info: false);
        game.Press(Lifting);
        game.Picture("paid already");
        game.Press(Start);
        WaitForGame<MinigameMain>(game);
        // Compared with the balance noted during the game that was left, not with the zero put in
        // above. The club's money must have been set again, with no price taken off.
        game.Expect(Club.game_point == money, "nothing paid for it twice");
    }

    /// <summary>
    /// Throws when the club no longer has the man.
    /// </summary>
    private static OwnedFootballerData Find(long id) => GameStateManager.OwnedFootballerData.Value![id];

    private static void Shoot(GameClient game)
    {
        var shooting = WaitForGame<ShootingMinigameMain>(game);
        game.Wait(.5f);
        game.Picture("count-down", atRest: false);
        PictureWhen(game, shooting, "ball at the target", () => shooting.Rules.Score > 10 && MinigamePlayer.Aim(shooting.Rules) != null);
        PictureWhen(game, shooting, "shot", () => shooting.Rules.Ball is { Place.Z: > 1300 });
        PictureWhen(game, shooting, "in the net", () => shooting.Rules.Ball == null, later: .3f);
        // With no moment to wait for, the game is played to its end.
        PictureWhen(game, shooting, "time is up", null, later: 1);
    }

    private static void Lift(GameClient game)
    {
        var lifting = WaitForGame<MinigameMain>(game);
        // Stops just before the twelfth kick, so that the next picture can catch the kick itself.
        PictureWhen(game, lifting, "low enough", () => lifting.Rules is { Score: 11, CanKick: true });
        PictureWhen(game, lifting, "kick", () => lifting.Rules.Score == 12, later: .12f);
        PictureWhen(game, lifting, "passed", null, later: 1.6f);
        game.Expect(lifting.Rules.IsPassed, "lifting to be passed");
    }

    /// <summary>
    /// Plays until isSo holds, or to the end when it is null, and lets later seconds pass before
    /// the picture. The game goes on moving, so the picture can't wait for rest.
    /// </summary>
    private static void PictureWhen(GameClient game, Minigame minigame, string name, Func<bool>? isSo, float later = 0)
    {
        MinigamePlayer.Play(game, minigame, isSo);
        game.Wait(later);
        game.Picture(name, atRest: false);
    }

    private static T WaitForGame<T>(GameClient game) where T : Minigame
    {
        game.WaitFor("the game", () => game.World.Find<T>() != null);
        return game.World.Find<T>()!;
    }

    private static void ReadResult(GameClient game)
    {
        // A missing page doesn't match the pattern either, so this also waits while the page is
        // still loading. The dialogs are closed only once the result is up.
        game.WaitFor("the result", () => Page is { Mode: SelfTrainingScene.PANEL_TYPE.RESULT });
        TeamJourney.CloseDialogs(game);
    }
}
