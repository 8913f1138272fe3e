using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>What one side puts into a trade.</summary>
/// <param name="Men">Footballers of whom is known who they are.</param>
internal sealed record Goods(List<OwnedFootballerData> Men, List<TradeItemData> Items)
{
    private const int Places = 3;

    public bool IsEmpty => Men.Count + Items.Count == 0;

    /// <summary>What a sale of everything would bring.</summary>
    public long Worth => WorthOfItems + Men.Sum(man => (man.commonData as PitchwrightData)?.sell_price
        ?? PcFootballerDataManager.Get(man.footballer_id).sell_price);

    public long WorthOfItems => Items.Sum(item => (long)ItemDataManager.Get(item.item_id).sell_price * item.item_count);

    public IEnumerable<Parcel> Parcels =>
        Men.Select(Parcel.Of).Concat(Items.Select(item => new Parcel(ItemType.ITEM, item.item_id, item.item_count)));

    /// <summary>What a request offers, if that may be traded. Whether the items are there shows when they are taken.</summary>
    public static Goods Read(Call call)
    {
        var ids = Enumerable.Range(1, Places)
            .Select(place => call.Query(Key.user_footballer_id + place.ToString(CultureInfo.InvariantCulture)))
            .Where(id => id != 0).ToList();
        var items = call.Body.Has(Key.user_trade_item_list) ? call.Body.Records<TradeItemData>(Key.user_trade_item_list) : [];
        var limits = TradeItemContentDataManager.AllData.ToDictionary(row => row.item_id, row => row.limit_item_count);
        if (ids.Count > PresentRules.MostInTrade || ids.Distinct().Count() < ids.Count
            || items.DistinctBy(item => item.item_id).Count() < items.Count
            || items.Exists(item => item.item_count < 1 || item.item_count > limits.GetValueOrDefault(item.item_id)))
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

        var (squad, ties) = (Footballers.Meet(call, call.UserId), new Ties(call, call.UserId));
        return ids.TrueForAll(id => squad.TryGetValue(id, out var man) && ties.StateOf(man) == 0 && !ties.Bench.Contains(id))
            ? new(ids.ConvertAll(id => squad[id]), items)
            : throw new Refusal(StatusCode.ITEM_CANNOT_GIFT_STATE);
    }

    /// <summary>What is held for one side of a live trade.</summary>
    public static Goods Of(Work work, TradeSide side)
    {
        var squad = Footballers.Meet(work, side.ClubId);
        return new(
            side.Trade.GetFootballers(side.IsProposer).ConvertAll(id => squad[id]),
            work.Sql.All<TradeItemData>($"select * from trade_items where trade_id = {side.Trade.id} and trade_type_id = {side.Number}"));
    }
}
