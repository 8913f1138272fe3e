/*
 * Plain data for a reply that lists campaigns with their used counts.
 */
namespace Zel.Network;

[JsonSerializable]
public class ResponseGetCampaignActivities
{
    public List<CampaignActivity> campaign_activities = [];
}

[JsonSerializable]
public class CampaignActivity
{
    public int campaign_id, used_count;
}
