/*
 * Plays the cup through a game client: its pages, a week of rounds, the night cup, and what
 * happens when the line breaks, time runs out or the player is away. The methods marked Journey
 * are the scripts; the helpers below them are shared steps, many of which end by waiting for a
 * panel so that the next step finds the scene ready. Much of what is checked comes from static
 * state, above all CupSeries and GameStateManager. A restart or a return after absence gives
 * another client, so scripts assign it to game before they go on.
 */
using Zel.Club;
using Zel.Competitions;
using Zel.Engine;
using Zel.Match;
using Zel.Network;
using Zel.Social;
using static Zel.Competitions.RepresentationGameScene;

namespace Zel.Workbench.Journeys;

public static class CupJourney
{
    public const string Cup = "RepresentationGame", Next = "C_CUP_BUTTON_NEXT", Past = "C_CUP_LABEL_OLDRECORD";

    private const string Night = "NightRepresentationGame", Play = "C_LEAGUE_BUTTON_PLAY", Continue = "C_CUP_BUTTON_CONTINUE";
    private const string Ok = "C_COMMON_BUTTON_OK", No = "C_COMMON_BUTTON_NO", LostLine = "C_NETWORK_MESSGE_ERROR_CONNECT";

    /// <summary>By then the cover has given way to the prizes.</summary>
    private const float CoverTime = 4.5f;

    private const string FirstHelp = "C_TUTORIAL_PREPAREGAME_REPRESENTATIONGAME_MESSAGE_FIRST_HELP";

    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>
    /// Null while the current world holds no such scene. The day cup and the night cup both use it,
    /// so its panel alone doesn't tell which of them is open.
    /// </summary>
    private static RepresentationGameScene? Scene => World.Current.Find<RepresentationGameScene>();

    private static int MatchesInTheGroup => Scene!.MyPage.Ranking!.Sum(place => place.Standing.Played);

    public static bool CanGoOn => Scene!.Controls.NextButton.controlIsEnabled;

    /// <summary>Every panel of a round that runs, and the cups before it.</summary>
    [Journey]
    private static void CupPages(GameClient game)
    {
        game.SignIn();
        game.Expect(game.Shows(TextDataManager.Change("C_TOP_LABEL_CUP_RANK")), "the club's rank on the top page");
        game.Picture("home");
        game.Press("C_TOP_BUTTON_CUP");
        WaitFor(game, State.TOP);
        game.Wait(1);
        game.Picture("cover", atRest: false);
        game.Wait(CoverTime);
        game.Picture("prizes", atRest: false);
        foreach (var page in new[] { "C_CUP_BUTTON_NEWS", "C_CUP_BUTTON_UPDATES", "C_CUP_BUTTON_CALENDAR", "C_CUP_BUTTON_PRIZES" })
        {
            game.Press(page);
            game.Rest();
            game.Expect(!game.Shows(TextDataManager.Change("NEWS_PAGE_MISSING")), "a page");
            game.Press("C_COMMON_BUTTON_CLOSE");
        }
        game.Press("C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE3");
        game.CloseDialog();
        // Few groups have a club below the cup's level. Here all are.
        CupSeries.Day.Situation.Current!.Day!.min_level = ClubLevelDataManager.LevelMax;
        GoOn(game, State.MYPAGE);
        game.Picture("my page");
        var young = Scene!.MyPage.Ranking!.First(place => place.Club.id != Club.id).Club;
        game.Expect(game.Shows(TextDataManager.Format("C_CUP_LABEL_WILD_CARD", young.level)), "a word on a club below the cup's level");
        var proposals = Club.friend_inviting_count;
        game.Click("Invite");
        game.CloseDialog();
        game.Expect(Club.friend_inviting_count == proposals + 1, "a proposal to a club of the group");
        game.Press("C_CUP_LABEL_BUTTON_HELPER_LIST");
        game.Picture("helpers");
        game.Press("C_FRIEND_LABEL_BUTTON_GREETING");
        game.Press("C_FRIEND_BUTTON_SEND");
        game.WaitFor("the greeting's end", () => game.World.Find<FD_GreetingView>() == null);
        game.WaitFor("the mark of the greeting", () => game.Shows(TextDataManager.Change("C_FRIEND_LABEL_GREETED")));
        game.Click<LabelButton>(button => button.Icon == "info-circle");
        game.Picture("a helper");
        game.PressKey(Key.Escape);
        GoOn(game, State.MATCH);
        game.Picture("match");
        GoBack(game, State.MYPAGE);
        GoBack(game, State.TOP);
        LookBack(game, hasRounds: true);
        game.Click($"TabBar/{TextDataManager.Change("C_HELPER_TAB_HELPERS")}");
        game.WaitFor("the helpers", () => game.World.Level != Cup);
        game.Click($"TabBar/{TextDataManager.Change("C_HELPER_TAB_CUP")}");
        WaitFor(game, State.TOP);
        game.PressKey(Key.Escape);
        game.WaitFor("the top page", () => game.World.Level == "Top");

        // The switch is changed while the game stands on the top page, so that the cup is entered
        // afresh with 0 in force. It is set to 1 again because the constant is shared and would
        // outlast this part of the journey.
        var titles = GameConstantDataManager.Get("LEGEND_ONOFF");
        titles.intValue = 0;
        Arrive(game, Cup);
        GoOn(game, State.MYPAGE);
        GoOn(game, State.MATCH);
        game.Picture("match without titles");
        titles.intValue = 1;
    }

