/*
 * Builds two panels, one with a busy mark and one with a sign and text, under a parent that
 * carries Tips. Both begin inactive, and Tips turns one of them on when it starts.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>A panel for the lower edge of waiting screens.</summary>
internal static class TipsLayout
{
    /// <summary>
    /// SignX and TextX count from the panel's middle: 56 and 104 from its left edge become 56 - 310
    /// = -254 and 104 - 310 = -206.
    /// </summary>
    private const float Width = 620, Height = 116, Bottom = 48, SignX = 56 - Width / 2, TextX = 104 - Width / 2;

    /// <param name="delay">A wait that is over sooner shows nothing: half a tip is worse than none.</param>
    public static SceneObject Create(float delay)
    {
        // The pivot is the left edge, so the text runs from TextX to the right edge: 310 + 206 =
        // 516, less the padding.
        var text = new Label
        {
            Style = TextStyles.BodyLarge, textWidth = Width / 2 - TextX - Theme.PanelPadding, textHeight = Height - 2 * Theme.RowPadding,
            Pivot = new(0, .5f), VerticalAlign = VerticalAlign.Middle,
        };
        var plain = new SceneObject("Plain")
        {
            ActiveSelf = false,
            Components = { new Panel { Size = new(104, 72) } },
            Children = { At(0, 0, -1, new BusyMark()) },
        };
        var tip = new SceneObject("Tip")
        {
            ActiveSelf = false,
            Components = { new Panel { Size = new(Width, Height) } },
            Children =
            {
                At(SignX, 0, -1, new Plate { Size = new(52, 44) }),
                At(SignX, 0, -2, new Icon { Symbol = "ball-football", Size = new(28), Tint = Theme.OnAccent }),
                At(TextX, 0, -1, text),
            },
        };
        // The panel is placed by its middle: 48 + 58 = 106 leaves 48 free beneath it.
        var tips = At(0, Bottom + Height / 2, new Tips { planeWindow = plain, tipsWindow = tip, tipsText = text }, new LateShow(delay));
        tips.Children.Add(plain);
        tips.Children.Add(tip);
        return Corner(0, -1, tips);
    }

    [Level("Tips", IsStage = true)]
    private static IEnumerable<SceneObject> BuildStage() => GalleryPage.Create("Tips", Create(delay: 0));
}
