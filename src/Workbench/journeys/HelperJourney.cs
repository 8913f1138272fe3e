/*
 * Plays through choosing helpers and lending a footballer, for cups and for legends, by pressing
 * the buttons a player would press and checking what the screen then shows. BorrowingAndLending
 * and HelpersInTrouble are the two journeys: the first follows the usual course, the second breaks
 * the line, removes a friend and empties the stamina. Both start through ToCupHelpers, and most
 * steps come to a page through Enter, which sets the static tab types before it opens the level.
 * Rows and Chosen read the panels in the world at the moment of the call, so a choice that is to
 * be compared later is kept in an array first. Where an answer is to be lost, Wire.BreakAfter is
 * set just before the press that asks, and RegainLine follows.
 */
using Zel.Competitions;
using Zel.Footballers;
using Zel.Network;
using static Zel.GameStateManager;

namespace Zel.Workbench.Journeys;

public static class HelperJourney
{
    private const string OfCups = "RepresentationFriendSelect", OfLegends = "LegendMissionFriendSelect";
    private const string Yes = "C_COMMON_BUTTON_YES", No = "C_COMMON_BUTTON_NO", Retry = "C_COMMON_BUTTON_RETRY";
    private const string Check = "C_CUP_FRIEND_SELECT_CONFIRM_BUTTON", Save = "C_HELPER_BUTTON_SAVE", ByHand = "C_HELPER_TAB_BY_HAND";
    private const string Helpers = "C_HELPER_TAB_HELPERS", Lend = "C_HELPER_TAB_LEND", Choose = "C_CUP_FRIEND_SELECT_ENABLE_BUTTON";

    /// <summary>Saves him as the only helper for cups.</summary>
    public static void ChooseFirstFriend(GameClient game)
    {
        Enter(game, OfCups);
        PressWords(game, ByHand);
        game.Press(Choose);
        game.Press(Check);
        SaveAndRead(game, Save, "C_CUP_FRIEND_SELECT_SAVE_POPUP");
    }

    /// <summary>For a club that has no friends and comes from the night cup, where none could help.</summary>
    public static void ChooseNobody(GameClient game)
    {
        GoToHelpers(game);
        // The words must be missing first: the list starts with the game choosing, and an empty
        // list needs its reason only once the player chooses by hand.
        game.Expect(!Shows(game, "C_HELPER_LABEL_NO_FRIENDS"), "no word about friends while the game chooses");
        PressWords(game, ByHand);
        game.Picture("no friends");
        game.Expect(Shows(game, "C_HELPER_LABEL_NO_FRIENDS"), "why the list is empty");
        game.Press(Check);
        game.Picture("nobody chosen");
        game.Expect(Shows(game, "C_HELPER_LABEL_OTHER_CUPS"), "where helpers play");
        SaveAndRead(game, Save, "C_HELPER_LABEL_NONE_CHOSEN");
    }

    [Entrance(OfCups)]
    private static void ToCupHelpers(GameClient game)
    {
        // BorrowingAndLending and HelpersInTrouble call this as a plain method too, so it signs in
        // only where no game is running yet.
        if (!GameStateManager.IsInGame) game.SignIn();
        Enter(game, OfCups);
    }

    [Journey]
    private static void BorrowingAndLending(GameClient game)
    {
        ToCupHelpers(game);
        ChooseFive(game);
        LendOne(game);
        // Comes after ChooseFive, whose five are still kept by hand. Saving them from the night
        // cup therefore gives another answer than in ChooseNobody, where the list is empty.
        game.Enter("NightRepresentationGame");
        GoToHelpers(game);
        PressWords(game, ByHand);
        game.Press(Check);
        SaveAndRead(game, Save, "C_HELPER_MESSAGE_SAVED_FOR_OTHER_CUPS");
    }

    [Journey(IsPlayedOnce = true)]
    private static void HelpersInTrouble(GameClient game)
    {
        ToCupHelpers(game);
        ChooseOnABadLine(game);
        Refill(game);
    }

