/*
 * Walks through live tournaments on the client's own screens: opening a private room and meeting a
 * closed service, then a quick tournament played until it is won, then a listed room in which the
 * first match is lost on purpose. LivePlayer carries a tournament from joining to its end, while
 * the methods here supply the ways to join, the staged defeat and the checks of coins and tickets.
 * The line-up has to be signed up from the top panel before the two tournaments. Report, SignUp,
 * AwaitHold and Held also serve LiveGuest.
 */
using Zel.Engine;
using Zel.Live;
using Zel.Network;

namespace Zel.Workbench.Journeys;

public static class LiveJourney
{
    private const string Level = LivePlayer.Level, Yes = "C_COMMON_BUTTON_YES";

    /// <summary>
    /// Read anew at each access, so a caller keeps a copy from before a tournament to compare with
    /// afterwards.
    /// </summary>
    public static (int Coins, int Tickets) Held =>
        (GameStateManager.HaveItemStack(LiveRules.Coin), GameStateManager.HaveItemStack(LiveRules.Ticket));

    public static IEnumerable<BrowsableRoom> Rooms(GameClient game) => Rows(game).Select(row => (BrowsableRoom)row.Data!);

    /// <summary>Waits for the second in which a panel takes no press.</summary>
    public static void AwaitHold(GameClient game)
    {
        // The short wait comes first because the check below would pass at once if the control
        // were still enabled from before the hold.
        game.Wait(.1f);
        game.WaitFor("the panel's answer", () => game.World.Find<RtmPanel>() is { Page.Primary.controlIsEnabled: true });
    }

    /// <summary>
    /// Closing the dialog yields its words, so this both checks the message and clears the way for
    /// the next press.
    /// </summary>
    public static void ExpectDialog(GameClient game, string key) =>
        game.Expect(game.CloseDialog() == TextDataManager.Change(key), $"the words of {key}");

    /// <summary>The stages show each panel in both sizes.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void LiveTournaments(GameClient game)
    {
        game.SignIn();
        OpenPlainRoom(game);
        // Leaves the closed page on which the private room ended, so that the level opens again
        // with the switches turned back.
        game.Open("Top");
        game.Open(Level);
        game.Picture("top");
        SignUp(game);
        WinQuickMatch(game);
        LoseAndWatch(game);
    }

    /// <summary>All the way to the trophy. The matches against his deck are not staged: it may take another try.</summary>
    private static void WinQuickMatch(GameClient game)
    {
        // Losses in attempts 1 to 3 lead to another round; a loss in the fourth fails the check at
        // the end of the loop.
        const int Tries = 4;
        // The terms for a bet of 0: no stake is taken, so the awards alone change his coins.
        var terms = RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(LiveRules.QuickRegulation, 0)!;
        for (var attempt = 1; ; attempt++)
        {
            // Taken again for each attempt, as a lost one has already paid its coins for taking
            // part.
            var (coins, tickets) = Held;
            var player = new LivePlayer(game, () => game.PressAny("C_LIVE_QUICK")) { TakesPictures = attempt == 1 };
            var isChampion = player.PlayToEnd().Champion!.Team.IsOwn;
            // Has to come before the award is added to coins, as it needs the plain gain. With
            // awards of 10 and 50, a champion who held 100 coins sees x60 and ends with 160 and
            // two more tickets; a loser sees x10 and ends with 110.
            game.Expect(player.Prize.Contains($"x{Held.Coins - coins}"), $"his coins in \"{string.Join(' ', player.Prize)}\"");
            coins += terms.award_coin_participant;
            game.Expect(Held == (isChampion ? (coins + terms.award_coin_champion, tickets + 2) : (coins, tickets)), "the prize");
            game.Expect(game.Shows($"x{Held.Coins}"), "the coins on the top panel");
            if (isChampion) break;
            game.Expect(attempt < Tries, "a trophy");
        }
    }

    /// <summary>He joins a room from the list, loses his first pair, and watches the others play it out.</summary>
    private static void LoseAndWatch(GameClient game)
    {
        game.Press("C_LIVE_JOIN_ROOM");
        AwaitHold(game);
        game.Type("12x");
        game.Press("C_LIVE_JOIN");
        ExpectDialog(game, "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_2");
        game.Type("0000024");
        game.Press("C_LIVE_JOIN");
        ExpectDialog(game, "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_3");
        game.Press("C_LIVE_BROWSER");
        game.Picture("rooms");
        // The coins are noted before he joins, so that the stake shows in the final sum.
        var (coins, room) = (Held.Coins, FindOpenRoom(game));
        var end = new LivePlayer(game, () => Join(game, room)) { TakesPictures = true, Play = _ => Lose(game) }.PlayToEnd();
        var terms = RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(room.regulation_type, room.bet_count)!;
        // A stake of 30 and an award of 5 turn 100 coins into 75.
        game.Expect(end.Own!.IsOut && Held.Coins == coins - room.bet_count + terms.award_coin_participant, "the coins for taking part");
    }

