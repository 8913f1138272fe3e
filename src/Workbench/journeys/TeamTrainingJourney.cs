/*
 * Drives the training page through a GameClient and checks that the numbers it shows survive
 * saves, lost connections, restarts and the end of a campaign. The journeys share one course: open
 * the page, Choose a training, repeat Step, then compare the state before and after the
 * disturbance. Steps can gather on the page before they are sent, and StepUntilWaiting brings a
 * journey to such a moment. ComeBack returns the client to go on with, so TrainToTheTarget hands
 * one back and its callers must take it over.
 */
using Zel.Club;
using Zel.Footballers;
using static Zel.TrainingTeamState;

namespace Zel.Workbench.Journeys;

internal static class TeamTrainingJourney
{
    private const string Level = "Training", Train = "StartTrainingButton", Match = "StartGameButton";
    private const string Begin = "begin_tactical_training_transaction", Save = "save_tactical_training_state";

    private static UserData Club => GameStateManager.UserData.Value!;
    private static Dictionary<int, TrainingTeamState> States => GameStateManager.TrainingTeamState.Value!;
    private static TrainingScene Scene => Engine.World.Current.Find<TrainingScene>()!;

    /// <summary>A new club masters what its first rank requires, and so opens the second.</summary>
    [Journey(IsNewcomer = true)]
    private static void Mastering(GameClient game)
    {
        game.Open(Level);
        game.Picture("first visit");
        var ranks = TacticalTrainingDataManager.AllData.ToLookup(training => training.rank_id, training => training.id);
        // The list is fixed here, before the loop turns these trainings into mastered ones; a
        // query evaluated later would lose them. Those mastered already are left out.
        int[] required =
            [.. ranks[1].Where(id => TacticalTrainingDataManager.Get(id).is_required != 0 && States[id].status != Status.Master)];
        foreach (var id in required)
        {
            game.Expect(ranks[2].All(next => States[next].status == Status.Lock), "the second rank to be locked still");
            game = TrainToTheTarget(game, id);
            var gifts = Club.user_box_cnt;
            if (id == required[0]) game.Picture("match due");
            PlayTheMatch(game, isPictured: id == required[0]);
            game.Expect(States[id].status == Status.Master && game.CanPress(Train), "a mastered training that can still be held");
            game.Expect(Club.user_box_cnt >= gifts + TacticalTrainingRewardDataManager.Get(id).Length, "the rewards in the in-box");
        }
        game.Picture("mastered");
        game.Expect(ranks[2].All(next => States[next].status == Status.Unlock), "the second rank to be open");

        Choose(game, ranks[3].First());
        game.Picture("locked");
        game.Expect(!game.CanPress(Train) && !game.CanPress(Match), "no button for a locked training");
        Choose(game, ranks[5].First());
        game.Picture("secret");
        game.Expect(!game.Shows(TacticalTrainingDataManager.Get(ranks[5].First()).name), "a secret training to keep its name");

        game = game.ComeBack(TimeSpan.FromMinutes(1));
        game.Open("Team");
        game.Click<LabelButton>(button => button.Text == TextDataManager.Change("C_TEAM_TAB_FORMATION"));
        game.Rest();
        game.Expect(game.Shows(TacticalTrainingDataManager.Get(required[^1]).name), "the new formation on the team screen");
    }

