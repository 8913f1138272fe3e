/*
 * Stocks the shelves and the in-box of a club that is being made up. SeasonedClub finds both
 * methods by their attribute, runs them in the order it gives, and saves the club after each. Each
 * method starts its own dice from the same seed, so what one draws doesn't change what the other
 * gets.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>What the seasoned club has gathered: some items of every kind, and more than a page in its in-box.</summary>
internal static class SeasonedBelongings
{
    private const int OfAKind = 6, Waiting = 36;

    /// <summary>These stand in the club's record, not on its shelves.</summary>
    private static readonly ItemCategoryId[] Balances = [ItemCategoryId.FRIEND_POINT, ItemCategoryId.ZEL_POINT, ItemCategoryId.CLUB_MONEY];

    /// <summary>Nobody needs two of these.</summary>
    private static readonly ItemCategoryId[] Worn = [ItemCategoryId.AVATAR, ItemCategoryId.EMBLEM, ItemCategoryId.ITEM_NUMBER_COLOR];

    private static readonly InBoxReason[] Reasons = [InBoxReason.REWARD, InBoxReason.LOGIN, InBoxReason.MANAGEMENT];

    [Seasoning(Order = -1)]
    private static void FillShelves(Work work, Club club)
    {
        var dice = new Random(SeasonedClub.Seed);
        var kinds = ItemDataManager.AllData.Where(item => !Balances.Contains(item.category_id))
            .GroupBy(item => (item.category_id, item.avatar_part_type, item.avatar_player_type));
        // The count is looked up just before each gift, so what the club already has is left as it
        // is, and a kind may get fewer than six new items. Next(3, 13) gives 3 to 12.
        foreach (var item in kinds.SelectMany(kind => kind.Take(OfAKind)).Where(item => Items.Count(work, club, item.id) == 0))
            Items.Give(work, club, item.id, Worn.Contains(item.category_id) ? 1 : dice.Next(3, 13));
        // It isn't new any more.
        foreach (var ticket in GachaGroupDataManager.TicketsOfNewClubs) Items.Take(work, club, ticket, Items.Count(work, club, ticket));
    }

    [Seasoning(Order = -1)]
    private static void FillInBox(Work work, Club club)
    {
        var dice = new Random(SeasonedClub.Seed);
        var items = ItemDataManager.AllData.DistinctBy(item => item.category_id).ToArray();
        var people = PcFootballerDataManager.AllData
            .Where(person => person.category_id == PcFootballerData.FOOTBALLER_CATEGORY.GACHA).ToArray();
        for (var entry = 0; entry < Waiting; entry++)
        {
            var (item, reason) = (items[entry % items.Length], Reasons[entry % Reasons.Length]);
            // Entries 4, 9 and so on up to 34 are footballers, seven of the 36; the other 29 are
            // items. A balance comes as 50 to 400, in steps of 50.
            if (entry % 5 == 4) InBox.Put(work, club, reason, ItemType.PC_FOOTBALLER, people[dice.Next(people.Length)].id, 1);
            else InBox.Put(work, club, reason, ItemType.ITEM, item.id, Balances.Contains(item.category_id) ? 50 * dice.Next(1, 9) : 1);
        }
    }
}
