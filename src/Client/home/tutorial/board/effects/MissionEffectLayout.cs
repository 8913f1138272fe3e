/*
 * Builds the object trees that the effects of the mission board animate. Each tree carries one
 * effect component whose properties refer to the very pieces that hang below it, so the effect
 * moves them without searching. The pieces start hidden, and an effect brings them in, for example
 * with MissionEffect.Slide. The full-screen mask is the exception: it starts active but clear.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Home.OverlayLayout;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>The effects of the board of missions.</summary>
internal static class MissionEffectLayout
{
    /// <summary>
    /// Caption takes its height from this and CreateClear the places of its lines, so the lines
    /// stay on the band's edges, at 85 and -85.
    /// </summary>
    private const float BandHeight = 170;

    /// <summary>
    /// Signs for x and y. Their order sets the order of the fragments, and so their angles.
    /// </summary>
    private static readonly Vector2[] corners = [new(-1, 1), new(-1, -1), new(1, 1), new(1, -1)];

    public static Picture Ball(float size) => new() { Texture = Pictures.Load(new("Tutorial2/ball")), Size = new(size) };

    public static SceneObject CreatePanelBreak()
    {
        // Made into an array first, because the effect and the tree must hold the same fragments;
        // a lazy query would build them twice.
        var parts = corners.Select(Fragment).ToArray();
        return new("Panel break")
        {
            Components = { new T2_PanelBreak { Parts = [.. parts.Select(part => part.Get<Burst>()!)] } }, Children = { parts },
        };

        // Each fragment starts in the middle of its quarter of the panel, at 50 and 40 from the
        // centre, turned by 25, 95, 165 or 235 degrees.
        static SceneObject Fragment(Vector2 corner, int number) => new("Fragment")
        {
            ActiveSelf = false,
            LocalPosition = new(corner * MissionPanels.PanelSize / 4, 0),
            LocalAngles = new(0, 0, 25 + 70 * number),
            Components = { new Burst { Points = 3, Notch = .55f, Size = MissionPanels.PanelSize * .6f, Tint = Theme.Control } },
        };
    }

    public static SceneObject CreateClear()
    {
        var effect = new T2_MissionClear
        {
            Img_MissionClear = Caption("C_TUTORIAL2_LABEL_CLEAR", y: 0, shift: 50),
            Img_Ball = At(0, 0, -6, Ball(120)),
            Img_Line_High = Line(BandHeight / 2),
            Img_Line_Low = Line(-BandHeight / 2),
            Img_Star = Stars(new(-390, 88, 84), new(400, -88, 60), new(-322, 122, 36)),
        };
        return Create(effect, effect.Img_MissionClear, effect.Img_Ball, effect.Img_Line_High, effect.Img_Line_Low, effect.Img_Star);

        static SceneObject Line(float y) => At(0, y, -5, new Plate { Size = new(880, 8) });
    }

    public static SceneObject CreateComplete()
    {
        var effect = new T2_MissionComplete
        {
            Img_MissionComplete = Caption("C_TUTORIAL2_LABEL_COMPLETE", y: -70, shift: 0),
            Img_Ball = At(0, 110, -6, Ball(220)),
            Img_Star = Stars(new(-160, 60, 72), new(160, 60, 72), new(-410, -156, 60), new(410, 16, 60)),
            Img_Mask = Cover(Colour.Clear),
        };
        var tree = Create(effect, effect.Img_MissionComplete, effect.Img_Ball, effect.Img_Star);
        // Added apart from the pieces, so that it isn't hidden with them. At depth 0 it lies
        // behind the caption, ball and stars.
        tree.Children.Add(At(0, 0, effect.Img_Mask));
        return tree;
    }

    private static SceneObject Create(MissionEffect effect, params SceneObject[] pieces) =>
        new(effect.GetType().Name) { Components = { effect }, Children = { pieces.Select(Hidden) } };

    /// <summary>
    /// A shift moves the text right and narrows it by twice as much, so its right limit stays: 0
    /// gives -390 to 390, and 50 gives -290 to 390.
    /// </summary>
    private static SceneObject Caption(string text, float y, float shift) => new("Caption")
    {
        LocalPosition = new(0, y, -3),
        Components = { new Plate { Size = new(860, BandHeight), Tint = Theme.Well } },
        Children = { At(shift, 0, -1, TextLine.Centre(TextDataManager.Change(text), TextStyles.NewFootballer, 780 - 2 * shift)) },
    };

    /// <param name="stars">Place and size of each.</param>
    private static SceneObject Stars(params Vector3[] stars) => new("Stars")
    {
        LocalPosition = new(0, 0, -7),
        Children =
        {
            stars.Select(star => At(star.X, star.Y, new Icon { Symbol = "star-filled", Size = new(star.Z), Tint = Theme.Accent })),
        },
    };
}
