/*
 * Plays a simulated player's trainings and matches by steering the game's own screens through a
 * GameClient. The public methods are single chores: they go to a scene, look whether there is
 * something to play and enough points or stamina for it, and press the buttons a person would.
 * Cups run through the private PlayCup, which puts the line-up to IsAdmitted first. Other matches,
 * apart from the live one, go through PlayMatch. Both ways end in FinishMatch, which waits for the
 * match to end and then lets its three minutes pass on the clock. The constants limit how much he
 * does in one visit.
 */
using Zel.Competitions;
using Zel.Engine;
using Zel.Footballers;
using Zel.Workbench.Journeys;
using static Zel.TrainingTeamState;
using static Zel.Workbench.Journeys.ItemSteps;

namespace Zel.Workbench;

/// <summary>The diligent player on the pitch. Stamina limits him, and the half hour that he has.</summary>
internal static class Fixtures
{
    private const string Play = "C_LEAGUE_BUTTON_PLAY";
    private const int MostSteps = 20, MostLeagueMatches = 5, MostCupMatches = 2, MatchDrink = 2;

    /// <summary>What a match takes a person, with some of its scenes. Stamina comes back meanwhile.</summary>
    private static readonly TimeSpan matchTime = TimeSpan.FromMinutes(3);

    /// <summary>He works on what opens the next rank, and tries the match of a training once a day.</summary>
    public static void Train(GameClient game)
    {
        game.Visit(GameScene.Training);
        // The inner loop does the counting, so the 20 steps are shared by all trainings of this
        // visit and not granted to each.
        for (var steps = 0; steps < MostSteps;)
        {
            var states = GameStateManager.TrainingTeamState.Value!;
            // False sorts before true, so trainings not yet mastered come first, and among those
            // the higher is_required wins: (false, -1) comes before (false, 0), and both before
            // (true, -1).
            var training = TacticalTrainingDataManager.AllData.Where(one => states[one.id].status != Status.Lock)
                .MinBy(one => (states[one.id].status == Status.Master, -one.is_required))!;
            TeamTrainingJourney.Choose(game, training.id);
            for (; steps < MostSteps && !game.CanPress("StartGameButton"); steps++)
            {
                if (Own.training_point < training.training_point) return;
                game.Press("StartTrainingButton");
                game.CarryOn();
            }
            // The inner loop also ends when the steps run out, so the button has to be tested
            // again before the match is played.
            if (!game.CanPress("StartGameButton") || Own.training_point < training.training_point) return;
            PlayMatch(game, "StartGameButton");
            // The state is asked for anew, as states was taken before the match. A match that does
            // not bring mastery ends the chore, which keeps him from repeating it the same day.
            if (GameStateManager.TrainingTeamState.Value![training.id].status != Status.Master) return;
        }
    }

    public static void TrainOneMan(GameClient game)
    {
        game.Visit(GameScene.SelfTraining);
        // Click needs a row that fits, so he looks first for one that can both grow and be
        // reached, and leaves without a failure if there is none.
        if (!game.World.FindAll<ListRow>().Any(row => CanGrow(row) && game.World.Touches.CanReach(row))) return;
        game.Click<ListRow>(CanGrow);
        game.Press(nameof(MINIGAME_TYPE.LIFTING));
        game.Press("C_SELFTRAINING_BUTTON_START");
        game.WaitFor("the game", () => game.World.Find<MinigameMain>() != null);
        MinigamePlayer.Play(game, game.World.Find<MinigameMain>()!);
        game.CarryOn("the result", () => game.CanPress("C_SELFTRAINING_BUTTON_END"));

        static bool CanGrow(ListRow row) =>
            row.Get<MemberListItem>() is { } item && Squad[item.FootballerID].level < Squad[item.FootballerID].levelMax;
    }

    public static void PlayLeague(GameClient game)
    {
        // Cost and league are read again before each match, so a change of league between two
        // matches is taken into account. No drink is opened for the league: when stamina is short,
        // the loop simply ends.
        for (var played = 0; played < MostLeagueMatches && CanAfford(LeagueDataManager.Get(Own.league_id).match_point_cost); played++)
        {
            game.Visit(GameScene.League);
            PlayMatch(game, Play);
        }
    }

    public static void PlayCup(GameClient game) => PlayCup(game, GameScene.RepresentationGame, CupSeries.Day);

    /// <summary>He offers his men with the fewest stars, and stays at home if the rules ask for others.</summary>
    public static void SignUpForTheWeekend(GameClient game)
    {
        game.Visit(GameScene.RepresentationGame);
        if (!game.PressAny("C_CUP_DECK_SIGN_UP_BUTTON")) return;
        TeamJourney.WaitForTheScreen(game);
        TeamJourney.LineUpModestMen(game);
        game.Press("C_CUP_DECK_SIGN_UP");
        game.CarryOn();
        LeaveLineUp(game);
    }

