/*
 * Lays out the window for choosing an emblem. The strip is made first, because the window, the
 * arrows and the clear area around it all refer to each other through it; the window fills it on
 * opening.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>The strip of emblems between its arrows, and the name under the middle one.</summary>
public static class TP_ChangeEmblemLayout
{
    private const float Width = 800, Height = 400, StripWidth = 580, StripHeight = 150, StripY = 40, NameY = -60;
    /// <summary>
    /// Brings the outer edge of each arrow to the window's margin; the left one uses the same
    /// distance negated.
    /// </summary>
    private const float ArrowX = Width / 2 - WindowLayout.Margin - StripArrows.Side / 2;

    public static TP_ChangeEmblemView Create()
    {
        var area = At(0, StripY, -1, new Fill { Size = new(StripWidth, StripHeight), Tint = Colour.Clear });
        var strip = new CoverFlowList
        {
            m_fItemWidth = 120, m_fSmallRate = .68f, m_nDispLevel = 2, m_objArea = area, m_bExceptUpdatePos = true,
        };
        var window = new TP_ChangeEmblemView { emblemList = strip, emblemName = TextLine.Centre("", TextStyles.Heading, StripWidth) };
        // Place is a function because the strip is still empty here; the arrows can ask for its
        // current index and length later.
        var arrows = new StripArrows(strip.Step) { Place = () => (strip.SelectIndex, strip.Length) };
        WindowLayout.Create(window, Width, Height, "C_TOP_TITLE_EMBLEM", "", WindowLayout.CancelAndOk(window, window.OnClickButtonOK),
            area, At(0, StripY, -2, strip), At(0, NameY, -1, window.emblemName),
            At(-ArrowX, StripY, -1, arrows.Left, arrows), At(ArrowX, StripY, -1, arrows.Right));
        return window;
    }
}
