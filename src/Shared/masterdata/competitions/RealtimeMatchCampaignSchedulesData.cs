/*
 * Describes a live-match challenge: its texts, the type and count of its goal, and the item and
 * amount that it awards.
 */
namespace Zel;

/// <summary>A challenge for live matches.</summary>
public class RealtimeMatchCampaignSchedulesData : ScheduledData
{
    /// <summary>
    /// Cycle raises this and campaign_id by 4 a round, so 1 in round 0 becomes 5 in round 1.
    /// </summary>
    public int id;
    public int campaign_id;
    public string campaign_name = "";
    public int campaign_branch_num;
    public string campaign_goal_text = "";
    public string campaign_achievement_text = "";
    public string campaign_success_text = "";
    public int goal_achievement_type;
    public int goal_achievement_cnt;
    public int goal_award_item_id;
    public int goal_award_item_cnt;
}