    /// <summary>Five are chosen and saved, and are still there after a visit to the other tab, but not among the legends.</summary>
    private static void ChooseFive(GameClient game)
    {
        game.Picture("automatic");
        game.Expect(!game.CanPress(Choose) && Shows(game, "C_CUP_FRIEND_AUTO_NOW_BUTTON"), "nothing to choose or to save");
        PressWords(game, ByHand);
        // A chosen row no longer offers this button, so the same press takes the next free row.
        // After five presses no row may be left in the SELECT state, which shows the limit of
        // five.
        for (var i = 0; i < 5; i++) game.Press(Choose);
        var five = Chosen(game);
        game.Expect(five.Length == 5 && Rows(game).All(row => row.currentState != CupFriendPanel.STATE.SELECT), "five, and no sixth");
        // Releases the first of the five, and the next press on Choose takes him again. The others
        // move up and he gets the last number: A B C D E becomes B C D E A. The sorting in between
        // changes the order of the rows, but Chosen goes by the numbers.
        game.Press("C_CUP_FRIEND_SELECT_INVALID_BUTTON");
        game.Picture("by hand");
        game.Press(Choose);
        PressWords(game, "C_SORTTYPE_RARITYDESCLEVELDESC");
        game.Rest();
        game.Expect(Chosen(game).SequenceEqual([.. five[1..], five[0]]), "the one who came back as the last, in any order of the rows");
        // Read again, since all later comparisons are with the new order and not with the first
        // one.
        five = Chosen(game);

        game.Press(Check);
        game.Picture("the chosen");
        OpenProfile(game);
        // The first question is answered with No, and the choice must outlive that, as the next
        // line saves it with Yes.
        game.Press(Save);
        game.Press(No);
        SaveAndRead(game, Save, "C_CUP_FRIEND_SELECT_SAVE_POPUP");
        PressWords(game, Lend);
        game.Rest();
        PressWords(game, Helpers);
        game.Rest();
        game.Expect(Chosen(game).SequenceEqual(five), "the saved five");
        game.Press(Check);
        game.Rest();
        // The choice on the screen equals the saved one here, so the save button has to be dead.
        game.Expect(Shows(game, "C_CUP_DISPATCH_MANUAL_USED_SETTING") && !game.CanPress(Save), "nothing to save");
        game.PressKey(Engine.Key.Escape);
        // Saves the automatic choice over the one by hand. The five must still be known
        // afterwards, with their numbers, though no row can be chosen while the game chooses.
        PressWords(game, "C_HELPER_TAB_AUTOMATIC");
        SaveAndRead(game, "C_CUP_FRIEND_SELECT_DECI_BUTTON", "C_CUP_FRIEND_AUTO_SAVE_POPUP");

        Enter(game, OfLegends);
        game.Expect(Chosen(game).Length == 0, "nobody chosen for the legends");
        Enter(game, OfCups);
        game.Expect(Chosen(game).SequenceEqual(five) && !game.CanPress(Choose), "the five kept while the game chooses");
        TurnThePage(game, five);
    }

