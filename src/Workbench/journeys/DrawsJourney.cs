/*
 * Plays the scouting draws and the item machines through a simulated client and checks what each
 * play costs and delivers. Scouting covers undisturbed play, DrawsOnABrokenLine breaks the
 * connection at chosen requests, and DrawsAroundFour moves the clock and the time zone to test
 * prices. Choose finds a card in the list, Skip carries a draw to its result, and SkipOthers goes
 * back to the list. ExpectAgreement is the shared check, comparing the local records before and
 * after a refresh from the server. Balances are compared exactly, so the order of paid steps
 * matters.
 */
using Zel.Acquisition;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;

namespace Zel.Workbench.Journeys;

/// <summary>The scouting and the machines.</summary>
public static class DrawsJourney
{
    public const string Level = "Gachapon", Start = GachaScene.TUTO_BUTTON_PLAY, Next = "Button_Next", Back = "C_GACHA_BUTTON_BACK";
    /// <summary>
    /// Friends, Stars and Eleven are ids of draws, LostAndFound and Workshop ids of machines. The
    /// two kinds are numbered apart, so 1 and 2 occur in both and only the card's prefix tells them
    /// apart.
    /// </summary>
    private const int Friends = 1, Stars = 2, Eleven = 20001, LostAndFound = 1, Workshop = 2;

    /// <summary>All that draws and purchases change, as this device knows it.</summary>
    public static string Books => string.Join(" | ",
        Club.Money, Club.game_point, Club.greeting_point, Club.invitation_point, Club.user_box_cnt,
        string.Join(' ', GameStateManager.OwnedFootballerData.Value!.Values.Select(
            man => $"{man.id}:{man.level}+{man.bonus_point}/{man.can_gift}").Order()),
        string.Join(' ', GameStateManager.TeamData.Value!.reserves.Order()),
        string.Join(' ', GameStateManager.ItemStack.Value!.Values.Select(stack => $"{stack.item_id}x{stack.cnt}").Order()));

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>
    /// Looked up anew at each use; First throws if the list holds no draw of this category.
    /// </summary>
    private static GachaGroupData OfTheWeek => GachaGroupDataManager.MakeList().First(draw => draw.Category == GachaCategory.OLYMPIC);

    /// <summary>All that is drawn adds one: a new man his first level, a known one his next, the rest a row in the in-box.</summary>
    private static int Delivered => Club.user_box_cnt + GameStateManager.OwnedFootballerData.Value!.Values.Sum(man => man.level);

    /// <summary>Fetches the club's records.</summary>
    public static void Refresh(GameClient game)
    {
        // Takes over the callback's own argument, so an answer of false does not end the wait.
        var isFresh = false;
        GameStateManager.RefreshClub(came => isFresh = came);
        game.WaitFor("the club's records", () => isFresh);
    }

    /// <summary>Asks the server, and finds that it has nothing new to say.</summary>
    public static void ExpectAgreement(GameClient game)
    {
        // Books is computed at each reading, so the device's view must be kept as a string before
        // Refresh replaces the records.
        var before = Books;
        Refresh(game);
        // Only the words that differ go into the message: with 1430 here and 1130 on the server it
        // says "1130 in the books, not 1430". Except drops repeated words, so the verdict itself
        // rests on the whole strings.
        var (ours, theirs) = (before.Split(' '), Books.Split(' '));
        game.Expect(Books == before, $"{string.Join(' ', theirs.Except(ours))} in the books, not {string.Join(' ', ours.Except(theirs))}");
    }

    /// <summary>Goes to the list, scrolls to a card and clicks it.</summary>
    public static void Choose(GameClient game, string card)
    {
        game.WaitFor("the scouting", () => game.IsFree && game.World.Find<GachaScene>() is { isPushButton: false });
        var scene = game.World.Find<GachaScene>()!;
        if (scene.Current != GachaScene.Panel.CATEGORY) scene.ClickGachaTab();
        var strip = scene.List.Strip;
        // The card must be scrolled into view before it can be clicked. First throws if no row
        // bears the name.
        strip.ScrollToItem(Enumerable.Range(0, strip.Count).Select(strip.GetItem).First(row => row.Name == card));
        game.Wait(Theme.PanelInTime);
        game.Click(card);
    }

