/*
 * Sends a purchase to the server and takes the club's remaining balances from the reply.
 */
namespace Zel.Network;

/// <summary>Buys something in the shop.</summary>
public class MessagePurchaseShopItemState(Message.Callback? callback, PurchaseShopItemParameter parameter)
    : RestMessage(Command.PurchaseShopItem, callback)
{
    public PurchaseShopItemParameter Parameter { get; } = SendParameter.Copy(parameter);

    /// <summary>What the club has left.</summary>
    public int Money { get; private set; }
    public long GamePoint { get; private set; }
    public int InvitePoint { get; private set; }

    protected override JsonObject? Body => JsonHelper.ToJson(Parameter);

    /// <summary>
    /// The three values are read before the first is assigned, so a failing read leaves the earlier
    /// balances untouched together and never a mixture of old and new.
    /// </summary>
    protected override void Read(Payload reply) => (Money, GamePoint, InvitePoint) =
        (reply.Get<int>(Key.money), reply.Get<long>(Key.game_point), reply.Get<int>(Key.invitation_point));
}
