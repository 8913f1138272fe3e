namespace Zel.Network;

/// <summary>The readers that many requests share.</summary>
public static class PayloadExtensions
{
    /// <summary>Footballers by owned id. A club without a list of them is no club.</summary>
    public static Dictionary<long, OwnedFootballerData> Footballers(this Payload reply, string key = Key.user_footballers)
    {
        reply.Get<JsonArray>(key);
        return reply.Records<OwnedFootballerData>(key).ToDictionary(footballer => footballer.id);
    }

    public static Dictionary<int, ItemStack> ItemStacks(this Payload reply, string key) =>
        reply.Records<ItemStack>(key).ToDictionary(stack => stack.item_id);

    /// <summary>Items and how many of each.</summary>
    public static void BonusItems(this Payload reply, string key, LoginBonus bonus)
    {
        foreach (var item in reply.Objects(key))
        {
            bonus.item_id.Add(item.Get<int>(Key.item_id));
            bonus.item_amount.Add(item.Get<int>(Key.amount));
        }
    }

    /// <summary>A borrowed footballer; one made from a barcode brings his record along.</summary>
    public static T Helper<T>(this Payload reply) where T : HelperFootballer, new() => new()
    {
        user = reply.Record<UserData>(Key.user),
        user_footballer = reply.Record<OwnedFootballerData>(Key.user_footballer),
        footballer_type = (OwnedFootballerType)reply.OrZero(Key.footballer_type),
        footballer_id = reply.OrZero(Key.footballer_id),
        footballer = reply.RecordOrNull<PitchwrightData>(Key.footballer),
    };
}
