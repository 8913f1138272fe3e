/*
 * Takes a club through the visits of a legend: matches fill a card with stamps, full cards bring
 * rewards, and a finished circle brings a draw on the skill slot with a ball and a title. One
 * journey follows a visit as it should go, the other breaks the line, the server or the game at
 * one step after another and counts that nothing was paid or given twice. Steps such as Play and
 * Book come with the static import of LegendMatches, and the halves are played by LeagueJourney.
 * The clock is moved on between steps, so their order can't be changed freely.
 */
using Zel.Legend;
using Zel.Match;
using Zel.Network;
using static Zel.Workbench.Journeys.LegendMatches;

namespace Zel.Workbench.Journeys;

internal static class LegendJourney
{
    private const string Level = "LegendMissionScene", Slot = "SkillSlotScene", SlotOffer = "spin of the skill slot";

    /// <summary>From the start of either journey into the next visit.</summary>
    private static readonly TimeSpan Hours = TimeSpan.FromHours(6);

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>A whole visit. The first match and the last ones of each circle are played, those between are only booked.</summary>
    [Journey(At = "Monday 03:00")]
    private static void LegendVisit(GameClient game)
    {
        game.Arrive();
        // The clock starts on Monday at 03:00, so six hours lead to 09:00. Coming back returns a
        // client, and everything after it has to use that one.
        game = game.ComeBack(Hours);
        MeetOnTopPage(game);
        var titles = CountTitles(game);
        Enter(game);
        game.Picture("top view");
        game.Press("Help");
        game.Picture("help");
        game.Press("C_COMMON_BUTTON_CLOSE");
        PressAndRest(game, Next);
        game.Picture("card");
        // Only looks ahead to the second card; the match that follows must still fill the first.
        game.PressKey(Engine.Key.Right);
        game.Expect(Scene(game).pLegendProgress.Stage == 2, "a card turned by key");
        PressAndRest(game, Next);
        game.Picture("match");
        Play(game);
        SeeStamp(game, isPictured: true);
        game.Expect(Scene(game).pLegendProgress is { Stage: 2, success_cnt: 0 }, "the empty card of the next stage");

        for (var circle = 1; circle <= 3; circle++)
        {
            // Circles 1 and 3 leave one stamp to be played for. Circle 2 leaves two: HalfFillCard
            // plays for the first of them, and the match after it fills the card.
            BookUpToLastStamp(game, left: circle == 2 ? 2 : 1);
            Enter(game);
            if (circle == 2) HalfFillCard(game);
            Play(game);
            SeeStamp(game);
            // The first draw is watched at full length for its pictures, the others are cut short
            // by a tap.
            Draw(game, isSkipped: circle > 1);
        }
        game.Picture("finished");
        Hear(game, "missions are over");
        game.ReadNotices();
        Enter(game);
        game.Picture("shut gate");
        PressAndRest(game, Next);
        game.Picture("last card");
        game.Expect(CountTitles(game) == titles + 3, "three titles");
        WearTitle(game);
    }

    /// <summary>Whatever befalls the line, the server or the game: one cost, one stamp, one reward, one ball and one title.</summary>
    [Journey(At = "Thursday 12:00", IsPlayedOnce = true)]
    private static void LegendMishaps(GameClient game)
    {
        game.SignIn();
        game.Wire.BreakAt = "get_legend_helpers";
        GameStateManager.GotoScene(GameScene.Legend);
        LoseLine(game);
        MissTasks(game);
        LoseStartAndSave(game);
        LoseDraw(game);
        // The game is closed in this step, so its successor is taken over for those that follow.
        game = CloseOverReel(game);
        EndAtHalfTime(game);
        // Has to be last, since it moves the clock on by four days into another visit.
        LeaveDrawPending(game);
    }

    [Entrance(Slot)]
    private static void ToSlot(GameClient game)
    {
        if (!GameStateManager.IsInGame) game.SignIn();
        // A finished circle leaves a draw to be made, so that the slot has something to offer.
        FinishCircle(game);
        game.Enter(Slot);
    }

