using Zel.Legend;
using Zel.Match;
using Zel.Network;
using static Zel.Workbench.Journeys.LegendMatches;

namespace Zel.Workbench.Journeys;

internal static class LegendJourney
{
    private const string Level = "LegendMissionScene", Slot = "SkillSlotScene";

    private static readonly TimeSpan Rested = TimeSpan.FromHours(6);

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>A whole visit. The first match and the last of each circle are played, those between are only booked.</summary>
    [Journey(At = "Thursday 15:00")]
    private static void LegendVisit(GameClient game)
    {
        game.SignIn();
        var titles = CountTitles(game);
        // The last legend says goodbye at one sign-in, and the next one comes with the following.
        game = game.ComeBack(Rested);
        game.SignIn();
        game = game.ComeBack(TimeSpan.FromDays(1));
        MeetOnTopPage(game);
        Enter(game);
        game.Picture("top view");
        game.Press("Help");
        game.Picture("help");
        game.Press("C_COMMON_BUTTON_CLOSE");
        PressAndRest(game, Next);
        game.Picture("card");
        PressAndRest(game, Next);
        game.Picture("match");
        PlayForStamp(game);
        game.Expect(Scene(game).pLegendProgress is { Stage: 2, success_cnt: 0 }, "the empty card of the next stage");

        for (var circle = 1; circle <= 3; circle++)
        {
            if (circle > 1)
            {
                game = game.ComeBack(Rested);
                game.Arrive();
                game.ReadNotices(() => game.Expect(game.World.Find<CLegendAppearanceScene>() == null, "no second show"));
            }
            BookUpToLastStamp(game);
            Enter(game);
            PlayForStamp(game);
            Hear(game, "spin of the skill slot");
            Draw(game, isSkipped: circle == 2);
        }
        game.Picture("finished");
        Hear(game, "says goodbye");
        game.WaitFor("the top page", () => game.World.Level == "Top");
        game.ReadNotices();
        Enter(game);
        game.Picture("shut gate");
        PressAndRest(game, Next);
        game.Picture("last card");
        game.Expect(CountTitles(game) == titles + 3, "three titles");
        WearTitle(game);
    }

    /// <summary>Lines that break at every step, a game closed over the reel, and a visit that ends at half time.</summary>
    [Journey(At = "Thursday 12:00")]
    private static void LegendMishaps(GameClient game)
    {
        game.SignIn();
        game.Wire.BreakAt = "get_legend_helpers";
        GameStateManager.GotoScene(GameScene.Legend);
        LoseLine(game);

        BookUpToLastStamp(game);
        Enter(game);
        var points = FetchClub(game).legend_point;
        var cost = LegendCirclesDataManager.Get(Info.GetNowCircleId()).legend_point_cost;
        LoseStart(game);
        Play(game, atHalfTime: () =>
        {
            game.KillServerAtBreaks();
            game.Wire.BreakAt = "save_legend_match";
            game.Press("C_GAME_LABEL_SECOND");
            game.CloseDialog();
            (game.Wire.BreakAt, game.Wire.Broke) = (null, null);
            game.MendLine();
        });
        game.Expect(Club.legend_point == points - cost, "one cost");
        SeeStamp(game);
        var (box, titles) = (FetchClub(game).user_box_cnt, CountTitles(game));
        game.Wire.BreakAt = "play_skill_slot";
        Hear(game, "spin of the skill slot");
        LoseLine(game);
        game.Expect(FetchClub(game).user_box_cnt == box + 1, "one ball");
        game.Expect(CountTitles(game) == titles + 1, "one title");

        Enter(game);
        GoToLineUp(game);
        LeagueJourney.PlayHalves(game, atHalfTime: () => game.Leap(Rested));
        Hear(game, "doesn't count");
        LeagueJourney.ReadReports(game);
        game.PressKey(Engine.Key.Escape);
        game.WaitFor("the next legend", () => game.World.Find<CLegendAppearanceScene>() is { m_isEffectEnd: true });
        game.Expect(Info.previous_legend_circle_result[1].result_viewed == 1, "a goodbye on the result screen");
        game.Expect(Info.previous_legend_circle_result[2] is { win: 0, draw: 0, lose: 0 }, "nothing booked");

        game.Tap();
        game.Wire.BreakAt = "save_legend_entry_viewed";
        Hear(game, "is here");
        LoseLine(game);
        Enter(game);
        game.Expect(game.World.Find<CLegendAppearanceScene>() == null && game.Shows("Can you beat"), "no second show");
    }

