/*
 * Drives a running game through its inventory as a player would, by buttons, keys and taps, and
 * compares the club's data with what the screens promised. A journey notes a count or a form,
 * calls steps such as UseUp, SellAndCheck or ChangeSkills, and then checks the difference. The
 * steps spend from one stock held by the game, so their order matters, and most of them end where
 * an item can be opened again. Lost answers are staged through game.Wire, mainly by Lose, which
 * checks that the price was paid once. Matches are left to LeagueJourney, and short names such as
 * Held and Squad come with the static import.
 */
using Zel.Acquisition;
using Zel.Competitions;
using Zel.Engine;
using Zel.Match;
using static Zel.Workbench.Journeys.ItemSteps;

namespace Zel.Workbench.Journeys;

internal static class ItemsJourney
{
    private const int TrainingDrink = 1, MatchDrink = 2, LegendDrink = 5;
    /// <summary>
    /// FirstCoach opens a row of ids, one for each position: a man whose position_id is 2 needs
    /// coach 41 + 2 = 43.
    /// </summary>
    private const int Book = 20, FreshStart = 21, Eraser = 22, Extractor = 23, Stone = 31;
    private const int FirstCoach = 41, NewName = 51, RedNumbers = 55, FiveSquadPlaces = 102, TenCentrePlaces = 123;
    /// <summary>
    /// The same number finds both the item and its skill: PlayWith and ChangeSkills hand these ids
    /// to SkillDataManager.GetSkill.
    /// </summary>
    private const int LowBall = 90014, HighBall = 90015, OtherBall = 90021;
    private const string Sell = "C_ITEM_BUTTON_SELL", SellOne = "C_ITEM_BUTTON_SELL_ONE", Wear = "C_ITEM_BUTTON_WEAR", Red = "#D8304A";

    /// <summary>
    /// Searched anew at each access: among the men for whom LimitBreak.Find has an answer, the one
    /// of the highest level. A use can raise levels or end a limit break, so another man may come
    /// out afterwards; longer journeys therefore keep his id. If nobody qualifies, MaxBy gives null
    /// and the caller fails at once.
    /// </summary>
    private static OwnedFootballerData Pupil => Squad.Values.Where(man => LimitBreak.Find(ItemDataManager.Get(Stone), man) != null)
        .MaxBy(man => man.level)!;

    [Journey]
    private static void Items(GameClient game)
    {
        game.Open("Training");
        game.Press("StartTrainingButton");
        // The drink needs something to refill, so training has to cost points before UseUp is
        // called.
        game.WaitFor("a tired team", () => Own.training_point < Own.max_training_point);
        game.Rest();
        GameStateManager.GotoSceneFromMenuBar(GameScene.Inventory);
        game.WaitFor("the items", () => game.World.Level == Level);
        game.Picture("supplies");
        UseUp(game, TrainingDrink);
        game.Expect(Own.training_point == Own.max_training_point, "a fresh team");
        // The team is fresh now, so the same drink has to be refused this time.
        game.OpenItem(TrainingDrink);
        game.Picture("detail");
        game.Press(Use);
        game.ExpectText(ItemConstants.ITEM_MESSAGE_CANNOT_USE);
        game.Escape();

        // Both limits are read before anything is used, because the check below is relative: with
        // 30 squad places and 20 in the centre, it wants 35 and 30.
        var (squad, centre) = (Own.max_footballer_cnt, FootballerCenter.PlacesOf(Own));
        foreach (var item in (int[])[FiveSquadPlaces, TenCentrePlaces, RedNumbers]) UseUp(game, item);
        game.Expect(Own.max_footballer_cnt == squad + 5 && FootballerCenter.PlacesOf(Own) == centre + 10, "the new places");
        game.Expect(Own.num_color == Red, "red numbers");
        Rename(game);

        // Both are chosen before the loop. The lists for the sale are made after it, and since
        // Unworn passes over what is worn, they hold other pieces than these two.
        var (shirt, emblem) = (Unworn(ItemCategoryId.AVATAR), Unworn(ItemCategoryId.EMBLEM));
        foreach (var item in (ItemData[])[shirt, emblem])
        {
            game.OpenItem(item.id);
            game.Picture("to be worn");
            game.Press(Wear);
            game.Picture("worn");
            game.Expect(ClubItems.IsWorn(item, Own) && game.Shows("Worn"), $"{item.name} to be worn");
            // Opened once more, since the rule to be seen belongs to an item that is already worn:
            // its Sell button must be dead.
            game.OpenItem(item.id);
            game.Rest();
            game.Expect(!game.CanPress(Sell), "no sale of what is worn");
            game.Escape();
        }

        foreach (var item in (ItemData[])[ItemDataManager.Get(Book), Unworn(ItemCategoryId.AVATAR), Unworn(ItemCategoryId.EMBLEM)])
            SellAndCheck(game, item);
        game.ExpectTheSameAfterRestart();
    }

