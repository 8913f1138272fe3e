using System.Collections;
using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>The title: from here the player signs in, brings his club over from another computer, or signs out.</summary>
public sealed class LoginScene : Component
{
    private const string FirstLoginKey = "FIRST_LOGIN", Music = "60_title";

    private readonly SignIn signIn;
    private UserPolicyStep userPolicy = null!;

    /// <summary>An action is under way, and the buttons do nothing.</summary>
    private bool isPushButton;

    public LoginScene() => signIn = new(this);

    public required RegionAndServerSelector Selector { get; init; }
    public required Login_UserPolicyWindow loginUserPolicyWindow { get; init; }
    public required Login_DeviceChangeView loginDeviceChangeView { get; init; }

    /// <summary>What the selector makes room for.</summary>
    public required SceneObject StartArea { get; init; }

    /// <summary>Ends when all sounds are loaded.</summary>
    public Routine Sounds { get; private set; } = null!;

    public void OnButtonClickStart() => Push(() =>
    {
        if (Settings.Instance.LoadConfig())
        {
            signIn.StartGame();
            return;
        }
        OpenSelector(signIn.StartGame);
        if (Preferences.Current.GetInt(FirstLoginKey) <= 0) return;
        Preferences.Current.SetInt(FirstLoginKey, 0);
        Preferences.Current.Save();
        Selector.OnButtonClickOk();
    });

    public void OnButtonClickDeviceChange() => Push(() => OpenSelector(() => loginDeviceChangeView.OpendWindow(CallbackCloseWindow)));

    public void OnButtonClickOption() => Push(() => GameStateManager.LoadLevelAndEffect(GameScene.Config.GetLabel()));

    public void OnButtonClickLogout()
    {
        if (Selector.Object.ActiveSelf) Selector.OnButtonClickCancel();
        Logout.Ask();
    }

    /// <summary>Lets the buttons answer again.</summary>
    public void CallbackCloseWindow(int result) => isPushButton = false;

    protected override void OnCreate()
    {
        GameStateManager.SetUseFullScreen(true);
        GameStateManager.ExitGame(force: false);
        NetworkManager.Instance.EndSession();
        userPolicy = new(loginUserPolicyWindow);
    }

    protected override void OnStart()
    {
        CameraUtility.setupCamera();
        Sounds = Run(LoadSounds());
        signIn.Check();
    }

    protected override void OnFrame()
    {
        userPolicy.Update();
        StartArea.ActiveSelf = !Selector.Object.ActiveSelf;
    }

    private static IEnumerator LoadSounds()
    {
        if (!Sound.IsSoundLoad) yield return Sound.SetupSound();
        Sound.PlayBgm(Music);
    }

    private void OpenSelector(Action chosen) => Selector.Open(chosen, () => isPushButton = false);

    private void Push(Action answer)
    {
        if (isPushButton) return;
        isPushButton = true;
        answer();
    }
}