    /// <summary>The draw that a visit still owes is offered when the next one has begun.</summary>
    [Journey(At = "Thursday 15:00")]
    private static void LegendDrawLeft(GameClient game)
    {
        FinishCircle(game);
        game = game.ComeBack(Rested);
        game.SignIn();
        GameStateManager.GotoScene(GameScene.Legend);
        Hear(game, "spin of the skill slot");
        Draw(game, isSkipped: true);
        game.WaitFor("the next legend", () => game.World.Find<CLegendAppearanceScene>() is { m_isEffectEnd: true });
        game.PressKey(Engine.Key.Enter);
        Hear(game, "is here");
        game.Rest();
        game.Expect(game.Shows("Can you beat") && Info.TeamPower != new LegendInfo().TeamPower, "the new legend, fitted to the club");
    }

    [Entrance(Slot)]
    private static void ToSlot(GameClient game)
    {
        FinishCircle(game);
        game.Enter(Slot);
    }

    private static void FinishCircle(GameClient game)
    {
        game.SignIn();
        BookUpToLastStamp(game);
        Book(game);
    }

    private static void MeetOnTopPage(GameClient game)
    {
        game.Arrive();
        var shows = 0;
        game.ReadNotices(() =>
        {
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

    private static UserData FetchClub(GameClient game) => Ask(game, done => new MessageGetUser(done, null)).UserData!;

    private static int CountTitles(GameClient game) => Ask(game, done => new MessageGetNickNames(done)).m_nickNameList!.Count();

    private static LegendMissionScene Scene(GameClient game) => game.World.Find<LegendMissionScene>()!;

    private static void Enter(GameClient game)
    {
        GameStateManager.GotoScene(GameScene.Legend, force: true);
        game.WaitFor("the legend", () => !game.IsLoading && Scene(game) is { isPushButton: false });
    }

    private static void PlayForStamp(GameClient game)
    {
        Play(game);
        SeeStamp(game);
    }

    /// <summary>From the result to the reward.</summary>
    private static void SeeStamp(GameClient game)
    {
        var played = Info.previous_mission;
        var stage = LegendMissionsDataManager.Get(played.legend_mission_id);
        LeagueJourney.ReadReports(game);
        game.PressKey(Engine.Key.Escape);
        game.WaitFor("the stamp", () => game.World.Find<ProgressStampMove>() != null);
        var card = Scene(game).pLegendProgress;
        game.Expect(card.Row == stage && card.success_cnt == played.success_cnt, "the card as it was played");
        game.WaitFor("the reward", () => game.Dialog != null);
        game.Expect(card.Row == stage && card.success_cnt == played.success_cnt + 1, "one stamp more on it");
        game.Picture("reward");
        Hear(game, ItemDataManager.Get(stage.item_id).name);
        game.Rest();
    }

    private static void Draw(GameClient game, bool isSkipped)
    {
        game.WaitFor("the lever", () => game.World.Find<CLever>() is { controlIsEnabled: true } && game.IsFree);
        var slot = game.World.Find<SkillSlotScene>()!;
        game.Picture("slot machine");
        game.Click<CLever>();
        game.WaitFor("the spin", () => slot.m_skillSlot.Reel.IsMoving);
        if (isSkipped) game.Tap();
        game.WaitFor("the result", () => slot.m_resultSlot.Object.ActiveSelf);
        var skill = slot.m_skillSlot.Centre;
        game.Wait(2);
        game.Picture("skill", atRest: false);
        game.Expect(game.Shows(skill.name), "the reel's skill as the result");
        game.PressKey(Engine.Key.Enter);
        Hear(game, "new title");
        game.WaitFor("the way back", () => game.World.Level == Level && !game.IsLoading);
        game.Rest();
    }

    private static void WearTitle(GameClient game)
    {
        var title = Ask(game, done => new MessageGetNickNames(done)).m_nickNameList![0];
        Ask(game, done => new MessageSaveNickName(done, title.id));
        GameStateManager.AdoptUser(FetchClub(game));
        game.Open("League");
        game.Expect(game.Shows(title.nickname), "the title under the club's name");
    }

    private static void Hear(GameClient game, string words)
    {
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
        game.Wire.BreakAt = null;
        game.WaitFor("the way back", () => !game.IsLoading && Scene(game) is { isPushButton: false });
    }

    private static void LoseLine(GameClient game)
    {
        Hear(game, TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"));
        game.Wire.BreakAt = null;
        game.ReadNotices();
    }
}
