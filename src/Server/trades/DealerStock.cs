using System.Security.Cryptography;
using System.Text;

namespace Zel.Server;

/// <summary>Finds what a computer-run club puts into a trade with a player.</summary>
internal sealed class DealerStock(Work work, int dealerId, int playerId, Random dice)
{
    private const int FairPercent = 80, BestRarity = 6, Tries = 30;

    public static bool IsFair(long worth, long against) => worth * 100 >= against * FairPercent;

    /// <summary>The answer to an offer; null when there is no fair one. Asking again on the same day brings no better luck.</summary>
    public static Goods? Match(Work work, Trade trade)
    {
        var offer = Goods.Of(work, trade.Proposer);
        var question = $"{trade.to_user_id} {work.Day} {string.Join(' ', offer.Parcels.Select(parcel => parcel.ToString()).Order())}";
        var dice = new Random(BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(question))));
        var stock = new DealerStock(work, trade.to_user_id, trade.from_user_id, dice);
        return stock.Gather(offer) is { } items
            && stock.Sign(offer.Men.Select(man => Math.Min(man.GetRarity(), BestRarity)).Order()) is { } men ? new(men, items) : null;
    }

    /// <summary>Signs men of the draws whom neither club has, one for each rarity; null when there are too few.</summary>
    public List<OwnedFootballerData>? Sign(IEnumerable<int> rarities)
    {
        var owned = work.Sql.All<int>(
            $"""
            select footballer_id from footballers
            where user_id in ({dealerId}, {playerId}) and footballer_type <> {OwnedFootballerType.Barcode}
            """).ToHashSet();
        // Shuffled before anybody is left out, so that a change in a squad does not change the whole order.
        var people = PcFootballerDataManager.AllData
            .Where(person => person is { category_id: PcFootballerData.FOOTBALLER_CATEGORY.GACHA, can_gift: not 0 }).ToArray();
        dice.Shuffle(people);
        var men = new List<OwnedFootballerData>();
        foreach (var rarity in rarities)
        {
            if (Array.Find(people, person => person.rarity_id == rarity && owned.Add(person.id)) is not { } found) return null;
            men.Add(Footballers.Make(found, dealerId));
            men[^1].SetupCommon(found);
        }
        men.ForEach(man => Footballers.Add(work, man));
        return men;
    }

    /// <summary>Other items than those offered, worth nearly as much and no more.</summary>
    private List<TradeItemData>? Gather(Goods offer)
    {
        var rows = TradeItemContentDataManager.AllData
            .Where(row => row.itemData.sell_price > 0 && !offer.Items.Exists(item => item.item_id == row.item_id)).ToArray();
        for (var attempt = 0; attempt < Tries; attempt++)
        {
            dice.Shuffle(rows);
            var (items, left) = (new List<TradeItemData>(), offer.WorthOfItems);
            foreach (var row in rows.Where(row => row.itemData.sell_price <= left))
            {
                var count = (int)Math.Min(row.limit_item_count, left / row.itemData.sell_price);
                items.Add(new() { item_id = row.item_id, item_count = count });
                left -= (long)count * row.itemData.sell_price;
            }
            if (IsFair(offer.WorthOfItems - left, offer.WorthOfItems)) return items;
        }
        return null;
    }
}
