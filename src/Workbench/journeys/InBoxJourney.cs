/*
 * Plays through the in-box: collecting, selling, passing on and filtering on a sound line in
 * Collecting, and the same requests with lost answers in GivingOnABrokenLine. Act is the base of
 * nearly all of it: it finds a row by its entry, presses one of its buttons and returns the entry,
 * and Agree then answers the question that may follow. The checks compare the club's money, the
 * squad and the count of waiting entries with values noted before the press. Books puts these and
 * more into one string, which ExpectTheSameAfterRestart compares across a restart. A restart gives
 * a new GameClient, so methods that restart return it and the caller has to go on with that one.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Network;
using Zel.Social;
using static Zel.Workbench.Journeys.SquadJourney;

namespace Zel.Workbench.Journeys;

internal static class InBoxJourney
{
    public const string Level = "Inbox", Yes = "C_COMMON_BUTTON_YES", Give = "C_INBOX_BUTTON_GIVE";

    private const string Ok = "C_COMMON_BUTTON_OK", All = "C_COMMON_GET_ALL", Filter = "C_INBOX_BUTTON_FILTER";

    /// <summary>All that collecting, giving and trading change, as this device knows it.</summary>
    public static string Books => string.Join(" | ",
        Club.game_point, Club.Money, Club.greeting_point, World.Current.Find<GameMenuBar>()!.labelInbox.Object.Get<BadgeFace>()!.Count,
        string.Join(' ', Squad.Values.Select(man => $"{man.id}:{man.level}:{man.trade}").Order()),
        string.Join(' ', GameStateManager.TeamData.Value!.reserves.Order()),
        string.Join(' ', GameStateManager.ItemStack.Value!.Values.Select(stack => $"{stack.item_id}x{stack.cnt}").Order()));

    /// <summary>
    /// Looked up at each use, so it also holds after a restart has loaded the data anew. A value to
    /// compare with later must be copied out first.
    /// </summary>
    private static UserData Club => GameStateManager.UserData.Value!;
    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    /// <summary>
    /// Asks for the person first, because target_id alone does not tell a footballer from an item.
    /// </summary>
    public static bool IsOwned(InBoxItemData entry) =>
        entry.Person() != null && GameStateManager.SearchOwnedFootballerData(OwnedFootballerType.Pc, entry.target_id) != null;

    /// <summary>
    /// The rows of the current page alone, which can be fewer than the waiting entries. They are
    /// fetched while the result is walked through, so it should be used before the list changes.
    /// </summary>
    public static IEnumerable<InBoxListItem> Rows(GameClient game)
    {
        var list = Screen(game).mInBoxListPanel.List.List;
        return Enumerable.Range(0, list.Count).Select(row => list.GetItem(row).Get<InBoxListItem>()!);
    }

    /// <summary>Presses a button in the first row that is meant, and says whose row it is.</summary>
    public static InBoxItemData Act(GameClient game, Func<InBoxItemData, bool> isMeant, Func<InBoxListItem, LabelButton?>? button = null)
    {
        // Waits until the list has settled, or the row could belong to a list about to be
        // replaced. Without a matching row on the current page, First throws.
        game.Rest();
        var row = Rows(game).First(row => isMeant(row.mItemData));
        Screen(game).mInBoxListPanel.List.List.ScrollToItem(row.Get<ListRow>()!);
        // Compares the button itself and not its words, which are the same in many rows. Without a
        // choice of button the row's main one is pressed.
        game.Click<LabelButton>(found => found == (button == null ? row.mButton : button(row)));
        return row.mItemData;
    }

    public static void ShowTab(GameClient game, string tab)
    {
        // The same word may stand on a button elsewhere on the page, so the button must also lie
        // within a TabBar.
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change(tab) && button.Object.GetInParents<TabBar>() != null);
        game.Rest();
    }

    /// <summary>Says yes to a question, and waits until it has gone.</summary>
    public static void Agree(GameClient game, string? key = null, params object?[] values)
    {
        game.WaitFor("a question", () => game.CanPress(Yes));
        // Keeps hold of this very dialog, because the answer to Yes may open another. Waiting for
        // this one's end keeps a following CloseDialog from closing the question in place of the
        // result.
        var question = game.World.Find<SystemDialog>()!;
        game.Expect(key == null || game.IsAsked(key, values), $"{key}, not \"{question.pageMessage}\"");
        game.Press(Yes);
        game.WaitFor("the question's end", () => !question.IsAlive);
    }

    public static GameClient ExpectTheSameAfterRestart(GameClient game, string level = Level)
    {
        game.Rest();
        // A finished string, taken before the restart, as Books reads live data. Whatever the
        // device had changed for itself alone shows up as a difference after loading. The level
        // must have the menu bar, from which Books reads the badge.
        var before = Books;
        game = game.ComeBack(TimeSpan.Zero);
        game.Open(level);
        game.Expect(Books == before, $"the books {before}, not {Books}");
        return game;
    }

    [Journey]
    private static void Collecting(GameClient game)
    {
        // As for a new player who comes here late.
        GameStateManager.IsFirstBonus = true;
        game.Open(Level);
        game.Picture("full");
        game.Expect(!GameStateManager.IsFirstBonus, "no hand that leads him through twenty rows");
        TurnPages(game);
        // The starting point for all sums below. It is taken after TurnPages, which gives nothing
        // away.
        var (money, men, waiting) = (Club.game_point, Squad.Count, Club.user_box_cnt);
        var present = Act(game, entry => entry is { reason_id: InBoxReason.PRESENT, target_type: ItemType.PC_FOOTBALLER });
        Agree(game, "C_INBOX_MESSAGE_CONFIRM_CLUB_MONEY", 800, present.name);
        ExpectText(game, "C_INBOX_MESSAGE_RESULT_RECEIVED", present.name);
        game.Expect(Club.game_point == money - 800 && IsOwned(present), "him in the squad, for his fee");

        var duplicate = Act(game, IsOwned);
        // The object from the squad and not a copy, so own.level shows the new level later, while
        // the old one is kept apart as a number.
        var own = GameStateManager.SearchOwnedFootballerData(OwnedFootballerType.Pc, duplicate.target_id)!;
        var level = own.level;
        Agree(game, "C_INBOX_MESSAGE_LEVELUP_CONFIRM", duplicate.name);
        game.CloseDialog();
        // One man more, and not two: the present joined the squad, the duplicate became a level.
        game.Expect(own.level == level + 1 && Squad.Count == men + 1, "a level in place of a second copy");

        var items = Act(game, entry => entry.Item() is { can_sell: 1 } && entry.reason_id != InBoxReason.PRESENT, row => row.mSaleButton);
        Agree(game);
        game.CloseDialog();
        var sold = SellFootballer(game);
        ExpectText(game, "C_INBOX_MESSAGE_SALE_CONPLETED", sold.name);
        // The fee and both sales in one sum. With 5000 at first, 3 items at 50 and a footballer at
        // 400, it is 5000 - 800 + 150 + 400 = 4600 + 150 = 4750.
        game.Expect(Club.game_point == money - 800 + items.Item()!.sell_price * items.cnt + sold.Person()!.sell_price, "both prices");
        // The four are the present, the duplicate, the items and the footballer sold. They leave
        // 16 of 20 rows, and the page is not filled up from the next, which therefore starts at 17
        // and ends at 36.
        game.Expect(Club.user_box_cnt == waiting - 4 && Rows(game).Count() == 16, "four entries and four rows fewer");
        game.Expect(game.Shows("1 to 16"), "the page's count to follow");
        game.Click<LabelButton>(button => button == Screen(game).mInBoxListPanel.Pages.Next);
        game.ExpectToSee("17 to 36");

        game.Press(All);
        game.Picture("all collected");
        var rest = TextDataManager.Change("C_INBOX_MESSAGE_RESULT_HAS_ITEM_CANNOT_RECEIVE");
        game.Expect(game.CloseDialog().EndsWith(rest, StringComparison.Ordinal), "a word about the rest");
        game.Picture("footballers left");
        // Items are collected together, but footballers wait for a decision. The second half also
        // shows that they all fit on one page.
        game.Expect(Rows(game).All(row => row.mItemData.IsFootballer()) && Rows(game).Count() == Club.user_box_cnt, "only footballers");

        PassOn(game);
        ShowTab(game, "C_INBOX_TAB_RECEIVED");
        game.Picture("received");
        ShowTab(game, "C_INBOX_TAB_LIST");
        game = Narrow(game);
        // Each sale lowers the count by one, which ends the loop. It needs the filter that Narrow
        // has taken off again, since SellFootballer finds its man among the rows shown.
        while (Club.user_box_cnt > 0)
        {
            SellFootballer(game);
            game.CloseDialog();
        }
        game.Picture("empty");
        game.Expect(game.Shows(TextDataManager.Change("C_INBOX_LABEL_LIST_EMPTY")), "the words of an empty in-box");
    }

    /// <summary>
    /// Enter in the page field is not meant for the main button, and a page stays when a footballer is not given after all.
    /// </summary>
    private static void TurnPages(GameClient game)
    {
        game.Click<TextField>();
        // A page far beyond the end must lead to the last one. IsFree shows that Enter opened no
        // question, and the disabled Next that no page follows.
        game.Write("99");
        game.PressKey(Key.Enter);
        game.Rest();
        game.Expect(game.IsFree && Screen(game).mInBoxListPanel.Pages is { Page: > 1, Next.controlIsEnabled: false }, "the last page");
        game.Type("2");
        // Needs an entry on the second page that may be passed on. Escape leaves the friends
        // without giving, and the list must come back on page 2 and not on page 1.
        Act(game, entry => entry.MayBePassedOn(), row => row.mPresentButton);
        game.Rest();
        game.PressKey(Key.Escape);
        game.Rest();
        game.Expect(Screen(game).mInBoxListPanel.Pages.Page == 2, "the page that was left for the friends");
        // Leads back to the first page, on which Collecting counts its rows.
        game.Type("0");
    }

    /// <summary>Sets the filter, comes back, and opens it up again.</summary>
    private static GameClient Narrow(GameClient game)
    {
        game.Press(Filter);
        game.Picture("items");
        game.Click("C_FILTER_LABEL_SHOW_ITEMS");
        ShowTab(game, "C_FILTER_TAB_FOOTBALLER");
        game.Click("Number", number: 1);
        game.Picture("rarity");
        game.Click<ListItem>(row => row.Index == 4);
        game.Press(Ok);
        game.Picture("four stars");
        // The restart shows that the filter itself is kept and not just the rows it left.
        game = ExpectTheSameAfterRestart(game);
        // All is true for an empty list as well, so Any has to be asked first.
        game.Expect(Rows(game).Any() && Rows(game).All(row => row.mItemData.Person()?.rarity_id == 4), "only four stars, as before");
        game.Expect(!game.CanPress(All), "no way to collect what is hidden");

        game.Press(Filter);
        game.Click("C_FILTER_LABEL_SHOW_FOOTBALLERS");
        game.Press(Ok);
        game.Picture("all hidden");
        game.Press("C_INBOX_BUTTON_SHOW_ALL");
        game.Click<LabelButton>(button => button.Object.GetInParents<Footballers.PlayerInformationButton>() != null);
        game.Picture("preview");
        game.PressKey(Key.Escape);
        return game;
    }

    /// <summary>The server does each thing that is asked, and its answer never comes.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void GivingOnABrokenLine(GameClient game)
    {
        game.Open(Level);
        LoseEachAnswer(game);
        LoseAPage(game);
        PresentJourney.LosePresent(game);
        TradeJourney.LoseOffer(game);
        // Last of all, so that the books cover everything done with a lost answer: what this
        // device believes must be what a fresh start loads.
        ExpectTheSameAfterRestart(game, TradeJourney.Level);
    }

    private static void LoseAPage(GameClient game)
    {
        ShowTab(game, "C_INBOX_TAB_RECEIVED");
        var pages = Screen(game).mInBoxHistoryListPanel.Pages;
        // Unlike BreakAfter, the line stays dead until MendLine. The page number must not run
        // ahead of the rows, so it stays at 1 with the entries 1 to 30.
        game.Wire.IsDead = true;
        game.Click<LabelButton>(button => button == pages.Next);
        game.CloseDialog();
        game.Expect(pages.Page == 1 && game.Shows("1 to 30"), "the page that has come");
        game.MendLine();
    }

    private static InBoxScene Screen(GameClient game) => game.World.Find<InBoxScene>()!;

    public static InBoxItemData SellFootballer(GameClient game)
    {
        // Leaves the result on the screen for the caller to read or close.
        var entry = Act(game, entry => entry.IsFootballer(), row => row.mSaleButton);
        game.Click<ListRow>();
        game.Press("C_PLAYERLIST_BUTTON_SELL");
        return entry;
    }

    private static void PassOn(GameClient game)
    {
        var money = Club.game_point;
        var given = Act(game, entry => entry.MayBePassedOn(), row => row.mPresentButton);
        game.Picture("friends");
        game.Press(Give);
        Agree(game, "C_PRESENT_MESSAGE_CONFIRM_CLUB_MONEY", given.SendCost(), given.name);
        game.CloseDialog();
        // The list may be empty for a moment while it loads, and All alone would take that for
        // success.
        game.WaitFor("the list without him", () => Rows(game).Any() && Rows(game).All(row => row.mItemData.id != given.id));
        ShowTab(game, "C_INBOX_TAB_SENT");
        game.Picture("sent");
        game.Expect(game.Shows(given.name) && Club.game_point == money - given.SendCost(), "him among the presents, and the fee paid");
    }

    private static void LoseEachAnswer(GameClient game)
    {
        LoseAnswer(game, () => Act(game, entry => entry.Item() != null));
        LoseAnswer(game, () => SellFootballer(game));
        LoseAnswer(game, () =>
        {
            Act(game, IsOwned);
            Agree(game);
        });
        // A new man who is not a present needs no fee and no decision about a level, so there is
        // no question to agree to here.
        LoseAnswer(game, () => Act(game, entry => entry.IsFootballer() && !IsOwned(entry) && entry.reason_id != InBoxReason.PRESENT));
        // From here on a break also takes the server down, so the answers below must outlast that
        // too.
        game.KillServerAtBreaks();
        LoseAnswer(game, () => game.Press(All));
        game.Rest();
        (game.Wire.Broke, game.Wire.IsDead) = (null, true);
        // The page of friends opens on a dead line and gets none. Once the line is mended, Retry
        // fetches them, and after that the gift itself loses its answer.
        Act(game, entry => entry.MayBePassedOn(), row => row.mPresentButton);
        game.CloseDialog();
        game.MendLine();
        game.Press("C_COMMON_BUTTON_RETRY");
        game.Press(Give);
        LoseAnswer(game, () => Agree(game));
    }

    /// <summary>The server does what is asked, and says so when the line is back.</summary>
    private static void LoseAnswer(GameClient game, Action ask)
    {
        // Noted before the request. A lower count at the end proves that the server did its work
        // although the answer was lost. It is not compared with one less, as collecting all takes
        // many at once, and some entry has to remain for Any to hold.
        var waiting = Club.user_box_cnt;
        game.Wire.BreakAfter = 0;
        ask();
        game.RegainLine();
        game.CloseDialog();
        game.WaitFor("the in-box as it is now", () => Rows(game).Any() && Club.user_box_cnt < waiting);
    }
}
