using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>Gives the club a new name, for an item.</summary>
public sealed class PlayerChangeName : Component
{
    private string myNewName = "", myOldName = "";
    private int myItemId;
    private bool isPushButton;
    private Action? callback;
    private SceneObject? objectScreenMask;

    public required TextField InputNewNameField { get; init; }

    /// <summary>Takes the renamed club and the spent item: the screen that opened the window keeps both.</summary>
    public Action<UserData, int>? Renamed { get; set; }

    public void OpenWindow(string currentName, int itemId, Action? callback)
    {
        EscapeHandler.Instance.Push(OnClick_Cancel);
        (myOldName, myItemId) = (currentName, itemId);
        InputNewNameField.Text = myNewName = "";
        InputNewNameField.Edited = OnFieldInputNewName;
        objectScreenMask = World.Create("GUI/ScreenMask", Object);
        objectScreenMask.LocalPosition = new(0, 0, 1);
        SetCallback(callback);
        World.Focus.Set(InputNewNameField);
    }

    /// <summary>Called when the window has closed.</summary>
    public void SetCallback(Action? callback) => this.callback = callback;

    public void OnFieldInputNewName()
    {
        myNewName = ClubNameRules.Clean(InputNewNameField.Text);
        if (InputNewNameField.Text.Trim().Length > myNewName.Length) InputNewNameField.Text = myNewName;
    }

    public void OnClick_OK()
    {
        if (isPushButton) return;
        isPushButton = true;
        var refusal = ClubNameRules.Refuse(myNewName);
        if (myNewName == myOldName) refusal ??= TextDataManager.Change("C_CREATECLUB_MESSAGE_WARNING_UNCHANGED");
        if (refusal is not null)
        {
            DialogManager.Instance.CallDefaultFailureDialog(refusal);
            isPushButton = false;
            return;
        }
        PopupManager.Instance.ShowMessage(
            MessagePopup.POPUP_TYPE.YES_NO, TextDataManager.Change("C_TITLE_CONFIRM_NAME_CHANGE"),
            TextDataManager.Change("C_MESSAGE_CONFIRM_NAME_CHANGE") + "\n" + myNewName, Rename, () => isPushButton = false);
    }

    public void OnClick_Cancel()
    {
        if (isPushButton) return;
        isPushButton = true;
        myNewName = "";
        CloseWindow();
    }

    public void CloseWindow()
    {
        EscapeHandler.Instance.RemoveIfContain(OnClick_Cancel);
        objectScreenMask?.Destroy();
        callback?.Invoke();
        WindowMotion.Leave(Object);
    }

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(OnClick_Cancel);

    private void Rename()
    {
        new MessageUseItemChangeName(OnRenamed, myItemId, myNewName, false).Send();
        isPushButton = false;
    }

    /// <summary>A failure is told by the standard dialog.</summary>
    private bool OnRenamed(Message message)
    {
        if (message is MessageUseItemChangeName { IsSuccess: true, UserData: { } club })
        {
            Renamed?.Invoke(club, myItemId);
            DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("C_CHANGE_NAME_OK"));
        }
        if (IsAlive) CloseWindow();
        return message.IsSuccess;
    }
}
