/*
 * Plays the item-combining and exchange screens the way a player would, through a GameClient, and
 * checks both the words shown and what the club holds afterwards. A journey reads its balances
 * first, acts, then compares the difference, so its steps depend on the ones before and cannot be
 * reordered freely. On the combining screen the order is Select for a recipe, ChooseAll for costs
 * still empty, then Confirm; on the exchange screen Take opens an offer and the journey itself
 * answers the question. Lost lines and leaps in time are set up just before the press they are
 * meant to hit.
 */
using Zel.Acquisition;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using static Zel.ItemCombineDataManager;
using static Zel.Workbench.Journeys.ItemSteps;

namespace Zel.Workbench.Journeys;

internal static class ExchangeJourney
{
    private const string Combine = "C_ITEM_COMBINE_BUTTON", History = "C_EXCHANGE_TAB_HISTORY";
    /// <summary>
    /// The first three are item ids for Held and the item table; the recipe numbers are matched
    /// against ItemCombineData.id in Select.
    /// </summary>
    private const int Coin = 60, BronzeStone = 31, SilverStone = 32, StoneRecipe = 3, BallRecipe = 11, FridgeRecipe = 21;
    private const int MatchDrinkOffer = 2, DearOffer = 12;

    [Journey]
    private static void Combination(GameClient game)
    {
        game.Open("ItemCombine");
        var (money, bronze, silver) = (Own.game_point, Held(BronzeStone), Held(SilverStone));
        Select(game, StoneRecipe);
        // One press of plus raises the quantity from one to two, so the check below expects
        // double: 6 bronze for 2 silver, and 1000 money in all. With 20 bronze at the start, the
        // row must then read (3 / 14), the need of a single stone again.
        game.Click<LabelButton>(button => button.Icon == "plus" && button.Object.Parent!.Name == "Quantity");
        game.Picture("two stones");
        Confirm(game, "Silver limit stone");
        game.Expect(Own.game_point == money - 1000 && Held(BronzeStone) == bronze - 6 && Held(SilverStone) == silver + 2, "two for six");
        game.ExpectToSee($"(3 / {bronze - 6})");

        Select(game, BallRecipe);
        // Pressed before the costs are chosen, to see the refusal; ChooseAll then fills them and
        // the same recipe goes through.
        game.Press(Combine);
        game.Picture("still missing");
        game.Press(Ok);
        ChooseAll(game);
        Confirm(game, "Lv2 ");

        Select(game, FridgeRecipe);
        game.Press("C_ITEM_COMBINE_RESULT_DETAIL_TITLE");
        game.Picture("one of these");
        game.Escape();
        Confirm(game, "You get");
        game.ExpectToSee("Left: 2 of 3");

        // Looks for a recipe that yields a footballer and whose costs, leaving the last out of the
        // test, can be paid: a null reason means nothing stands against the cost. First throws if
        // the tables and the club offer no such recipe.
        var recipe = ItemCombineDataManager.AllData.First(row => row.target_type == TARGET_TYPE.PC_FOOTBALLER
            && row.GetCosts().SkipLast(1).All(cost => Screen(game).ReasonOf(cost.target_id) == null));
        var waiting = Own.user_box_cnt;
        Select(game, recipe.id);
        ChooseAll(game);
        var loved = Screen(game).Order!.Costs.First(cost => cost.Footballer != null).Footballer!;
        // He is locked only after ChooseAll has shown which footballer the recipe takes. The
        // recipe is selected again so that his row is pressed while he is locked, and the second
        // Toggle frees him for the real combination.
        FootballerLock.Toggle(loved);
        Select(game, recipe.id);
        game.ClickRow(Screen(game).View.Costs, cost => ((ItemCombineCostItem)cost!).Cost.target_id == loved.footballer_id);
        game.ExpectToSee(TextDataManager.Change("C_ITEM_COMBINE_FAIL_FOOTBALLER_LOCKED"));
        game.Press(Ok);
        FootballerLock.Toggle(loved);
        ChooseAll(game);
        Confirm(game, "in-box");
        game.Picture("used up");
        game.Expect(Own.user_box_cnt == waiting + 1, "him in the in-box");
        // Single also demands that exactly one button on the screen carries this text.
        game.Expect(!game.World.FindAll<LabelButton>().Single(button => button.textId == Combine).controlIsEnabled, "no second one");
        game.ClickRow(Screen(game).View.Costs, cost => ((ItemCombineCostItem)cost!).Item == null);
        game.ExpectToSee(StatusCode.ITEM_COMBINE_FAIL_FOOTBALLER_NOT_IN_CENTER.GetText());
        game.Press(Ok);

        Select(game, StoneRecipe);
        // There may have been some in the fridge.
        bronze = Held(BronzeStone);
        game.Press(Combine);
        // Set between the two presses so that the break meets what Yes sends, not anything before
        // it. After the line is back the stones must have been paid once: 14 bronze become 11,
        // where a second payment would leave 8.
        game.Wire.BreakAfter = 0;
        game.Press(Yes);
        game.RegainLine();
        game.CloseDialog();
        game.ExpectToSee($"(3 / {bronze - 3})");

        // The restart hands back a client, and the steps after it must use that one.
        game = game.ExpectTheSameAfterRestart("ItemCombine");
        GameStateManager.GotoSceneFromMenuBar(GameScene.Top);
        game.WaitFor("the top page after the fade", () => game.World.Level == "Top");
        game.Rest();
    }

