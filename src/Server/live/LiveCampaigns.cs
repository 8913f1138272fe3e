/*
 * Keeps each club's progress towards the goal of the running campaign. Count adds steps and gives
 * the reward, while Tell fills in the reply with the progress and announces success. Both do
 * nothing when no campaign is open, and share one stored row per club and campaign.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The week's challenge in live matches.</summary>
internal static class LiveCampaigns
{
    /// <summary>What a campaign counts, as its table numbers it.</summary>
    public enum Goal
    {
        /// <summary>
        /// Compared as numbers with goal_achievement_type in the campaign table, so these values
        /// must stay in step with it.
        /// </summary>
        Matches = 1,
        Wins = 2,
        Goals = 3,
        Trophies = 4,
    }

    /// <summary>The step that reaches the goal puts the reward into the in-box.</summary>
    public static void Count(Work work, int userId, Goal goal, int steps)
    {
        if (FindRunning(work) is not { } campaign || campaign.goal_achievement_type != (int)goal) return;
        var standing = Get(work, userId, campaign);
        // Stops a club that has reached the goal, which keeps the reward from being given twice.
        if (standing.progress >= campaign.goal_achievement_cnt) return;
        // Capped at the goal so that the equality check below holds even when steps overshoot: 9
        // plus 3 towards 10 becomes 10.
        standing.progress = Math.Min(standing.progress + steps, campaign.goal_achievement_cnt);
        Save(work, standing);
        if (standing.progress == campaign.goal_achievement_cnt)
            InBox.Put(work, userId, InBoxReason.REWARD, campaign.goal_award_item_id, campaign.goal_award_item_cnt);
    }

    /// <summary>Says how far a club is; that it has made it, only once.</summary>
    public static void Tell(Work work, int userId, ResponseGetRealtimeMatchUserTeam reply)
    {
        if (FindRunning(work) is not { } campaign) return;
        var standing = Get(work, userId, campaign);
        (reply.campaign_id, reply.user_campaign_progress) = (campaign.id, standing.progress);
        // Progress is already in the reply by now; only the success flag depends on is_told, which
        // is then saved.
        if (standing.is_told || standing.progress < campaign.goal_achievement_cnt) return;
        (reply.campaign_success_flag, standing.is_told) = (1, true);
        Save(work, standing);
    }

    private static RealtimeMatchCampaignSchedulesData? FindRunning(Work work) =>
        RealtimeMatchCampaignSchedulesDataManager.AllData.FirstOrDefault(campaign => campaign.isOpening(work.Now));

    /// <summary>
    /// A club without a row starts at 0, and gets its row only when a caller saves.
    /// </summary>
    private static Progress Get(Work work, int userId, RealtimeMatchCampaignSchedulesData campaign) =>
        work.Sql.Find<Progress>($"select * from live_campaigns where user_id = {userId} and campaign_id = {campaign.id}")
        ?? new() { user_id = userId, campaign_id = campaign.id };

    private static void Save(Work work, Progress standing) => work.Sql.Save("live_campaigns", standing);

    private sealed class Progress
    {
        public int user_id, campaign_id, progress;
        public bool is_told;
    }
}
