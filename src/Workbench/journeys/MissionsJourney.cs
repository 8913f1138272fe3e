/*
 * Takes a new club through the mission board and checks that each clear is shown once, with its
 * own awards. Jump goes from the board to a mission's screen, the journey does there what is
 * asked, and Watch waits for the board to come back and counts the award dialogs that Read closes.
 * The missions are not done in the order of their numbers: the third is cleared by the founding,
 * the fifth during a match played for the seventh, and the ninth by coming back days later. Some
 * steps return another client, and only that one may be used from then on.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;

namespace Zel.Workbench.Journeys;

/// <summary>The first week: nine missions, each reached from the board and done on its own screen.</summary>
internal static class MissionsJourney
{
    private const string Ok = "C_COMMON_BUTTON_OK", Go = "C_TUTORIAL2_BUTTON_GO";

    /// <summary>
    /// Looked up at each use, so that it follows the data of the present session through restarts.
    /// </summary>
    private static UserData Club => GameStateManager.UserData.Value!;
    private static Tutorial2Scene? Board => World.Current.Find<Tutorial2Scene>();

    /// <summary>
    /// The weekday matters: three days after this Wednesday is the Saturday whose notices are
    /// awaited near the end.
    /// </summary>
    [Journey(IsNewcomer = true, IsPlayedOnce = true, At = "Wednesday 05:00")]
    private static void NineMissions(GameClient game)
    {
        game.Arrive();
        game.FoundClub();
        game.ReadNotices(until: () => MissionBoard.IsOpen);

        // The start's save is sent until it arrives.
        game.Wire.IsDead = true;
        game.WaitFor("the greeting", () => Board!.Prompt.IsWaiting);
        game.PressKey(Key.Escape);
        game.WaitFor("a word about the line", () => game.Dialog != null);
        game.CloseDialog();
        game.MendLine();
        new Pupil(game).Follow("the board", () => Board!.isNormal);
        game.Click("Panel 3");
        game.Picture("cleared by the founding");
        game.Expect(game.Shows("1 / 9") && !game.CanPress(Go), "one mission cleared, with nowhere to go");
        game.PressKey(Key.Escape);
        game.PressKey(Key.Escape);
        // Only the way to the screen is tried here. The ninth mission is cleared by the return
        // after three days.
        Jump(game, 9, "Top");

        Jump(game, 1, "Gachapon");
        DrawsJourney.Choose(game, "GachListItem1");
        game.Press("Button_Start");
        DrawsJourney.Skip(game);
        Watch(game, 1, isPictured: true);

        // Killed between the clear and its show.
        Jump(game, 8, "FriendList");
        game.CloseDialog();
        FriendsJourney.Turn(game, "FRIENDS");
        game.Press("C_FRIEND_LABEL_BUTTON_INVITED_ACCEPT");
        game.CloseDialog();
        game.Click("GREETING_SKIP");
        new Pupil(game).Follow("the clear", () => MissionBoard.IsOpen);
        // Counted after the clear but before its show. The same number after the restart proves
        // that the show itself pays nothing out and that the kill has cost nothing.
        var gifts = Club.user_box_cnt;
        game = game.Restart();
        game.Arrive();
        game.ReadNotices(until: () => MissionBoard.IsOpen);
        Watch(game, 8);
        game.ReadNotices();
        game.Expect(Club.user_box_cnt == gifts, "no award lost or doubled");

        // Pairs of a mission and the formation it asks for: mission 2 wants formation 3, mission 6
        // wants formation 4. The first training with that formation must already be chosen on the
        // page.
        foreach (var (mission, formation) in new[] { (2, 3), (6, 4) })
        {
            // The second time from the board over the result of the first.
            Jump(game, mission, "Training");
            var training = TacticalTrainingDataManager.AllData.First(one => one.formation_id == formation);
            var page = game.World.Find<TrainingScene>();
            game.Expect(page?.teamSelectTrainingMenu == training.id, "the training that the mission asks for");
            game = TeamTrainingJourney.TrainToTheTarget(game, training.id);
            TeamTrainingJourney.PlayStaged(game);
            // Leaves the board open, so that the next Jump starts from it and skips the menu.
            Watch(game, mission, closes: false);
        }

        // Straight from the result of a match.
        Jump(game, 5, "Team");
        TeamJourney.WaitForTheScreen(game);
        TeamJourney.CloseDialogs(game);
        game.PressKey(Key.Escape);
        game.WaitFor("the way back", () => game.World.Level != "Team" && game.IsFree);

        // From a deck it leads there as well, and not back to the deck's competition.
        GameStateManager.IsLegendDeck = true;
        game.Enter("Team");
        TeamJourney.WaitForTheScreen(game);
        // Opens the board above the deck without the menu; Jump then finds it open and goes on
        // from there.
        MissionBoard.StartScene();
        Jump(game, 4, "SelfTraining");
        game.Press(nameof(MINIGAME_TYPE.LIFTING));
        game.Press("C_SELFTRAINING_BUTTON_START");
        game.WaitFor("the game", () => game.World.Find<MinigameMain>() != null);
        MinigamePlayer.Play(game, game.World.Find<MinigameMain>()!, null);
        Watch(game, 4);

        Jump(game, 7, "League");
        // One match serves two missions: the point given at half-time clears the fifth, whose show
        // has to wait until the match is over. The seventh is shown only after the second match.
        LeagueJourney.PlayStagedMatch(game, atHalfTime: () => AssignPoint(game));
        Watch(game, 5);
        LeagueJourney.ReadReports(game);
        LeagueJourney.LeaveResult(game);
        LeagueJourney.PlayStagedMatch(game);
        Watch(game, 7);

        game = game.ComeBack(TimeSpan.FromDays(3));
        game.Arrive();
        game.ReadNotices(until: () => MissionBoard.IsOpen);
        // Read is called without Watch, since the awards for all nine follow those of the last
        // mission in the same show and the count is the sum of both.
        var told = Read(game, isPictured: true);
        game.Expect(told.Count == AwardsOf(9) + AwardsOf(MissionBoard.Completion), "the awards of the last mission and of all nine");
        game.WaitFor("the notices of a Saturday", () => !game.IsFree || game.IsCovered);
        game.ReadNotices();
        game = game.Restart();
        game.SignIn();
        // Nine bits, one for each mission, all set: every clear has been shown.
        game.Expect(Club.tutorial2 is { progress: Tutorial2State.PROGRESS.END, effect_status: 0b1_1111_1111 }, "a board that is over");
        game.Expect(!game.Shows(TextDataManager.Change("C_MENUBAR_LABEL_TUTORIAL2")), "no way to it any more");
    }

    /// <summary>In the middle of a match, which is not to be left for it.</summary>
    private static void AssignPoint(GameClient game)
    {
        // Takes the player with the most points to give, so that a plus button is enabled if
        // anyone has one.
        TeamProfiles.Open(TeamManager.Instance!, TeamManager.Instance!.playerTeam.fieldPlayers.MaxBy(man => man.AllocatablePt)!);
        game.Click<LabelButton>(button => button.Kind == ButtonKind.Primary);
        game.Click<LabelButton>(button => button is { Icon: "plus", controlIsEnabled: true });
        game.Press(Ok);
        game.Picture("point at half-time");
        // The clear is noted at once, but its show is held back; Watch sees it after the match.
        game.Expect(Club.tutorial2.GetState(5) && !MissionBoard.IsOpen, "a mission cleared, and no board above the match");
        game.PressKey(Key.Escape);
    }

    /// <summary>
    /// The number of dialogs to expect, as the board tells each award in one of its own.
    /// </summary>
    private static int AwardsOf(int mission) => Tutorial2AwardsDataManager.GetAwards(mission).Count();

    private static void Jump(GameClient game, int mission, string level)
    {
        if (!MissionBoard.IsOpen) game.Click<MenuItem>(item => item.Scene == GameScene.Tutorial2);
        game.WaitFor("the board", () => Board is { isNormal: true });
        game.Click($"Panel {mission}");
        if (mission == 1) game.Picture("mission");
        game.Press(Go);
        // The level alone would not do: where the board lies above the very screen it leads to,
        // that already matches before the board has closed.
        game.WaitFor($"the screen of mission {mission}", () => game.World.Level == level && !MissionBoard.IsOpen);
        game.Rest();
    }

    private static void Watch(GameClient game, int mission, bool isPictured = false, bool closes = true)
    {
        new Pupil(game).Follow($"the clear of mission {mission}", () => MissionBoard.IsOpen);
        // Equal counts also show that no award of another mission was told along with these.
        game.Expect(Read(game, isPictured).Count == AwardsOf(mission), $"the awards of mission {mission} alone");
        game.Expect(Club.tutorial2.GetEffectState(mission) && !Board!.Panels.IsCovered(mission), "its panel gone");
        if (isPictured) game.Picture("board after a clear");
        if (closes) game.PressKey(Key.Escape);
    }

    /// <summary>Lets the board play until it is free or gone.</summary>
    /// <returns>what its dialogs said</returns>
    private static List<string> Read(GameClient game, bool isPictured)
    {
        var told = new List<string>();
        game.WaitFor("the end of the show", () =>
        {
            // Ends when the board is gone as well as when it is back to normal, so a show that has
            // already finished gives an empty list.
            if (Board is not { isNormal: false } board) return true;
            if (isPictured && (game.Dialog != null || board.Prompt.IsWaiting)) game.Picture("clear");
            // One step for each look: a dialog is closed and its words are kept, while a prompt is
            // only tapped on and does not count.
            if (game.Dialog != null) told.Add(game.CloseDialog());
            else if (board.Prompt.IsWaiting) game.Tap();
            return false;
        });
        return told;
    }
}
