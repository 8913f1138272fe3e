/*
 * Ties the live-match challenges to their table, whose ids Cycle shifts each round.
 */
namespace Zel;

public class RealtimeMatchCampaignSchedulesDataManager()
    : ManagerBase<RealtimeMatchCampaignSchedulesDataManager, RealtimeMatchCampaignSchedulesData>(
        "master_realtime_match_campaign_schedules");