    /// <summary>Plays a draw once at the price that stands on the screen, and says what became of the footballer.</summary>
    public static string Play(GameClient game, GachaGroupData draw)
    {
        Choose(game, $"GachListItem{draw.id}");
        game.Rest();
        var (price, figures) =
            (new GachaPrice(draw, ClientState.Current.Now), game.World.Find<PriceTag>()!.Object.Child("Price")!.Get<Label>()!.Text);
        // The purse is read before the play, as the price is the difference between two readings.
        // "1,250" is read as 1250, and a tag without a number counts as 0, which is a free draw.
        var (held, shown) =
            (GachaPurse.Held(price), int.TryParse(figures.Replace(",", "", StringComparison.Ordinal), out var cost) ? cost : 0);
        game.Press(Start);
        var said = Skip(game);
        game.Expect(held - GachaPurse.Held(price) == shown, $"{draw.name} for {shown}");
        SkipOthers(game);
        return said;
    }

    /// <summary>Closes the notices before a presentation, cuts it short, and reads what follows.</summary>
    public static string Skip(GameClient game, string button = "C_GACHA_BUTTON_SKIP")
    {
        // The condition acts as well as asks: at each look it presses OK on a notice, if there is
        // one, and then tries the skip button, whose success ends the wait.
        game.WaitFor("the presentation", () =>
        {
            game.PressAny("C_COMMON_BUTTON_OK");
            return game.PressAny(button);
        });
        return GoOn(game);
    }

    /// <summary>The rest of several footballers, and the way back.</summary>
    private static void SkipOthers(GameClient game)
    {
        // After a single footballer the way back is open at once and the loop does not run. After
        // several, each turn shows the next one and skips his presentation.
        while (!game.CanPress(Back))
        {
            game.Press(Next);
            Skip(game);
        }
        game.Press(Back);
    }

    [Entrance("ItemGachaScene")]
    private static void ToMachine(GameClient game) => ToMachine(game, LostAndFound);

    /// <summary>
    /// The parts build on each other's balance: SignOne must leave 1430, from which SignEleven pays
    /// 300 and expects 1130.
    /// </summary>
    [Journey]
    private static void Scouting(GameClient game)
    {
        game.Open(Level);
        SignOne(game);
        SignEleven(game);
        PullLevers(game);
    }

    private static void SignOne(GameClient game)
    {
        game.Picture("list");
        // Home comes last so that the strip stands at its start when the second card's position is
        // measured below.
        foreach (var (key, place) in ((Engine.Key, float)[])[(Engine.Key.End, 1), (Engine.Key.Home, 0)])
        {
            game.PressKey(key);
            game.Rest();
            game.Expect(game.World.Find<GachaScene>()!.List.Strip.ScrollPosition == place, $"the strip moved by {key}");
        }
        // Where the button will be that spends money.
        var foot = game.World.Touches.PixelOf(game.World.Find<GachaScene>()!.List.Strip.GetItem(1).Object, new(-70, -180, 0))!.Value;
        game.Tap(foot);
        // Short enough for the next tap to count as the second half of a double click, long enough
        // for the play button to have come under the pointer. The check between the taps proves
        // that it has.
        game.Wait(.2f);
        game.Expect(game.World.Touches.At(foot) is LabelButton { Name: Start }, "the button under the pointer");
        game.Tap(foot);
        game.Picture("candidates");
        game.Expect(game.CanPress(Start), "no play by a double click on the card");
        game.Press("Next");
        game.PressKey(Engine.Key.Right);
        game.Wait(.15f);
        game.Picture("sliding", atRest: false);
        game.Press("Info");
        game.Picture("profile");
        // Index 2 is the third candidate, reached from the first by one press on "Next" and one on
        // the right arrow.
        game.Expect(game.Shows(PcFootballerDataManager.Get(GachaDataManager.MakeList(Stars)[2].pc_footballer_id).name), "the third man");
        game.PressKey(Engine.Key.Escape);
        game.Press(Start);
        game.WaitFor("the presentation", () => game.World.Find<PlayerGetScene>() != null);
        // Each pause after a step's start places the picture inside its movement. Steps without a
        // picture are passed over by waiting for the number.
        foreach (var (step, seconds) in ((int, float)[])[(1, .8f), (2, .5f), (5, .42f), (7, .6f), (PlayerGetScene.END_STEP, 0)])
        {
            game.WaitFor($"step {step}", () => game.World.Find<PlayerGetScene>()!.step == step);
            game.Wait(seconds);
            game.Picture($"step {step}", atRest: false);
        }
        GoOn(game);
        game.Picture("result");
        game.Expect(Club.Money == 1430 && game.Shows("Next draw: 100 ZEL points"), "the first price once");
        ExpectAgreement(game);

        ShowHistory(game);
        game.Picture("history");
        game.Expect(game.Shows("50 ZEL points") && game.Shows("Page 1 of 2"), "the draw in the history");
        // The first click on the page button fails on the dead line; the second, on the same
        // button after mending, must still fetch the page. A page has 30 rows, so the second of 35
        // begins at 31.
        game.Wire.IsDead = true;
        var pages = game.World.Find<GachaScene>()!.mGachaHistoryPanel.Pages;
        game.Click<LabelButton>(button => button == pages.Next);
        game.CloseDialog();
        game.MendLine();
        game.Click<LabelButton>(button => button == pages.Next);
        game.WaitFor("the second page", () => game.Shows("31 to 35"));
        game.Press("C_ITEM_GACHA_HISTORY_BUTTON_ITEM_HISTORY");
        game.Picture("no items yet");
        game.Press("C_GACHA_BUTTON_TO_LIST");
    }