    /// <summary>One of the eleven takes every kind of item, and then goes onto the pitch.</summary>
    [Journey]
    private static void OneFootballer(GameClient game)
    {
        game.Open(Level);
        // The id is kept, not the man: Squad[id] then gives his state after the latest use, and
        // Pupil can't change to somebody else halfway.
        var id = Pupil.id;
        LineUp(game, id);
        var coach = FirstCoach + (int)Squad[id].commonData!.position_id;
        var coaches = Held(coach);
        game.GiveTo(coach, Squad[id], "picker");
        for (var use = 1; use <= 3; use++)
        {
            // The order in the tuple counts: the old level is read first, and then Answer confirms
            // the use and returns the question's text. If he rises from 10 to 12, that text must
            // contain "level 10 to 12 of".
            var (level, promise) = (Squad[id].level, game.Answer(Yes));
            game.WaitFor("the coach's work", () => Held(coach) == coaches - use);
            game.Expect(promise.Contains($"level {level} to {Squad[id].level} of"), "the level that was promised");
            // The first two reports are answered with Yes to go on with the same coach. After the
            // third it depends on the stock: of 5 coaches 2 are left and the offer is declined,
            // while of 3 none is left and there is only a dialog to close.
            if (use < 3 || Held(coach) > 0) game.Answer(use < 3 ? Yes : "C_COMMON_BUTTON_NO");
            else game.CloseDialog();
        }

        // The uses in a row are reported as one sum, for example 5 → 2, and not as the last step
        // alone.
        game.ExpectToSee($"{coaches} → {coaches - 3}");
        game.Press(Another);
        foreach (var item in (int[])[Book, FreshStart])
        {
            game.GiveTo(item, Squad[id], $"picker for {item}");
            game.Expect(game.Answer(Yes).Contains(Squad[id].GetNameInSafeWay()), "his name in the question");
            if (item == Book) LookForAnother(game, id);
            else Finish(game);
        }

        // After coaches, Book and FreshStart he stands at his highest level with the whole bonus
        // unspent. Points handed out twice would make bonus_point greater than GetTotalBonus.
        game.Expect(Squad[id].level == Squad[id].levelMax && Squad[id].bonus_point == Squad[id].GetTotalBonus(), "all his points, once");
        UseUp(game, RedNumbers);
        var waiting = Own.user_box_cnt;
        // The order is part of the test. Extractor needs a skill to take out, so balls come before
        // it, and it alone may add to the in-box. HighBall comes last because PlayWith looks for
        // its skill in the match.
        foreach (var item in (int[])[LowBall, HighBall, Extractor, OtherBall, Eraser, HighBall]) ChangeSkills(game, item, id);
        game.Expect(Own.user_box_cnt == waiting + 1, "the extracted ball in the in-box");

        game.GiveTo(Stone, Squad[id], "who can break");
        game.Picture("limit break");
        // The preview and the stock are read while the window is open, before the two
        // confirmations that carry out the break.
        var (preview, stones) = (game.World.Find<ItemTabPanelChildItemLimitBreak>()!.Preview, Held(Stone));
        game.Press("Limit break");
        game.Answer(Yes);
        game.Answer(Yes);
        Finish(game);
        game.Expect(Describe(Squad[id]) == Describe(preview) && Held(Stone) == stones - 3, "the form that was shown, for three stones");
        // The match must come before TakeOffers, which needs spent stamina and expects its way
        // back to end at the League page.
        PlayWith(game, id);
        TakeOffers(game);
        game.ExpectTheSameAfterRestart();
    }

    /// <summary>
    /// Plays no match in full: Book spends legend points, the club is fetched again, and only when
    /// Own shows the loss is there something for the drink to refill.
    /// </summary>
    [Journey(At = "Thursday 12:00", IsPlayedOnce = true)]
    private static void DrinkForTheLegends(GameClient game)
    {
        game.SignIn();
        LegendMatches.Book(game);
        GameStateManager.RefreshClub(_ => { });
        game.WaitFor("the cost of the match", () => Own.legend_point < Own.max_legend_point);
        game.Rest();
        game.Open(Level);
        UseUp(game, LegendDrink);
        game.Expect(Own.legend_point == Own.max_legend_point, "full legend stamina");
    }

