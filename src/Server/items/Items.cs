using Zel.Network;

namespace Zel.Server;

/// <summary>
/// Gives and takes what clubs hold. Friend points, ZEL points and money are items like any other here, though they stand in the club's
/// record: they change in the record that is handed in, and in the world.
/// </summary>
internal static class Items
{
    private static readonly Dictionary<ItemCategoryId, (Func<Club, long> Get, Action<Club, long> Set)> Balances = new()
    {
        [ItemCategoryId.FRIEND_POINT] = (club => club.greeting_point, (club, count) => club.greeting_point = (int)count),
        [ItemCategoryId.ZEL_POINT] = (club => club.Money, (club, count) => club.Money = (int)count),
        [ItemCategoryId.CLUB_MONEY] = (club => club.game_point, (club, count) => club.game_point = count),
    };

    /// <summary>The item that stands for club money.</summary>
    public static int ClubMoney => Work.Constant("CLUB_MONEY_ITEM_ID");

    /// <summary>A club's stacks; its balances are not among them.</summary>
    public static List<ItemStack> All(Work work, int userId) =>
        work.Sql.All<ItemStack>($"select item_id, cnt from items where user_id = {userId}");

    public static long Count(Work work, Club club, int itemId) =>
        ItemDataManager.Find(itemId) is { } item && Balances.TryGetValue(item.category_id, out var balance)
            ? balance.Get(club)
            : work.Sql.Find<int>($"select cnt from items where user_id = {club.id} and item_id = {itemId}");

    /// <summary>The same for a club that pays for more. Places for footballers count even while they wait in its in-box.</summary>
    public static long CountWithPlaces(Work work, Club club, int itemId) => Count(work, club, itemId)
        + (ClubItems.PlacesOf(ItemDataManager.Get(itemId)) > 0 ? InBox.CountOf(work, club.id, itemId) : 0);

    /// <summary>Whether so many more stay within the item's holding limit.</summary>
    public static bool Fits(Work work, Club club, int itemId, long count) => count <= Room(work, club, itemId);

    /// <summary>What passes the holding limit waits in the in-box, for the given reason.</summary>
    public static void Give(Work work, Club club, int itemId, int count = 1, InBoxReason reason = InBoxReason.REWARD)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        var kept = (int)Math.Min(count, Room(work, club, itemId));
        if (kept > 0) Set(work, club, itemId, Count(work, club, itemId) + kept);
        if (kept < count) InBox.Put(work, club, reason, ItemType.ITEM, itemId, count - kept);
    }

    /// <summary>False when the club holds too few; then none is taken.</summary>
    public static bool Take(Work work, Club club, int itemId, long count = 1)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        var left = Count(work, club, itemId) - count;
        if (left >= 0 && count > 0) Set(work, club, itemId, left);
        return left >= 0;
    }

    /// <summary>The same where too few end the request.</summary>
    public static void Spend(Work work, Club club, int itemId, long count = 1, StatusCode lack = StatusCode.ITEM_COUNT_NOT_ENOUGH)
    {
        if (!Take(work, club, itemId, count)) throw new Refusal(lack);
    }

    /// <summary>Takes a fee, or refuses the request.</summary>
    public static void Charge(Work work, Club club, long money)
    {
        if (!Take(work, club, ClubMoney, money)) throw new Refusal(StatusCode.NOT_ENOUGH_GAME_POINT);
    }

    /// <summary>How many more the club may hold.</summary>
    public static long Room(Work work, Club club, int itemId) =>
        Math.Max(0, ItemDataManager.Get(itemId).HoldingLimit - Count(work, club, itemId));

    private static void Set(Work work, Club club, int itemId, long count)
    {
        if (Balances.TryGetValue(ItemDataManager.Get(itemId).category_id, out var balance))
        {
            balance.Set(club, count);
            Clubs.Save(work, club);
        }
        else if (count == 0) work.Sql.Run($"delete from items where user_id = {club.id} and item_id = {itemId}");
        else work.Sql.Run($"insert or replace into items (user_id, item_id, cnt) values ({club.id}, {itemId}, {count})");
    }
}
