using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>A rectangle of the window in pixels, y up.</summary>
internal readonly record struct PixelArea(int Left, int Low, int Right, int High)
{
    /// <summary>Soft edges and widened lines reach a little further than their corners.</summary>
    private const int Margin = 3;

    private const float Thin = 1e-3f;

    public bool IsEmpty => Left >= Right || Low >= High;

    public int Width => Math.Max(Right - Left, 0);

    public int Height => Math.Max(High - Low, 0);

    public static PixelArea Of(Screen screen) => new(0, 0, screen.Width, screen.Height);

    public static PixelArea Of((int X, int Y, int Width, int Height) pixels) =>
        new(pixels.X, pixels.Y, pixels.X + pixels.Width, pixels.Y + pixels.Height);

    /// <summary>The part of a camera's picture that lies between some points of clip space.</summary>
    public static PixelArea Between(ReadOnlySpan<Vector4> points, (int X, int Y, int Width, int Height) pixels)
    {
        var picture = Of(pixels);
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var point in points)
        {
            // What reaches behind the camera may show anywhere.
            if (point.W <= 0) return picture;
            var place = new Vector2(point.X, point.Y) / point.W;
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }
        var (corner, half) = (new Vector2(pixels.X, pixels.Y), new Vector2(pixels.Width, pixels.Height) / 2);
        low = corner + (Vector2.Max(low, -Vector2.One) + Vector2.One) * half;
        high = corner + (Vector2.Min(high, Vector2.One) + Vector2.One) * half;
        // Seen from its edge, as the shadows of figures on a page are, a surface shows nothing.
        if (Vector2.Min(high - low, new(Thin)) != new Vector2(Thin)) return default;
        return picture.Within(new((int)low.X - Margin, (int)low.Y - Margin, (int)high.X + Margin, (int)high.Y + Margin));
    }

    public PixelArea Within(PixelArea other) =>
        new(Math.Max(Left, other.Left), Math.Max(Low, other.Low), Math.Min(Right, other.Right), Math.Min(High, other.High));

    public PixelArea With(PixelArea other) => IsEmpty ? other : other.IsEmpty ? this
        : new(Math.Min(Left, other.Left), Math.Min(Low, other.Low), Math.Max(Right, other.Right), Math.Max(High, other.High));
}
