namespace Zel.Network;

/// <summary>Something that waits in a club's in-box.</summary>
[JsonSerializable]
public class InBoxItemData
{
    public int id;
    public InBoxReason reason_id;

    /// <summary>Who sent it, for a present.</summary>
    public string? send_club_name;
    public ItemType target_type;
    public int target_id;
    public int cnt;
    public string stored_at = "";
    public string name = "";
}

/// <summary>Something that a club may give away.</summary>
[JsonSerializable]
public class ItemGift
{
    public int id;

    /// <summary>The label of an <see cref="ItemType"/>.</summary>
    public string type = "";

    /// <summary>What a footballer is bound to, as <see cref="CommonFootballerData.Present_sale_state"/> tells.</summary>
    public int state;
}

public enum InBoxFilter
{
    ALL = 1,
    ITEM = 2,
    PC_FOOTBALLER = 3,
    PITCHWRIGHT = 4,
    FOOTBALLER = 5,
}

/// <summary>Why something is in the in-box. What lies from a START to its END may not be given away.</summary>
public enum InBoxReason
{
    NONE = 0,
    REWARD = 1,
    EMBLEM = 2,
    LOGIN = 3,
    MANAGEMENT = 4,
    GACHA = 5,
    PRESENT = 6,
    INVITATION = 7,
    TRADE = 8,
    TRADE_RETURN = 9,
    MYGACHA = 36,
    CAMPAIGN_GACHA_CANT_GIFT_START = 5200,
    CAMPAIGN_GACHA_CANT_GIFT_END = 5299,
    FORCE_GACHA_CANT_GIFT_START = 7000,
    FORCE_GACHA_CANT_GIFT_END = 8999,
    REASON_FOR_COMBINE_ITEM_CANT_GIFT = 9997,
    REASON_FOR_COMBINE_ITEM = 9998,
    REASON_FOR_SEND_TESTING_GIFT = 9999,
}
