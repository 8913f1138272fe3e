namespace Zel;

public class CampaignDataManager() : ManagerBase<CampaignDataManager, CampaignData>("campaigns")
{
    public static CampaignData[] MakeList()
    {
        var now = ClientState.Current.Now;
        return [.. AllData.Where(campaign => checkPeriod(now, campaign))];
    }

    /// <summary>Whether the campaign runs at the date; unlike in other schedules its last moment counts.</summary>
    public static bool checkPeriod(DateTime date, CampaignData data) =>
        ServerTime.ToDevice(data.start_at) <= date && date <= ServerTime.ToDevice(data.end_at);
}
