/*
 * Builds and opens the window that names a tournament's champion: the crest between two stars, the
 * club and the room below it, and one button. Show creates the dialog, lays out its tree, opens
 * the window and then runs the flash over that same tree at the window's size.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The champion of a tournament, with his crest.</summary>
public sealed class RtmWinnerDialog : GameWindow
{
    /// <summary>
    /// Inside is what both margins leave of the width; it bounds the two lines of text.
    /// </summary>
    private const float Width = 568, Height = 480, Inside = Width - 2 * WindowLayout.Margin, CrestSize = 184, StarX = 150;

    public static void Show(RtmTeam champion, string roomName, Action closed)
    {
        var dialog = new RtmWinnerDialog();
        var tree = WindowLayout.Create(
            dialog, Width, Height, "C_LIVE_CHAMPION", "",
            [LabelButton.InDialog("C_COMMON_BUTTON_OK", 158, dialog.Cancel, ButtonKind.Primary)],
            Piece.At(-StarX, 60, -1, Star()), Piece.At(StarX, 60, -1, Star()),
            Piece.At(0, 60, -1, new NamedPicture { Picture = champion.Crest, Size = CrestSize, Sign = "shield" }),
            Piece.At(0, -72, -1, TextLine.Centre(champion.Name, TextStyles.SubjectNameInWindow with { Colour = Theme.Accent }, Inside),
                new Abridged()),
            Piece.At(0, -116, -1, TextLine.Centre(roomName, TextStyles.BodyLarge with { Colour = Theme.Muted }, Inside), new Abridged()));
        // The window's result is dropped, so closed learns nothing of how the window was left.
        dialog.OpendWindow(_ => closed());
        RtmFlash.Over(tree, new(Width, Height));
    }

    private static Icon Star() => new() { Symbol = "star-filled", Size = new(44), Tint = Theme.Rarity(7) };
}