    [Journey]
    private static void Exchanges(GameClient game)
    {
        game.SignIn();
        // The line dies after signing in and before entering, so it is the page's own loading that
        // fails.
        game.Wire.IsDead = true;
        game.Enter("Exchange");
        game.WaitFor("word of the lost line", () => game.Dialog != null);
        game.MendLine();
        game.CloseDialog();
        game.ReadNotices();

        game.Open("Exchange");
        game.Picture("coins");
        // Kept for the page buttons further down; no restart may come between here and their last
        // use.
        var view = game.World.Find<ExchangeScene>()!.View;
        Take(game, DearOffer);
        game.ExpectText("C_EXCHANGE_PANEL1_EXCHANGE_WARNING_MESSAGE_1", ItemDataManager.Get(Coin).name);

        var coins = Held(Coin);
        Take(game, MatchDrinkOffer, "sold out");
        game.Answer(Yes);
        game.ExpectText("C_EXCHANGE_PANEL1_EXCHANGE_SUCCESS_MESSAGE_1");
        game.ExpectToSee("Left: 4");
        // Read after the first drink, while the coins were read before both. That is why the last
        // check wants 6 coins less, 3 for each drink, but only one more in the in-box.
        var waiting = Own.user_box_cnt;
        Take(game, MatchDrinkOffer);
        game.Wire.BreakAfter = 0;
        game.Answer(Yes);
        game.RegainLine();
        game.ExpectText("C_EXCHANGE_PANEL1_EXCHANGE_SUCCESS_MESSAGE_1");
        game.ExpectToSee("Left: 3");
        game.Expect(Held(Coin) == coins - 6 && Own.user_box_cnt == waiting + 1, "each drink paid once");

        game.ShowTab("C_EXCHANGE_TAB2");
        game.Picture("tickets");
        game.ShowTab(History);
        game.Picture("history");
        game.Wire.IsDead = true;
        // With the line dead the page number must stay at 1; the same press after mending has to
        // lead to 2.
        game.Click<LabelButton>(button => button == view.Pages.Next);
        game.CloseDialog();
        game.ExpectToSee("Page 1 of 2");
        game.MendLine();
        game.Click<LabelButton>(button => button == view.Pages.Next);
        game.ExpectToSee("Page 2 of 2");
        game.Picture("older");
        game.ExpectTheSameAfterRestart("Exchange");
    }

