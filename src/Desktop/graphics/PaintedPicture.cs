using System.Numerics;
using SkiaSharp;

namespace Zel.Desktop;

/// <summary>A drawing as pixels on a sheet.</summary>
internal sealed class PaintedPicture
{
    /// <summary>
    /// Clear pixels all round. Half a one is shown, so that stretched pictures end softly. The others keep neighbours away: where edges are
    /// smoothed, a pixel that is hardly touched is read almost half a pixel further out.
    /// </summary>
    public const int Rim = 2;

    private const float Inset = Rim - .5f;

    public required Sheet Sheet { get; init; }

    /// <summary>Where it lies on the sheet.</summary>
    public required int X { get; init; }
    public required int Y { get; init; }

    /// <summary>Its pixels as seen from the upper left corner of the drawing, y down.</summary>
    public required SKRectI Area { get; init; }

    /// <summary>Pixels for each unit of the drawing.</summary>
    public required Vector2 Scale { get; init; }

    /// <summary>Other drawings may show it too.</summary>
    public required bool IsShared { get; init; }

    /// <summary>Its left, upper, right and lower edge on the sheet, as shares.</summary>
    public Vector4 Uv =>
        new Vector4(X + Inset, Y + Inset, X + Area.Width - Inset, Y + Area.Height - Inset)
            / new Vector4(Sheet.Width, Sheet.Height, Sheet.Width, Sheet.Height);

    /// <summary>Its left, lower, right and upper edge as shares of the drawing's size.</summary>
    public Vector4 PartOf(Vector2 size)
    {
        var pixels = size * Scale;
        return new((Area.Left + Inset) / pixels.X, 1 - (Area.Bottom - Inset) / pixels.Y,
            (Area.Right - Inset) / pixels.X, 1 - (Area.Top + Inset) / pixels.Y);
    }

    public int SeenAt { get; set; }

    public bool IsGone { get; set; }
}
