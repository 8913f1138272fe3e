/*
 * Sells an offer of the shop. Purchase checks the count, the payment method and, through
 * ShopOrder.Check, what else stands in the way; CodeOf turns that obstacle into a status. Only
 * then does it take the total, hand over each part of the content and save the club, before it
 * answers the balances.
 */
using Zel.Network;

namespace Zel.Server;

internal static class ShopRequests
{
    [Answers(Command.PurchaseShopItem)]
    public static void Purchase(Call call)
    {
        var (club, wish) = (Clubs.Get(call, call.UserId), call.Body.As<PurchaseShopItemParameter>());
        if (ShopItemDataManager.Find(wish.shop_item_id) is not { content.Length: > 0 } offer)
            throw new Refusal(StatusCode.SHOP_ITEM_NOT_FOUND);
        var order = new ShopOrder(offer, wish.count, call.Now);
        if (order.Count < 1 || order.Count > (order.IsCountChosen ? ShopOrder.MostAtOnce : 1))
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        if (order.Payment == ShopPayment.None || wish.payment_method != (int)order.Payment)
            throw new Refusal(StatusCode.INVALID_PAYMENT_METHOD);
        if (CodeOf(order, order.Check(club, item => Items.CountWithPlaces(call, club, item), ShopOrder.MayExceedPlaces)) is { } code)
            throw new Refusal(code);

        // Invitation points are a field of the club, changed here in memory and written by
        // Clubs.Save below; the other currencies are taken as items.
        if (order.Payment == ShopPayment.InvitationPoints) club.invitation_point -= (int)order.Total;
        else Items.Take(call, club, order.Payment == ShopPayment.ZelPoints ? CurrencyItem.ZelPoints : CurrencyItem.ClubMoney, order.Total);
        foreach (var part in offer.content)
        {
            // Looks again part by part, since parts given in earlier rounds of the loop may have
            // filled places. A quantity of 5 ordered 3 times needs room for 15.
            if (!Items.Fits(call, club, part.item_id, part.quantity * order.Count)) throw new Refusal(StatusCode.INCONSISTENT);
            Items.Give(call, club, part.item_id, part.quantity * order.Count);
        }
        Clubs.Save(call, club);

        call.Answer(Key.money, club.Money);
        call.Answer(Key.game_point, club.game_point);
        call.Answer(Key.invitation_point, club.invitation_point);
    }

    /// <summary>
    /// Null lets the purchase go on. Arms are tried from the top, so the last Funds arm gets just
    /// the payments not named above it.
    /// </summary>
    private static StatusCode? CodeOf(ShopOrder order, ShopObstacle obstacle) => (obstacle, order.Payment) switch
    {
        (ShopObstacle.None, _) => null,
        (ShopObstacle.Owned, _) => StatusCode.ALREADY_PURCHASED,
        (ShopObstacle.Funds, ShopPayment.ZelPoints) => StatusCode.NOT_ENOUGH_MONEY,
        (ShopObstacle.Funds, ShopPayment.ClubMoney) => StatusCode.NOT_ENOUGH_GAME_POINT,
        (ShopObstacle.Funds, _) => StatusCode.NOT_ENOUGH_INVITATION_POINT,
        _ => StatusCode.INCONSISTENT,
    };
}