    /// <summary>A recipe closes while the player looks at it, and so does an offer.</summary>
    [Journey(At = "Thursday 23:50", IsPlayedOnce = true)]
    private static void OffersThatEnd(GameClient game)
    {
        game.Open("Exchange");
        // Breaks the line at this one call, so the change of scene fails and the game must end up
        // at the top page.
        game.Wire.BreakAt = "get_item_combine_list";
        GameStateManager.GotoScene(GameScene.ItemCombine);
        game.RegainLine();
        game.WaitFor("home", () => game.World.Level == "Top" && game.IsFree);

        game.Open("ItemCombine");
        Select(game, FridgeRecipe);
        // From Thursday 23:50 this leads to Friday 00:10. The recipe was selected before midnight
        // and is combined after it.
        game.Leap(TimeSpan.FromMinutes(20));
        game.Press(Combine);
        game.Press(Yes);
        game.ExpectToSee(StatusCode.ITEM_COMBINE_FAIL_WRONG_DATA.GetText());
        game.Press(Ok);
        game.Rest();
        game.Picture("recipes without it");
        game.Expect(Screen(game).Order!.Recipe.id != FridgeRecipe, "another recipe");

        game.Open("Exchange");
        var offer = ExchangeSchedulesDataManager.AllData.First(row => row is { required_item_id: Coin, permanent_flag: 0 }
            && row.isOpening(ClientState.Current.Now));
        // Grants the full price first, so that a lack of coins cannot be what refuses the
        // exchange; only the time is left.
        GameStateManager.IncItemStack(Coin, offer.required_item_qty);
        // The table holds server time, so the end is converted to the device's clock before a
        // minute is added.
        game.LeapTo(ServerTime.ToDevice(offer.end_at).AddMinutes(1));
        Take(game, offer.id);
        game.Answer(Yes);
        game.ExpectText("C_EXCHANGE_PANEL1_EXCHANGE_WARNING_MESSAGE_3");
        game.Rest();
        game.Picture("offers without it");
        game.Expect(!game.Shows(offer.prize_name), "an offer less");
    }

    [Journey(IsNewcomer = true)]
    private static void NoExchangesYet(GameClient game)
    {
        // Opened first so that Escape has a page other than the top one to return to.
        game.Open("RealtimeMatch");
        game.Open("Exchange");
        game.ShowTab(History);
        game.ExpectToSee("No exchanges yet");
        game.Escape();
        game.Expect(game.World.Level == "RealtimeMatch", "the way back to the tournaments");
    }

    /// <summary>
    /// Looks the scene up on every use, so no reference outlives a change of scene; it may be used
    /// only while the combining screen is open.
    /// </summary>
    private static ItemCombineScene Screen(GameClient game) => game.World.Find<ItemCombineScene>()!;

    public static void Select(GameClient game, int recipe) =>
        game.ClickRow(Screen(game).View.Recipes, row => ((ItemCombineData)row!).id == recipe);

    private static void ChooseAll(GameClient game)
    {
        // The filter runs as the loop advances, and place counts only costs found empty. If the
        // first of three is already filled, the second gets place 0 and the third place 1, which
        // decides the pictures taken.
        foreach (var (place, cost) in Screen(game).Order!.Costs.Where(cost => cost.Item == null).Index())
        {
            game.ClickRow(Screen(game).View.Costs, cost.Equals, picture: place == 1 ? "open choices" : null);
            game.Click<ListRow>(number: 1);
            if (place == 0) game.Picture("chooser");
            game.Press(Ok);
        }
    }

    /// <summary>
    /// Needs a recipe whose costs are all chosen. The prize may be just a part of the words shown,
    /// such as "Lv2 ", and the result is closed again at the end.
    /// </summary>
    public static void Confirm(GameClient game, string prize)
    {
        game.Press(Combine);
        game.Press(Yes);
        game.ExpectToSee(TextDataManager.Change("C_ITEM_COMBINE_RESULT_TITLE"));
        game.ExpectToSee(prize);
        game.Picture("combined");
        game.Press(Ok);
    }

    /// <summary>
    /// Only presses the offer's row; the dialog that follows is left to the caller. Rows that do
    /// not hold an exchange offer fail the pattern and are passed over.
    /// </summary>
    private static void Take(GameClient game, int offer, string? picture = null) => game.ClickRow(
        game.World.Find<ExchangeScene>()!.View.scrollList, row =>
            row is (ExchangeSchedulesData listed, _) && listed.id == offer, picture: picture);
}
