using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The white shapes that effects are made of. They cover less than they shine, so where they overlap they burn white.</summary>
internal static class Glow
{
    private const float Cover = .74f;

    /// <summary>Even along its length, soft across it.</summary>
    public static Texture Beam { get; } = Paint("beam", 32, p => Soft(p.Y, .55f) * (1 - p.Y * p.Y));

    /// <summary>Swells from nothing at its tail, and ends in a point.</summary>
    public static Texture Needle { get; } = Paint("needle", 64, p =>
    {
        var swell = MathF.Min((p.X + 1) / 1.5f, (1 - p.X) / .5f);
        return Soft(p.Y, .03f + .5f * swell) * MathF.Min(1, swell * 2.5f) * 1.3f;
    });

    public static Texture Spot { get; } = Paint("spot", 32, p => Soft(p.Length(), .55f) * MathF.Max(0, 1 - p.Length()) * 2.2f);

    public static Texture Star { get; } = Paint("star", 64, p =>
        (Soft(p.Length(), .24f) + Soft(p.X, .07f) + Soft(p.Y, .07f)) * MathF.Max(0, 1 - p.Length()) * 1.5f);

    /// <summary>A sharp rim that glows inwards.</summary>
    public static Texture Ring { get; } = Paint("ring", 128, p =>
        Soft(p.Length() - .9f, .04f) + (p.Length() < .9f ? .4f * Soft(p.Length() - .9f, .2f) : 0));

    /// <summary>Three blades that chase each other round a thin circle.</summary>
    public static Texture Whirl { get; } = Paint("whirl", 128, p =>
    {
        var blade = (MathF.Atan2(p.Y, p.X) / MathF.Tau + .5f) * 3 % 1;
        return Soft(p.Length() - .82f, .015f + .075f * blade) * MathF.Min(1, blade * 1.8f) * MathF.Min(1, (1 - blade) * 24) * 1.3f
            + Soft(p.Length() - .6f, .025f) * .8f + Soft(p.Length(), .5f) * .22f;
    });

    public static Material Of(Texture shape) =>
        new("effect") { Texture = shape, Shader = Shader.Unlit, IsTransparent = true, Queue = StadiumModel.EffectQueue };

    private static float Soft(float away, float width) => MathF.Exp(-away * away / (width * width));

    /// <param name="light">how bright it is at a place, each way from -1 to 1</param>
    private static Texture Paint(string name, int side, Func<Vector2, float> light)
    {
        var info = new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
        return Texture.From(name, info, () =>
        {
            var picture = new SKBitmap(info);
            var pixels = picture.GetPixelSpan();
            for (var i = 0; i < side * side; i++)
            {
                var value = Math.Clamp(light(new Vector2(i % side, i / side) * 2 / (side - 1) - Vector2.One), 0, 1) * byte.MaxValue;
                pixels.Slice(i * 4, 3).Fill((byte)value);
                pixels[i * 4 + 3] = (byte)(value * Cover);
            }
            return picture;
        });
    }
}