    /// <summary>The line breaks at each of a batch's requests, and the window is closed on steps; all with twice the experience.</summary>
    [Journey(At = "Saturday 12:00", IsNewcomer = true)]
    private static void StepsAreKept(GameClient game)
    {
        game.Open(Level);
        game.Expect(game.Shows("x2"), "the campaign's mark");
        var (first, other) = (Scene.teamSelectTrainingMenu, TacticalTrainingDataManager.AllData[1].id);
        Choose(game, other);

        // The save arrives and its answer is lost, as the player turns to another training.
        var shown = StepUntilWaiting(game);
        game.Picture("gains", atRest: false);
        // One answer still gets through, that to the beginning, so it is the save whose answer is
        // lost.
        game.Wire.BreakAfter = 1;
        // The lost answer must hold the old selection, so waiting for the new one would fail.
        Choose(game, first, isExpected: false);
        game.CloseDialog();
        game.Wire.BreakAfter = null;
        game.Expect(Scene.teamSelectTrainingMenu == other && Numbers.Now == shown, "the training and its steps to stay");
        var calls = game.Wire.Calls.Count;
        game.Press(Train);
        ReadReports(game);
        // A lone save among the new calls shows that the batch is not begun a second time, and
        // equal numbers show that the press added no step of its own.
        game.Expect(game.Wire.Calls[calls..] is [Save] && Numbers.Now == shown, "the press to send the same steps again, and no more");

        // As he leaves, first the line is dead, then the answer to the beginning is lost.
        shown = StepUntilWaiting(game);
        // Both passes break before any answer, so the beginning stays the last request tried and
        // no save follows it. Only the first pass has the line dead as well.
        foreach (var isDead in (bool[])[true, false])
        {
            (game.Wire.IsDead, game.Wire.BreakAfter) = (isDead, 0);
            GameStateManager.GotoSceneFromMenuBar(GameScene.Top);
            game.CloseDialog();
            game.Expect(game.World.Level == Level && game.Wire.Calls[^1] == Begin, "the page to stay while its steps are not saved");
        }
        game.Wire.BreakAfter = null;
        GameStateManager.GotoSceneFromMenuBar(GameScene.Top);
        game.WaitFor("the top page", () => game.World.Level == "Top" && game.IsFree);
        game.Expect(Numbers.Now == shown, "the server's numbers to be those that were shown");

        game.Open(Level);
        shown = StepUntilWaiting(game);
        game = game.ComeBack(TimeSpan.Zero);
        game.SignIn();
        game.Expect(Numbers.Now == shown, $"the steps to outlast the closed window: {shown}, not {Numbers.Now}");
    }

    /// <summary>The page stays open with its steps while the double experience ends.</summary>
    [Journey(At = "Sunday 23:50", IsNewcomer = true, IsPlayedOnce = true)]
    private static void StepsOfACampaign(GameClient game)
    {
        game.Open(Level);
        Choose(game, TacticalTrainingDataManager.AllData[1].id);
        var shown = StepUntilWaiting(game);
        // The end is in server time and has to be turned into the device's. Stopping five seconds
        // short of it puts the wait for the save at the edge of the campaign.
        game.LeapTo(ServerTime.ToDevice(Growth.FindCampaign()!.end_at) - TimeSpan.FromSeconds(5));
        game.WaitFor("the save", () => !Scene.HasUnsentSteps);
        game.Leap(TimeSpan.FromMinutes(2));
        GameStateManager.GotoSceneFromMenuBar(GameScene.Top);
        game.WaitFor("the top page", () => game.World.Level == "Top" && game.IsFree);
        game.Expect(Numbers.Now.Experience == shown.Experience, $"{shown.Experience} of experience, not {Numbers.Now.Experience}");
    }

    /// <summary>In a big squad nearly every step raises somebody, so the next press finds a save on its way.</summary>
    [Journey]
    private static void QuickPresses(GameClient game)
    {
        game.Open(Level);
        // The cheapest training allows the most presses. At least one must be mastered, for MinBy
        // gives null on an empty sequence.
        var training = TacticalTrainingDataManager.AllData
            .Where(one => States[one.id].status == Status.Master).MinBy(one => one.training_point)!;
        Choose(game, training.id);
        var button = game.World.Touches.PixelOf(Scene.Detail.teamButtonStartTraining.Object)!.Value;
        foreach (var press in (Action[])[() => game.Tap(button), () => game.PressKey(Engine.Key.Enter)])
        {
            var (stamina, presses) = (Club.training_point, 0);
            for (; !game.IsWaiting; presses++)
            {
                game.Press(Train);
                game.Step();
            }
            press();
            ReadReports(game);
            // With 100 of stamina, a cost of 5 and three presses, 85 must be left; 80 would mean
            // that the extra press was charged.
            game.Expect(Club.training_point == stamina - presses * training.training_point, "a press during the save to cost nothing");
        }
    }

    /// <summary>
    /// Steps until the match can be played and the stamina still covers one more step. With a cost
    /// of 10 and 7 left it goes away for four hours even if the match is open. The caller must go
    /// on with the returned client, as a break may have replaced it.
    /// </summary>
    public static GameClient TrainToTheTarget(GameClient game, int id)
    {
        var cost = TacticalTrainingDataManager.Get(id).training_point;
        for (Choose(game, id); Club.training_point < cost || !game.CanPress(Match);)
        {
            if (Club.training_point >= cost)
            {
                Step(game);
                continue;
            }

            // The stamina may have run out before the first step of this training.
            var last = Club.tactical_training_id;
            game = game.ComeBack(TimeSpan.FromHours(4));
            game.Open(Level);
            // The page opens on the club's last training, which need not be id, so id is chosen
            // once more below.
            game.Expect(Scene.teamSelectTrainingMenu == last, "the training that was held last");
            Choose(game, id);
        }
        return game;
    }

