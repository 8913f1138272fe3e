using System.Collections;
using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel;

/// <summary>The title: from here the player signs in, brings his club over from another computer, or signs out.</summary>
public sealed class LoginScene : Component
{
    private const string FirstLoginKey = "FIRST_LOGIN", Music = "60_title";

    /// <summary>Letters and footballer in narrow windows, and the footballer beside the selector.</summary>
    public const float FocusAtRest = .35f, FocusAside = 1;

    /// <summary>A narrower canvas can't hold letters, footballer and selector side by side.</summary>
    private const float WidthForAll = 1070;

    private readonly SignIn signIn;
    private UserPolicyStep userPolicy = null!;

    /// <summary>The news may open by themselves: once, for somebody who has played here before.</summary>
    private bool newsCheckFlag;

    /// <summary>An action is under way, and the buttons do nothing.</summary>
    private bool isPushButton;

    public LoginScene() => signIn = new(this);

    /// <summary>The next title starts at once.</summary>
    internal static bool IsPassedThrough { get; set; }

    public required RegionAndServerSelector Selector { get; init; }
    public required Login_UserPolicyWindow loginUserPolicyWindow { get; init; }
    public required Login_DeviceChangeView loginDeviceChangeView { get; init; }

    public required NewsView newsView { get; init; }
    public required Backdrop Backdrop { get; init; }
    public required LoginAvatarHandler Footballer { get; init; }

    /// <summary>What the selector makes room for.</summary>
    public required SceneObject StartArea { get; init; }

    /// <summary>There only while there is a club to sign out of.</summary>
    public SceneObject? LogoutButton { get; set; }

    /// <summary>Ends when all sounds are loaded.</summary>
    public Routine Sounds { get; private set; } = null!;

    public void OnButtonClickStart() => Push(() =>
    {
        if (Settings.Instance.LoadConfig())
        {
            signIn.StartGame();
            return;
        }
        OpenSelector("C_LOGIN_BUTTON_START", signIn.StartGame);
        if (Preferences.Current.GetInt(FirstLoginKey) <= 0) return;
        Preferences.Current.SetInt(FirstLoginKey, 0);
        Preferences.Current.Save();
        Selector.OnButtonClickOk();
    });

    public void OnButtonClickDeviceChange() => Push(
        () => OpenSelector("C_LOGIN_BUTTON_CONTINUE", () => loginDeviceChangeView.OpendWindow(CallbackCloseWindow)));

    public void OnButtonClickOption() => Push(() => GameStateManager.LoadLevelAndEffect(GameScene.Config.GetLabel()));

    public void OnButtonClickNews()
    {
        if (!isPushButton && !newsView.isOpen && Settings.Instance.Current.NEWS_URL is { Length: > 0 } address) newsView.Open(address);
    }

    public void OnButtonClickLogout()
    {
        if (Selector.Object.ActiveSelf) Selector.OnButtonClickCancel();
        Logout.Ask();
    }

    /// <summary>The server is there, and this client is new enough for it.</summary>
    public void OnServerIsThere()
    {
        if (newsCheckFlag && SaveDataManager.Data.makeUserData) OnButtonClickNews();
        newsCheckFlag = false;
    }

    /// <summary>Lets the buttons answer again.</summary>
    public void CallbackCloseWindow(int result) => isPushButton = false;

    protected override void OnCreate()
    {
        GameStateManager.SetUseFullScreen(true);
        GameStateManager.ExitGame(force: false);
        NetworkManager.Instance.EndSession();
        newsCheckFlag = GameConstantDataManager.GetConstantData("WEBVIEW_AFTER_SPLASH") is not { intValue: not 1 };
        userPolicy = new(loginUserPolicyWindow);
    }

    protected override void OnStart()
    {
        CameraUtility.setupCamera();
        // It outlasts the title: who hurries on to the options would find them silent.
        Sounds = Sound.GetInstance().Run(LoadSounds());
        if (IsPassedThrough) OnButtonClickStart();
        else signIn.Check();
        IsPassedThrough = false;
        if (!Preferences.Current.IsLost) return;
        Preferences.Current.IsLost = false;
        TextDialogs.Warn("C_LOGIN_MESSAGE_OPTIONS_LOST");
    }

    protected override void OnFrame()
    {
        userPolicy.Update();
        LogoutButton?.ActiveSelf = Logout.IsPossible;
        var isChoosing = Selector.Object.ActiveSelf;
        StartArea.ActiveSelf = !isChoosing;
        var hasRoom = Canvas.Size(World.Screen).X >= WidthForAll;
        Backdrop.Focus = isChoosing && hasRoom ? FocusAside : FocusAtRest;
        Footballer.IsAway = isChoosing && !hasRoom;
    }

    private static IEnumerator LoadSounds()
    {
        if (!Sound.IsSoundLoad) yield return Sound.SetupSound();
        Sound.PlayBgm(Music);
    }

    private void OpenSelector(string next, Action chosen) => Run(ChooseServer(next, chosen));

    private IEnumerator ChooseServer(string next, Action chosen)
    {
        var (settings, dialogs) = (Settings.Instance, DialogManager.Instance);
        if (settings.All.Count == 0)
        {
            // The game was started without a connection.
            dialogs.AddNetworkAccess();
            yield return settings.FetchServers();
            dialogs.SubNetworkAccess();
        }
        if (settings.All.Count > 0) Selector.Open(next, chosen, () => isPushButton = false);
        else dialogs.CallSystemDialog(
            TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"), SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok,
            (_, _) => isPushButton = false);
    }

    private void Push(Action answer)
    {
        if (isPushButton || newsView.isOpen) return;
        isPushButton = true;
        answer();
    }
}
