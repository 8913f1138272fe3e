/*
 * Lays out the row of small buttons at the foot of the right column. Create makes only an empty
 * holder with its TopButtons component; that component later calls CreateRow with the ways to
 * show, and CreateRow puts one button per way on a panel, sharing its width evenly.
 */
using Zel.Engine;
using static Zel.Home.TopPiece;

namespace Zel.Home;

internal static class TopButtonsLayout
{
    private const float Width = CupPanelLayout.Width, Height = 66, Y = CupPanelLayout.ColumnHeight - Height;

    private static readonly TextStyle caption = TextStyles.Menu with { Colour = Theme.Text };

    public static SceneObject Create() => new("Buttons")
    {
        Components = { new TopButtons(), new Entrance { Delay = .1f } },
    };

    /// <summary>The panel and its buttons; without a night cup it moves up into that one's place.</summary>
    public static SceneObject CreateRow(IReadOnlyList<TopButtons.Way> ways, bool hasNightCup)
    {
        // Leaves 4 units free at each end. With nine ways the pitch is (458 - 8) / 9 = 50, so the
        // centres run from 4 + 25 = 29 to 4 + 425 = 429.
        var pitch = (Width - 8) / ways.Count;
        return new("Row")
        {
            LocalPosition = new(0, hasNightCup ? -Y : -CupPanelLayout.Height - Theme.PanelGap, 0),
            Children =
            {
                At(Width / 2, Height / 2, new Panel { Size = new(Width, Height) }),
                ways.Select((way, place) => Create(way.Sign, way.Text, way.Click, 4 + (place + .5f) * pitch, pitch)),
            },
        };
    }

    /// <summary>
    /// The touch area is 2 narrower than the pitch, which keeps neighbours apart.
    /// </summary>
    private static SceneObject Create(string sign, string text, Action click, float x, float width) => new(text)
    {
        LocalPosition = new(x, -Height / 2, 0),
        Components =
        {
            new IconButtonFace { Kind = IconButtonKind.InRow },
            new LabelButton { Size = new(width - 2, Height - 10), Clicked = click },
        },
        Children =
        {
            new SceneObject("Words")
            {
                Children =
                {
                    At(0, -9, new Icon { Symbol = sign, Size = new(24) }),
                    At(0, 16, new TextDrawing { Style = caption, Text = TextDataManager.Change(text) }),
                },
            },
        },
    };
}