    private static void HalfFillCard(GameClient game)
    {
        Play(game);
        LeaveResult(game);
        // Two waits, because the stamp is missing both before and after its show: waiting for its
        // absence alone could end before it has come.
        game.WaitFor("the stamp", () => game.World.Find<ProgressStampMove>() != null);
        game.WaitFor("its end", () => game.World.Find<ProgressStampMove>() == null);
        game.Rest();
        game.Expect(game.IsFree && Scene(game).pLegendProgress.success_cnt == 1, "one stamp, and no reward yet");
        // Entering once more must show the same count without another stamp or reward.
        Enter(game);
        game.Expect(game.IsFree && Scene(game).pLegendProgress.success_cnt == 1, "that stamp, not pressed again");
    }

    private static void MissTasks(GameClient game)
    {
        Enter(game);
        // The stage is kept from before the match, since it is the index of the result checked
        // below.
        var (money, stage) = (Club.game_point, Info.stage_now);
        GoToLineUp(game);
        Lose(game);
        LeaveResult(game);
        // The wait ends for a stamp too, though none is due here; the verdict is left to the next
        // check.
        game.WaitFor("the card", () => Scene(game) is { isPushButton: false } || game.World.Find<ProgressStampMove>() != null);
        game.Expect(game.IsFree && Info.legend_mission_result[stage] is { challenge_cnt: 1, success_cnt: 0 }, "a match without a stamp");
        game.Expect(Club.game_point > money, "its prize");
    }

    private static void LoseStartAndSave(GameClient game)
    {
        BookUpToLastStamp(game);
        Enter(game);
        // The reward's id is noted now, because Stage may stand for the next card once the stamp
        // is given.
        var (reward, rewards) = (Stage.item_id, CountInBox(game, Stage.item_id));
        // The points come from the server, as the figure in the game may be out of date. With 10
        // points and a cost of 3, 7 must remain: 4 would mean that the lost start was charged
        // again.
        var (points, cost) = (FetchClub(game).legend_point, LegendCirclesDataManager.Get(Info.GetNowCircleId()).legend_point_cost);
        LoseStart(game);
        Play(game, atHalfTime: () =>
        {
            // The save is sent and lost inside the callback, which ends with the cuts called off
            // and the line mended. Play can then go on from the same half-time, and the reward
            // must still come only once.
            game.KillServerAtBreaks();
            game.Wire.BreakAt = "save_legend_match";
            game.Press("C_GAME_LABEL_SECOND");
            game.CloseDialog();
            (game.Wire.BreakAt, game.Wire.Broke) = (null, null);
            game.MendLine();
        });
        game.Expect(Club.legend_point == points - cost, "one cost");
        SeeStamp(game);
        game.Expect(CountInBox(game, reward) == rewards + 1, "one reward");
    }

    private static void LoseDraw(GameClient game)
    {
        var before = CountPrizes(game);
        // Set before the offer is closed, because play_skill_slot goes out then. The lever isn't
        // pulled in this step, and the ball and the title must be there all the same.
        game.Wire.BreakAt = "play_skill_slot";
        Hear(game, SlotOffer);
        game.RegainLine();
        game.WaitFor("the lever", () => game.World.Find<CLever>() is { controlIsEnabled: true } && game.IsFree);
        ExpectOneDraw(game, before);
    }

    private static GameClient CloseOverReel(GameClient game)
    {
        FinishCircle(game);
        var before = CountPrizes(game);
        GameStateManager.GotoScene(GameScene.Legend, force: true);
        WaitForLever(game);
        Pull(game);
        // Leaves the game while the reel is still moving; the draw must count, though its result
        // was never seen.
        game = game.GoToFirstDevice();
        game.Arrive();
        game.ReadNotices(() => game.Expect(game.World.Find<CLegendAppearanceScene>() == null, "no second show"));
        ExpectOneDraw(game, before);
        return game;
    }

    /// <summary>The line is cut while the end is marked as read, and again at the next legend's arrival.</summary>
    private static void EndAtHalfTime(GameClient game)
    {
        GoToLineUp(game);
        // At half-time the clock leaps from Thursday noon to 18:00, beyond the end of the visit,
        // so this match may no longer be booked.
        LeagueJourney.PlayHalves(game, atHalfTime: () => game.Leap(Hours));
        game.Wire.BreakAt = "save_legend_result_viewed";
        Hear(game, "doesn't count");
        LeaveResult(game);
        game.WaitFor("the next legend", () => game.World.Find<CLegendAppearanceScene>() is { m_isEffectEnd: true });
        game.Expect(Info.previous_legend_circle_result[1].result_viewed == 1, "a goodbye on the result screen");
        game.Expect(Info.previous_legend_circle_result[3] is { win: 0, draw: 0, lose: 0 }, "nothing booked");

        game.Tap();
        // Set while the show is still up, before its notice is closed; the report that the legend
        // was seen is lost, and still there may be no second show.
        game.Wire.BreakAt = "save_legend_entry_viewed";
        Hear(game, "is here");
        LoseLine(game);
        Enter(game);
        game.Expect(game.World.Find<CLegendAppearanceScene>() == null && game.Shows("Can you beat"), "no second show");
    }