    [Journey(IsPlayedOnce = true)]
    private static void ItemsStepByStep(GameClient game)
    {
        game.Open("Stats");
        game.Press("C_STAT_BUTTON_EMBLEM");
        game.WaitFor("the emblems", () => game.World.Find<ItemTabPanelEmblem>() != null);

        var before = Books;
        OpenHastily(game);
        game.GiveTo(HighBall, Pupil);
        game.Press("C_SKILL_BALL_BUTTON_SLOT");
        game.Rest();
        // After this tap near the corner of the screen the slot button has to be there for a
        // second press.
        game.Tap(new(4, 4));
        game.Press("C_SKILL_BALL_BUTTON_SLOT");
        game.Press(Ok);
        // Lists what must be pressable after one Escape after another, from the deepest window
        // outwards. The first Escape takes back the press on Ok, so Ok is there again; the fifth
        // ends where an item can be opened.
        string[] ways = [Ok, "C_SKILL_BALL_BUTTON_SLOT", "C_COMMON_BUTTON_CANCEL", Another, "C_ITEM_BUTTON_OPEN"];
        foreach (var button in ways)
        {
            game.Escape();
            game.Expect(game.CanPress(button), $"one step back, to {button}");
        }

        game.OpenItem(Eraser);
        game.Press(Use);
        game.ExpectToSee(TextDataManager.Change("C_SELECTPLAYER_LABEL_NOBODY"));
        // Compared with the value from before OpenHastily, so it covers the double click, the ball
        // that was taken back and the Eraser.
        game.Expect(Books == before, "nothing spent");

        // Leaving the picker after a coach reports him.
        game.Escape();
        game.Escape();
        var coach = FirstCoach + (int)Pupil.commonData!.position_id;
        var coaches = Held(coach);
        game.GiveTo(coach, Pupil);
        game.Answer(Yes);
        game.WaitFor("the coach's work", () => Held(coach) < coaches);
        // The first use is done by now and the second can't reach the server. The report on
        // leaving must therefore count one coach, for example 5 → 4.
        game.Wire.IsDead = true;
        game.Answer(Yes);
        game.ExpectText(LostLine);
        game.MendLine();
        game.Escape();
        game.ExpectToSee($"{coaches} → {coaches - 1}");

        // The shop may name an item that is listed nowhere here.
        game.Open("Top");
        // The second argument is the id of an emblem that the club doesn't hold; the inventory
        // must still open at the emblems.
        GameStateManager.GotoSceneFromMenuBar(GameScene.Inventory, Unheld(ItemCategoryId.EMBLEM).id);
        game.WaitFor("the tab of what isn't held", () => game.World.Find<ItemTabPanelEmblem>() != null);
    }