    /// <summary>One press. If that has it saved, the server must agree with everything that did not rise a level.</summary>
    private static void Step(GameClient game)
    {
        var money = Club.game_point;
        game.WaitFor("the button", () => game.PressAny(Train));
        game.WaitFor("the press to be a step", () => Club.game_point > money);
        // Taken once the step shows and before the reports are read. The checks below rely on a
        // save putting new objects behind the properties, for club and squad are references and
        // not copies.
        var (club, squad, states) = (Club, GameStateManager.OwnedFootballerData.Value!, Numbers.Now.Progress);
        if (!game.IsFree) ReadReports(game);

        game.Expect((Club.game_point, Numbers.Now.Progress) == (club.game_point, states), "the money and the progress that were shown");
        game.Expect(
            Club.level > club.level || (Club.level_supporter_cnt, Club.training_point) == (club.level_supporter_cnt, club.training_point),
            "the supporters and the stamina that were shown");
        // Each man is judged by himself, so one who rises excuses nobody else. A man missing from
        // the earlier squad would throw here.
        game.Expect(
            GameStateManager.OwnedFootballerData.Value!.Values.All(
                man => man.level > squad[man.id].level || man.level_experience == squad[man.id].level_experience),
            "the experience that was shown");
    }

    /// <summary>
    /// Makes at least one step and stops at the first that leaves something unsent. The numbers
    /// returned therefore include steps whose save is still to come.
    /// </summary>
    private static Numbers StepUntilWaiting(GameClient game)
    {
        do Step(game);
        while (!Scene.HasUnsentSteps);
        return Numbers.Now;
    }

    /// <summary>Plays the match of a training up to its result, staged for the club.</summary>
    public static void PlayStaged(GameClient game)
    {
        game.Press(Match);
        game.WaitFor("the question", () => game.Dialog != null);
        game.PressKey(Engine.Key.Enter);
        TeamJourney.WaitForTheScreen(game);
        // The match has to exist by now, hence the wait for the screen, and the flag has to be set
        // before the halves are played.
        TeamManager.Instance!.game!.isYaocho = true;
        LeagueJourney.PlayHalves(game);
    }

    private static void PlayTheMatch(GameClient game, bool isPictured)
    {
        PlayStaged(game);
        game.WaitFor("the formation's report", () => game.Dialog != null || game.World.Find<ImageScreenForLevelUp>() != null);
        if (isPictured) game.Picture("first report");
        LeagueJourney.ReadReports(game);
        game.PressKey(Engine.Key.Escape);
        game.WaitFor("the trainings", () => game.World.Find<TrainingScene>() != null);
        game.Rest();
    }

    public static void Choose(GameClient game, int id, bool isExpected = true)
    {
        var list = Scene.teamListMenu.Pane.List;
        // The position in dataList serves as the position in the list, so both must keep one
        // order. The id must be present, for FindIndex gives -1 otherwise.
        list.ScrollToItem(list.GetItem(Array.FindIndex(Scene.teamListMenu.dataList, training => training.id == id)));
        game.Click<ListRow>(row => Equals(row.Data, id));
        if (isExpected) game.WaitFor("the chosen training", () => Scene.teamSelectTrainingMenu == id && game.IsFree);
    }

    private static void ReadReports(GameClient game) => game.WaitFor("the end of the reports", () =>
    {
        // WaitFor asks repeatedly: an open report gets an Enter and a false, so several in a row
        // are read one by one until none is left and the game is free.
        if (game.World.Find<LevelUpReport>() == null) return game.IsFree;
        game.PressKey(Engine.Key.Enter);
        return false;
    });

    /// <summary>What steps change, while nobody rises a level.</summary>
    private sealed record Numbers(long Money, int Stamina, int Supporters, int Progress, long Experience)
    {
        /// <summary>
        /// Compared as a record, so all five must match. The experience is summed as long because a
        /// squad's values might overflow an int.
        /// </summary>
        public static Numbers Now => new(
            Club.game_point, Club.training_point, Club.level_supporter_cnt, States.Values.Sum(state => state.supporter_cnt),
            GameStateManager.OwnedFootballerData.Value!.Values.Sum(man => (long)man.level_experience));
    }
}