    /// <summary>The draw that a visit still owes is offered when the next one has begun.</summary>
    private static void LeaveDrawPending(GameClient game)
    {
        FinishCircle(game);
        game = game.ComeBack(TimeSpan.FromDays(4));
        game.SignIn();
        GameStateManager.GotoScene(GameScene.Legend);
        // The old draw is expected before the new legend appears, so this order is part of the
        // check.
        Draw(game, isSkipped: true);
        game.WaitFor("the next legend", () => game.World.Find<CLegendAppearanceScene>() is { m_isEffectEnd: true });
        game.PressKey(Engine.Key.Enter);
        Hear(game, "is here");
        game.Rest();
        // A new LegendInfo gives the value that TeamPower has when nobody has set it; any other
        // shows that it was fitted.
        game.Expect(game.Shows("Can you beat") && Info.TeamPower != new LegendInfo().TeamPower, "the new legend, fitted to the club");
    }

    private static void FinishCircle(GameClient game)
    {
        // Books all but one stamp and then the last, which makes a draw due. Played matches would
        // take far longer.
        BookUpToLastStamp(game);
        Book(game);
    }

    /// <summary>
    /// Asks the server at each call, so it sees gifts of which the game hasn't heard. The type is
    /// compared as well as the id, since ids of different types may coincide.
    /// </summary>
    private static int CountInBox(GameClient game, params int[] items) =>
        Ask(game, done => new MessageGetUserBoxItems(done, 0, 0, InBoxFilter.ALL)).InBoxItemList!.Values
            .Count(entry => entry.target_type == ItemType.ITEM && items.Contains(entry.target_id));

    /// <summary>
    /// Counts the balls of all skills, as nobody knows beforehand which one the reel will give.
    /// </summary>
    private static (int Balls, int Titles) CountPrizes(GameClient game) =>
        (CountInBox(game, [.. SkillDataManager.AllData.Select(skill => skill.item_id)]), CountTitles(game));

    private static void ExpectOneDraw(GameClient game, (int Balls, int Titles) before)
    {
        game.Expect(CountPrizes(game) == (before.Balls + 1, before.Titles + 1), "one ball and one title");
        // A new entry would offer a draw that is still due; circle 0 means that there is none.
        Enter(game);
        game.Expect(Info.GetSlotCircleId() == 0, "no second draw");
    }

    private static void MeetOnTopPage(GameClient game)
    {
        game.Arrive();
        var shows = 0;
        game.ReadNotices(() =>
        {
            // Notices without a show are passed over, so shows counts the appearances alone.
            if (game.World.Find<CLegendAppearanceScene>() is not { } show) return;
            game.WaitFor("the end of the show", () => show.m_isEffectEnd);
            game.Picture("appearance", atRest: false);
            game.Tap();
            game.WaitFor("its notice", () => game.Dialog != null);
            game.Picture("notice");
            shows++;
        });
        game.Expect(shows == 1 && Info.GetEntryFlag() == 1, "one show, and the server told");
    }

    private static int CountTitles(GameClient game) => Ask(game, done => new MessageGetNickNames(done)).m_nickNameList!.Count();

    private static LegendMissionScene Scene(GameClient game) => game.World.Find<LegendMissionScene>()!;

    private static void Enter(GameClient game)
    {
        // Forced, so that the scene is loaded again even if the game is already there. It is ready
        // only when isPushButton is false.
        GameStateManager.GotoScene(GameScene.Legend, force: true);
        game.WaitFor("the legend", () => !game.IsLoading && Scene(game) is { isPushButton: false });
    }

    private static void LeaveResult(GameClient game)
    {
        LeagueJourney.ReadReports(game);
        game.PressKey(Engine.Key.Escape);
    }