    /// <summary>Four rounds, the night cup and the weekend cup. One match of each is played, the last by the combined requests.</summary>
    [Journey(At = "Monday 09:00", IsPlayedOnce = true)]
    private static void CupWeek(GameClient game)
    {
        Arrive(game, Cup);
        GoOn(game, State.MYPAGE);
        // These are noted before time moves on: early is the group's sum at this moment, cup lets
        // ReadResult find the rounds once they are over, and places collects the rank of each
        // round for the history.
        var (early, cup, places) = (MatchesInTheGroup, CupSeries.Day.Situation.Current!.Cup, new List<int>());
        // All matches but one are won without play, which leaves a single one to be played for
        // real; after it the next button must be off.
        CupSteps.Win(game, Scene!.Guard, but: 1);
        Pass(game, TimeSpan.FromHours(10));
        Arrive(game, Cup);
        // PlayMatch expects the first help when isFirst is true, so the mark that it has been read
        // is cleared here.
        Club.SetHelp(HelpFlag.PrepareGame_RepresentationGame, false);
        PlayMatch(game, CupSeries.Day, isFirst: true);
        game.Expect(!CanGoOn, "no match beyond the last");
        game.Expect(MatchesInTheGroup - Scene.MyPage.Standing.Played > early, "a table that moves by the hour");
        // Round 1 has its matches already. The rounds after it get wins without play, with 4 left
        // out in the final. Each pass moves the time beyond the round and reads its result, which
        // leaves the top panel open for the next phase check.
        for (var phase = 1; phase <= CupRound.Final; phase++)
        {
            game.Expect(CupSeries.Day.Situation.Current!.Phase == phase, $"round {phase}");
            // In the final one win is not enough for the trophy.
            if (phase > 1) CupSteps.Win(game, Scene.Guard, but: phase == CupRound.Final ? 4 : 0);
            // Between rounds the same client waits on its top page. After the final the player
            // comes back a day later in a new client, which must be in game before SignInAndHear
            // and ReadResult use it.
            if (phase < CupRound.Final) Pass(game, day);
            else SignInAndHear(game = game.ComeBack(day), "C_NIGHT_CUP_MESSAGE_CUP_OPENING_DIALOG");
            places.Add(ReadResult(game, CupSeries.Day, cup, phase));
        }
        game.Picture("between the cups");
        game.Press("C_CUP_DECK_SIGN_UP_BUTTON");
        SignUp(game);
        game.Press(Past);
        game.Click<ListRow>();
        game.Rest();
        game.Expect(places.TrueForAll(place => game.Shows(CupStanding.Tell(place))), "the four places in the history");

        var night = PlayTheNightCup(game);
        Pass(game, day);
        // A result whose mark never reached the server is found again.
        game.Wire.Leaving = path => game.Wire.IsDead = path == "save_night_cup_result_viewed";
        // The count is set so high that it cuts nothing here. What brings the word about the line
        // is Leaving, which Wire calls before it tests IsDead: the line is dead for the one path
        // and alive again for the next request.
        CutOnTheWayIn(game, Night, after: int.MaxValue);
        game.Wire.Leaving = null;
        ReadResult(game, CupSeries.Night, night, 1);
        game.Picture("after the night cup");
        LookBack(game, hasRounds: false);

        // The second request asks for the line-up that was signed up.
        CutOnTheWayIn(game, Cup, after: 1);
        Arrive(game, Cup);
        game.Expect(game.CanPress("C_CUP_DECK_CHANGE_UP_BUTTON"), "the line-up that was signed up");
        cup = CupSeries.Day.Situation.Current!.Cup;
        GameConstantDataManager.Get("ENABLE_OPTIMIZE_CUP_API").intValue = 1;
        PlayMatch(game, CupSeries.Day);
        game.Expect(game.Wire.Calls.Contains("save_and_check_cup_match"), "a match by the combined requests");
        Pass(game, 2 * day);
        ReadResult(game, CupSeries.Day, cup, 1);
    }

