/*
 * Fits the pieces of a frame to size_w and size_h, with the window's middle as origin. SetupWindow
 * runs once on creation and has to be called again after a field changes, as nothing watches them.
 * It places the edges first, because each corner takes its place from the two edges that meet
 * there.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// A frame of four edges and four corners around a background, laid out from a size. An edge's height is its length and its
/// width its thickness; missing pieces are left out.
/// </summary>
public sealed class CustomWindow : Component
{
    public float size_w, size_h;
    /// <summary>How much shorter than the window the edges are.</summary>
    public float subLine_w, subLine_h;
    /// <summary>How much smaller than the window the background is.</summary>
    public float subBG_w, subBG_h;

    public FlatRenderer? spriteBG;
    public FlatRenderer? spriteFrameT, spriteFrameB, spriteFrameL, spriteFrameR;
    public FlatRenderer? spriteFrameLT, spriteFrameLB, spriteFrameRT, spriteFrameRB;
    public Vector3 vecAlphaLT, vecAlphaLB, vecAlphaRT, vecAlphaRB;

    public void SetupWindow()
    {
        (size_w, size_h) = (MathF.Max(size_w, 0), MathF.Max(size_h, 0));
        var isShown = size_w > 0 && size_h > 0;
        FlatRenderer?[] all =
            [spriteBG, spriteFrameT, spriteFrameB, spriteFrameL, spriteFrameR, spriteFrameLT, spriteFrameLB, spriteFrameRT, spriteFrameRB];
        // Sets every piece both ways, so a window that had no area shows again once it has one.
        foreach (var sprite in all)
            if (sprite is not null)
                sprite.Enabled = isShown;
        if (!isShown) return;

        if (spriteBG is not null) spriteBG.Size = new(size_w - subBG_w, size_h - subBG_h);
        PlaceEdge(spriteFrameT, size_w - subLine_w, size_h, Vector3.UnitY);
        PlaceEdge(spriteFrameB, size_w - subLine_w, size_h, -Vector3.UnitY);
        PlaceEdge(spriteFrameL, size_h - subLine_h, size_w, -Vector3.UnitX);
        PlaceEdge(spriteFrameR, size_h - subLine_h, size_w, Vector3.UnitX);
        PlaceCorner(spriteFrameLT, spriteFrameL, spriteFrameT, 1, -1, vecAlphaLT);
        PlaceCorner(spriteFrameLB, spriteFrameL, spriteFrameB, 1, 1, vecAlphaLB);
        PlaceCorner(spriteFrameRT, spriteFrameR, spriteFrameT, -1, -1, vecAlphaRT);
        PlaceCorner(spriteFrameRB, spriteFrameR, spriteFrameB, -1, 1, vecAlphaRB);
    }

    protected override void OnCreate() => SetupWindow();

    /// <summary>
    /// Moves the edge along one axis only and keeps its other two coordinates. Its outer side ends
    /// on the window's border: with an extent of 200 and a thickness of 10, the middle lies at 95.
    /// </summary>
    private static void PlaceEdge(FlatRenderer? edge, float length, float extent, Vector3 side)
    {
        if (edge is null) return;
        edge.Size = edge.Size with { Y = length };
        var place = edge.Object.LocalPosition;
        edge.Object.LocalPosition = place * (Vector3.One - Vector3.Abs(side)) + side * (extent - edge.Size.X) / 2;
    }

    /// <summary>
    /// Starts the corner on the middle lines of its edges and lets it reach inward. With the left
    /// edge at -95, a corner 20 wide gets x -85 and covers -95 to -75. Without both edges it stays
    /// where it was.
    /// </summary>
    private static void PlaceCorner(
        FlatRenderer? corner, FlatRenderer? beside, FlatRenderer? above, int inwardX, int inwardY, Vector3 offset)
    {
        if (corner is null || beside is null || above is null) return;
        var (x, y) = (beside.Object.LocalPosition, above.Object.LocalPosition.Y);
        corner.Object.LocalPosition = new Vector3(x.X + inwardX * corner.Size.X / 2, y + inwardY * corner.Size.Y / 2, x.Z) + offset;
    }
}
