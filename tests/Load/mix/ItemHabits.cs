/*
 * Supplies weighted actions on a player's in-box, items, draws and shops. Most of the work lies in
 * finding something that the server is likely to accept: an entry reads what he holds or what is
 * on offer, filters it with the game's own rules, and picks one of what is left. If nothing is
 * left, Pick throws NothingToDoException and Regular.DoSomething drops the habit. Offers that
 * depend on time are judged by ClientState.Current.Now, not by the system clock.
 */
using Zel.Network;
using static Zel.Network.Command;

namespace Zel.Tests;

/// <summary>In-box, items, draws and shops.</summary>
internal static class ItemHabits
{
    private const int Stones = 3;

    public static readonly Habit[] All =
    [
        new(6, HandleEntry),
        new(3, regular => regular.Ask(ReceiveMultiUserBoxItem, new JsonObject { [Key.id] = new JsonArray() })),
        new(3, async regular =>
        {
            var (club, items) = (await regular.Player.GetClub(), await GetItems(regular));
            var item = regular.Pick(items.Where(item => ClubItems.CanUse(item, club)));
            await regular.Ask(UseItem, new JsonObject { [Key.item_id] = item.id });
        }),
        new(8, UseOnFootballer),
        new(2, Sell),
        new(5, Draw),
        new(2, regular => regular.Ask(PlayItemGacha, new JsonObject
        {
            [Key.item_gacha_id] = regular.Pick(ItemGachaDataManager.GetItemGachaDataList(ClientState.Current.Now)).id,
        })),
        new(3, Buy),
        new(1, regular => regular.Ask(PlayItemCombine, new JsonObject
        {
            [Key.item_combine_id] = Stones, [Key.consume_item_dataString] = "", [Key.quantity] = 1,
        })),
        new(1, async regular =>
        {
            var offers = ExchangeSchedulesDataManager.AllData.Where(offer => offer.isOpening(ClientState.Current.Now));
            await regular.Ask(ExchangeItem, new JsonObject { [Key.exchange_rate_id] = regular.Pick(offers).id });
            await regular.Ask(GetExchangeHistories, new JsonObject { [Key.page] = 1 });
        }),
        new(1, Rename),
    ];

    /// <summary>
    /// Turns each stack into its item's master data, which drops the count. Buy needs the counts
    /// and therefore reads the stacks itself.
    /// </summary>
    private static async Task<List<ItemData>> GetItems(Regular regular) => (await regular.Ask(GetUserItemStacks)).Data
        .Records<ItemStack>(Key.items).ConvertAll(stack => ItemDataManager.Get(stack.item_id));

    private static async Task HandleEntry(Regular regular)
    {
        var entries = (await regular.Ask(GetUserBoxItems, query: "&limit=30&offset=0&filter_type=1")).Data;
        var entry = regular.Pick(entries.Records<InBoxItemData>(Key.items));
        // Looks for a man of his with the same footballer_id as the one in the entry, and stays
        // null for entries of any other type.
        var own = entry.target_type == ItemType.PC_FOOTBALLER
            ? (await regular.Player.GetFootballers()).Find(man => man.footballer_id == entry.target_id)
            : null;
        // The command depends on whether he has that man already. Without him the entry is simply
        // received; with him at level 9 of 10 it brings a level-up; at 10 of 10 it goes to the
        // limit.
        var use = own == null ? ReceiveUserBoxItem
            : own.level < own.levelMax ? MessageReceiveUserBoxItemWithLevelup
            : MessageReceiveUserBoxItemWithExceedLimit;
        // Listing use twice gives it two chances in four, with one each for selling and giving
        // away. The body is the same for all of them, so a friend is picked even when none is
        // needed, and a player without friends ends here.
        await regular.Ask(regular.Pick([use, use, SellUserBoxItem, SendGiftFromUserBox]), new JsonObject
        {
            [Key.id] = entry.id, [Key.to_user_id] = await regular.PickFriend(),
        });
    }

