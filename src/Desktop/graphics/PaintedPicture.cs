using System.Numerics;
using SkiaSharp;

namespace Zel.Desktop;

/// <summary>A drawing as pixels on a sheet.</summary>
internal sealed class PaintedPicture
{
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
    public Vector4 Uv => new Vector4(X, Y, X + Area.Width, Y + Area.Height) / new Vector4(Sheet.Width, Sheet.Height, Sheet.Width, Sheet.Height);

    /// <summary>Its left, lower, right and upper edge as shares of the drawing's size.</summary>
    public Vector4 PartOf(Vector2 size)
    {
        var pixels = size * Scale;
        return new(Area.Left / pixels.X, 1 - Area.Bottom / pixels.Y, Area.Right / pixels.X, 1 - Area.Top / pixels.Y);
    }

    public int SeenIn { get; set; }

    public bool IsGone { get; set; }
}
