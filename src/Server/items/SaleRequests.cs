/*
 * Sells an item or a footballer of the caller's club, chosen by the item type in the request, and
 * refuses other types. Each branch yields an id and a count, which go into the answer beside the
 * club as read again after the sale.
 */
using Zel.Network;

namespace Zel.Server;

internal static class SaleRequests
{
    [Answers(Command.SellItem)]
    public static void Sell(Call call)
    {
        var (club, id, reward) = (Clubs.Get(call, call.UserId), call.Body.Get<int>(Key.item_id), call.Body.Find(Key.sale_return_type, 0));
        var (item, count) = (ItemType)call.Body.Get<int>(Key.item_type) switch
        {
            ItemType.ITEM => SellItem(call, club, ItemDataManager.Find(id)),
            ItemType.PC_FOOTBALLER => FootballerSales.Sell(call, club, OwnedFootballerType.Pc, id, reward),
            ItemType.BC_FOOTBALLER => FootballerSales.Sell(call, club, OwnedFootballerType.Barcode, id, reward),
            _ => throw new Refusal(StatusCode.ITEM_CANNOT_SELL),
        };
        Emblems.Send(call, club);

        call.Answer(Key.user, Clubs.Get(call, club.id));
        call.Answer(Key.item_id, item);
        call.Answer(Key.item_count, count);
    }

    private static (int, int) SellItem(Work work, Club club, ItemData? item)
    {
        if (item == null || !ClubItems.HasPrice(item)) throw new Refusal(StatusCode.ITEM_CANNOT_SELL);
        // Read before Spend lowers it, since CanSell judges by the count before the sale. A club
        // that holds none is refused by Spend, before CanSell is asked.
        var held = Items.Count(work, club, item.id);
        Items.Spend(work, club, item.id);
        if (!ClubItems.CanSell(item, club, held)) throw new Refusal(StatusCode.ITEM_CANNOT_SELL_STATE);
        return FootballerSales.PayMoney(work, club, item.sell_price);
    }
}
