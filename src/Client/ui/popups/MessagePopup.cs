/*
 * Shows a text with one button or two and runs the callback of the one that was pressed, closing
 * in either case. The content may itself carry the words for the buttons.
 */
using Zel.Engine;

namespace Zel;

/// <summary>Tells something, or asks for yes or no.</summary>
public sealed class MessagePopup : Popup
{
    public enum POPUP_TYPE
    {
        OK,
        YES_NO,
    }

    private readonly PopupFrame frame;
    private Action? myOKCallback, myNoCallback;

    public MessagePopup() => frame = new(this, OnClickOK, OnClickNO);

    public SceneObject Root => frame.Root;

    public void Open(POPUP_TYPE type, string title, string content, Action? callback = null, Action? cancelCallback = null)
    {
        var isQuestion = type == POPUP_TYPE.YES_NO;
        (myOKCallback, myNoCallback) = (callback, cancelCallback);
        // Must be set before frame.Show, which places the OK button according to whether the
        // cancel button is active.
        frame.CancelButton.Object.ActiveSelf = isQuestion;
        frame.CancelButton.textId = "C_COMMON_BUTTON_NO";
        frame.OkButton.textId = isQuestion ? "C_COMMON_BUTTON_YES" : "C_COMMON_BUTTON_OK";
        (content, var yes, var no) = TextCode.ReadAnswers(content);
        if (yes is not null) (frame.OkButton.Text, frame.CancelButton.Text) = (yes, no ?? TextDataManager.Change("C_COMMON_BUTTON_CANCEL"));
        frame.Show(title, content);
    }

    public void OnClickOK() => CloseAfter(myOKCallback);

    public void OnClickNO() => CloseAfter(myNoCallback);

    protected override void Leave()
    {
        // Escape answers no to a question, but counts as OK where that is the only button.
        if (frame.CancelButton.Object.ActiveSelf) OnClickNO();
        else OnClickOK();
    }
}