    /// <summary>A club that is founded after the first round has no part in the cup, no past, and nobody to borrow from.</summary>
    [Journey(IsNewcomer = true, At = "Tuesday 12:00")]
    private static void CupLatecomer(GameClient game)
    {
        game.SignIn();
        game.Picture("home");
        game.Press("C_TOP_BUTTON_CUP");
        WaitFor(game, State.TOP);
        game.Picture("not in it");
        game.Expect(game.Shows("Your next one: Everyday Heroes Cup"), "the next cup that is open to it");
        game.Expect(game.Shows(TextDataManager.Change("C_CUP_MESSAGE_NOT_ENTRY")) && !CanGoOn, "why it can't play");
        game.Press(Past);
        game.Picture("no past cups");
        game.Expect(game.Shows(TextDataManager.Change("C_CUP_MESSAGE_NO_DATA")), "an empty history");
        Arrive(game, Night);
        game.Picture("night cup to come");
        game.Expect(!CanGoOn, "no night cup by day");
        HelperJourney.ChooseNobody(game);
    }

    /// <summary>
    /// The line is cut at each request, each question gets a No. Then a round ends under his hands, and the next begins and ends.
    /// </summary>
    [Journey(At = "Wednesday 23:50", IsPlayedOnce = true)]
    private static void CupOnABadLine(GameClient game)
    {
        game.SignIn();
        var stamina = Club.match_point;
        CutAtEveryPanel(game, Cup);
        var round = CupSeries.Day.Situation.Current!;
        GoOn(game, State.MATCH);
        game.Press(Play);
        game.WaitFor("a word about the time", () => game.IsAsked("C_CUP_MESSAGE_CONFIRM_MATCH_START"));
        game.Press(No);
        game.Rest();
        game.Expect(Club.match_point >= stamina && game.World.Find<TheGame>() == null, "nothing paid, and no match");
        Club.match_point = 1;
        game.Picture("too tired");
        game.Press(Play);
        game.Press("C_COMMON_BUTTON_YES");
        game.Press(No);
        GoBack(game, State.MYPAGE);

        // Success in any reply is turned into result code 120 until Edit is put back. That happens
        // before the dialog is closed, so that requests on the way back to the top panel get true
        // answers.
        game.Wire.Edit = reply => reply.Replace("\"result_code\":0", "\"result_code\":120", StringComparison.Ordinal);
        game.Press(Next);
        game.WaitFor("a refusal", () => game.Dialog == TextDataManager.Change("C_CUP_MESSAGE_ERROR_CUP_END"));
        game.Wire.Edit = reply => reply;
        game.CloseDialog();
        WaitFor(game, State.TOP);
        GoOn(game, State.MYPAGE);
        GoOn(game, State.MATCH);
        // The journey starts at 23:50, so 15 minutes more lead past midnight, when this round is
        // over. Play is then pressed on a match panel that was opened in time.
        game.Leap(TimeSpan.FromMinutes(15));
        game.Press(Play);
        // The server gets this request and the reply is lost, so the dialog about the round's end
        // is followed by one about the line. It must be set before CloseDialog, which leads to the
        // request.
        game.Wire.BreakAt = "save_cup_result_viewed";
        game.Expect(game.CloseDialog() == TextDataManager.Format("C_CUP_BARTEXT_CUP_END", round.ShortName), "a word about the round's end");
        game.Expect(game.CloseDialog() == TextDataManager.Change(LostLine), "a word about the line");
        game.ReadNotices();
        Arrive(game, Cup);
        game.Picture("after the round");
        game.LeapTo(CupSeries.Day.Situation.Next!.Start);
        game.WaitFor("the next round, as it begins", () => CupSeries.Day.Situation.Current is not null);
        WaitFor(game, State.TOP);
        game.Press("C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE3");
        // The round is made to end while the dialog from the button above is still open; two
        // seconds later the page behind it must not have changed.
        game.LeapTo(CupSeries.Day.Situation.Current!.End);
        game.Wait(2);
        game.Expect(Scene!.Panel == State.TOP, "the page as it was, under a word that is being read");
        game.CloseDialog();
        // The page looks at the clock once a second, and all this may have taken less.
        game.Leap(TimeSpan.FromSeconds(1));
        game.WaitFor("its end", () => CupSeries.Day.Situation.Current is null);
        var prizes = CupSeries.Day.RoundsOf(CupSeries.Day.Situation.Next!.Cup)[^1].Row.GetAwardName(false);
        game.WaitFor("the prizes of the next cup", () => game.Shows(prizes));
        game.Picture("the next cup");
    }

