using Zel.Network;

namespace Zel.Server;

/// <summary>Turns footballers into money or items.</summary>
internal static class FootballerSales
{
    /// <summary>Sells a man of the squad and says which items he brought. Starters are tied, so a team always remains.</summary>
    /// <param name="personId">Who he is: a row of the catalogue, or the record of a barcode.</param>
    public static (int ItemId, int Count) Sell(Work work, Club club, OwnedFootballerType kind, int personId, int reward)
    {
        var footballer = Footballers.Meet(work, club.id).Values
            .FirstOrDefault(one => one.footballer_type == kind && one.footballer_id == personId);
        if (footballer == null || new Ties(work, club.id).Hold(footballer)) throw new Refusal(StatusCode.ITEM_CANNOT_SELL);
        Footballers.Remove(work, footballer);
        return Pay(work, club, footballer.commonData!, reward);
    }

    /// <summary>Gives a club what a footballer is worth: his price for the reward 0, else one of his items.</summary>
    public static (int ItemId, int Count) Pay(Work work, Club club, CommonFootballerData person, int reward) => (person, reward) switch
    {
        (PitchwrightData { can_sell: not 0 } made, 0) => PayMoney(work, club, made.sell_price),
        (PcFootballerData { can_sell: not 0 } row, 0) => PayMoney(work, club, row.sell_price),
        (PcFootballerData { can_sell: not 0 } row, _) when row.GetSaleItem(reward) is var (item, count) =>
            PayItem(work, club, item.id, count),
        _ => throw new Refusal(StatusCode.ITEM_CANNOT_SELL),
    };

    public static (int, int) PayMoney(Work work, Club club, int price)
    {
        club.game_point = Math.Min(club.game_point + price, GameConstantDataManager.Get("MAX_GAME_POINT").longValue);
        Clubs.Save(work, club);
        return (0, 0);
    }

    private static (int, int) PayItem(Work work, Club club, int itemId, int count)
    {
        if (!Items.Fits(work, club, itemId, count)) throw new Refusal(StatusCode.ITEM_CANNOT_SELL_STATE);
        Items.Give(work, club, itemId, count);
        return (itemId, count);
    }
}
