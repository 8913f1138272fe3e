using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// A driver compiles a shader anew for each kind of texture and blending that it first meets it with, which takes several frames'
/// time. These are the kinds that turn up in the middle of a screen, to be met when the program starts.
/// </summary>
internal static class Rehearsal
{
    /// <summary>A triangle without area: drawing it leaves no trace.</summary>
    public static Mesh Nothing { get; } = new("nothing", [default], [0, 0, 0], [new("", 0, 3)]);

    /// <summary>What a footballer is made of: skin and cloth, hair, and his number.</summary>
    public static Material[] OfFigures =>
    [
        new("solid") { Texture = Sample(SKAlphaType.Opaque) },
        new("cut out") { Texture = Sample(SKAlphaType.Premul) },
        new("clear") { Texture = Sample(SKAlphaType.Premul), IsTransparent = true },
    ];

    public static Material OfEffects => new("glow") { Texture = Sample(SKAlphaType.Premul), Shader = Shader.Unlit, IsTransparent = true };

    /// <summary>Sides that are powers of two make a kind of their own.</summary>
    public static Texture[] Pictures => [Sample(SKAlphaType.Premul), Sample(SKAlphaType.Premul, side: 6)];

    private static Texture Sample(SKAlphaType alpha, int side = 4) => Texture.From("sample", new(side, side, SKColorType.Rgba8888, alpha));
}
