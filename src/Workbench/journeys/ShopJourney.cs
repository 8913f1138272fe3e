/*
 * Plays the shop as a user does, by presses and clicks on a GameClient, and compares the club's
 * money, items and kit with values noted before the purchase. Club reads the shared
 * GameStateManager afresh at each use, so a figure to compare with has to be copied into a local
 * first. LosePurchase is public, so other journeys can run it, and it leaves them a working line.
 */
using Zel.Acquisition;

namespace Zel.Workbench.Journeys;

internal static class ShopJourney
{
    private const string Level = "Shop", Buy = "C_SHOP_BUTTON_BUY";
    private const int MatchDrinks = 2;

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>On Wednesdays match drinks are on offer.</summary>
    [Journey]
    private static void Shopping(GameClient game)
    {
        game.Open(Level);
        var (drinks, money) = (ShopItemDataManager.Get(MatchDrinks), Club.Money);
        while (Shop(game).Shelf.Order!.Offer != drinks) StepOn(game);
        game.Click("Quantity/Number");
        game.Picture("how many");
        // Rows count from zero, so number 2 picks a quantity of three: at a price of 50 the money
        // must fall by 150.
        game.Click<LabelListItem>(number: 2);
        game.Picture("sale");
        game.Press(Buy);
        game.Picture("sum");
        game.Press(Buy);
        game.Picture("bought");
        game.Expect(Club.Money == money - 3 * drinks.money_price_campaign, "three at the sale's price");
        DrawsJourney.ExpectAgreement(game);

        game.Press("C_SHOP_BUTTON_BUY_OTHER_ITEM");
        game.Press(Buy);
        // The question is already open at the sale's price when the clock leaps a minute past
        // end_at. The next press must take no money and leave Buy to be pressed again.
        money = Club.Money;
        var sale = CampaginSchedulesDataManager.FindFor("CAMPAIGN_TYPE_ITEM_SALE", MatchDrinks, ClientState.Current.Now)!;
        game.LeapTo(ServerTime.ToDevice(sale.end_at).AddMinutes(1));
        game.Press(Buy);
        game.Picture("after the sale");
        game.Expect(Club.Money == money && game.CanPress(Buy), "another question, at the full price");

        ShowTab(game, "C_SHOP_TAB_EMBLEM");
        game.Picture("emblems");
        ShowTab(game, "C_SHOP_TAB_AVATER");
        while (Shop(game).Shelf.Order!.IsOwned(ShopScene.Held)) StepOn(game);
        StepOn(game);
        // Kept before the purchase, since after the restart its pieces are looked up one by one in
        // the club's uniform.
        var kit = Shop(game).Shelf.Order!.Offer;
        game.Press(Buy);
        game.Picture("fitting");
        game.Press(Buy);
        game.Press("C_SHOP_BUTTON_USE_AVATER");
        game.Picture("kits");
        game.Press("C_ITEM_BUTTON_OPEN");
        game.Picture("owned");
        game.Expect(!game.CanPress(Buy) && game.Shows("already own"), "no second purchase");
        DrawsJourney.ExpectAgreement(game);
        game = game.ComeBack(TimeSpan.Zero);
        game.SignIn();
        game.Expect(kit.content.All(piece => Club.CheckUniformUseItem(piece.item_id)), "the kit on his men");
    }

    [Journey(IsNewcomer = true, IsPlayedOnce = true)]
    private static void OutOfStamina(GameClient game)
    {
        game.Open("League");
        LeagueJourney.PlayMatch(game);
        LeagueJourney.ReadReports(game);
        game.Open("League");
        // Asks for a full measure of stamina after a match has used some, so the club can't pay
        // and is led to the shop for a drink.
        CostProcess.StartProcess(CostProcess.CostType.Match, Club.max_match_point, test: true, null);
        game.Press("C_COMMON_BUTTON_YES");
        game.Press(Buy);
        game.Press("C_SHOP_BUTTON_USE_ITEM");
        game.Picture("the drink");
        game.Press("C_ITEM_BUTTON_USE");
        game.CloseDialog();
        game.Press(ItemConstants.ITEM_BUTTON_POS_MATCH);
        game.WaitFor("the way back", () => game.World.Level == "League");
        game.Expect(Club.match_point == Club.max_match_point, "full stamina");
    }

    public static void LosePurchase(GameClient game)
    {
        game.Open(Level);
        var (order, money) = (Shop(game).Shelf.Order!, Club.Money);
        var (part, held) = (order.Offer.content[0], ShopScene.Held(order.Offer.content[0].item_id));
        game.Press(Buy);
        // Set between the two presses: the first opens the question, the second sends the
        // purchase, whose answer is lost. Money and items must still have changed once.
        game.Wire.BreakAfter = 0;
        game.Press(Buy);
        game.RegainLine();
        game.ExpectToSee(TextDataManager.Change("C_SHOP_TEXT_BUY_SUCCESS"));
        game.Expect(Club.Money == money - order.Total && ShopScene.Held(part.item_id) == held + part.quantity, "one purchase, paid");
        DrawsJourney.ExpectAgreement(game);
    }

    private static ShopScene Shop(GameClient game) => game.World.Find<ShopScene>()!;

    private static void StepOn(GameClient game)
    {
        game.PressKey(Engine.Key.Right);
        game.Rest();
    }

    private static void ShowTab(GameClient game, string tab)
    {
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change(tab));
        game.Rest();
    }
}