    /// <summary>
    /// A match is broken off. The next one costs nothing, and the round ends at its half-time, as does the game soon after. It has no
    /// result, but nobody broke it off.
    /// </summary>
    [Journey(At = "Tuesday 23:50", IsPlayedOnce = true)]
    private static void CupMatchTooLate(GameClient game)
    {
        Arrive(game, Cup);
        var round = CupSeries.Day.Situation.Current!;
        GoOn(game, State.MYPAGE);
        CupSteps.Win(game, Scene!.Guard, but: 1);
        PlayToHalfTime();
        game = game.Restart();
        game.SignIn();
        Arrive(game, Cup);
        GoOn(game, State.MYPAGE);
        PlayToHalfTime();
        game.Leap(TimeSpan.FromMinutes(15));
        Cut(game, () => game.Press("C_GAME_LABEL_SECOND"));
        game.Press("C_GAME_LABEL_SECOND");
        game.WaitFor("the second half", () => GameResult.isGameFinished);
        game.Expect(GameResult.isCupNotOpen, "a match that is too late");
        // A cost of 0, whatever the round's own price, shows that the match broken off earlier was
        // paid for and is still owed.
        var next = MatchKind.CostOf(TheGame.MatchType.RepresentationGame, round.Row.match_point_cost);
        game.Expect(next == 0, "the stamina of the first to be owed still");

        game = game.Restart();
        var told = new List<string>();
        game.Arrive();
        // The callback notes the dialog at each notice, and told[0] is the first of them; with no
        // notice at all the index would throw and so fail the journey.
        game.ReadNotices(() => told.Add(game.Dialog ?? ""));
        game.Expect(told[0].EndsWith(TextDataManager.Change(new ResultKind().NotOpen), StringComparison.Ordinal), "why it doesn't count");
        game.LeapTo(CupSeries.Day.Situation.Next!.Start);
        ReadResult(game, CupSeries.Day, round.Cup, round.Phase);
        GoOn(game, State.MYPAGE);
        GoOn(game, State.MATCH);
        game.Picture("paid already");
        game.Expect(game.World.Find<MatchCostLine>()!.Cost == 0, "its stamina for the next one");

        // This local function uses the captured game, so after a restart it drives the new client.
        void PlayToHalfTime()
        {
            GoOn(game, State.MATCH);
            game.Press(Play);
            // The condition acts as well as asks: at each try PressAny answers a question if one
            // is up, and the wait ends once none is left and the line-up level is loaded.
            game.WaitFor("the line-up", () => !game.PressAny("C_COMMON_BUTTON_YES", Ok) && game.World.Level == "Team");
            TeamJourney.WaitForTheScreen(game);
            LeagueJourney.PlayToHalfTime(game);
        }
    }

