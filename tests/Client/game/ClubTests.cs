/*
 * Checks what the client itself changes in the club: supporters, experience, money, items and the
 * paying of costs. GameStateManager holds its state statically, so the constructor puts in a new
 * club at level 1 and an empty item stack, and Dispose ends the game. The tests keep a reference
 * to that club and read the results from it.
 */
namespace Zel.Tests;

/// <summary>What screens change in the club on this device.</summary>
public sealed class ClubTests : IDisposable
{
    private const int Drink = 7, Better = 8;

    private readonly GameStage stage = new();
    private readonly UserData club = new() { level = 1, tutorial = TutorialState.COMPLETION, max_match_point = 12, match_point = 5 };

    public ClubTests()
    {
        // The value is dropped; what counts is that the manager has been asked for before its
        // state is filled.
        _ = GameStateManager.Instance;
        club.clubLevelData = ClubLevelDataManager.Get(1);
        GameStateManager.UserData.Value = club;
        GameStateManager.ItemStack.Value = [];
    }

    public void Dispose() => GameStateManager.ExitGame(force: true);

    [Fact]
    public void Supporters_gather_up_to_the_next_level()
    {
        // One below the cap is not yet enough. Five more would make cap + 4, but the count stops
        // at the cap and the call returns true.
        var cap = club.clubLevelData!.supporter_cnt;
        Assert.False(GameStateManager.UserDataAddSuppoerter(cap - 1));
        Assert.True(GameStateManager.UserData.IsUpdate);
        Assert.True(GameStateManager.UserDataAddSuppoerter(5));
        Assert.Equal(cap, club.level_supporter_cnt);
        // At the highest level there is no next one to reach, so the answer is false.
        club.level = ClubLevelDataManager.LevelMax;
        Assert.False(GameStateManager.UserDataAddSuppoerter(5));
    }

    [Theory]
    [InlineData(0, 7)]
    [InlineData(2, 14)]
    public void Experience_is_what_the_server_books_in_a_campaign(int factor, int expected)
    {
        // The factor goes into the target_id column of a campaign that runs from 2000 to 2099.
        // With 2 the 7 points become 14; with 0 they stay 7.
        var kind = GameConstantDataManager.Get("CAMPAIGN_TYPE_EXP_UP").intValue;
        CampaginSchedulesDataManager.Instance.Setup(
            $"9,id,campaign_type,target_id,start_at,end_at\n1,1,{kind},{factor},2000-01-01 00:00:00,2099-12-31 00:00:00", 0);
        var footballer = new OwnedFootballerData(1, 1, OwnedFootballerType.Pc, PcFootballerDataManager.AllData[0].id) { level = 1 };
        GameStateManager.OwnedFootballerData.Value = new() { [1] = footballer };
        try
        {
            GameStateManager.OwnedFootballerDataAddExperienceAll(7);
            // The booked experience and the count made by Growth must agree.
            Assert.Equal((expected, expected), (footballer.level_experience, Growth.Count(new(7, 0, 0)).Experience));
        }
        finally
        {
            // The table is shared, so it is put back even when the assertion fails.
            CampaginSchedulesDataManager.Instance.LocalSetup();
        }
    }

    [Fact]
    public void Money_and_items_are_never_less_than_nothing()
    {
        club.game_point = 10;
        // 10 - 11 would be -1, so the payment is refused.
        Assert.False(GameStateManager.UserDataAddGamePoint(-11));
        // A huge sum is accepted but cut to MAX_GAME_POINT. Half of long's range leaves room to
        // add the 10 without an overflow.
        Assert.True(GameStateManager.UserDataAddGamePoint(long.MaxValue / 2));
        Assert.Equal(GameConstantDataManager.Get("MAX_GAME_POINT").longValue, club.game_point);

        // Taking from an empty stack must leave no debt: the two items added next are then taken
        // by a request for five, which ends at 0 and removes the entry.
        GameStateManager.DecItemStack(Drink, 1);
        GameStateManager.IncItemStack(Drink, 2);
        GameStateManager.DecItemStack(Drink, 5);
        Assert.Equal(0, GameStateManager.HaveItemStack(Drink));
        Assert.Empty(GameStateManager.ItemStack.Value!);
    }

    [Fact]
    public void A_short_cost_offers_the_item_that_helps()
    {
        var refused = 0;
        // With test the cost is only compared, so the 5 points stay. The real call then takes 4
        // and leaves 1.
        Assert.True(CostProcess.StartProcess(CostProcess.CostType.Cup, 5, test: true, null));
        Assert.Equal(5, club.match_point);
        Assert.True(CostProcess.StartProcess(CostProcess.CostType.Cup, 4, test: false, null));
        Assert.Equal(1, club.match_point);

        // Only 1 point is left of the 2 needed. Nothing in the stack can help, so the dialog asks
        // about buying, and the callback runs after No.
        Assert.False(CostProcess.StartProcess(CostProcess.CostType.Match, 2, test: false, _ => refused++));
        // The arguments are this way round because the page may show just the beginning of the
        // text.
        Assert.StartsWith(stage.World.Find<SystemDialog>()!.pageMessage, TextDataManager.Change("C_LACKCOST_MESSAGE_CONFIRM_BUY_MATCH"));
        stage.World.Find<SystemDialog>()!.OnButtonClickNo();
        Assert.Equal(1, refused);

        var kind = GameConstantDataManager.Get("HEAL_ITEM_CATEGORY_MATCH_POINT").intValue;
        var items = ItemDataManager.AllData.Where(item => (int)item.category_id == kind).ToList();
        foreach (var item in items) GameStateManager.IncItemStack(item.id, 1);
        // Yes changes to the inventory, so a level of that name has to exist.
        stage.World.Catalogue.AddLevel("Inventory", () => []);
        stage.Wait(.2f);
        Assert.False(CostProcess.StartProcess(CostProcess.CostType.Match, 2, test: false, null));
        stage.World.Find<SystemDialog>()!.OnButtonClickYes();
        Assert.Equal(GameScene.Inventory, GameStateManager.Scene);
        // Among the healing items the first with the lowest can_gift is handed to the next scene;
        // the points stay as they were, since nothing has been used yet.
        Assert.Equal(items.MinBy(item => item.can_gift)!.id, GameStateManager.SceneDeliveryData);
        Assert.Equal(1, club.match_point);
    }
}
