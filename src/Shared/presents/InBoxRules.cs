using Zel.Network;

namespace Zel;

/// <summary>What an entry of the in-box costs and brings, and what may be done with it.</summary>
public static class InBoxRules
{
    /// <summary>A footballer who comes for such a reason stays with his club.</summary>
    public static bool IsRestricted(this InBoxReason reason) => reason
        is InBoxReason.MYGACHA or InBoxReason.REASON_FOR_COMBINE_ITEM_CANT_GIFT or InBoxReason.REASON_FOR_SEND_TESTING_GIFT
        or (>= InBoxReason.CAMPAIGN_GACHA_CANT_GIFT_START and <= InBoxReason.CAMPAIGN_GACHA_CANT_GIFT_END)
        or (>= InBoxReason.FORCE_GACHA_CANT_GIFT_START and <= InBoxReason.FORCE_GACHA_CANT_GIFT_END);

    /// <summary>Null for anything but an item.</summary>
    public static ItemData? Item(this InBoxItemData entry) =>
        entry.target_type == ItemType.ITEM ? ItemDataManager.Get(entry.target_id) : null;

    /// <summary>Null for anything but a footballer of the catalogue.</summary>
    public static PcFootballerData? Person(this InBoxItemData entry) =>
        entry.target_type == ItemType.PC_FOOTBALLER ? PcFootballerDataManager.Get(entry.target_id) : null;

    public static bool IsFootballer(this InBoxItemData entry) => entry.target_type is ItemType.PC_FOOTBALLER or ItemType.BC_FOOTBALLER;

    /// <summary>Whether it can go on to a friend without being collected.</summary>
    public static bool MayBePassedOn(this InBoxItemData entry) =>
        !entry.reason_id.IsRestricted() && entry.Person() is { legend: not 1, can_gift: not 0 };

    /// <summary>For passing it on. The first rows of the table of costs are numbered as the rarities are.</summary>
    public static int SendCost(this InBoxItemData entry) => FootballersPresentCostDataManager.Get(entry.Person()!.rarity_id).send_cost;

    /// <summary>Only a footballer who is a present costs anything.</summary>
    public static int ReceiveCost(this InBoxItemData entry) =>
        entry.reason_id == InBoxReason.PRESENT && entry.target_type != ItemType.ITEM ? CostsOf(entry).receive_cost : 0;

    /// <summary>Presents bring less, so that friends can't make money by giving.</summary>
    public static long SalePrice(this InBoxItemData entry) => (entry.target_type, entry.reason_id) switch
    {
        (ItemType.PC_FOOTBALLER or ItemType.BC_FOOTBALLER, InBoxReason.PRESENT) => CostsOf(entry).present_sale_price,
        (_, InBoxReason.PRESENT) => 0,
        (ItemType.PC_FOOTBALLER, _) => entry.Person()!.sell_price,
        (ItemType.BC_FOOTBALLER, _) => Constant("BAR_CODE_PLAYER_SELL_GAME_POINT"),
        _ => (long)ItemDataManager.Get(entry.target_id).sell_price * entry.cnt,
    };

    /// <summary>The item that takes a footballer beyond his top: the club's own kind of stone if it holds one.</summary>
    public static int StoneFor(int rarity, Func<int, long> held)
    {
        var own = Constant("SELF_LEVEL_UP_STONE_FROM_ID") + rarity;
        return held(own) > 0 ? own : Constant("LEVEL_UP_STONE_FROM_ID") + rarity;
    }

    private static FootballersPresentCostData CostsOf(InBoxItemData entry) => entry.target_type switch
    {
        ItemType.PC_FOOTBALLER => FootballersPresentCostDataManager.Get(OwnedFootballerType.Pc, entry.Person()!.rarity_id),
        ItemType.BC_FOOTBALLER => FootballersPresentCostDataManager.Get(OwnedFootballerType.Barcode, 1),
        _ => FootballersPresentCostDataManager.Get(default, 1),
    };

    private static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
