namespace Zel;

/// <summary>Address of a web page of the game for a while.</summary>
public class UrlWebViewData : ScheduledData
{
    public int id;

    /// <summary>The value of one of the constants URL_WEBVIEW_TYPE_...</summary>
    public int url_type;
    public string url = "";

    /// <summary>The address for builds that are no release.</summary>
    public string sta_url = "";
}