    /// <summary>The player waits at home. The cup begins and ends there, without his asking.</summary>
    [Journey(At = "Saturday 17:57", IsPlayedOnce = true)]
    private static void CupAtHome(GameClient game)
    {
        Arrive(game, Cup);
        game.Press("C_CUP_DECK_SIGN_UP_BUTTON");
        SignUp(game);
        // 17:57 and four minutes make 18:01, by which time the weekend's cup has begun and Current
        // is set.
        Pass(game, TimeSpan.FromMinutes(4));
        game.WaitFor("the club's rank", () => game.Shows(TextDataManager.Change("C_TOP_LABEL_CUP_RANK")));
        game.Picture("the cup has begun");
        var (round, waiting) = (CupSeries.Day.Situation.Current!, Club.user_box_cnt);
        // There is no cup scene at home, so the guard is made from the top page. Leaving out
        // max_games - 1 matches gives one win: of 10 games 9 would be left out, and Won must
        // become 1.
        CupSteps.Win(game, new(game.World.Find<Home.TopScene>()!), but: round.Row.max_games - 1);
        game.Leap(TimeSpan.FromMinutes(10));
        game.WaitFor("his new rank", () => CupSeries.Day.Situation.Standing.Won == 1);
        game.Picture("the rank of the hour");
        game.LeapTo(round.End);
        game.WaitFor("the prizes on the badge", () => Club.user_box_cnt > waiting);
        game.Picture("the cup is over");
    }

    /// <summary>The round that ran when game and server were stopped is told when the next week's cup has begun.</summary>
    [Journey(At = "Tuesday 20:00", IsPlayedOnce = true)]
    private static void CupAfterAbsence(GameClient game)
    {
        game.SignIn();
        var round = CupSeries.Day.Situation.Current!;
        // Tuesday 20:00 and six days make Monday 20:00, when a new cup is in its first round. The
        // old round is held in a variable because Current then means another.
        game = game.ComeBack(6 * day);
        SignInAndHear(game, "C_CUP_MESSAGE_CUP_OPENING_DIALOG");
        ReadResult(game, CupSeries.Day, round.Cup, round.Phase);
        game.Expect(CanGoOn && CupSeries.Day.Situation.Current!.Phase == 1, "the first round of the new cup");
    }