    /// <summary>Without stakes and list, and with a community: a room opens from the first page. Then the service closes.</summary>
    private static void OpenPlainRoom(GameClient game)
    {
        TurnSwitches();
        game.Open(Level);
        game.WaitFor("the end of the opening", () => game.CanPress("C_LIVE_LINE_UP"));
        game.Press("C_LIVE_JOIN_ROOM");
        AwaitHold(game);
        game.Type("4711024");
        game.Picture("key");
        game.Expect(game.CanPress("C_LIVE_COMMUNITY") && !game.CanPress("C_LIVE_BROWSER"), "the community, and no list");
        game.Click("Back");
        game.Press("C_LIVE_CREATE");
        AwaitHold(game);
        game.Type("!?");
        game.Press("C_LIVE_CREATE");
        ExpectDialog(game, "C_CLUB_NAME_NO_LETTER");
        game.Type("The Lighthouse Keepers' Shield");
        game.Picture("rules");
        game.Press("C_LIVE_CREATE");
        game.Press(Yes);
        // Breaks the line after the creation is confirmed. Once it is regained, the room has to
        // appear without a second press on create.
        game.Wire.BreakAfter = 0;
        ExpectDialog(game, "C_REALTIME_MATCH_TEAM_REGIST_INFORMATION_MESSAGE_1");
        game.RegainLine();
        game.WaitFor("a private room", () => game.CanPress("C_LIVE_COPY"));
        game.Picture("room");
        game.Press("C_LIVE_START");
        ExpectDialog(game, "C_REALTIME_MATCH_ROOM_REGULATION_WARNING");
        game.Click("Back");
        // Set before the Yes that leaves the room. Successful replies that carry rt_bet_cnt now
        // report the service as unavailable; others pass unchanged.
        game.Wire.Edit = reply => reply.Contains("rt_bet_cnt", StringComparison.Ordinal)
            ? reply.Replace("\"result_code\":0", $"\"result_code\":{(int)StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE}")
            : reply;
        game.Press(Yes);
        game.WaitFor("closed doors", () => game.Shows(TextDataManager.Change("C_LIVE_CLOSED")));
        game.Picture("closed");
        // Lets replies through untouched again, or the tournaments that follow would meet closed
        // doors too.
        game.Wire.Edit = reply => reply;
        TurnSwitches();

        static void TurnSwitches()
        {
            string[] switches = ["REALTIME_MATCH_BET_ITEM_ENABLE", "REALTIME_MATCH_LIMIT_ROOMBROWSER_ENABLE", "COMMUNITY_ENABLE_LOBI"];
            // Flips the lowest bit, 1 to 0 and 0 to 1, so a second call restores the values. Calls
            // must therefore come in pairs.
            foreach (var name in switches) GameConstantDataManager.Get(name).intValue ^= 1;
        }
    }

    /// <summary>Signs the usual line-up up for live matches, from the top panel.</summary>
    public static void SignUp(GameClient game)
    {
        game.Press("C_LIVE_LINE_UP");
        TeamJourney.WaitForTheScreen(game);
        game.Press("C_CUP_DECK_SIGN_UP");
        ExpectDialog(game, "C_REALTIME_MATCH_DECK_SIGN_UP_COMPLETE");
        // Back to the top panel, where callers go on pressing.
        game.PressKey(Engine.Key.Escape);
        game.WaitFor("the top panel", () => game.World.Find<RtmPanelTop>() != null);
    }

    /// <summary>The largest room of the list whose rules the club's deck keeps to.</summary>
    private static BrowsableRoom FindOpenRoom(GameClient game)
    {
        var deck = Deck.Of(GameStateManager._RealtimeMatchTeamData!, GameStateManager.OwnedFootballerData.Value!);
        // Tries rooms from the largest down and takes the first with no broken rule; rooms of
        // equal size keep the list's order. Throws if none fits.
        return Rooms(game).OrderByDescending(room => room.capacity).First(room =>
        {
            var rules = TournamentRegulation.Of(RealtimeMatchRegulationDataManager.Get(room.regulation_type));
            return DeckRules.FindBroken(DeckLimit.OfRealtimeMatch(rules), deck, match_mode: true) == null;
        });
    }

    private static void Join(GameClient game, BrowsableRoom room)
    {
        // Looks the row up by room_key among the rows as they are now, so the list must still be
        // open and still hold the room.
        Rows(game).First(row => ((BrowsableRoom)row.Data!).room_key == room.room_key).Object.GetInChildren<LabelButton>()!.Click();
        game.Press(Yes);
    }

    /// <summary>
    /// Needs the room browser on the screen. The count is taken at the call, the items as they are
    /// enumerated; an empty list gives no rows.
    /// </summary>
    private static IEnumerable<ListItem> Rows(GameClient game)
    {
        var list = game.World.Find<RtmPanelRoomBrowser>()!.List.List;
        return Enumerable.Range(0, list.Count).Select(list.GetItem);
    }

    /// <summary>Books a score as though he had played the match that waits for him.</summary>
    public static void Report(GameClient game, int goals, int conceded)
    {
        var info = game.World.Find<RealtimeMatchScene>()!.InfoDesc;
        var (session, opponent, isSaved) = (info.roomSessionId!, info.opponentUser!.user!.id, false);
        // A goalless score names no scorer; otherwise the first field player stands for all goals.
        var scorer = goals > 0 ? GameStateManager.TeamData.Value!.fieldPlayers[0] : (long?)null;
        // The save is built inside the answer to the start, because it needs the transaction_id
        // given there. Both name the same session and opponent.
        new MessageStartRealtimeMatch(
            started => new MessageSaveRealtimeMatch(saved => isSaved = saved.IsSuccess, new()
            {
                transaction_id = ((MessageStartRealtimeMatch)started).Response!.transaction_id, room_session_id = session,
                opponent_type = OpponentType.UserTeam, opponent_id = opponent, user_score = goals, opponent_score = conceded,
                user_scorer_footballer_id = scorer,
            }).Send(),
            session, OpponentType.UserTeam, opponent).Send();
        // Only a successful save ends this wait; a refused one does not.
        game.WaitFor("the booking", () => isSaved);
    }

    /// <summary>The highest defeat there is, which no match against his deck can make good.</summary>
    private static bool Lose(GameClient game)
    {
        Report(game, 0, 10);
        // True tells LivePlayer that the match is dealt with and need not be played.
        return true;
    }
}
