using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>For development: tells what went wrong in a room, and lets one go to the title or drop the room.</summary>
public sealed class RtmDebugErrorDialog : GameWindow
{
    private const float Width = 568, Height = 280;

    /// <param name="listener">Hears true for the title.</param>
    public static void Show(string text, Action<bool> listener)
    {
        var dialog = new RtmDebugErrorDialog();
        LabelButton[] buttons =
        [
            LabelButton.InDialog("C_LIVE_DEBUG_DELETE", 200, dialog.Cancel),
            LabelButton.InDialog("C_LIVE_DEBUG_TO_TITLE", 200, () => dialog.CloseWindow(1), ButtonKind.Primary),
        ];
        var mText = new Label { Style = TextStyles.Message, Text = text, textWidth = Width - 2 * WindowLayout.Margin, textHeight = 104 };
        WindowLayout.Create(dialog, Width, Height, "C_LIVE_DEBUG_TITLE", "", buttons, Piece.At(0, 8, -1, mText));
        dialog.OpendWindow(result => listener(result == 1));
    }
}