    public static void PlayNightCup(GameClient game) => PlayCup(game, GameScene.NightRepresentationGame, CupSeries.Night);

    public static void MeetLegends(GameClient game)
    {
        game.Visit(GameScene.Legend);
        // He turns at most two views further, and stops earlier when there is no next one.
        for (var view = 0; view < 2 && game.CanPress(LegendMatches.Next); view++)
        {
            game.Press(LegendMatches.Next);
            game.CarryOn();
        }
        if (game.CanPress(Play)) PlayMatch(game, Play);
    }

    public static void PlayFriendly(GameClient game)
    {
        // Stamina comes before the visit, because HasStamina may lead him away to the inventory.
        if (!HasStamina(game, FriendMatchDataManager.AllData[0].match_point_cost)) return;
        game.Visit(GameScene.FriendMatchList);
        game.Click("VISIT");
        PlayMatch(game, "C_FRIEND_BUTTON_KICK_OFF");
    }

    public static void PlayLive(GameClient game)
    {
        game.Visit(GameScene.RealtimeMatch);
        if (!GameStateManager.IsRealtimeMatchDeckSignUp()) LiveJourney.SignUp(game);
        new LivePlayer(game, () => game.PressAny("C_LIVE_QUICK")) { IsStaged = false }.PlayToEnd();
    }

    private static void PlayCup(GameClient game, GameScene scene, CupSeries series)
    {
        for (var played = 0; played < MostCupMatches; played++)
        {
            Arrive();
            if (!CupJourney.CanGoOn || series.Situation is not { Current.Row: var round } situation) return;
            if (situation.Standing.MatchStateIn(situation.Current) == CupStanding.MATCH_STATE.MATCH_OVER) return;
            if (!HasStamina(game, round.match_point_cost)) return;
            // HasStamina may have left for the inventory, so he returns to the cup before he
            // presses anything. If he is still there, Visit loads nothing again.
            Arrive();
            while (!game.CanPress(Play))
            {
                if (!CupJourney.CanGoOn) return;
                game.Press(CupJourney.Next);
                game.CarryOn();
            }
            game.GoToLineUp(Play);
            if (!IsAdmitted(game)) return;
            FinishMatch(game, scene.GetLabel());
        }

        void Arrive()
        {
            game.Visit(scene);
            game.CarryOn("the cup", () => game.World.Find<RepresentationGameScene>() is { IsLocked: false });
        }
    }

    /// <summary>Kicks off. He leaves a cup whose conditions his usual eleven does not meet.</summary>
    private static bool IsAdmitted(GameClient game)
    {
        TeamJourney.WaitForTheScreen(game);
        game.Press("C_GAME_LABEL_START");
        game.WaitFor("the kick-off", () => game.Dialog != null || game.World.Level != "Team");
        // Only a dialog of another kind than System counts as a refusal. A System dialog passes as
        // admitted, and the CarryOn in FinishMatch then reports it as an error.
        if (game.World.Find<SystemDialog>() is null or { CallType: DialogManager.CallType.System }) return true;
        game.CloseDialog();
        LeaveLineUp(game);
        return false;
    }

    private static void LeaveLineUp(GameClient game)
    {
        game.Click("Bar/Return Button");
        // The condition acts as well as asks: as long as there is a Yes to press it presses it and
        // waits on, and only then does the level count.
        game.WaitFor("the way back", () => !game.PressAny(Yes) && game.World.Level != "Team");
    }

    private static void PlayMatch(GameClient game, string button)
    {
        // The level must be noted before the line-up opens, since that changes it to "Team" and
        // FinishMatch waits for the return to this one.
        var level = game.World.Level;
        game.GoToLineUp(button);
        FinishMatch(game, level);
    }

    /// <summary>Nothing is staged for him.</summary>
    private static void FinishMatch(GameClient game, string level)
    {
        // CarryOn does more than wait here: it also kicks off, skips scenes and closes results.
        // The top page is accepted too, for matches that do not lead back to where they began.
        game.CarryOn("the end of the match", () => game.World.Level == level || game.World.Level == "Top");
        game.Leap(matchTime);
        game.CarryOn();
    }

    /// <summary>
    /// The cost goes in as a negative change, so a match for 5 asks about -5. HasStamina may ask
    /// twice in a row, which relies on a test booking nothing.
    /// </summary>
    private static bool CanAfford(int cost) => GameStateManager.UserDataAddCostMatch(-cost, test: true);

    /// <summary>He opens a drink if he must and has one.</summary>
    private static bool HasStamina(GameClient game, int cost)
    {
        // With enough stamina, or without a drink, the answer is settled here and he stays on his
        // screen. One drink may still be too little, hence the same question at the end.
        if (CanAfford(cost) || Held(MatchDrink) == 0) return CanAfford(cost);
        game.Visit(GameScene.Inventory);
        game.OpenItem(MatchDrink);
        game.Press(Use);
        game.CloseDialog();
        game.Press(Another);
        return CanAfford(cost);
    }
}
