/*
 * Sends two presents to friends and fills the club's own in-box, which needs the squad and the
 * friendships to be there already.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The seasoned club's presents to friends, and on top of its in-box theirs, a man whom it has and one whom it has not.</summary>
internal static class SeasonedPresents
{
    private const int Hour = 3600, MatchDrink = 2, Rarity = 4;

    [Seasoning(Order = 1)]
    private static void Exchange(Work work, Club club)
    {
        // The code below reaches for friends 0 to 2, which Befriend has accepted at its lower
        // Order.
        var friends = Relations.Friends(work, club.id).ConvertAll(id => Clubs.Get(work, id));
        // All three are needed: the first goes to a friend, the second comes from one, and the
        // third is a reward.
        var strangers = PcFootballerDataManager.AllData
            .Where(person => person is { rarity_id: Rarity, can_gift: not 0, legend: 0 })
            .Where(person => Duplicates.Find(work, club.id, person.id) == null)
            .Take(3).Select(person => new Parcel(ItemType.PC_FOOTBALLER, person.id)).ToArray();
        var drink = new Parcel(ItemType.ITEM, MatchDrink);
        InBox.Send(work.At(work.Time - (50 * Hour)), club.id, friends[0], InBoxReason.PRESENT, drink);
        InBox.Send(work.At(work.Time - (26 * Hour)), club.id, friends[1], InBoxReason.PRESENT, strangers[0]);

        var own = Footballers.Meet(work, club.id).Values
            .Last(man => man.footballer_type == OwnedFootballerType.Pc && man.level < man.levelMax);
        // These two go in before the friends' presents, which are to lie on top.
        InBox.Put(work, club, InBoxReason.REWARD, ItemType.PC_FOOTBALLER, strangers[2].Id, 1);
        InBox.Put(work, club, InBoxReason.GACHA, ItemType.PC_FOOTBALLER, own.footballer_id, 1);
        InBox.Send(work, friends[0].id, club, InBoxReason.PRESENT, drink);
        InBox.Send(work, friends[2].id, club, InBoxReason.PRESENT, strangers[1]);
    }
}
