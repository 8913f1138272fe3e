namespace Zel;

/// <summary>A footballer whom a club drew. Histories travel as texts.</summary>
[JsonSerializable]
public class GatyaHistoryData
{
    public string id = "";
    public string gacha_group_id = "";
    public string pc_footballer_id = "";
    public string rarity_id = "";

    /// <summary>1 ZEL points, 2 club money, 3 friend points, 4 a ticket.</summary>
    public string payment_type = "";

    /// <summary>For a ticket its item.</summary>
    public string price = "";
    public string created_at = "";
}

/// <summary>An item that a club drew.</summary>
[JsonSerializable]
public class ItemGatyaHistoryData
{
    public string id = "";
    public string user_id = "";
    public string item_gacha_id = "";
    public string item_gacha_reward_id = "";
    public string item_id = "";
    public string item_count = "";
    public string created_at = "";
}