    private static async Task UseOnFootballer(Regular regular)
    {
        var (items, squad) = (await GetItems(regular), await regular.GetSquad());
        // The category is drawn before the pairs are made, so one with many usable pairs is no
        // likelier than one with few. LIMIT_BREAK is appended because it has a request of its own
        // below. If no pair fits the category, the habit ends without another draw.
        var kind = regular.Pick(ItemUseTests.Requests.Keys.Append(ItemCategoryId.LIMIT_BREAK));
        var (item, man) = regular.Pick(
            from held in items
            where held.category_id == kind
            from one in squad
            where FootballerItems.Judge(held, one, held: 9) == StatusCode.Success
            select (held, one));
        if (LimitBreak.Find(item, man) is { } row)
            await regular.Ask(FootballerLimitBreak, new JsonObject { [Key.user_footballer_id] = man.id, [Key.limit_break_id] = row.id });
        else
        {
            // An item with a skill goes to the first slot that is open to it on this man; others
            // are sent with slot 1.
            var slot = SkillDataManager.GetSkill(item.id) is { } skill ? SkillSlots.OpenTo(man, skill).First() : 1;
            await regular.Ask(ItemUseTests.Requests[kind], ItemUseTests.On(man, item.id, slot));
        }
    }

    private static async Task Rename(Regular regular)
    {
        var item = regular.Pick(ItemDataManager.AllData.Where(item => item.category_id == ItemCategoryId.ITEM_CHANGE_NAME)).id;
        // Two requests in this order: the empty name goes with isCheck true, and then the real
        // one, such as "Rovers 12" for player 12, with isCheck false. The id in the name keeps
        // players from asking for the same one.
        foreach (var name in new[] { "", $"Rovers {regular.Id}" })
        {
            await regular.Ask(UseItemChangeName, new JsonObject
            {
                [Key.item_id] = item, [Key.updatedName] = name, [Key.isCheck] = name.Length == 0,
            });
        }
    }

    private static async Task Sell(Regular regular)
    {
        var reply = (await regular.Ask(GetUserTeam)).Data;
        var team = reply.Record<TeamData>(Key.user_team);
        var free = reply.Records<OwnedFootballerData>(Key.user_footballers).Where(man => !team.Contains(man.id));
        // An even chance between an item with a price and a man outside the team. The man is
        // offered by footballer_id, although the team is checked by his own id. Items are asked
        // for only if the roll is 0.
        var (type, id) = regular.Roll(2) == 0
            ? (ItemType.ITEM, regular.Pick((await GetItems(regular)).Where(ClubItems.HasPrice)).id)
            : (ItemType.PC_FOOTBALLER, regular.Pick(free).footballer_id);
        await regular.Ask(SellItem, new JsonObject { [Key.item_type] = (int)type, [Key.item_id] = id });
    }

    private static async Task Draw(Regular regular)
    {
        var draw = regular.Pick(GachaGroupDataManager.MakeList());
        // The command has to match the draw's category, and the cost is worked out for the present
        // moment, so that it follows the price then running.
        await regular.Ask(draw.Category == GachaCategory.ELEVEN ? PlayGachaEleven : PlayGacha, new JsonObject
        {
            [Key.gacha_group_id] = draw.id, [Key.cost] = new GachaPrice(draw, ClientState.Current.Now).Running, [Key.is_my_ticket] = 0,
        });
    }

    private static async Task Buy(Regular regular)
    {
        var club = await regular.Player.GetClub();
        // Keyed by item_id, so this relies on one stack for each item; a second would make
        // ToDictionary throw.
        var held = (await regular.Ask(GetUserItemStacks)).Data.Records<ItemStack>(Key.items).ToDictionary(stack => stack.item_id);
        // Tries an order of one piece for every offer and keeps those without an obstacle. An item
        // that he doesn't hold counts as 0. The count of 1 here has to agree with the one sent
        // below, since the check was made for that quantity.
        var order = regular.Pick(ShopItemDataManager.AllData.Select(offer => new ShopOrder(offer, 1, ClientState.Current.Now))
            .Where(order => order.Check(club, item => held.GetValueOrDefault(item)?.cnt ?? 0, insists: false) == ShopObstacle.None));
        await regular.Ask(PurchaseShopItem, new PurchaseShopItemParameter
        {
            shop_item_id = order.Offer.id, count = 1, payment_method = (int)order.Payment,
        });
    }
}
