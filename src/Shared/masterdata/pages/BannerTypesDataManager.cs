namespace Zel;

/// <summary>Not among the tables that the server delivers: it is empty until somebody sets it up.</summary>
public class BannerTypesDataManager() : ManagerBase<BannerTypesDataManager, BannerTypesData>("banner_types")
{
    public static BannerTypesData? GetBannerData(int in_banner_id) => Find(in_banner_id);

    public static int getLength() => AllData.Count;

    /// <summary>The kinds of campaigns that have banners, numbered from 0; null without any.</summary>
    public static Dictionary<int, int>? getCampagionTypeDictionary() =>
        Count == 0 ? null : AllData.Select(banner => banner.campaign_type).Distinct().Index().ToDictionary();
}
