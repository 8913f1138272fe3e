/*
 * Pairs each campaign notice with a test of whether it runs now, and adds up the values of those
 * that pass; at a sum of 0, StartShowCampaignInfo announces nothing.
 */
using Zel.Home;

namespace Zel;

/// <summary>The campaigns that are announced to whoever arrives.</summary>
internal static class CampaignNotices
{
    /// <summary>
    /// The values are summed, not or-ed, so a notice must not stand here twice: its bit would carry
    /// into another one. The tests are functions, so each call asks afresh.
    /// </summary>
    private static readonly (CampaignInfoDialog.CAMPAING_INFO_STATE Notice, Func<bool> IsRunning)[] all =
    [
        (CampaignInfoDialog.CAMPAING_INFO_STATE.LEVELUP, () => CampaginSchedulesDataManager.IsLoginViewExp),
        (CampaignInfoDialog.CAMPAING_INFO_STATE.FRIENDPOINT, () => GameConstantDataManager.Get("FRIENDPOINT_POINT_CAMPAIGN").intValue != 0),
        (CampaignInfoDialog.CAMPAING_INFO_STATE.EXP_SUPPLE, () => CampaginSchedulesDataManager.IsLoginViewExpSupple),
        (CampaignInfoDialog.CAMPAING_INFO_STATE.SILVER_GACHA, () => CampaginSchedulesDataManager.IsLoginViewSilverGacha),
        (CampaignInfoDialog.CAMPAING_INFO_STATE.CUP_STAMINA, () => CampaginSchedulesDataManager.IsLoginViewCupStamina),
        (CampaignInfoDialog.CAMPAING_INFO_STATE.NIGHT_CUP, () => CampaginSchedulesDataManager.IsLoginViewNightCup),
    ];

    /// <summary>Their bits.</summary>
    public static int Running() => all.Where(campaign => campaign.IsRunning()).Sum(campaign => (int)campaign.Notice);
}