    /// <summary>The first request never arrives; the server does each of the others, and its answer is lost.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void ItemsOnABrokenLine(GameClient game)
    {
        game.Open(Level);
        // In force until Wire.Broke is set to null further down.
        game.KillServerAtBreaks();
        game.OpenItem(FiveSquadPlaces);
        // The line is dead before the press, so nothing may be spent. The same press after it
        // reaches the server and costs one item, which is the default of Lose.
        Lose(game, FiveSquadPlaces, () =>
        {
            game.Wire.IsDead = true;
            game.Press(Use);
        }, spent: 0);
        Lose(game, FiveSquadPlaces, () => game.Press(Use));
        BackToTheTab(game);
        game.OpenItem(FiveSquadPlaces);
        game.Press(Sell);
        Lose(game, FiveSquadPlaces, () => game.Press(SellOne));
        game.ExpectToSee(TextDataManager.Format(ItemConstants.ITEM_LABEL_OWNED_COUNT, Held(FiveSquadPlaces)));
        game.Escape();

        // From here on the line alone breaks, which is quicker and looks the same to the game.
        game.Wire.Broke = null;
        game.OpenItem(NewName);
        // Here the line goes at the press on Use, before a name is typed. The next loss, inside
        // Lose, strikes the confirmation of the typed name.
        game.Wire.BreakAt = "use_item_change_name";
        game.Press(Use);
        game.RegainLine();
        game.Escape();
        EnterName(game);
        Lose(game, NewName, () => game.Press(Yes));
        BackToTheTab(game);
        var (id, shirt) = (Pupil.id, Unworn(ItemCategoryId.AVATAR));
        game.OpenItem(shirt.id);
        // Wearing uses nothing up, hence spent: 0; whether the server did its part shows in IsWorn
        // instead.
        Lose(game, shirt.id, () => game.Press(Wear), spent: 0);
        game.Expect(ClubItems.IsWorn(shirt, Own), "the shirt that the server has put on");
        BackToTheTab(game);
        foreach (var item in (int[])[Book, FreshStart, FirstCoach + (int)Pupil.commonData!.position_id, Book, Book])
        {
            game.GiveTo(item, Squad[id]);
            // Lose cuts the line before it presses, so the question has to be up by then.
            game.WaitFor("the question", () => game.Dialog != null);
            Lose(game, item, () => game.Answer(Yes));
            BackToTheTab(game);
        }

        foreach (var item in (int[])[LowBall, Eraser, HighBall, Extractor])
        {
            game.GiveTo(item, Squad[id]);
            game.Press("Use");
            // A ball asks for a slot and needs this extra Ok; Eraser and Extractor go straight on
            // to the last Use.
            if (item is LowBall or HighBall) game.Press(Ok);
            Lose(game, item, () => game.Press("Use"), leaves: true);
        }

        game.GiveTo(Stone, Squad[id]);
        game.Press("Limit break");
        game.Answer(Yes);
        Lose(game, Stone, () => game.Answer(Yes), spent: 3, leaves: true);
        game.ExpectTheSameAfterRestart();
    }

    /// <summary>
    /// Walks through tabs and parts with a new club's stock, where a list may well be empty, and
    /// has to get through without a failure.
    /// </summary>
    [Journey(IsNewcomer = true)]
    private static void NoItemsYet(GameClient game)
    {
        game.Open(Level);
        game.ShowTab("C_ITEM_TAB_AVATAR");
        foreach (var part in (string[])["GLOVE", "SHOES", "SHIRT"]) game.ShowTab($"C_ITEM_PART_{part}");
        game.ShowTab("C_ITEM_TAB_ITEM");
        game.Picture("first supplies");
    }

    /// <summary>
    /// Works on a clone, so the team in the game isn't touched by the exchange. The man replaced is
    /// the first who is neither captain nor star, because the team names those two by id: with them
    /// at places 0 and 1, place 2 goes to the new man. The message is sent last, and the wait ends
    /// only when a reply reports success.
    /// </summary>
    private static void LineUp(GameClient game, long id)
    {
        var (team, isSaved) = (GameStateManager.TeamData.Value!.Clone(), false);
        team.fieldPlayers[Array.FindIndex(team.fieldPlayers, man => man != team.captain_user_footballer_id
            && man != team.star_player_user_footballer_id)] = id;
        team.WorkToParam();
        new Network.MessageSaveUserTeam(reply => isSaved = reply.IsSuccess, team).Send();
        game.WaitFor("his place in the eleven", () => isSaved);
    }

    private static void PlayWith(GameClient game, long id)
    {
        game.Open("League");
        game.Press("C_LEAGUE_BUTTON_PLAY");
        TeamJourney.WaitForTheScreen(game);
        LeagueJourney.PlayHalves(game, atHalfTime: () =>
        {
            // Inactive figures are searched too, since the team screen is up at half-time. The
            // opponent's men are left out because one may have the same number, and Single fails
            // unless exactly one man remains.
            var man = game.World.FindAll<FieldPlayer>(includeInactive: true)
                .Single(one => one.NumberInTheClub == id && !one.hisTeam!.IsOpponent);
            var (skills, numbers) = (Enumerable.Range(0, SkillSlots.Count).Select(man.GetSkillNameByIndex), PlayerKit.GetNumbers(man));
            game.Expect(skills.Contains(SkillDataManager.GetSkill(HighBall)!.name), "his new skill in the match");
            // Any is needed beside All, which is true for an empty list: a shirt without a number
            // would pass.
            game.Expect(numbers.Any() && numbers.All(number => number.Colour == Colour.Read(Red)), "a red number on his shirt");
        });
        LeagueJourney.ReadReports(game);
        game.Escape();
    }

