namespace Zel;

/// <summary>The terms of use in full.</summary>
public sealed class Login_UserPolicyScrollViewWindow : LoginWindow
{
    public required ScrollList List { get; init; }

    public void OnButtonClickClose() => Push(CloseWindow);

    protected override void OnBack() => OnButtonClickClose();

    protected override void OnOpen()
    {
        if (List.Count > 0) return;
        foreach (var text in UseAgreementDataManager.GetStrList()) List.InsertItem(Login_UserPolicyLayout.Row(text));
    }
}
