/*
 * Checks a new password and sends it to the server. OnButtonClickOK stops at a fault that
 * TransferPassword finds, and otherwise connects with saveUserPasswordCallback, which shows the
 * answer in a dialog. Closing the window is left to the callback of that dialog.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Home;

/// <summary>Sets the password that takes the club to another computer. Whatever the server answers, the window closes.</summary>
public sealed class OP_DeviceChangeView : GameWindow
{
    public required TextField inputField { get; init; }
    public required Label Label_InviteValue { get; init; }

    public void OnButtonClickOK() => Push(() =>
    {
        // A fault is shown at the field, nothing is sent, and the window stays open for another
        // try.
        if (TransferPassword.FindFault(inputField.Text) is { } fault)
        {
            inputField.Refuse(TextDataManager.Change(fault));
            return;
        }
        isPushButton = true;
        NetManager.getInstance().connect(TransferPassword.MakeRequest(inputField.Text, saveUserPasswordCallback));
    });

    protected override void OnOpen() => (inputField.Text, Label_InviteValue.Text) = ("", OptionScene.Club?.invitation_id ?? "");

    private void saveUserPasswordCallback(int nErrorID, string strText)
    {
        // The answer may come after the window is gone; then no field is touched and no dialog
        // appears.
        if (!IsAlive) return;
        inputField.Text = "";
        var (isSet, text) = TransferPassword.Describe(nErrorID, strText, World.LocalNow);
        var dialogs = DialogManager.Instance;
        if (isSet) dialogs.CallAppliDialog(text, SystemDialog.AppearanceType.Warning, SystemDialog.ButtonType.Ok, (_, _) => CloseWindow());
        else dialogs.CallSystemDialog(text, SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok, (_, _) => CloseWindow());
    }
}