    /// <summary>The offer of a drink and the shop lead to the item, and back.</summary>
    private static void TakeOffers(GameClient game)
    {
        // The first round goes back without drinking, the second drinks. This order leaves the
        // stamina spent for the second offer.
        foreach (var drinks in (bool[])[false, true])
        {
            // Asks for the full stamina, which the club lacks after a match, so that the offer of
            // a drink comes up.
            CostProcess.StartProcess(CostProcess.CostType.Match, Own.max_match_point, test: true, null);
            game.Answer(Yes);
            game.ExpectToSee(ItemDataManager.Get(MatchDrink).description);
            if (drinks)
            {
                game.Press(Use);
                game.CloseDialog();
                game.Picture("refilled");
            }

            game.Press(drinks ? ItemConstants.ITEM_BUTTON_POS_MATCH : ItemConstants.ITEM_BUTTON_BACK);
            game.WaitFor("the way back", () => game.World.Level == "League");
            game.Rest();
            // Reads as (points == maximum) == drinks. With 3 of 5 points in the first round, false
            // == false passes; with 5 of 5 in the second, true == true does.
            game.Expect(Own.match_point == Own.max_match_point == drinks, "full stamina from the drink alone");
        }

        game.Enter("Shop");
        foreach (var button in (string[])["C_SHOP_BUTTON_BUY", "C_SHOP_BUTTON_BUY", "C_SHOP_BUTTON_USE_ITEM"]) game.Press(button);
        // The detail still holds League as mPrevSecne, and yet Escape must lead to the shop.
        game.WaitFor("what was bought", () => game.World.Find<ItemTabPanelChildItemDetail>() is { mParent.mPrevSecne: GameScene.League });
        game.Escape();
        game.Expect(game.World.Level == "Shop", "the way back to the shop");
    }

    /// <summary>Use comes up where Open was: a double click must not spend the item.</summary>
    private static void OpenHastily(GameClient game)
    {
        game.ShowTab("C_ITEM_TAB_ITEM");
        game.Rest();
        var shelf = game.World.Find<ItemTabPanelItem>()!.Shelf;
        // Starts with the last item selected, so OpenItem has to find its item from the far end of
        // the shelf.
        game.PressKey(Key.End);
        game.WaitFor("the last item", () => shelf.Flow.SelectIndex == shelf.Flow.Length - 1);
        game.OpenItem(FiveSquadPlaces);
        game.Escape();
        game.Click<LabelButton>(button => button.textId == "C_ITEM_BUTTON_OPEN");
        game.Wait(.2f);
        // The second half of a double click: the same pixel .2 seconds later, when Use may lie
        // under the pointer. If it counted, the detail would give way to a result and Use couldn't
        // be pressed.
        game.Tap(game.World.Input.Pointer);
        game.Rest();
        game.Expect(game.CanPress(Use), "the item's detail, and no more");
        game.Escape();
        game.Tap(game.World.Touches.PixelOf(shelf.Flow.Object)!.Value);
        game.Expect(game.World.Find<ItemTabPanelChildItemDetail>() != null, "the detail from a click on the picture");
        game.Escape();
    }

    /// <summary>
    /// Takes the first match in the order of the table. First throws if the club has nothing of
    /// that kind, so the starting stock must include a sellable piece that isn't worn.
    /// </summary>
    private static ItemData Unworn(ItemCategoryId category) => ItemDataManager.AllData
        .First(item => item.category_id == category && Held(item.id) > 0 && item.can_sell > 0 && !ClubItems.IsWorn(item, Own));

    private static ItemData Unheld(ItemCategoryId category) =>
        ItemDataManager.AllData.First(item => item.category_id == category && Held(item.id) == 0);

    /// <summary>
    /// Reads the stock before the use and expects the step on the screen, for example 5 → 4. It
    /// ends with Another, so that the next item can be opened.
    /// </summary>
    private static void UseUp(GameClient game, int itemId)
    {
        var held = Held(itemId);
        game.OpenItem(itemId);
        game.Press(Use);
        game.ExpectText(ItemConstants.ITEM_MESSAGE_USED_OK, ItemDataManager.Get(itemId).name);
        game.Picture("used");
        game.ExpectToSee($"{held} → {held - 1}");
        game.Press(Another);
    }

    /// <summary>
    /// Stops before the last question, so that Rename can simply answer Yes and the broken line can
    /// lose that same answer.
    /// </summary>
    private static void EnterName(GameClient game)
    {
        game.OpenItem(NewName);
        game.Press(Use);
        game.WaitFor("the question for a name", () => game.World.Find<PlayerChangeName>() != null);
        game.Type("Harbour Lights");
        game.Press(Ok);
    }

