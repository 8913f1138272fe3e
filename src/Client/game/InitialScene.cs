using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>
/// The first scene: it shows the maker's sign while settings and tables are loaded, makes what lives for the whole run, and hands over
/// to the sign-in.
/// </summary>
public sealed class InitialScene : Component
{
    private const float SHOW_HALVICK_LOGO_PERIOD = 3, SHOW_COMPANY_LOGO_PERIOD = 6;
    private const string PREF_ASSET_BUNDLE_VERSION = "com.pellora.zel.assetbundle.version";
    private const int AssetBundleVersion = 5;

    /// <summary>The maker's sign.</summary>
    public required SceneObject halvickLogo { get; init; }

    /// <summary>Shows a picture of the server's in place of the sign, if it has one.</summary>
    public required Picture LogoPicture { get; init; }

    private double Shown => World.RealTime - Settings.Instance.readyTimeOffset;

    protected override void OnCreate()
    {
        TextDataManager.Instance.LocalSetup();
        LegendTextDataManager.Instance.LocalSetup();
        GameConstantDataManager.Instance.LocalSetup();
        CameraUtility.setupCamera();
        checkAndClearAssetBundleCacheAsNecessary();
    }

    protected override void OnStart()
    {
        FirebaseStatic.Instance.InitAsync();
        Run(Load());
    }

    protected override void OnFrame()
    {
        if (Shown > SHOW_COMPANY_LOGO_PERIOD) halvickLogo.ActiveSelf = false;
    }

    /// <summary>Bundles of an older form would not open.</summary>
    private static void checkAndClearAssetBundleCacheAsNecessary()
    {
        if (Preferences.Current.GetInt(PREF_ASSET_BUNDLE_VERSION) >= AssetBundleVersion) return;
        Utility.PurgeAssetBundleCache();
        Preferences.Current.SetInt(PREF_ASSET_BUNDLE_VERSION, AssetBundleVersion);
        Preferences.Current.Save();
    }

    private System.Collections.IEnumerator Load()
    {
        var settings = Settings.Instance;
        yield return Wait.Until(() => settings.IsReady && Shown >= SHOW_HALVICK_LOGO_PERIOD);
        if (settings.LogoTexture is { } logo) LogoPicture.Texture = logo;
        if (!DataBase.DataDefine.IsUseLocal) yield return GameTotalDataManager.Instance.LoadAll();
        Sound.GetInstance();
        _ = DialogManager.Instance;
        _ = NetworkManager.Instance;
        _ = GameStateManager.Instance;
        World.TargetFrameRate = SaveDataManager.Data.frame_rate;
        World.LoadLevel(GameStateManager.LOGIN_SCENE);
    }
}
