/*
 * Plays one side of a trade with computer-run friends: Compose puts an offer together, Decide
 * sends or accepts it, and it ends by agreement, by being taken back or by running out of time.
 * Money, drinks and men are noted beforehand and compared afterwards, so goods that are lost or
 * doubled show up. LoseOffer and LoseAnswer break the connection around the same steps and expect
 * the trade to stand as the server has it. The helpers work on the open TradeScene, so Open(Level)
 * comes first.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Social;
using static Zel.Workbench.Journeys.InBoxJourney;
using static Zel.Workbench.Journeys.SquadJourney;

namespace Zel.Workbench.Journeys;

/// <summary>One player and his computer-run friends.</summary>
internal static class TradeJourney
{
    public const string Level = "Trade", View = "C_TRADE_CONFIRM_BUTTON", GoAhead = "C_TRADE_OK_BUTTON";

    private const string Next = "C_TRADE_BUTTON_NEXT", Send = "C_TRADE_OK", TakeBack = "VK_TRADE_CANCEL";
    private const int Drink = 1;

    private static readonly TimeSpan thinking = TimeSpan.FromSeconds(61);

    private static UserData Club => GameStateManager.UserData.Value!;

    public static TradeScene Screen(GameClient game) => game.World.Find<TradeScene>()!;

    /// <summary>Goes from the list of footballers to the confirmation.</summary>
    /// <returns>Those who were ticked: the last free ones of the first page, or the best of them.</returns>
    public static List<OwnedFootballerData> Compose(
        GameClient game, int men, string drinks, bool takesPictures = false, bool isGenerous = false)
    {
        game.WaitFor("the footballers", () => game.CanPress("C_TRADE_BUTTON_RESET"));
        var list = Screen(game).Players.playerList.List;
        var free = Enumerable.Range(0, list.Count).Select(list.GetItem).Where(row => row.controlIsEnabled).ToArray();
        // The sort is ascending, so TakeLast below picks the rarest men.
        if (isGenerous) free = [.. free.OrderBy(row => ((OwnedFootballerData)row.Data!).GetRarity())];
        // Ticked only so that the reset has something to clear. With three men wanted and a reset
        // that did nothing, four could be counted below.
        if (men > 0) Tick(free[0]);
        game.Press("C_TRADE_BUTTON_RESET");
        foreach (var row in free.TakeLast(men)) Tick(row);
        if (takesPictures) game.Picture("footballers");
        var chosen = Screen(game).Players.Chosen;
        game.Expect(chosen.Count == men, $"{men} ticked, and not the one before the reset");
        game.Press(men > 0 ? Next : "C_TRADE_BUTTON_NONE");
        game.Rest();
        game.Type(drinks);
        if (takesPictures) game.Picture("items");
        game.Press(Next);
        game.Rest();
        return chosen;

        void Tick(ListItem row)
        {
            list.ScrollToItem(row);
            game.Rest();
            game.Click<TickBox>(box => box.Object.GetInParents<ListItem>() == row);
        }
    }

    /// <summary>Presses the main button of the confirmation, agrees, and reads the verdict.</summary>
    public static void Decide(GameClient game, string button, string verdict)
    {
        game.Press(button);
        Agree(game);
        ExpectText(game, verdict, Screen(game).target_UserData.club_name);
        game.Rest();
    }

    [Journey]
    private static void PresentsAndATrade(GameClient game)
    {
        PresentJourney.GivePresents(game);
        game.Open(Level);
        game.Picture("friends");
        var (money, drinks, waiting) = (Club.game_point, GameStateManager.HaveItemStack(Drink), Club.user_box_cnt);
        game.Press("C_TRADE_REQUEST_BUTTON");
        var men = Compose(game, men: 3, drinks: "2", takesPictures: true);
        var friend = Screen(game).target_UserData.club_name;
        game.Picture("offer");
        Decide(game, Send, "C_TRADE_REQUEST_SUCCESS_MESSAGE");
        game.Picture("waiting");
        game.Expect(Club.game_point == money - PresentRules.SendCostOf(men), "the whole cost held");

        game.Press(View);
        game.PressKey(Key.Escape);
        game.Press(View);
        // The friend answers while the confirmation is open, so taking the offer back comes too
        // late and brings his answer instead.
        game.Leap(thinking);
        game.Rest();
        game.Press(TakeBack);
        Agree(game);
        ExpectText(game, "C_TRADE_RECEPTION_POPUP_MESSAGE", friend);
        game.Picture("answer");
        var answer = Screen(game).State.Theirs;
        game.Click<LabelButton>(button =>
            button.Object.Path.Contains("Receiver") && button.Object.GetInParents<PlayerInformationButton>() != null);
        game.Picture("their man");
        game.PressKey(Key.Escape);
        Decide(game, GoAhead, "C_TRADE_COMPLETE_MESSAGE");
        // Reckoned from the money before the offer: with 1000 then, 300 held and a fee of 120, 880
        // must be left. The fee takes the place of the held cost and is not added to it.
        game.Expect(Club.game_point == money - PresentRules.TradeFee(men, answer.FootBallerDatas), "no more than the difference paid");
        game.Expect(Club.user_box_cnt == waiting + answer.TotalCount && GameStateManager.HaveItemStack(Drink) == drinks - 2, "the goods");
        game.Expect(!men.Exists(man => GameStateManager.OwnedFootballerData.Value!.ContainsKey(man.id)), "the three gone");
        game = ExpectTheSameAfterRestart(game, Level);
        game.Click("Help");
        game.Picture("help");
    }

    [Journey(IsPlayedOnce = true)]
    private static void ForgottenTrade(GameClient game)
    {
        game.Open(Level);
        // Belongings is one string of the money, the drinks and each man with his trade value, so
        // equality also demands the same order of men.
        var before = Belongings;
        game.Press("C_TRADE_REQUEST_BUTTON");
        Compose(game, men: 1, drinks: "9999");
        var friend = Screen(game).target_UserData.club_name;
        Decide(game, Send, "C_TRADE_REQUEST_SUCCESS_MESSAGE");
        game = Return(game, TimeSpan.FromDays(8));
        ExpectText(game, "C_TRADE_NOTIFY_RETURN_POPUP_MASSAGE", friend);
        game.Expect(Belongings == before, "everything back");

        while (GameStateManager.TotalLoginData.Value![0] % 7 != 0) game = Return(game, TimeSpan.FromDays(1));
        // The loop above comes back a day at a time until the login count is a multiple of seven,
        // when a friend's offer is expected to wait. At a count of 14 it does not run at all.
        game.CloseDialog();
        game.Press(View);
        game.Picture("their offer");
        game.Expect(Screen(game).State.Theirs.FootBallerDatas.Single().GetRarity() == 4, "a man of four stars");
        game.Press(GoAhead);
        Compose(game, men: 1, drinks: "0", isGenerous: true);
        // The connection breaks before any reply, yet the next check wants the answer to be under
        // way: the server has it although the game was not told.
        LoseAnswer(game, GoAhead);
        game.Expect(Screen(game).State.Situation == TradeScene.CONFIRM_TYPE.REPLY_CHECK, "the answer on its way");
        HearTheLastWord(game);
        game.Open(InBoxJourney.Level);
        game.Expect(Rows(game).Count(row => row.mItemData.reason_id == Network.InBoxReason.PRESENT) == 3,
            "a new present beside the old two");
    }

    /// <summary>The friend approves while the player thinks of taking his answer back, and the line breaks under the notice.</summary>
    private static void HearTheLastWord(GameClient game)
    {
        var friend = Screen(game).target_UserData.club_name;
        game.Press(View);
        game.Leap(thinking);
        game.Press(TakeBack);
        Agree(game);
        // The notice is broken only once get_user has left; naming notify_trade from the start
        // would also catch an earlier request of that name. Other paths leave BreakAt as it is.
        game.Wire.Leaving = path => game.Wire.BreakAt = path == "get_user" ? "notify_trade" : game.Wire.BreakAt;
        ExpectText(game, "C_TRADE_FROM_REPLY_SUCCESS_POPUP_MESSAGE", friend);
        ExpectText(game, "C_NETWORK_MESSGE_ERROR_CONNECT");
        (game.Wire.Leaving, game.Wire.BreakAt) = (null, null);
        // The request for this notice was broken before, so the notice must come again now that
        // the hooks are cleared.
        ExpectText(game, "C_TRADE_NOTIFY_SUCCESS_POPUP_MASSAGE", friend);
    }

    /// <summary>The server is killed between an offer and its answer; later the line breaks wherever it can.</summary>
    public static void LoseOffer(GameClient game)
    {
        game.Open(Level);
        var before = Belongings;
        game.Wire.IsDead = true;
        game.Press("C_TRADE_REQUEST_BUTTON");
        game.CloseDialog();
        game.MendLine();
        // Set only after the first break is mended, so that the server dies with the offer and not
        // with the opening of the list.
        game.KillServerAtBreaks();
        game.Press("C_TRADE_REQUEST_BUTTON");
        Compose(game, men: 1, drinks: "2");
        LoseAnswer(game, Send);
        game.Expect(Belongings != before && game.CanPress(View), "the offer on its way");

        // Each request of the load in turn.
        game.Wire.Broke = null;
        // Six rounds: in round 0 the first request gets no answer, in round 5 five are answered
        // and the sixth is not. Retry has to bring the friends back before the next round counts
        // anew.
        for (var answered = 0; answered < 6; answered++)
        {
            game.Wire.BreakAfter = answered;
            Screen(game).gotoTradeFriend();
            Retry(game);
        }
        game.Press(View);
        // The first answer says whether the friend has answered.
        LoseAnswer(game, TakeBack, answered: 1);
        game.Expect(Belongings == before && !game.CanPress(View), "everything back, once");
    }

    /// <param name="answered">How many requests are answered before the line breaks.</param>
    public static void LoseAnswer(GameClient game, string button, int answered = 0)
    {
        game.Press(button);
        // Set after the button and before the agreement, so that the count starts with the
        // requests that agreeing sends.
        game.Wire.BreakAfter = answered;
        Agree(game);
        game.RegainLine();
        game.CloseDialog();
        AwaitFriends(game);
    }

    /// <summary>What a trade holds; the days that pass bring other things.</summary>
    private static string Belongings => $"{Club.game_point} {GameStateManager.HaveItemStack(Drink)} "
        + string.Join(' ', GameStateManager.OwnedFootballerData.Value!.Values.Select(man => $"{man.id}:{man.trade}"));

    private static void Retry(GameClient game)
    {
        game.CloseDialog();
        game.MendLine();
        game.Press("C_COMMON_BUTTON_RETRY");
        AwaitFriends(game);
    }

    private static void AwaitFriends(GameClient game)
    {
        // An empty list is taken as still loading, so a player without friends would wait here in
        // vain.
        game.WaitFor("the friends", () => Screen(game).State.friendDataList.Count > 0);
        game.Rest();
    }

    /// <summary>
    /// The caller must go on with the returned client, which already stands on the trade page.
    /// </summary>
    private static GameClient Return(GameClient game, TimeSpan later)
    {
        game = game.ComeBack(later);
        game.Open(Level);
        return game;
    }
}