    /// <summary>A club that plays no match in its first round has no rank, and is out.</summary>
    [Journey(IsNewcomer = true, At = "Monday 12:00", IsPlayedOnce = true)]
    private static void CupKnockedOut(GameClient game)
    {
        Arrive(game, Cup);
        GoOn(game, State.MYPAGE);
        game.Picture("no match yet");
        game.Press("C_CUP_LABEL_BUTTON_HELPER_LIST");
        game.Picture("no helpers");
        GoOn(game, State.MATCH);
        game.Press(Play);
        game.Expect(game.CloseDialog() == TextDataManager.Format("VK_CUP_MIN_GAME_DIALOG", 0, 1, 1), "a word about the least matches");
        TeamJourney.WaitForTheScreen(game);
        // Monday 12:00 and 15 hours make Tuesday 03:00, between two rounds; 9 hours more make
        // Tuesday 12:00, within the next. The club has to be out at both times.
        game = game.ComeBack(TimeSpan.FromHours(15));
        ExpectOut("before the next round");
        Pass(game, TimeSpan.FromHours(9));
        ExpectOut("in the next round");

        void ExpectOut(string when)
        {
            Arrive(game, Cup);
            game.Picture($"out {when}");
            game.Expect(game.Shows(TextDataManager.Change("C_CUP_MESSAGE_KNOCKED_OUT")) && !CanGoOn, $"why it can't play {when}");
        }
    }

    /// <summary>
    /// The level is awaited before the panel, since both cups share a scene type and the old one
    /// may still stand at TOP. Where a result is waiting, use ReadResult, which clicks through to
    /// that panel.
    /// </summary>
    public static void Arrive(GameClient game, string level)
    {
        game.Enter(level);
        game.WaitFor(level, () => game.World.Level == level);
        WaitFor(game, State.TOP);
    }

    /// <param name="notice">The key of a text whose last words must be among the notices.</param>
    private static void SignInAndHear(GameClient game, string notice)
    {
        // Only the text after the last placeholder is compared, as what fills it isn't known here:
        // "{0} begins now" gives " begins now", and a text without braces stays whole. One notice
        // with these words is enough.
        var (words, isHeard) = (TextDataManager.Change(notice).Split('}')[^1], false);
        game.Arrive();
        game.ReadNotices(() => isHeard |= game.Shows(words));
        game.Expect(isHeard, $"the notice \"{words}\"");
    }

    /// <summary>
    /// Four things must hold at one moment: a scene, no lock, the right panel and a free game. The
    /// panel alone wouldn't show that the scene takes a press yet.
    /// </summary>
    private static void WaitFor(GameClient game, State panel) =>
        game.WaitFor($"the panel {panel}", () => Scene is { IsLocked: false } scene && scene.Panel == panel && game.IsFree);

    private static void GoOn(GameClient game, State panel)
    {
        game.Press(Next);
        WaitFor(game, panel);
    }

    private static void GoBack(GameClient game, State panel)
    {
        game.Rest();
        game.PressKey(Key.Escape);
        WaitFor(game, panel);
    }

    /// <summary>Down to the ranking of the newest past cup, and back.</summary>
    private static void LookBack(GameClient game, bool hasRounds)
    {
        game.Press(Past);
        game.Picture("past cups");
        // The week's cup stands behind the weekend's. Around New Year that one is alone, and the week's under the year before.
        var isLastYears = hasRounds && game.World.FindAll<ListRow>().Count() == 1;
        if (isLastYears) game.Click($"TabBar/{ClientState.Current.Now.Year - 1}");
        game.Click<ListRow>(number: hasRounds && !isLastYears ? 1 : 0);
        if (hasRounds)
        {
            game.Picture("past rounds");
            game.Press("C_CUP_BUTTON_RANKING");
        }
        game.Picture("past ranking");
        game.Expect(game.Shows(Club.club_name), "the club in its ranking");
        // The ranking and the list of rounds both belong to the panel RECORD, so the same wait
        // fits each step back: two steps with rounds, one without, and a last one to TOP.
        for (var lists = hasRounds ? 2 : 1; lists > 0; lists--) GoBack(game, State.RECORD);
        GoBack(game, State.TOP);
    }