    private static void SignEleven(GameClient game)
    {
        Choose(game, $"GachListItem{Eleven}");
        game.Press(Start);
        Skip(game);
        game.Picture("first of eleven");
        game.Expect(game.Shows("Footballer 1 of 11") && !game.CanPress(Back), "only the way on");
        // Escape must act as the way on here, for the Skip that follows waits until another
        // presentation offers its button.
        game.PressKey(Engine.Key.Escape);
        Skip(game, "C_GACHA_BUTTON_SKIP_ALL");
        game.Expect(!game.CanPress(Next), "only the way back");
        game.Press(Back);
        game.Picture("all names");
        // Counted before the dialog is closed, while its rows still exist.
        var names = game.World.Find<SystemDialog>()!.listInfo.Object.GetAllInChildren<FootballerRowHead>().Count();
        game.CloseDialog();
        game.Expect(names == 11 && Club.Money == 1130, "eleven names for the first price");
        ExpectAgreement(game);
        ShowHistory(game);
        game.Press("C_ITEM_GACHA_HISTORY_BUTTON_PLAYER_HISTORY");
        game.Rest();
        game.Expect(game.Shows("300 ZEL points") && game.Shows("Included"), "the price on the first row");
    }

    private static void PullLevers(GameClient game)
    {
        foreach (var machine in (int[])[LostAndFound, Workshop])
        {
            ToMachine(game, machine);
            game.Picture("ready");
            // Read before the pull, because the check at the end expects exactly one more row in
            // the in-box.
            var (control, waiting) = (game.World.Find<ItemGachaControl>()!, Club.user_box_cnt);
            var knob = game.World.Touches.PixelOf(control.Lever.Object)!.Value;
            // One machine is worked by dragging the lever and the other by Enter, so both ways are
            // tried.
            if (machine == Workshop) game.Drag(knob, knob with { Y = knob.Y - 100 });
            else game.PressKey(Engine.Key.Enter);
            game.Wait(1.8f);
            game.Picture("spinning", atRest: false);
            game.WaitFor("the stop", () => control.m_ItemSlotScreenMask.ActiveSelf);
            game.Wait(.7f);
            game.Picture("stopped", atRest: false);
            // Read from the reel after it has stopped, to be compared with the newest row of the
            // history: what the reel shows must be what the server booked.
            var prize = ItemDataManager.Get(control.Reel.InTheMiddle!.item_id).name;
            game.WaitFor("the popup", PopupManager.Instance.isPopUpExist);
            game.Picture("prize");
            game.Press("C_COMMON_BUTTON_OK");
            game.WaitFor("its card in view", () => game.World.FindAll<ListItem>()
                .Any(card => card.Name == $"ItemGachListItem{machine}" && game.World.Touches.CanReach(card)));
            ShowHistory(game);
            game.Press("C_ITEM_GACHA_HISTORY_BUTTON_ITEM_HISTORY");
            game.Picture("history");
            var first = game.World.Find<ListPane>()!.List.GetItem(0).Object;
            game.Expect(first.GetAllInChildren<Label>().Any(label => label.Text == prize) && Club.user_box_cnt == waiting + 1,
                $"{prize} won");
            ExpectAgreement(game);
        }
        GameStateManager.GotoScene(GameScene.ItemGacha);
        game.WaitFor("the list in place of no machine", () => GameStateManager.Scene == GameScene.Gachapon && game.IsFree);
    }

