/*
 * Leads new clubs through the lessons and the first helps, undisturbed at first and then with lost
 * answers, dead lines, kills and restarts. A Pupil follows the guidance until a condition holds;
 * the journey then checks the state, and a restarted client gets a new Pupil. Stumble and Walk
 * work as a pair: Walk makes a request go wrong when it first appears, and Stumble sends player
 * after player until nothing new turns up or the known road is covered. ExpectAllLearnt runs after
 * a restart, so it judges what was stored.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Home;
using Zel.Match;
using Zel.Network;
using Zel.Social;

namespace Zel.Workbench.Journeys;

/// <summary>The first ten minutes of a new player.</summary>
internal static class TutorialJourney
{
    /// <summary>So many entries wait in the in-box of a new club.</summary>
    private const int FirstGifts = 3;

    private enum Mishap
    {
        /// <summary>
        /// Walk breaks the line at the request but does not make it dead.
        /// </summary>
        AnswerLost,
        /// <summary>
        /// Walk makes the line dead as well, so the request does not arrive.
        /// </summary>
        RequestLost,
        /// <summary>
        /// Walk stops and returns false, and Stumble restarts the game for the same player.
        /// </summary>
        Killed,
    }

    private static UserData Club => GameStateManager.UserData.Value!;
    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    /// <summary>
    /// The newest man is the one with the highest id. Without a line-up the answer is false, and a
    /// place on the bench does not count.
    /// </summary>
    private static bool SigningPlays => GameStateManager.TeamData.Value is { } lineUp
        && lineUp.fieldPlayers.Append(lineUp.goalKeeper).Contains(Squad.Keys.Max());

    [Journey(IsNewcomer = true)]
    private static void FirstLessons(GameClient game)
    {
        game.ArriveAsPupil();
        var (pupil, men) = (new Pupil(game) { IsCurious = true }, Squad.Count);
        pupil.Follow("the match's end", () => Club.tutorial == TutorialState.TRAINING_FINISH);
        game.Expect(GameResult.result == GameResult.Result.WIN, "a win");
        // Noted at the match's end and compared after the restart below, so the remaining lessons
        // must leave these values alone and the stored ones must equal them.
        var learnt = Squad.Values.ToDictionary(man => man.id, man => (man.level, man.experience));
        pupil.Follow("the end of the lessons", () => pupil.IsThrough);
        game.Expect(game.World.Find<MenuStrip>()!.touchScroll && game.World.Find<Team>() is null, "a menu that scrolls, and no match left");
        game.ReadNotices(() => game.Picture("notice"), until: () => MissionBoard.IsOpen);
        pupil.Follow("the board", () => game.World.Find<Tutorial2Scene>()!.isNormal);
        game.Picture("board");
        game.PressKey(Key.Escape);
        game.Picture("top page");
        game.Expect(game.IsFree && game.CanPress("C_MENUBAR_LABEL_TUTORIAL2"), "the end of the notices, and a way to the board");

        game.Enter("Inbox");
        pupil.Follow("the board after the in-box", () => game.World.Find<Tutorial2Scene>() is { isNormal: true });
        game.PressKey(Key.Escape);
        game.Picture("empty in-box");
        game.Expect(Club.user_box_cnt == 0 && game.IsFree && !game.IsCovered, "everything collected");

        game = game.Restart();
        game.SignIn();
        ExpectAllLearnt(game, men);
        game.Expect(SigningPlays, "the first signing in the usual line-up");
        game.Expect(
            Squad.Values.All(man => man.experience > 0 && learnt[man.id] == (man.level, man.experience)), "the levels of the lessons");
    }

    [Journey(IsNewcomer = true, IsPlayedOnce = true)]
    private static void LessonsWithMishaps(GameClient game)
    {
        // Empty at first, so the first Stumble runs until a player is spared and then fills it.
        // The other two may stop as soon as they have broken all that is in it.
        var road = new HashSet<string>();
        game = Stumble(game, Mishap.AnswerLost, road);
        game = Stumble(game.GoToNewDevice(), Mishap.RequestLost, road);
        Stumble(game.GoToNewDevice(), Mishap.Killed, road);
    }

    [Journey(IsNewcomer = true, IsPlayedOnce = true)]
    private static void LessonMatchBrokenOff(GameClient game)
    {
        game.ArriveAsPupil();
        new Pupil(game).Follow("the first change of the line-up", () => SigningPlays);
        game = game.Restart();
        new Pupil(game).Follow("half-time", () => TeamManager.Instance != null && game.World.Find<TheGame>() is { is2ndHalf: true });
        game = game.Restart();
        game.ArriveAsPupil();
        game.WaitFor("a word on the match", () => game.Dialog != null);
        game.Picture("it starts anew");
        game.Expect(game.CloseDialog() == TextDataManager.Format(
            "C_MATCH_BROKEN_OFF_LESSON", TextDataManager.Change("C_MATCH_KIND_TrainingMatch")), "that the match starts anew");
        var pupil = new Pupil(game);
        pupil.Follow("the end of the lessons", () => pupil.IsThrough);
        game.Expect(SigningPlays, "the first signing still in the usual line-up");
    }

    [Journey(IsNewcomer = true, IsPlayedOnce = true)]
    private static void FirstHelps(GameClient game)
    {
        ComeFromTheBarcodes(game);
        game.FoundClub();
        GameStateManager.IsFirstBonus = false;
        game.ReadNotices();
        GetStuckInTheInBox(game);
        MissThePicture(MeetHelps(game));
    }

    /// <summary>There is no barcode screen: each stage of that lesson leads on to the founding.</summary>
    private static void ComeFromTheBarcodes(GameClient game)
    {
        game.ArriveAsPupil();
        game.WaitFor("the welcome", () => game.Dialog != null);
        // Whole division picks the stages from 4000 to 4999: 4999 / 1000 is 4, while 5000 / 1000
        // is 5.
        foreach (var stage in Enum.GetValues<TutorialState>().Where(stage => (int)stage / 1000 == 4))
        {
            // The dialog of the stage before has to go first, or the wait below would be met by it
            // at once.
            DialogManager.Instance.DestroyAppliDialog();
            game.Rest();
            Club.tutorial = stage;
            TutorialManager.StartTutorialEasy();
            game.WaitFor($"a word at {stage}", () => game.Dialog != null);
            game.Expect(Club.tutorial == TutorialState.CREATECLUB, $"the founding after {stage}");
        }
        new Pupil(game).Follow("the founding", () => game.World.Level == GameClient.Founding);
    }

    /// <summary>Without its bundle the league's picture stays away, for good.</summary>
    private static void MissThePicture(GameClient game)
    {
        game.Open("Top");
        Club.SetHelp(HelpFlag.League, false);
        TutorialManager.SaveUserData();
        game.Rest();
        // The flag was cleared and saved above, so the picture is due again and only the missing
        // bundle keeps it away.
        File.Delete(Path.Combine(BundleStore.Cache, AssetBundleData.Type.TUTORIAL.GetLabel() + BundleStore.Extension));
        game.Open("League");
        game.Expect(game.IsFree && game.World.Find<ImageScreenMask>() is null, "a league without its picture");
        game = game.Restart();
        game.SignIn();
        game.Expect(Club.IsHelp(HelpFlag.League), "a picture that counts as seen");
    }

    /// <summary>A first row that can't be collected, and a line that breaks, each give the player his hands back.</summary>
    private static void GetStuckInTheInBox(GameClient game)
    {
        // Both passes must end alike: the first fails because the line is dead, the second, with a
        // live line, because the entry's count is too large.
        foreach (var isFull in (bool[])[false, true])
        {
            GameStateManager.IsFirstBonus = true;
            game.Open("Inbox");
            var hand = game.World.Find<PushIcon>()!;
            var entry = hand.Target!.GetInParents<InBoxListItem>()!.mItemData;
            if (isFull) entry.cnt = int.MaxValue / 2;
            game.Wire.IsDead = !isFull;
            game.PressKey(Key.Enter);
            game.WaitFor("the warning", () => game.Dialog != null);
            game.MendLine();
            game.CloseDialog();
            game.Rest();
            game.Expect(game.IsFree && !hand.IsAlive && !GameStateManager.IsFirstBonus, "the end of the guidance");
            game.Open("Top");
        }
    }

    /// <summary>The helps of the line-up and the league come once, also across a restart.</summary>
    private static GameClient MeetHelps(GameClient game)
    {
        Club.help = 0;
        // Visit 1 shows both helps, visit 2 follows in the same run, and visit 3 comes after the
        // restart and so tests what was stored.
        foreach (var visit in (int[])[1, 2, 3])
        {
            game.Open("League");
            // Evaluated from left to right: whether a picture is there, then whether that equals
            // its being the first visit. A missing picture fails visit 1, and a present one fails
            // visits 2 and 3.
            game.Expect(game.World.Find<ImageScreenMask>() != null == (visit == 1), "the league's picture at the first visit alone");
            if (visit == 1) new Pupil(game) { IsCurious = true }.Follow("the league", () => game.World.Find<ImageScreenMask>() == null);
            game.Rest();
            game.Enter("Team");
            game.WaitFor("the line-up", () => TeamManager.Instance is { teamSetUp: true });
            game.Expect(game.Dialog != null == (visit == 1), "the line-up's help at the first visit alone");
            new Pupil(game).Follow("the line-up", () => game.IsFree);
            if (visit == 2) game = game.Restart();
        }
        return game;
    }

    /// <summary>
    /// Every request of the road goes wrong once. One mishap may lead around later requests, so new players follow until one of them
    /// meets no request that has not gone wrong yet.
    /// </summary>
    /// <param name="road">The requests of the first who got through unharmed. Once they are known, nobody needs to look for more.</param>
    private static GameClient Stumble(GameClient game, Mishap mishap, HashSet<string> road)
    {
        // The first set grows over all the players, the second holds only what the present one has
        // sent.
        HashSet<string> broken = [], met = [];
        int before;
        do
        {
            // Tells afterwards whether this player met anything new: 12 before and 14 after may
            // call for another player, 14 and 14 ends the search.
            before = broken.Count;
            met.Clear();
            if (before > 0) game = game.GoToNewDevice();
            game.ArriveAsPupil();
            var men = Squad.Count;
            while (!Walk(game, mishap, broken, met)) game = game.Restart();
            game = game.Restart();
            game.SignIn();
            ExpectAllLearnt(game, men);
            game.Open("Inbox");
            var rows = game.World.FindAll<InBoxListItem>().Select(row => (row.mItemData.target_id, row.mItemData.cnt)).ToList();
            // A request repeated after a lost answer might be carried out twice, and a doubled
            // gift would show it here.
            game.Expect(rows.Count == FirstGifts && rows.Distinct().Count() == FirstGifts, "each of the first gifts once");
        }
        while (broken.Count > before && (road.Count == 0 || !broken.IsSupersetOf(road)));
        // With an empty road the loop ends only after a player for whom nothing new was broken, so
        // the set holds one whole undisturbed way. A road already known is kept.
        if (road.Count == 0) road.UnionWith(met);
        return game;
    }

    /// <returns>false when the game was killed on the way</returns>
    private static bool Walk(GameClient game, Mishap mishap, HashSet<string> broken, HashSet<string> met)
    {
        var (pupil, wire, isKilled) = (new Pupil(game), game.Wire, false);
        wire.Leaving = path =>
        {
            if (!GameStateManager.IsInGame || isKilled || pupil.IsThrough) return;
            // Place and stage belong to the key, so the same path goes wrong once more at another
            // stage.
            var request = $"{game.World.Level} {Club.tutorial} {path}";
            met.Add(request);
            // Add is true only at the first sight. A retry under the same key finds itself known,
            // and the assignment below then clears the break and the dead line and lets it
            // through.
            var isNew = broken.Add(request);
            (wire.BreakAt, wire.IsDead, isKilled) =
                (isNew ? path : null, isNew && mishap == Mishap.RequestLost, isNew && mishap == Mishap.Killed);
        };
        pupil.Follow("the end of the lessons", () => isKilled || pupil.IsThrough);
        // Replies still under way are awaited before the caller restarts the game or reads its
        // state.
        wire.WaitForReplies();
        return !isKilled;
    }

    private static void ExpectAllLearnt(GameClient game, int menAtFirst)
    {
        var training = GameConstantDataManager.Get("INIT_TACTICAL_TRAINING_ID").intValue;
        game.Expect(Club is { club_name: "Lamp Shop Rovers", tutorial: TutorialState.COMPLETION }, "a founded club");
        game.Expect(Squad.Count == menAtFirst + 1, "exactly one first signing");
        game.Expect(!GameStateManager.TeamData.Value!.subPlayers.Contains(0), "no empty place on the bench");
        game.Expect(GameStateManager.TrainingTeamState.Value![training].status == TrainingTeamState.Status.Master, "the formation");
    }
}
