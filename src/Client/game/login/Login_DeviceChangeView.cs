/*
 * Checks what the player entered, sends it through NetManager as a request built by
 * TerminalChange, and shows the outcome in a dialog. The checks run in order and the first that
 * fails ends the attempt, so a request goes out only with a code and a password of ASCII letters
 * and digits.
 */
using Zel.Network;

namespace Zel;

/// <summary>Brings a club from another computer to this one, by its invitation code and the password that was set there.</summary>
public sealed class Login_DeviceChangeView : GameWindow
{
    /// <summary>For the invitation code,</summary>
    public required TextField inputField { get; init; }

    /// <summary>and for the password.</summary>
    public required TextField inputField2 { get; init; }

    public void OnButtonClickOK() => Push(() =>
    {
        // Only the code is trimmed. A space in the password stays and is refused below, being
        // neither letter nor digit.
        var (code, password) = (inputField.Text.Trim(), inputField2.Text);
        if (code.Length == 0) Warn("C_DIALOG_MESSAGE_INVITE_NO_INPUT_FOR_LOGIN");
        else if (password.Length == 0) inputField2.Refuse(TextDataManager.Change("C_DIALOG_MESSAGE_PASSWORD_NO_INPUT_FOR_LOGIN"));
        else if (!password.All(char.IsAsciiLetterOrDigit))
            inputField2.Refuse(TextDataManager.Change("C_DIALOG_MESSAGE_PASSWORD_INVALID_FOR_LOGIN"));
        else
        {
            isPushButton = true;
            NetManager.getInstance().connect(TerminalChange.MakeRequest(code, password, changeUserTerminalCallback));
        }
    });

    public void OnButtonClickCancel() => Cancel();

    protected override void OnOpen() => inputField.Text = inputField2.Text = "";

    private void changeUserTerminalCallback(int nErrorID, string strText)
    {
        var (isSuccess, text) = TerminalChange.Describe(nErrorID, strText);
        var dialogs = DialogManager.Instance;
        if (isSuccess) dialogs.CallDefaulSuccesseDialog(text, Close);
        else dialogs.CallSystemDialog(text, SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok, Close);

        // Good or bad, the outcome closes the window. Another try means opening it again, with
        // both fields emptied by OnOpen.
        void Close(Dialog dialog, int result) => CloseWindow();
    }
}