    private static void Rename(GameClient game)
    {
        var held = Held(NewName);
        EnterName(game);
        game.Press(Yes);
        game.ExpectText("C_CHANGE_NAME_OK");
        game.Expect(Own.club_name == "Harbour Lights" && Held(NewName) == held - 1, "the new name for one item");
        // A second use right after the first must be refused with the time of the next one, which
        // needs one more of the item in stock.
        game.OpenItem(NewName);
        game.Press(Use);
        game.Expect(game.CloseDialog().Contains("again: "), "a wait for the next name");
        game.Escape();
    }

    private static void SellAndCheck(GameClient game, ItemData item)
    {
        // The sum is worked out before the sale: 1000 points and a price of 50 must give 1050,
        // both in the club's data and on the screen, where N0 adds the group separator.
        var (held, money) = (Held(item.id), Own.game_point + item.sell_price);
        game.OpenItem(item.id);
        game.Press(Sell);
        game.Picture("sale");
        game.Press(SellOne);
        game.ExpectText(ItemConstants.ITEM_MESSAGE_SOLD_OK, item.name);
        game.Picture("sold");
        game.Expect(Own.game_point == money && Held(item.id) == held - 1 && game.Shows($"{money:N0}"), $"the price of {item.name}");
        game.Press(Another);
    }

    private static void ChangeSkills(GameClient game, int itemId, long id)
    {
        game.GiveTo(itemId, Squad[id]);
        if (itemId == LowBall) game.Picture("skills");
        game.Press("Use");
        if (itemId == LowBall) game.Picture("slots");
        // An item that has a skill is a ball and must first be given a slot.
        if (SkillDataManager.GetSkill(itemId) != null) game.Press(Ok);
        if (itemId is HighBall or Extractor) game.Picture("skills to be");
        // Has to be read before the second Use, since Finish leaves the window that holds it.
        var preview = game.World.Find<ItemTabPanelChildItemSkillBall>()!.Preview!;
        game.Press("Use");
        Finish(game);
        game.Expect(Describe(Squad[id]) == Describe(preview), "the skills that were shown");
    }

    /// <summary>The next use begins at the man who had the last one.</summary>
    private static void LookForAnother(GameClient game, long id)
    {
        game.CloseDialog();
        game.Press("C_ITEM_BUTTON_POS_STATUS");
        game.Picture("another for the same man");
        var list = game.World.Find<SelectPlayerWindow>()!.playerList.List;
        var row = Enumerable.Range(0, list.Count).Select(list.GetItem).First(row => Squad[id].Equals(row.Data));
        // In view means less than half the list's height away from its own position: with a view
        // 400 high, less than 200 up or down.
        game.Expect(MathF.Abs(row.Object.Position.Y - list.Object.Position.Y) < list.ViewSize.Y / 2, "the same man in view");
        game.Escape();
        game.Escape();
    }

    private static void Finish(GameClient game)
    {
        game.CloseDialog();
        game.Press(Another);
    }

    private static void BackToTheTab(GameClient game)
    {
        // Five steps at most, or a window that doesn't close would hold the journey here for good.
        // Not arriving isn't reported here; the caller's next step has to notice it.
        for (var depth = 0; depth < 5 && game.World.Find<ItemTabPanel>() == null; depth++) game.Escape();
    }

    /// <param name="leaves">A window stays as it is after a failure: the truth is fetched when it is left.</param>
    private static void Lose(GameClient game, int itemId, Action press, int spent = 1, bool leaves = false)
    {
        // The stock is read first and the line cut just before the press, so that the loss strikes
        // the request made by press. After it the line is regained, and an offer to go on is
        // declined or a plain message closed. With 4 held and one spent, 3 must remain: 2 would
        // mean that it was paid twice, 4 that the use went unnoticed.
        var held = Held(itemId);
        game.Wire.BreakAfter = 0;
        press();
        game.RegainLine();
        game.Rest();
        if (game.Dialog != null && !game.PressAny("C_COMMON_BUTTON_NO")) game.CloseDialog();
        if (leaves) BackToTheTab(game);
        game.Rest();
        game.Expect(Held(itemId) == held - spent && game.IsFree, "the price paid once, and free hands");
    }
}