    /// <summary>On short pages the chosen ones keep their numbers wherever they stand.</summary>
    private static void TurnThePage(GameClient game, int[] five)
    {
        // The page size is a constant shared by the whole running game, so it is changed for a
        // single Enter and put back at once.
        var rows = GameConstantDataManager.Get("FRIEND_FOOTBALLER_PAGING_PER_LIST_COUNT");
        var (usual, all) = (rows.intValue, Rows(game).Length);
        // Rounded up, so that two pages are enough: 7 rows give 4, and so pages of 4 and 3.
        // Rounded down it would be 3, with a third page that the single click on the arrow does
        // not reach.
        rows.intValue = (all + 1) / 2;
        Enter(game, OfCups);
        rows.intValue = usual;
        PressWords(game, ByHand);
        var first = Rows(game).Select(row => (row.FriendId, row.currentNumber)).ToArray();
        game.Click<LabelButton>(button => button.Icon == "chevron-right");
        game.Picture("second page");
        // Union drops equal pairs, so a friend who stood on both pages would not be counted twice
        // and another would be missing from the sum. One who had a different number on each page
        // would make the sum too large.
        var both = first.Union(Rows(game).Select(row => (row.FriendId, row.currentNumber))).ToArray();
        game.Expect(both.Length == all, "every friend on one of the pages");
        // IndexOf gives -1 for a friend who is not among the five, and so 0, the number of a row
        // that is not chosen. The first of the five gets 0 + 1 = 1, the last 4 + 1 = 5.
        game.Expect(both.All(row => row.currentNumber == Array.IndexOf(five, row.FriendId) + 1), "the numbers on both");
    }

    private static void LendOne(GameClient game)
    {
        Enter(game, OfLegends, RepresentationType.DISPATCH);
        game.Picture("the game's choice");
        game.Press(Choose);
        // The panel's Id is the key into the owned footballers. His name is needed for the
        // heading, whose presence or absence tells in the checks below whether he counts as lent.
        var man = GameStateManager.OwnedFootballerData.Value![game.World.Find<CupPlayerListPanel>()!.Id];
        var heading = TextDataManager.Format("C_CUP_DISPATCH_SELECT_FOOTBALLER", man.GetName());
        OpenProfile(game);
        game.Picture("chosen");
        PressWords(game, Helpers);
        // The tab is left without saving, so the choice must be gone on return. The five helpers
        // in ChooseFive survive the same detour because they were saved before it.
        game.Rest();
        PressWords(game, Lend);
        game.Rest();
        game.Expect(!game.Shows(heading) && !game.CanPress(Save), "no trace of a choice that was not saved");
        game.Press(Choose);
        game.Press(Save);
        // The request to save goes out with Yes, so the break is set after Save and before Yes.
        // The popup must still come once the line is back, without a second press.
        game.Wire.BreakAfter = 0;
        game.Press(Yes);
        game.RegainLine();
        Read(game, "C_CUP_DISPATCH_SAVE_POPUP");
        // Cups and legends keep separate loans: the man saved for the legends must not appear
        // here, and must still be there when the legends are opened again.
        Enter(game, OfCups, RepresentationType.DISPATCH);
        game.Expect(game.CanPress(Choose) && !game.Shows(heading), "another man for the cups");
        Enter(game, OfLegends, RepresentationType.DISPATCH);
        game.Expect(game.Shows(heading) && !game.CanPress(Save), "the lent man");
        // Takes the man back and saves that, which hands the choice to the game again, hence the
        // popup for the automatic choice.
        game.Press("C_CUP_FRIEND_SELECT_INVALID_BUTTON");
        SaveAndRead(game, Save, "C_CUP_FRIEND_AUTO_SAVE_POPUP");
    }