    /// <summary>The time passes while the game stands on its top page.</summary>
    private static void Pass(GameClient game, TimeSpan time)
    {
        // Notices are read before the leap, so that none lies open while the clock moves. To see
        // the cup again a caller has to enter it.
        game.Enter("Top");
        game.ReadNotices();
        game.Leap(time);
    }

    /// <summary>From the first panel to the ranking. The line is cut at begin, start and save: still it is paid and counted once.</summary>
    private static void PlayMatch(GameClient game, CupSeries series, bool isFirst = false)
    {
        // Expects the panel TOP and ends on MYPAGE. The count is taken first, since a repeated
        // request that counted twice would show as played + 2.
        var played = series.Situation.Standing.Played;
        GoOn(game, State.MYPAGE);
        GoOn(game, State.MATCH);
        game.Press(Play);
        game.WaitFor("the line-up", () => !game.PressAny(Ok) && game.World.Level == "Team");
        game.WaitFor("the men", () => TeamManager.Instance is { teamSetUp: true });
        game.Expect(isFirst == (game.Dialog == TextDataManager.Change(FirstHelp)), "the help before the first cup match, and no other");
        TeamJourney.WaitForTheScreen(game);
        game.World.Find<TheGame>()!.isYaocho = true;
        // Read before kick-off, while nothing is paid yet. The check after the match asks for at
        // least this much, so stamina that grows back meanwhile does no harm, but paying twice
        // would fall below it.
        var left = Club.match_point - series.Situation.Current!.Row.match_point_cost;
        LeagueJourney.PlayHalves(
            game,
            kickOff: () =>
            {
                // Break leaves the dialog open for a retry, where Cut would close it. First the
                // reply to the first request is lost; on the retry that one passes and the second
                // is lost; the last retry runs on a mended line.
                Break(game, () => game.Press("C_GAME_LABEL_START"), after: 0);
                Break(game, () => TryAgain(game), after: 1);
                TryAgain(game);
            },
            atHalfTime: () => Cut(game, () => game.Press("C_GAME_LABEL_SECOND")));
        LeagueJourney.ReadReports(game);
        GoBack(game, State.TOP);
        game.Expect(series.Situation.Standing.Played == played + 1, "one match more");
        game.Expect(Club.match_point >= left, "the stamina of one match taken, and no more");
        GoOn(game, State.MYPAGE);
        game.Picture("after a match");
    }

    /// <summary>The line is cut at each request on the way.</summary>
    /// <returns>the cup</returns>
    private static int PlayTheNightCup(GameClient game)
    {
        CutAtEveryPanel(game, Night);
        GoBack(game, State.TOP);
        game.Wait(CoverTime);
        game.Picture("night cup", atRest: false);
        var round = CupSeries.Night.Situation.Current!;
        PlayMatch(game, CupSeries.Night);
        return round.Cup;
    }

    /// <summary>The result comes once, a first place after its trophy, and the prizes that it names lie in the in-box.</summary>
    /// <returns>the place</returns>
    private static int ReadResult(GameClient game, CupSeries series, int cup, int phase)
    {
        game.Enter(series.IsDay ? Cup : Night);
        var hadTrophy = false;
        // The trophy's level comes before the page with the button and is gone by then, so it has
        // to be noted while the wait is polling.
        game.WaitFor("the result", () =>
        {
            hadTrophy |= game.World.Level == SceneNames.Trophy;
            return game.CanPress(Continue);
        });
        var (round, situation) = (series.RoundsOf(cup)[phase - 1], series.Situation);
        // If nowCupResult bears another cup's number, the result is looked for in
        // previousCupResult, as when the next cup has begun before this one's result is read.
        var result = situation.nowCupResult.cup_number == cup ? situation.nowCupResult : situation.previousCupResult;
        var place = CupStanding.Of(result, round).Rank;
        game.Picture("place");
        game.Expect(hadTrophy == (place == 1), "the trophy for a first place, and only then");
        game.Press(Continue);
        game.Picture("praise");
        var prizes = series.GetAwards(round, place);
        foreach (var prize in prizes)
        {
            game.Press(Continue);
            game.Picture("prize");
            game.Expect(game.Shows(CupResultPage.NameOf(prize)), "the prize by its name");
        }
        game.Press(Continue);
        game.Rest();
        game.PressAny(Continue);
        WaitFor(game, State.TOP);
        ExpectInTheBox(game, prizes);
        return place;
    }

