/*
 * Puts the change window together: both halves are placed at its centre, since each moves its own
 * pieces to its side, with an arrow between them and buttons that call the window's handlers.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Club;

internal static class MemberChangeWindowLayout
{
    public const float Width = 920, Height = 504;

    public static SceneObject Create(MemberChangeWindow window) => WindowLayout.Create(
        window, Width, Height, "", "",
        [
            LabelButton.InDialog("C_TEAM_BUTTON_CANCEL", 140, window.Cancel),
            LabelButton.InDialog("C_COMMON_BUTTON_OK", 160, window.OnClickOKButton, ButtonKind.Primary),
        ],
        At(0, 0, -1, window.Leaving), At(0, 0, -1, window.Coming),
        At(0, 186, -1, new Icon { Symbol = "arrow-left", Size = new(36), Tint = Theme.Accent }));
}
