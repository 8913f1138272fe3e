/*
 * Builds a window of fixed size around a text field that the caller supplies, passing cancel, ok
 * and the placed field on to WindowLayout.Create.
 */
using Zel.Engine;

namespace Zel;

/// <summary>A small window that asks for one line.</summary>
internal static class InputWindowLayout
{
    private const float Width = 480, Height = 256, FieldY = 18, ButtonWidth = 158;

    /// <summary>
    /// Derived from the window's width, which leaves one margin free on either side.
    /// </summary>
    public const float FieldWidth = Width - 2 * WindowLayout.Margin;

    public static SceneObject Create(GameWindow window, TextField field, string titleId, Action cancel, Action ok,
        string okId = "C_COMMON_BUTTON_OK") =>
        WindowLayout.Create(window, Width, Height, titleId, "",
            [
                LabelButton.InDialog("C_COMMON_BUTTON_CANCEL", ButtonWidth, cancel),
                LabelButton.InDialog(okId, ButtonWidth, ok, ButtonKind.Primary),
            ],
            Piece.At(0, FieldY, -1, field));
}
