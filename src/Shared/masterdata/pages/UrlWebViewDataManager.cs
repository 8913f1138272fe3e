namespace Zel;

/// <summary>Finds the game's web pages; <c>sta</c> asks for the address of builds that are no release.</summary>
public class UrlWebViewDataManager() : ManagerBase<UrlWebViewDataManager, UrlWebViewData>("url_web_view")
{
    public static string GetLoginAfter(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_LOGIN_AFTER"), sta);

    public static string GetLoginBonus(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_LOGIN_BONUS"), sta);

    public static string GetTopNews(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_TOP_NEWS"), sta);

    public static string GetRanking(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_RANKING"), sta);

    public static string GetTrade(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_TRADE"), sta);

    public static string GetLoginBefore(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_LOGIN_BEFORE"), sta);

    public static string GetSupport(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_SUPPORT"), sta);

    public static string GetSurvey(bool sta) => GetSwitchUrl(GetType("URL_WEBVIEW_TYPE_SURVEY"), sta);

    /// <summary>The page of a kind at the date, or null.</summary>
    public static UrlWebViewData? GetUrlWebViewData(DateTime date, int Type) =>
        AllData.FirstOrDefault(page => page.url_type == Type && page.isOpening(date));

    /// <summary>The address of the page of a kind now, empty when there is none.</summary>
    public static string GetSwitchUrl(int type, bool sta) =>
        GetUrlWebViewData(ClientState.Current.Now, type) is { } page ? (sta ? page.sta_url : page.url) : "";

    /// <summary>The page kind that a constant names, 0 without it.</summary>
    public static int GetType(string type) => GameConstantDataManager.GetConstantData(type)?.intValue ?? 0;
}
