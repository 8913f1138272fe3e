/*
 * Asks for a new club name, checks it, has the player confirm it and sends it to the server with
 * the item's id. On success Renamed gets the new user data before the window closes; a failed
 * request just closes the window. OpenWindow must run first, as it sets the old name, the item and
 * the field's handler.
 */
using Zel.Network;

namespace Zel;

/// <summary>Gives the club a new name, for an item.</summary>
public sealed class PlayerChangeName : GameWindow
{
    private string myNewName = "", myOldName = "";
    private int myItemId;
    private Action? callback;

    public PlayerChangeName() => IsUsedOnce = true;

    public required TextField InputNewNameField { get; init; }

    /// <summary>Takes the renamed club and the spent item: the screen that opened the window keeps both.</summary>
    public Action<UserData, int>? Renamed { get; set; }

    public void OpenWindow(string currentName, int itemId, Action? callback)
    {
        (myOldName, myItemId) = (currentName, itemId);
        InputNewNameField.Text = myNewName = "";
        InputNewNameField.Edited = OnFieldInputNewName;
        SetCallback(callback);
        // The lambda reads the field only on closing, so a later SetCallback still takes effect.
        OpendWindow(_ => this.callback?.Invoke());
    }

    /// <summary>Called when the window has closed.</summary>
    public void SetCallback(Action? callback) => this.callback = callback;

    public void OnFieldInputNewName()
    {
        myNewName = ClubNameRules.Clean(InputNewNameField.Text);
        // Compared with the trimmed text, so that outer spaces alone do not rewrite the field
        // during typing: if "ab " is cleaned to "ab", both lengths are 2 and the field keeps its
        // space.
        if (InputNewNameField.Text.Trim().Length > myNewName.Length) InputNewNameField.Text = myNewName;
    }

    public void OnClick_OK() => Push(() =>
    {
        var refusal = ClubNameRules.Refuse(myNewName);
        // A refusal by the rules goes first; this one only fills the gap.
        if (myNewName == myOldName) refusal ??= TextDataManager.Change("C_CREATECLUB_MESSAGE_WARNING_UNCHANGED");
        if (refusal is not null)
        {
            InputNewNameField.Refuse(refusal);
            return;
        }
        // Stays set while the question is open; both answers clear it.
        isPushButton = true;
        PopupManager.Instance.ShowMessage(
            MessagePopup.POPUP_TYPE.YES_NO, TextDataManager.Change("C_TITLE_CONFIRM_NAME_CHANGE"),
            TextDataManager.Change("C_MESSAGE_CONFIRM_NAME_CHANGE") + "\n" + myNewName, Rename, () =>
            {
                isPushButton = false;
                TypeOn();
            });
    });

    public void OnClick_Cancel() => Cancel();

    private void Rename()
    {
        isPushButton = false;
        Guard.Send(done => new MessageUseItemChangeName(done, myItemId, myNewName, false), OnRenamed, failed: _ => CloseWindow());
    }

    private void OnRenamed(MessageUseItemChangeName reply)
    {
        Renamed?.Invoke(reply.UserData!, myItemId);
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("C_CHANGE_NAME_OK"));
        CloseWindow();
    }
}