    private static void ExpectInTheBox(GameClient game, CupAwardBase[] prizes)
    {
        InBoxItemData[]? gifts = null;
        Scene!.Guard.Fetch(
            done => new MessageGetUserBoxItems(done, 100, 0, InBoxFilter.ALL), reply => gifts = [.. reply.InBoxItemList!.Values]);
        game.WaitFor("the in-box", () => gifts != null);
        // A prize is matched by id and count. The two ids are added, so one that is 0 drops out: 0
        // + 77 gives 77.
        foreach (var prize in prizes)
            game.Expect(
                gifts!.Any(gift => (gift.target_id, gift.cnt) == (prize.item_id + prize.footballer_id, prize.cnt)),
                $"{CupResultPage.NameOf(prize)} in the in-box");
    }

    private static void SignUp(GameClient game)
    {
        TeamJourney.WaitForTheScreen(game);
        TeamJourney.LineUpModestMen(game);
        game.Press("C_CUP_DECK_SIGN_UP");
        game.Expect(game.CloseDialog() == TextDataManager.Change("C_CUP_DECK_SIGN_UP_COMPLETE"), "the line-up signed up");
        game.Rest();
        game.PressKey(Key.Escape);
        WaitFor(game, State.TOP);
    }

    /// <summary>At the state and its flags, the past cups, the ranking and the opponent. It ends on the club's own page.</summary>
    private static void CutAtEveryPanel(GameClient game, string level)
    {
        // The values 0, 1 and 2 lose the first, second and third request of three separate
        // entries; after that Arrive gets in.
        for (var answered = 0; answered < 3; answered++) CutOnTheWayIn(game, level, answered);
        Arrive(game, level);
        Cut(game, () => game.Press(Past));
        // A press whose request fails leaves the panel where it was, so the same button can be
        // used again, at last by GoOn on a whole line.
        Cut(game, () => game.Press(Next));
        // The helpers come after the ranking.
        if (level == Cup) Cut(game, () => game.Press(Next), after: 1);
        GoOn(game, State.MYPAGE);
        Cut(game, () => game.Click("Invite"));
        Cut(game, () => game.Press(Next));
    }

    private static void CutOnTheWayIn(GameClient game, string level, int after)
    {
        Cut(game, () => game.Enter(level), after);
        game.ReadNotices();
    }

    private static void Cut(GameClient game, Action act, int after = 0)
    {
        Break(game, act, after);
        game.CloseDialog();
    }

    private static void Break(GameClient game, Action act, int after)
    {
        // Rest comes first so that no late request of an earlier step uses up the count.
        game.Rest();
        // With 0 the next request is lost, with 1 the one after it, and further ones too until
        // MendLine. Unless the line is cut by other means, act must cause at least after + 1
        // requests, or the word about the line doesn't come.
        game.Wire.BreakAfter = after;
        act();
        game.WaitFor("a word about the line", () => game.Dialog == TextDataManager.Change(LostLine));
        game.MendLine();
    }

    private static void TryAgain(GameClient game)
    {
        // The dialog is held before the click and its own end awaited, because the retry may bring
        // up another with the same words.
        var dialog = game.World.Find<SystemDialog>()!;
        // A double click would answer only the first of two questions.
        game.Wait(.5f);
        game.Click<LabelButton>(button => button.Text == TextDataManager.Change("C_COMMON_BUTTON_RETRY"));
        game.WaitFor("the dialog's end", () => !dialog.IsAlive);
    }
}