    /// <summary>The refill button with full stamina, with a drink in the cupboard, and without one, on a broken and a sound line.</summary>
    private static void Refill(GameClient game)
    {
        Enter(game, OfLegends);
        ExpectOffer(LegendTextDataManager.Change("LEGEND_MESSAGE_NOT_NEED_HEAL_COST"), "C_COMMON_BUTTON_OK");
        Enter(game, OfCups);
        // Changes the stamina in this device's data alone, which is enough for the button to offer
        // a drink instead of saying that none is needed.
        GameStateManager.UserData.Value!.match_point = 0;
        ExpectOffer(TextDataManager.Change("C_CUP_MESSAGE_CONFIRM_USE_ITEM"), No);
        ExpectOffer(TextDataManager.Change("C_CUP_MESSAGE_CONFIRM_USE_ITEM"), Yes);
        // Must be set before ExpectArrival is called: the local function reads the variable
        // itself, so it looks for this drink in the inventory and, after the loop below, for the
        // usual one in the shop.
        var drink = CostProcess.FindHeldHealItem(CostProcess.CostType.Cup)!.id;
        ExpectArrival(GameScene.Inventory, ItemSteps.Use);
        Enter(game, OfCups);
        GameStateManager.UserData.Value!.match_point = 0;

        // Built here just to ask which drink the refill button would take. The loop removes the
        // named drink's stack from this device's data and asks again, until the drink named is one
        // of which none is held. That last answer stays in drink for the checks below.
        var heal = new HealItemButton(new(game.World.Find<HelperScene>()!), CostProcess.CostType.Cup);
        while (HaveItemStack(drink = heal.getHealItem()) > 0) GameStateManager.ItemStack.Value!.Remove(drink);
        game.Expect(drink == GameConstantDataManager.Get("HEAL_ITEM_MATCH_POINT").intValue, "the usual drink for a club without any");
        // The way to the shop needs an answer from the server, so with a broken line the game has
        // to stay on the helpers' page.
        game.Wire.BreakAfter = 0;
        ExpectOffer(TextDataManager.Change("C_CUP_MESSAGE_CONFIRM_BUY_ITEM"), Yes);
        game.RegainLine();
        game.Expect(game.World.Level == OfCups, "no way to the shop on a broken line");
        ExpectOffer(TextDataManager.Change("C_CUP_MESSAGE_CONFIRM_BUY_ITEM"), No);
        ExpectOffer(TextDataManager.Change("C_CUP_MESSAGE_CONFIRM_BUY_ITEM"), Yes);
        ExpectArrival(GameScene.Shop, "C_SHOP_BUTTON_BUY");

        void ExpectArrival(GameScene scene, string button)
        {
            // The level changes some time after the press, so the page is awaited before its
            // picture is taken and the drink looked for.
            game.WaitFor($"{scene}", () => game.World.Level == scene.GetLabel());
            game.Picture($"{scene}");
            game.Expect(game.Shows(ItemDataManager.Get(drink).name) && game.CanPress(button), "the drink on offer at once");
        }

        void ExpectOffer(string text, string answer)
        {
            PressWords(game, "C_HELPER_BUTTON_REFILL");
            // The text can carry its answers within it. ReadAnswers splits them off, and what
            // remains is what the dialog shows.
            game.WaitFor(text, () => game.Dialog == TextCode.ReadAnswers(text).Text);
            game.Press(answer);
            game.Rest();
        }
    }

    /// <summary>The line breaks at each request of both tabs, and a friend leaves before the choice is saved.</summary>
    private static void ChooseOnABadLine(GameClient game)
    {
        // The number says how many answers still arrive before the line breaks: 0 loses the first,
        // 2 the third. The tabs alternate because a tab has to be left before it can be opened
        // again. The entry with -1 breaks nothing and merely leads away from the helpers, so that
        // their third answer can be lost.
        foreach (var (tab, answers) in new[] { (Lend, 0), (Helpers, 0), (Lend, 1), (Helpers, 1), (Lend, -1), (Helpers, 2) })
        {
            if (answers >= 0) game.Wire.BreakAfter = answers;
            PressWords(game, tab);
            if (answers >= 0)
            {
                game.RegainLine();
                game.Press(Retry);
            }
            game.Rest();
            game.Expect(tab == Lend ? game.CanPress(Choose) : Rows(game).Length > 0, "the rows at the second try");
        }

        PressWords(game, ByHand);
        game.Press(Choose);
        game.Press(Choose);
        var two = Chosen(game);
        // Check asks the server as well. Its lost answer leaves the page as it was, so Check is
        // pressed a second time; the save further down instead ends by itself when the line is
        // back.
        game.Wire.BreakAfter = 0;
        game.Press(Check);
        game.RegainLine();
        game.Press(Check);
        game.Press(Save);
        game.Wire.BreakAfter = 0;
        game.Press(Yes);
        game.RegainLine();
        Read(game, "C_CUP_FRIEND_SELECT_SAVE_POPUP");
        // A third friend is added to the two who are saved, and one of those two then leaves. The
        // warning replaces the save: with 1 and 2 saved, 3 added and 1 gone, just 2 remains
        // chosen.
        game.Press(Choose);
        game.Press(Check);
        // After Check and before Save, so that the page still counts on the friend when the choice
        // is sent.
        Unfriend(game, two[0]);
        SaveAndRead(game, Save, "C_CUP_FRIEND_SELECT_WARNING_POPUP");
        game.Expect(Rows(game).All(row => row.FriendId != two[0]) && Chosen(game).SequenceEqual([two[1]]), "only who is still a friend");
    }

