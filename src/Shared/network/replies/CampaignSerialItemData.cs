namespace Zel.Network;

/// <summary>A reward of a campaign's code.</summary>
[JsonSerializable]
public class CampaignSerialItemData
{
    public const int TYPE_FOOTBALLER = 0;
    public const int TYPE_ITEM = 1;

    public int barcode_campaign_award_id;
    public int type;
    public int type_id;
    public int type_cnt;
}
