/*
 * Plays league matches from the League page to the result and checks the season's table, also when
 * the line breaks or the game is closed on the way. PlayMatch and PlayStagedMatch lead from the
 * page to the team screen, and PlayHalves goes on through half-time to the result. ReadReports and
 * LeaveResult must follow in that order to get back to the page. The item and legend journeys
 * borrow these steps too, with callbacks at half-time, at the booking or in place of the kick-off.
 * What is checked comes from the state in GameStateManager and GameResult.
 */
using Zel.Competitions;
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Workbench.Journeys;

public static class LeagueJourney
{
    private const string Level = "League", Play = "C_LEAGUE_BUTTON_PLAY";

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>
    /// Built at each access from the state of that moment, so a caller keeps one as "before" and
    /// compares it with a later one.
    /// </summary>
    private static Season Season => Season.Of(Club.league_id, GameStateManager.LeagueMatchState.Value);

    /// <summary>Two matches in a row. After the second the line breaks while the result asks about legends.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void League(GameClient game)
    {
        game.Open(Level);
        game.Picture("next match");
        var (before, places) = (Season, GameStateManager.CupInfo.Value);
        PlayMatch(game);
        ReadReports(game);
        game.Picture("result");
        // Counted while the result is still up, and compared with entry 0 of the history, which
        // must be the match just played.
        var own = GameResult.Score.PlayerTeam.Goals.Count;
        game.Expect(GameStateManager.LeagueMatchHistory.Value![0].user_score == own, "the score that was booked");
        LeaveResult(game);
        game.Picture("after the match");
        game.Expect(Season.Played == before.Played + 1 && Season.isHomeGame != before.isHomeGame, "one match more, and the other ground");
        game.Expect(GameStateManager.CupInfo.Value != places, "the club's places as they are now");

        // The callback runs when the match is already booked, so the cut strikes what the game
        // asks next and not the booking.
        PlayMatch(game, () => game.Wire.BreakAfter = 0);
        game.WaitFor("the top page", () =>
        {
            // The line is mended only once the game has told of the failure. After that the loop
            // presses on through whatever is up until the top page is there.
            if (game.Dialog == TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT")) game.Wire.BreakAfter = null;
            if (!game.IsFree || game.IsCovered) game.PressOn();
            return game.World.Level == "Top";
        });
        TeamJourney.CloseDialogs(game);
        game.Open(Level);
        // Both matches must count: from 4 played to 6, although the second result was cut short.
        game.Expect(game.World.Find<GameResultScreen>() == null && Season.Played == before.Played + 2, "the league, and no result again");

        // Lowers the points in the data that the game holds, so no further match is needed to tire
        // the club. The offer that follows is declined, and the page must stay.
        Club.match_point = 1;
        game.Picture("too tired");
        game.Press(Play);
        game.Press("C_COMMON_BUTTON_NO");
        game.Expect(game.World.Level == Level && game.World.Find<TheGame>() == null, "no match without stamina");
    }

    /// <summary>
    /// The result is booked, but the player never hears of it and gives the match up: what he sees then is what the server has.
    /// </summary>
    [Journey]
    private static void LeagueGivenUp(GameClient game)
    {
        game.Open(Level);
        var (money, played) = (Club.game_point, Season.Played);
        // The pixel is noted before the first tap, as the button is gone afterwards. The second
        // tap falls on the same spot, where the team screen now has a row that would open a
        // profile.
        var play = game.World.Touches.PixelOf(game.World.Find<LeagueManager>()!.Page.Primary!.Object, default)!.Value;
        game.Tap(play);
        game.WaitFor("a row under the pointer", () => game.World.Level == "Team" && game.World.Touches.At(play) is Engine.ListItem);
        game.Tap(play);
        TeamJourney.WaitForTheScreen(game);
        game.Expect(!game.IsCovered, "no profile by a double click");
        PlayToHalfTime(game);
        // Cut at half-time, so that the answer to the booking is the one that gets lost.
        game.Wire.BreakAfter = 0;
        game.Press("C_GAME_LABEL_SECOND");
        game.CloseDialog();
        game.MendLine();
        game.Picture("start or give up");
        game.World.Find<Zel.Club.ReturnButton>()!.OnClickReturnButton();
        game.WaitFor("the league", () => game.World.Find<LeagueManager>() != null);
        game.Rest();
        game.Picture("given up");
        game.Expect(Season.Played == played + 1, "the match in the season's table");
        // The bar must show a figure at all, and a higher one than before: the prize arrives
        // although the result was never seen.
        game.Expect(GameStatusBar.Instance!.gamePointValue.Value is { } shown && shown > money, "the money that it brought on the bar");
    }

    /// <summary>Closed at half-time, and again in the second half, the game tells each time what became of the match.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void LeagueBrokenOff(GameClient game)
    {
        game.Open(Level);
        // The usual cost is kept for later: after a broken-off match it drops to 0 for one match,
        // and then has to be back.
        var (played, cost) = (Season.Played, game.World.Find<MatchCostLine>()!.Cost);
        Begin();
        // Begin and Hear capture this variable, not its first value, so after the assignment they
        // work on the restarted game.
        game = game.Restart();
        game.Expect(Hear().Contains(Tell("C_MATCH_BROKEN_OFF_CREDITED")), "that the match was broken off, and its stamina saved");
        game.Open(Level);
        game.Expect(game.World.Find<MatchCostLine>()!.Cost == 0 && Season.Played == played, "a free match, and none counted");

        Begin();
        game.Press("C_GAME_LABEL_SECOND");
        game.WaitFor("the booking", () => GameResult.isGameFinished);
        // The text is made before the restart, while GameResult still has this match's score.
        var result = Result();
        game = game.Restart();
        // Only the beginning is compared, so the notice may go on after the score. The later check
        // of a lost answer wants the whole text.
        game.Expect(Hear().Any(text => text.StartsWith(result, StringComparison.Ordinal)), result);
        game.Open(Level);
        game.Expect(game.World.Find<MatchCostLine>()!.Cost == cost && Season.Played == played + 1, "the usual cost, and the match counted");

        Begin();
        // The answer is lost, so the game can't know what the server has.
        game.Wire.BreakAfter = 0;
        game.Press("C_GAME_LABEL_SECOND");
        game.CloseDialog();
        game.Picture("nothing confirmed");
        result = Result();
        game = game.Restart();
        game.Expect(Hear().Contains(result), "a result that was booked unheard");
        game.Open(Level);
        Begin();
        // Unlike the cut before it, a dead line keeps the request itself from the server. No match
        // is booked, and the notice has no score to tell.
        game.Wire.IsDead = true;
        game.Press("C_GAME_LABEL_SECOND");
        game.CloseDialog();
        game = game.Restart();
        game.Expect(Hear().Contains(Tell("C_MATCH_BROKEN_OFF")), "no result of a match that the server doesn't have");

        static string Tell(string news) => TextDataManager.Format(news, TextDataManager.Change("C_MATCH_KIND_LeagueMatch"));

        static string Result() => TextDataManager.Format(
            "C_MATCH_UNSEEN_RESULT", GameResult.opponentName,
            GameResult.Score.PlayerTeam.Goals.Count, GameResult.Score.OpposingTeam.Goals.Count);

        void Begin()
        {
            game.Press(Play);
            TeamJourney.WaitForTheScreen(game);
            PlayToHalfTime(game);
        }

        // Goes through all notices on arrival and collects their texts; one without a dialog gives
        // an empty string, so the list has no null.
        List<string> Hear()
        {
            var notices = new List<string>();
            game.Arrive();
            game.ReadNotices(() => notices.Add(game.Dialog ?? ""));
            return notices;
        }
    }

    /// <summary>The match that lifts a new club is booked, and the game closed before the trophy.</summary>
    [Journey(IsNewcomer = true, IsPlayedOnce = true)]
    private static void PromotionUnseen(GameClient game)
    {
        game.Open(Level);
        PlayStagedMatch(game);
        ReadReports(game);
        LeaveResult(game);
        game.Press(Play);
        TeamJourney.WaitForTheScreen(game);
        game.World.Find<TheGame>()!.isYaocho = true;
        PlayToHalfTime(game);
        game.Press("C_GAME_LABEL_SECOND");
        game.WaitFor("the booking", () => GameResult.isGameFinished);
        // Made after the booking, when league_id is already the new one: a club now in league 2
        // gets the report for 1 to 2.
        var report = Footballers.LevelUpReportData.CreateLeagueUp(Club.league_id - 1, Club.league_id).message;
        game = game.Restart();
        game.Arrive();
        game.WaitFor("the news", () => game.Dialog != null);
        game.Picture("unseen promotion");
        game.Expect(game.Dialog!.EndsWith(report, StringComparison.Ordinal), report);
    }

    /// <summary>No opponent comes for a broken line, or because there is nobody; and the page of the top league, without titles.</summary>
    [Journey]
    private static void LeagueCorners(GameClient game)
    {
        game.SignIn();
        foreach (var answers in (int[])[0, 1])
        {
            // The number of answers that still get through: with 0 the first one is lost, with 1
            // the second. In both cases the page must come up without a match and say why.
            game.Wire.BreakAfter = answers;
            game.Enter(Level);
            game.CloseDialog();
            game.MendLine();
            game.Picture("no opponent");
            game.Expect(!CanPlay() && game.Shows(TextDataManager.Change("C_LEAGUE_LABEL_NO_OPPONENT")), "no match, and why");
            game.Click<MenuItem>(item => item.Scene == GameScene.League);
            game.WaitFor("an opponent at the second try", () => game.World.Find<LeagueManager>() is not null && CanPlay());
            GoHome();
        }

        // Empties the list and keeps the reply readable: "opponents":[x] becomes
        // "opponents":[],"unread":[x], so the real opponents sit under a name that the game
        // doesn't look for.
        game.Wire.Edit = reply => reply.Replace("\"opponents\":[", "\"opponents\":[],\"unread\":[", StringComparison.Ordinal);
        game.Open(Level);
        var clubs = LeagueNpcMatchDataManager.MakeList(Club.league_id).Select(row => NpcClubDataManager.Get(row.npc_club_id));
        game.Expect(clubs.Any(club => game.Shows(club.name)), "a club of the tables in a player's place");
        game.Expect(CanPlay(), "a match against it");
        GoHome();

        var (titles, league) = (GameConstantDataManager.Get("LEGEND_ONOFF"), Club.league_id);
        (Club.league_id, titles.intValue) = (LeagueDataManager.AllData[^1].id, 0);
        // Both values have to be in place before the page is opened, as it is drawn from them.
        game.Open(Level);
        game.Picture("top league");
        titles.intValue = 1;
        game.Expect(game.Shows(TextDataManager.Change("C_LEAGUE_LABEL_TOP")) && CanPlay(), "a match, and no league above");

        Club.league_id = league;
        GoHome();
        // Lets replies through unchanged again, so that the last part meets a real opponent.
        game.Wire.Edit = reply => reply;
        game.Open(Level);
        var opponent = game.World.Find<LeagueManager>()!.OpposingUser!.user!;
        // Goes to the team screen without the Play button; the opponent noted before must be the
        // one shown there.
        game.World.Find<LockerRoom>()!.GoToLockerRoom();
        TeamJourney.WaitForTheScreen(game);
        game.Expect(game.Shows(opponent.club_name), "the bare way to the same opponent");

        bool CanPlay() => game.World.Find<LeagueManager>()!.Page.Primary!.controlIsEnabled;

        // Leaves the page, so that the next opening asks for opponents anew.
        void GoHome()
        {
            game.Click<MenuItem>(item => item.Scene == GameScene.Top);
            game.ReadNotices();
        }
    }

    /// <param name="whenBooked">Called while the second half is shown.</param>
    /// <param name="start">The button that leads to the line-up.</param>
    public static void PlayMatch(GameClient game, Action? whenBooked = null, string start = Play)
    {
        game.Press(start);
        TeamJourney.WaitForTheScreen(game);
        PlayHalves(game, whenBooked);
    }

    /// <summary>A league match that is staged for the player's club.</summary>
    public static void PlayStagedMatch(GameClient game, Action? whenBooked = null, Action? atHalfTime = null)
    {
        game.Press(Play);
        TeamJourney.WaitForTheScreen(game);
        // TheGame can be found only when the team screen is up, and the flag has to be set before
        // the kick-off.
        game.World.Find<TheGame>()!.isYaocho = true;
        PlayHalves(game, whenBooked, atHalfTime);
    }

    public static void LeaveResult(GameClient game)
    {
        // A new club may first hear of a legend here: its arrival ended at the board of missions.
        game.WaitFor("the league", () =>
        {
            // The press is part of the condition: each try closes one thing more, until the League
            // page is there.
            game.PressKey(Engine.Key.Escape);
            game.Rest();
            return game.World.Find<LeagueManager>() != null;
        });
        game.Rest();
    }

    /// <summary>From the team screen before the kick-off to the result.</summary>
    /// <param name="kickOff">Takes the place of the plain press on the start button.</param>
    public static void PlayHalves(GameClient game, Action? whenBooked = null, Action? atHalfTime = null, Action? kickOff = null)
    {
        PlayToHalfTime(game, kickOff);
        atHalfTime?.Invoke();
        game.Press("C_GAME_LABEL_SECOND");
        // whenBooked waits for this, so a callback may cut the line without losing the match.
        game.WaitFor("the booking", () => GameResult.isGameFinished);
        whenBooked?.Invoke();
        Skip(game, () => game.World.Find<GameResultScreen>() != null);
    }

    public static void PlayToHalfTime(GameClient game, Action? kickOff = null)
    {
        if (kickOff is null) game.Press("C_GAME_LABEL_START");
        else kickOff();
        // Half-time is reached when the team screen is back, the same level that the kick-off
        // started from.
        Skip(game, () => game.World.Level == "Team");
        TeamJourney.WaitForTheScreen(game);
    }

    /// <param name="read">Called before each press.</param>
    public static void ReadReports(GameClient game, Action? read = null)
    {
        game.WaitFor("the end of the reports", () =>
        {
            if (!game.IsFree || game.IsCovered) read?.Invoke();
            // What seemed a report may have passed while it was read. The board of missions stays until it is closed.
            var key = MissionBoard.IsOpen && game.Dialog == null ? Engine.Key.Escape : Engine.Key.Enter;
            if (!game.IsFree || game.IsCovered) game.PressKey(key);
            // Needs the result screen to exist already, which is where PlayHalves ends. The list
            // alone isn't enough, as a report may still lie over it.
            return game.World.Find<GameResultScreen>()!.listInfo.ActiveSelf && game.IsFree;
        });
    }

    private static void Skip(GameClient game, Func<bool> isOver)
    {
        // The scenes must have begun before isOver is asked. At the kick-off the level is still
        // "Team", so the wait for half-time would otherwise end at once.
        game.WaitFor("the scenes", () => game.World.Find<CutScene>() is { IsPlaced: true });
        game.WaitFor("the end of the scenes", () =>
        {
            // Asked before the press as well, so that no button is pressed on the screen that
            // follows the scenes.
            if (!isOver()) game.PressAny("C_GAME_BUTTON_SKIP_HALF", "C_GAME_BUTTON_SKIP");
            return isOver();
        });
    }
}
