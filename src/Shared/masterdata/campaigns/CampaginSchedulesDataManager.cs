namespace Zel;

public class CampaginSchedulesDataManager()
    : ManagerBase<CampaginSchedulesDataManager, CampaginSchedulesData>("campaign_schedules")
{
    public static bool IsSale => IsActive("CAMPAIGN_TYPE_ITEM_SALE");
    public static bool IsGacha => IsActive("CAMPAIGN_TYPE_GACHA_CHANCE_UP");
    public static bool IsWebView => IsActive("CAMPAIGN_TYPE_WEB_VIEW");
    public static bool IsLoginViewExp => IsActive("CAMPAIGN_TYPE_VIEW_EXP");
    public static bool IsLoginViewExpSupple => IsActive("CAMPAIGN_TYPE_VIEW_EXP_SUPPLE");
    public static bool IsLoginViewSilverGacha => IsActive("CAMPAIGN_TYPE_VIEW_SILVER_GACHA");
    public static bool IsLoginViewCupStamina => IsActive("CAMPAIGN_TYPE_VIEW_CUP_STAMINA");
    public static bool IsLoginViewNightCup => IsActive("CAMPAIGN_TYPE_VIEW_NIGHT_CUP");

    /// <summary>The first schedule of a kind that runs at the date, or null.</summary>
    public static CampaginSchedulesData? GetSchduleData(DateTime date, int type) => Running(date, type).FirstOrDefault();

    /// <summary>Every schedule of a kind that runs at the date; null, not empty, without one.</summary>
    public static CampaginSchedulesData[]? GetAllSchduleData(DateTime date, int campaignType) =>
        Running(date, campaignType).ToArray() is { Length: > 0 } running ? running : null;

    /// <summary>The campaign of a kind that runs for a draw or an offer at the date, or null.</summary>
    /// <param name="kind">The name of its constant.</param>
    public static CampaginSchedulesData? FindFor(string kind, int target, DateTime date) =>
        Running(date, Kind(kind)).FirstOrDefault(schedule => schedule.target_id == target);

    public static bool IsExpDouble(DateTime date) => HasBonus(date, "CAMPAIGN_TYPE_EXP_UP");

    public static bool IsMoneyBonus(DateTime date) => HasBonus(date, "CAMPAIGN_TYPE_MONEY_UP");

    public static bool IsSupporterBonus(DateTime date) => HasBonus(date, "CAMPAIGN_TYPE_SUPPORT_UP");

    public static bool IsSaleItemId(int itemId) => IsActiveFor("CAMPAIGN_TYPE_ITEM_SALE", itemId);

    public static bool IsGachaWeightUp(int gachaId) => IsActiveFor("CAMPAIGN_TYPE_GACHA_CHANCE_UP", gachaId);

    public static bool IsGachaPrice(int gachaId) => IsActiveFor("CAMPAIGN_TYPE_GACHA_SALE", gachaId);

    public static bool IsGachaInitPrice(int gachaId) => IsActiveFor("CAMPAIGN_TYPE_GACHA_INIT_PRICE", gachaId);

    /// <summary>The period of the first running campaign of a kind as players read it, empty without one.</summary>
    public static string GetExpCampaignTime(DateTime date, int expType)
    {
        if (GetSchduleData(date, expType) is not { } schedule) return "";
        return schedule.text.Length > 0 ? schedule.text : $"{schedule.start_at[..^3]} \u301C {schedule.end_at[..^3]}";
    }

    private static bool IsActive(string kind) => Running(ClientState.Current.Now, Kind(kind)).Any();

    private static bool IsActiveFor(string kind, int target) => FindFor(kind, target, ClientState.Current.Now) != null;

    private static bool HasBonus(DateTime date, string kind) => GetSchduleData(date, Kind(kind)) is { target_id: not 0 };

    private static int Kind(string constant) => GameConstantDataManager.Get(constant).intValue;

    private static IEnumerable<CampaginSchedulesData> Running(DateTime date, int kind) =>
        AllData.Where(schedule => schedule.campaign_type == kind && schedule.isOpening(date));
}
