namespace Zel;

/// <summary>The addresses of one game server, as the settings file lists them. Any may be missing.</summary>
[JsonSerializable]
public class SERVER_SETTING
{
    /// <summary>The names under which the file lists server and region.</summary>
    public string SERVER_NAME = "";
    public string LOCALE = "";

    /// <summary>The name that players see.</summary>
    public string? GAME_SERVER_NAME;
    public string? GAME_SERVER_URL;
    public string? GET_APPLICATION_STATUS_URL;

    /// <summary>Bundles lie here in the asset folder.</summary>
    public string? CONTENT_SERVER_URL;
    public string? ASSET_FOLDER;
    public string? NEWS_URL;
    public string? UPDATE_HISTORY_URL;
    public string? TRADE_URL;
    public string? LEGEND_URL;
    public string? IOS8_HANDLE;

    /// <summary>"1" when the server wants analytics.</summary>
    public string? ENABLE_FLURRY;

    /// <summary>Tables from another server, when set.</summary>
    public string? GET_MASTER_URL;
    public string? GET_MASTER_VERSION_URL;
    public string? INGAME_BANNER;
    public string? REALTIME_HELP_TOURNAMENT;
    public string? REALTIME_CAMPAIGN_INFORMATION;

    /// <summary>A picture to show at the start in place of the built-in one.</summary>
    public string? COMPANY_LOGO;
}
