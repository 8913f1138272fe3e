using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Light that lies over a piece for a moment, as it appears.</summary>
internal static class RtmFlash
{
    public const float Time = .3f;

    public static void Over(SceneObject piece, Vector2 size, bool isSlanted = false) => piece.Children.Add(Piece.At(
        0, 0, -20,
        new Plate { Size = size, IsSlanted = isSlanted, Tint = Theme.Text with { A = .55f } },
        new TweenHelper { mMethod = TweenHelper.Method.AlphaTo, mElements = [new("alpha", 0)], mDuration = Time }));
}
