/*
 * Lays out the interface's drawings on one stage, with a column for each face state and a row for
 * each kind of button. Build returns the objects as one flat list, and At wraps each drawing in an
 * object of its own. A smaller z stands nearer the viewer: the background lies at 100, the panel
 * at 50, faces at 0 and the icons on them at -1 or -2.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Every drawing of the kit in every state, to be looked at side by side.</summary>
public static class LookGallery
{
    /// <summary>
    /// The order gives the columns, from x = -80 for Normal to 440 for Focused. The tab row also
    /// marks column 0 as selected.
    /// </summary>
    private static readonly FaceState[] states =
        [FaceState.Normal, FaceState.Hovered, FaceState.Hovered | FaceState.Pressed, FaceState.Disabled, FaceState.Focused];

    /// <summary>
    /// Positions are worked out from indices, so a new enum value or icon name gets its place by
    /// itself. Icon names wrap after 22: the one with index 22 returns to x = -170, one line lower
    /// at y = -156.
    /// </summary>
    [Level("Look", IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
    [
        InterfaceCamera.Create(),
        At(0, 0, 100, new PageBackground()),
        At(-305, 92, 50, new Panel { Size = new(300, 392) }),
        .. Enum.GetValues<ButtonKind>().SelectMany((kind, row) => states.Select((state, column) =>
            At(-80 + column * 130, 260 - row * 64, 0, new ButtonFace { Size = new(116, 48), Kind = kind, State = state }))),
        .. states.Select((state, column) => At(-80 + column * 130, 70, 0, new TabFace { Size = new(116, 44), State = state | (column == 0 ? FaceState.Selected : 0) })),
        .. states.Select((state, column) => At(-80 + column * 130, 12, 0, new InputFace { Size = new(116, 46), State = state })),
        .. Enum.GetValues<IconButtonKind>().SelectMany((kind, row) => states.SelectMany((state, column) =>
        {
            // Kept in a variable because the icon takes its tint from this face's kind and state.
            var face = new IconButtonFace { Size = new(40), Kind = kind, State = state };
            return (SceneObject[])
            [
                At(-420 + column * 52, 250 - row * 52, 0, face),
                At(-420 + column * 52, 250 - row * 52, -1, new Icon { Symbol = "plus", Size = new(22), Tint = face.IconColour }),
            ];
        })),
        .. Enumerable.Range(1, 7).Select(rarity => At(-440, 100 - rarity * 26, 0, new Stars { Rarity = rarity, Pivot = new(0, .5f) })),
        .. Enumerable.Range(0, 5).Select(i => At(250, -50 - i * 14, 0, new MeterFace { Size = new(300, 4 + i), Value = .2f + i * .17f, Bonus = i * .06f })),
        At(100, -260, 0, new RowFace { Size = new(400, 68) }),
        At(-330, -240, 0, new WindowFace { Size = new(260, 120) }),
        At(-390, -240, -1, new Plate { Size = new(76, 64) }),
        At(-390, -240, -2, new Icon { Symbol = "help-circle", Size = new(44), Tint = Theme.OnAccent }),
        At(-280, -240, -2, new BusyMark()),
        .. IconSet.Names.Order(StringComparer.Ordinal).Select((name, i) => At(-170 + i % 22 * 28, -130 - i / 22 * 26, 0, new Icon { Symbol = name, Size = new(22), Tint = Theme.Muted })),
    ];

    private static SceneObject At(float x, float y, float z, Drawing drawing) => new(drawing.GetType().Name) { LocalPosition = new(x, y, z), Components = { drawing } };
}