    /// <summary>Every request is lost before the server, after it, and with the server's death.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void DrawsOnABrokenLine(GameClient game)
    {
        game.SignIn();
        // Each round lets one more answer through before the break, so that another request of
        // entering the level is hit. Each must end on the top page.
        foreach (var answered in (int[])[0, 1, 2])
        {
            game.Wire.BreakAfter = answered;
            game.Enter(Level);
            game.RegainLine();
            game.WaitFor("the top page", () => game.World.Level == "Top" && game.IsFree);
        }
        game.Open(Level);
        LoseHistories(game);
        LosePlays(game);
        // To the game it is the same; what counts is that the server has stored all before it answers.
        game.KillServerAtBreaks();
        // A first price can be lost only once per draw. LosePlays has used up that of Stars, hence
        // two other draws here.
        LoseFirstPrice(game, Eleven);
        LosePull(game);
        ShopJourney.LosePurchase(game);
        game.Open(Level);
        LoseFirstPrice(game, OfTheWeek.id);
    }

    /// <summary>The day of the free draw ends at four, by the device's clock. On Thursday there is a campaign, on Friday a sale.</summary>
    [Journey(At = "Thursday 03:50", IsPlayedOnce = true)]
    private static void DrawsAroundFour(GameClient game)
    {
        game.Open(Level);
        var (friends, ofTheWeek) = (GachaGroupDataManager.Get(Friends), OfTheWeek);
        // The prices of plays in a row: the first is free, the second costs the full price. Twenty
        // minutes later it is 04:10, and the first must be free again.
        ExpectPrices(friends, 0, friends.price);
        ExpectPrices(ofTheWeek, ofTheWeek.init_price);

        Pass(minutes: 20);
        ExpectPrices(friends, 0);
        ExpectPrices(ofTheWeek, ofTheWeek.init_price_campaign, ofTheWeek.price);

        // Ten hours to the east Friday begins while the server has Thursday evening, and to the west when it has Friday afternoon.
        foreach (var (zone, hours) in ((int, int)[])[(10, 14), (-10, 20)])
        {
            game.Travel(zone);
            // From 04:10 on Thursday, 14 hours lead to 18:10, which is 04:10 on Friday ten hours
            // to the east. Another 20 lead to 14:10 on Friday, again 04:10 ten hours to the west.
            Pass(minutes: hours * 60);
            ExpectPrices(friends, 0, friends.price);
        }
        var trip = GachaGroupDataManager.MakeList().First(draw => draw.Category == GachaCategory.SILVER);
        ExpectPrices(trip, trip.init_price, trip.price_campaign);
        ExpectAgreement(game);

        void Pass(int minutes)
        {
            game.Leap(TimeSpan.FromMinutes(minutes));
            // Leaving for the top page and coming back opens the scouting anew at the changed
            // time.
            game.Open("Top");
            game.ReadNotices();
            game.Open(Level);
        }

        void ExpectPrices(GachaGroupData draw, params int[] prices)
        {
            var item = new GachaPrice(draw, ClientState.Current.Now).Item;
            foreach (var price in prices)
            {
                // Play compares the payment with the price on the screen; this compares it with
                // the price that the caller expects, so a wrong tag charged faithfully is caught
                // too.
                var held = GachaPurse.Held(item);
                Play(game, draw);
                game.Expect(held - GachaPurse.Held(item) == price, $"{draw.name} for {price} at {ClientState.Current.Now}");
            }
        }
    }