    /// <summary>From the result to the reward.</summary>
    private static void SeeStamp(GameClient game, bool isPictured = false)
    {
        // Kept before the result is left. The card must first show this state and then, when the
        // reward comes, one more: for example 2 stamps and then 3. Otherwise the player wouldn't
        // see what the match has changed.
        var played = Info.previous_mission;
        var stage = LegendMissionsDataManager.Get(played.legend_mission_id);
        LeaveResult(game);
        game.WaitFor("the stamp", () => game.World.Find<ProgressStampMove>() != null);
        var card = Scene(game).pLegendProgress;
        game.Expect(card.Row == stage && card.success_cnt == played.success_cnt, "the card as it was played");
        game.WaitFor("the reward", () => game.Dialog != null);
        game.Expect(card.Row == stage && card.success_cnt == played.success_cnt + 1, "one stamp more on it");
        if (isPictured) game.Picture("reward");
        Hear(game, ItemDataManager.Get(stage.item_id).name);
        game.Rest();
    }

    private static void WaitForLever(GameClient game)
    {
        Hear(game, SlotOffer);
        game.WaitFor("the lever", () => game.World.Find<CLever>() is { controlIsEnabled: true } && game.IsFree);
    }

    private static SkillSlotScene Pull(GameClient game)
    {
        var slot = game.World.Find<SkillSlotScene>()!;
        game.Tap(game.World.Touches.PixelOf(slot.Lever.Object)!.Value);
        // Proves that the tap has reached the lever, and makes sure that a tap to skip comes
        // during the spin.
        game.WaitFor("the spin", () => slot.m_skillSlot.Reel.IsMoving);
        return slot;
    }

    /// <summary>From the offer back to the legend. Pictures are kept of a draw that takes its time.</summary>
    private static void Draw(GameClient game, bool isSkipped)
    {
        WaitForLever(game);
        if (!isSkipped) game.Picture("slot machine");
        var slot = Pull(game);
        if (isSkipped) game.Tap();
        game.WaitFor("the result", () => slot.m_resultSlot.Object.ActiveSelf);
        // Read only when the result is up, because the skill in the centre changes while the reel
        // turns.
        var skill = slot.m_skillSlot.Centre;
        game.Wait(2);
        if (!isSkipped) game.Picture("skill", atRest: false);
        game.Expect(game.Shows(skill.name) && CountInBox(game, skill.item_id) > 0, "the reel's skill as the result, and its ball");
        game.PressKey(Engine.Key.Enter);
        Hear(game, "new title");
        game.WaitFor("the way back", () => game.World.Level == Level && !game.IsLoading);
        game.Rest();
    }

    private static void WearTitle(GameClient game)
    {
        var title = Ask(game, done => new MessageGetNickNames(done)).m_nickNameList![0];
        Ask(game, done => new MessageSaveNickName(done, title.id));
        // The title was saved by a bare message, so the game's own club must be replaced by the
        // server's before a page can show it.
        GameStateManager.AdoptUser(FetchClub(game));
        game.Open("League");
        game.Expect(game.Shows(title.nickname), "the title under the club's name");
    }

    private static void Hear(GameClient game, string words)
    {
        // Closing the dialog returns its text, so a wrong message is gone from the screen, and the
        // failure has to quote it.
        var text = game.CloseDialog();
        game.Expect(text.Contains(words, StringComparison.Ordinal), $"\"{words}\" in place of \"{text}\"");
    }

    /// <summary>The server has taken the points, and the player gives up without having heard of it.</summary>
    private static void LoseStart(GameClient game)
    {
        GoToLineUp(game);
        game.Wire.BreakAt = "start_legend_match";
        game.Press("C_GAME_LABEL_START");
        game.WaitFor("the offer to try again", () => game.Dialog != null);
        game.Rest();
        game.PressKey(Engine.Key.Escape);
        game.Press("C_COMMON_BUTTON_YES");
        // Lifted only after the player has given up, so that no further try at the start gets
        // through in the meantime.
        game.Wire.BreakAt = null;
        game.WaitFor("the way back", () => !game.IsLoading && Scene(game) is { isPushButton: false });
    }

    private static void LoseLine(GameClient game)
    {
        Hear(game, TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"));
        // Mended before the notices are read, since reading them may send the request again.
        game.Wire.BreakAt = null;
        game.ReadNotices();
    }
}
