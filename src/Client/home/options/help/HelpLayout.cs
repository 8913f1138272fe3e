/*
 * Builds the help window and the credits window from fixed measures, counted from the middle of
 * the window. Each method first creates the view with its lists and labels, then hands it to
 * WindowLayout.Create together with the pieces inside it. The views fill those lists later, when
 * they open. List wraps a generator in a ScrollList for both.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The two windows for reading.</summary>
internal static class HelpLayout
{
    private const float Height = 600, Top = Height / 2, Bottom = WindowLayout.FootHeight - Top;

    public static OP_HelpView CreateHelp()
    {
        // The page ends as far to the right of the middle as Left lies to the left of it: PageLeft
        // + PageWidth = -Left.
        const float Width = 920, MenuWidth = 268, PageWidth = 560, Left = WindowLayout.Margin - Width / 2, PageLeft = -Left - PageWidth;
        const float ListTop = Top - WindowLayout.HeadHeight - 6, MenuLeft = Left - Theme.RowPadding - OP_HelpMenuListGenerator.LineRoom;
        var window = new OP_HelpView { HelpMenuList = new(), HelpList = new(), Heading = TextLine.Left("", TextStyles.Heading, PageWidth) };

        // The page comes first, so that the keys for whole pages scroll it and not the topics.
        WindowLayout.Create(window, Width, Height, "C_OPTION_BUTTON_LABEL_HELP", "", [WindowLayout.Close(window)],
            Piece.At(PageLeft, Top - 48, -1, window.Heading),
            List(window.HelpList, PageLeft, PageWidth, ListTop, Bottom),
            List(window.HelpMenuList, MenuLeft, MenuWidth, ListTop, 28 - Top, window.ClickMenuPanel));
        return window;
    }

    public static OP_CreditView CreateCredits()
    {
        const float Width = 720, Left = WindowLayout.Margin - Width / 2;
        var window = new OP_CreditView { CreditList = new(), labelMasterDataVersion = TextLine.Left("", TextStyles.Label, 300) };
        WindowLayout.Create(window, Width, Height, "", "", [WindowLayout.Close(window)],
            Piece.Place(0, Top - 66, Logo.Create(72), -1),
            List(window.CreditList, Left, -2 * Left, Top - 124, Bottom),
            Piece.At(Left, 54 - Top, -1, window.labelMasterDataVersion));
        return window;
    }

    /// <summary>
    /// Takes edges, while the piece is placed by its middle: a top of 176 and a bottom of -224 give
    /// y = -24 and a height of 400. The top must be the larger number, or the height turns
    /// negative.
    /// </summary>
    private static SceneObject List(ListGenerator rows, float left, float width, float top, float bottom, Action? picked = null) =>
        Piece.At(left + width / 2, (top + bottom) / 2, -1,
            new ScrollList { ViewSize = new(width, top - bottom), RowSpacing = 0, ValueChanged = picked }, rows);
}