    private static void LoseHistories(GameClient game)
    {
        game.Wire.BreakAfter = 0;
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change("C_GACHA_TAB_HISTORY"));
        game.RegainLine();
        // Set again because each break serves for one loss only; the last request below goes
        // through undisturbed.
        game.Wire.BreakAfter = 0;
        game.Press("C_ITEM_GACHA_HISTORY_BUTTON_ITEM_HISTORY");
        game.RegainLine();
        game.Press("C_ITEM_GACHA_HISTORY_BUTTON_PLAYER_HISTORY");
        game.WaitFor("the history", () => game.Shows("Page 1 of 2"));
    }

    private static void LosePlays(GameClient game)
    {
        var money = Club.Money;
        Choose(game, $"GachListItem{Stars}");
        // On a dead line the request never reaches the server, so nothing may be paid and the
        // first price must still be there for LoseFirstPrice.
        game.Wire.IsDead = true;
        game.Press(Start);
        game.RegainLine();
        ExpectAgreement(game);
        LoseFirstPrice(game, Stars);
        Choose(game, $"GachListItem{Stars}");
        // "Next" on the result page of this draw pays for another play. With the first price of 50
        // and two plays at 100 that makes the 250 checked below.
        foreach (var (answered, button) in ((int, string)[])[(1, Start), (2, Next)])
        {
            game.Wire.BreakAfter = answered;
            game.Press(button);
            game.RegainLine();
            Skip(game);
            ExpectAgreement(game);
        }
        game.Expect(Club.Money == money - 250, "three plays paid, and not the one that never left");
    }

    private static void LoseFirstPrice(GameClient game, int draw)
    {
        var (money, delivered) = (Club.Money, Delivered);
        Choose(game, $"GachListItem{draw}");
        game.Wire.BreakAfter = 0;
        game.Press(Start);
        game.RegainLine();
        Skip(game);
        SkipOthers(game);
        game.Expect(Club.Money == money - GachaGroupDataManager.Get(draw).init_price, "the lost play paid once");
        // Delivered rises by one for each footballer drawn, whether new, known or sent to the
        // in-box, so a play repeated by the server would show as 2 or 22.
        game.Expect(Delivered == delivered + (draw == Eleven ? 11 : 1), "all whom it has drawn");
        ExpectAgreement(game);
    }

    private static void LosePull(GameClient game)
    {
        // Here money holds game points, in which this machine is paid, and not Club.Money as in
        // the methods above.
        var (money, delivered) = (Club.game_point, Delivered);
        ToMachine(game, LostAndFound);
        game.Wire.BreakAfter = 0;
        game.Click("Lever");
        game.RegainLine();
        game.WaitFor("the prize", PopupManager.Instance.isPopUpExist);
        game.Press("C_COMMON_BUTTON_OK");
        var price = ItemGachaDataManager.Get(LostAndFound).payment_item_count;
        game.Expect(Club.game_point == money - price && Delivered == delivered + 1, "the lost pull paid and delivered once");
    }

    private static void ToMachine(GameClient game, int machine)
    {
        game.Enter(Level);
        Choose(game, $"ItemGachListItem{machine}");
        game.WaitFor("the machine", () => game.World.Level == "ItemGachaScene" && game.IsFree);
    }

    private static string GoOn(GameClient game)
    {
        // Needs a presentation on the screen, since Find's result is used without a test for null.
        // The tap then ends it, and the text of the dialog that follows is handed back.
        game.WaitFor("the presentation's end", () => game.World.Find<PlayerGetScene>()!.step == PlayerGetScene.END_STEP);
        // Any sooner it would pass for the second half of a double click on "Skip".
        game.Wait(.5f);
        game.Tap();
        return game.CloseDialog();
    }

    private static void ShowHistory(GameClient game)
    {
        // The tab's name is the translated text and not the key, so the key is translated before
        // comparing.
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change("C_GACHA_TAB_HISTORY"));
        game.Rest();
    }
}
