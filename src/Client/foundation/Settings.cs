using System.Collections;
using System.Text;
using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>
/// What the client knows about itself and its servers. At the start it fetches the list of servers for its version; the last good
/// one serves while there is no connection.
/// </summary>
public class Settings : Component
{
    public const int CLIENT_VERSION = SettingsFile.ClientVersion;
    public const DEVICE_TYPE CLIENT_TYPE = DEVICE_TYPE.ANDROID;
    public const CLIENT_EDITION _CLIENT_EDITION = CLIENT_EDITION.HONGKONG;

    private const string SETTING_SAVE_KEY = "SETTING";
    private const string SOURCE_SAVE_KEY = "SETTING_SOURCE";
    private const string LOCALE_SAVE_KEY = "LOCALE";
    private const string SERVER_SAVE_KEY = "SERVER";

    private static readonly HttpClient Web = new() { Timeout = TimeSpan.FromSeconds(15) };

    /// <summary>The kinds of device that the server knows.</summary>
    public enum DEVICE_TYPE
    {
        INVALID = 0,
        IOS = 1,
        ANDROID = 2,
    }

    public enum CLIENT_EDITION
    {
        UNKNOWN = 0,
        HONGKONG = 1,
        MALAYSIA = 4,
    }

    public static Settings Instance =>
        Singleton<Settings>.Instance
        ?? World.Current.Add(new SceneObject(nameof(Settings)) { Components = { new Settings() } }).Get<Settings>()!;

    /// <summary>Fetches a file from an address.</summary>
    public static Func<string, Task<byte[]>> Download { get; set; } = Web.GetByteArrayAsync;

    /// <summary>What the command line asked for; it counts for settings made afterwards.</summary>
    public static bool StartsForDevelopment { get; set; }

    /// <summary>Whether the build uses the development files of bundles and pages.</summary>
    public bool ForDevelopment { get; init; } = StartsForDevelopment;

    public bool ForRelease => !ForDevelopment;

    /// <summary>The list of servers has come, or will not come.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Real seconds from the world's beginning to the start of the download.</summary>
    public double readyTimeOffset { get; private set; }

    /// <summary>The server's picture for the first scene, if it has one.</summary>
    public Texture? LogoTexture { get; private set; }

    public string SETTING_URL => InstallationSettings.Current.Host + SettingsFile.Path;

    /// <summary>The chosen server.</summary>
    public SERVER_SETTING Current { get; private set; } = BuiltIn();

    /// <summary>The regions by name; empty until a list was read.</summary>
    public OrderedDictionary<string, LOCALE_SETTING> All { get; private set; } = [];

    /// <summary>A rule of the match engine.</summary>
    public long myEnable2024AugRule => GameConstantDataManager.GetConstantData("ENABLE_PICKUP")?.intValue ?? 1;

    /// <summary>Today's official league matches, as the server last counted them.</summary>
    public int LeagueMatchCountForDaily { get; set; }

    /// <summary>Chooses a server; false when there is none of that name.</summary>
    public bool SetConfig(string locale, string server, bool needSave)
    {
        if (!All.TryGetValue(locale, out var region) || !region.SERVERS.TryGetValue(server, out var setting)) return false;
        Use(setting);
        if (!needSave) return true;
        Preferences.Current.SetString(LOCALE_SAVE_KEY, locale);
        Preferences.Current.SetString(SERVER_SAVE_KEY, server);
        Preferences.Current.Save();
        return true;
    }

    /// <summary>Returns to the server that the player chose last; false when he chose none or it is gone.</summary>
    public bool LoadConfig() => SetConfig(
        Preferences.Current.GetString(LOCALE_SAVE_KEY), Preferences.Current.GetString(SERVER_SAVE_KEY), needSave: false);

    /// <summary>Forgets the player's choice.</summary>
    public void ResetConfig()
    {
        Preferences.Current.DeleteKey(LOCALE_SAVE_KEY);
        Preferences.Current.DeleteKey(SERVER_SAVE_KEY);
        Preferences.Current.Save();
    }

    /// <summary>A switch that the tables set for each kind of device.</summary>
    public static bool IsEnableOnGameConstant(string key, bool defaultValue = false) =>
        GameConstantDataManager.GetConstantData(key + "_ANDROID") is { } constant ? constant.intValue == 1 : defaultValue;

    /// <summary>
    /// Fetches the list of servers, or takes the last good one. That of another installation would lead past the one to be played on.
    /// </summary>
    public IEnumerator FetchServers()
    {
        var list = TryDownload(SETTING_URL);
        yield return list;
        if (list.Result is { } file && Encoding.UTF8.GetString(file) is var text && ReadSetting(text))
        {
            Preferences.Current.SetString(SETTING_SAVE_KEY, text);
            Preferences.Current.SetString(SOURCE_SAVE_KEY, SETTING_URL);
            Preferences.Current.Save();
        }
        else if (Preferences.Current.GetString(SOURCE_SAVE_KEY) == SETTING_URL)
        {
            ReadSetting(Preferences.Current.GetString(SETTING_SAVE_KEY));
        }
    }

    protected override void OnCreate()
    {
        if (!Singleton<Settings>.Claim(this)) return;
        Use(Current);
        Run(DownloadSettings());
    }

    private static SERVER_SETTING BuiltIn()
    {
        var host = InstallationSettings.Current.Host;
        return new SERVER_SETTING
        {
            LOCALE = SettingsFile.DefaultName,
            GET_APPLICATION_STATUS_URL = host + "config/GetApplicationStatus_0360.php",
            GAME_SERVER_URL = host,
            CONTENT_SERVER_URL = host + "assetbundles/",
            NEWS_URL = host + "news/news.htm",
            UPDATE_HISTORY_URL = host + "news/history.htm",
            LEGEND_URL = host + "news/index.htm",
            TRADE_URL = host + "news/trade/index.htm",
            ASSET_FOLDER = "prod/",
        };
    }

    private void Use(SERVER_SETTING setting)
    {
        Current = setting;
        FlurryEvent.IsEnabled = setting.ENABLE_FLURRY == "1";
        NetworkDefine.SetSeverURL(setting.GAME_SERVER_URL);
    }

    private IEnumerator DownloadSettings()
    {
        readyTimeOffset = World.RealTime;
        yield return FetchServers();
        if (Current.COMPANY_LOGO is { Length: > 0 } address)
        {
            var logo = TryDownload(address);
            yield return logo;
            if (logo.Result is { } picture) LogoTexture = Texture.Decode(address, picture);
        }
        IsReady = true;
    }

    private static async Task<byte[]?> TryDownload(string address)
    {
        try
        {
            return await Download(address);
        }
        catch (Exception e)
        {
            Debug.LogWarning($"{address} can't be fetched e={e.Message}");
            return null;
        }
    }

    private bool ReadSetting(string text)
    {
        try
        {
            All = SettingsFile.Read(text);
        }
        catch (Exception e)
        {
            Debug.LogError($"[Settings]DownloadSettings - {e.Message}");
            return false;
        }
        if (!LoadConfig()) SetConfig(SettingsFile.DefaultName, SettingsFile.DefaultName, needSave: false);
        return true;
    }
}
