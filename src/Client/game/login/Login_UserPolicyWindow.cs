namespace Zel;

/// <summary>Asks for agreement to the terms of use, and closes only with it.</summary>
public sealed class Login_UserPolicyWindow : GameWindow
{
    /// <summary>Shows the terms themselves.</summary>
    public required Login_UserPolicyScrollViewWindow m_pScrollWindow { get; init; }

    public void OnButtonClickUserPolicy() => Push(() => m_pScrollWindow.OpendWindow());

    public void OnButtonClickAgreement() => Push(() =>
    {
        FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, FirstLoginEvent.AGREE_TERM);
        CloseWindow();
    });

    public void OnButtonClickNotAgreement() => Push(() => Warn("C_LOGIN_USER_POLICY_DIALOG_WARNING"));

    protected override void OnBack() => OnButtonClickNotAgreement();
}
