namespace Zel.Network;

/// <summary>How many draws of a gacha may still be paid for by an advert.</summary>
[JsonSerializable]
public class AdsStatusData
{
    public int gacha_id;
    public int count;
    public AdsLogData last_ads_status = new();
}

/// <summary>An advert that was watched for a draw.</summary>
[JsonSerializable]
public class AdsLogData
{
    public const int ADS_CATEGORY_ITEM_GACHA = 1;
    public const int ADS_CATEGORY_PLAYER_GACHA = 2;

    public int id;
    public int user_id;
    public string? reference;
    public int category_id;
    public int gacha_id;
    public int is_rewarded;
}
