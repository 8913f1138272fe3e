/*
 * Fills its list with a row for each text of the terms when opened, unless rows are there from
 * before.
 */
namespace Zel;

/// <summary>The terms of use in full.</summary>
public sealed class Login_UserPolicyScrollViewWindow : GameWindow
{
    public required ScrollList List { get; init; }

    public void OnButtonClickClose() => Cancel();

    protected override void OnOpen()
    {
        if (List.Count > 0) return;
        foreach (var text in UseAgreementDataManager.GetStrList()) List.InsertItem(Login_UserPolicyLayout.Row(text));
    }
}