    private static void Enter(GameClient game, string level, RepresentationType tab = RepresentationType.FRIENDSELECT)
    {
        // Both types are set, so one method serves cups and legends alike. This comes before the
        // level is entered, and the way through the top page makes sure that a level already open
        // is left and entered anew.
        CurrentRepresentationType = CurrentLegendMissionTabType = tab;
        game.Enter("Top");
        game.ReadNotices();
        game.Enter(level);
        game.Rest();
    }

    /// <summary>From the page of a cup.</summary>
    private static void GoToHelpers(GameClient game)
    {
        // The level is awaited because the helpers may open from the page of another cup, which is
        // a different level.
        game.Rest();
        PressWords(game, Helpers);
        game.WaitFor("the helpers", () => game.World.Level == OfCups);
        game.Rest();
    }

    /// <summary>For tabs and other buttons that know their words, but not their key.</summary>
    private static void PressWords(GameClient game, string key) =>
        game.Click<LabelButton>(button => button.Text == TextDataManager.Change(key), what: key);

    private static bool Shows(GameClient game, string key) => game.Shows(TextDataManager.Change(key));

    /// <summary>
    /// Includes inactive panels, so rows that are not shown at the moment count as well.
    /// </summary>
    private static CupFriendPanel[] Rows(GameClient game) => [.. game.World.FindAll<CupFriendPanel>(includeInactive: true)];

    /// <summary>
    /// The friends' ids in the order in which they were chosen. The number 0 means not chosen, and
    /// the result is empty when nobody is.
    /// </summary>
    private static int[] Chosen(GameClient game) =>
        [.. Rows(game).Where(row => row.currentNumber > 0).OrderBy(row => row.currentNumber).Select(row => row.FriendId)];

    private static void SaveAndRead(GameClient game, string button, string answer)
    {
        game.Press(button);
        game.Press(Yes);
        Read(game, answer);
    }

    private static void Read(GameClient game, string answer)
    {
        // The dialog's whole text has to match, so a different answer to the same press does not
        // pass for this one.
        game.WaitFor(answer, () => game.Dialog == TextDataManager.Change(answer));
        game.CloseDialog();
        game.Rest();
    }

    private static void OpenProfile(GameClient game)
    {
        // Picks a visible button whose parent carries a PlayerInformationButton, since this one
        // has no words to find it by. The profile is closed again, so callers go on from the page
        // they were on.
        game.Click<LabelButton>(button => button.IsVisible() && button.Object.Parent!.Get<PlayerInformationButton>() is not null);
        game.WaitFor("the profile", () => game.World.Find<PlayerInformationWindow>() is not null);
        game.Picture("profile");
        game.PressKey(Engine.Key.Escape);
        game.Rest();
    }

    private static void Unfriend(GameClient game, int friend)
    {
        // Sent past the screen, so the open page does not learn of it. A reply without success
        // leaves isDone false, and the wait does not end.
        var isDone = false;
        new MessageCancelFriendships(reply => isDone = reply.IsSuccess, friend).Send();
        game.WaitFor("the end of the friendship", () => isDone);
    }
}
