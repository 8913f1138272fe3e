using SkiaSharp;

namespace Zel.Workbench;

/// <summary>Tells a screen from an empty page or a lone busy mark: between the bars there are edges in many places.</summary>
public static class PictureContent
{
    private const int Cells = 24, FewestCells = 12, Contrast = 24;

    /// <summary>The share of the height that the bars take, above and below.</summary>
    private const float Bar = .14f;

    /// <param name="picture">with four bytes a pixel</param>
    public static bool IsIn(SKBitmap picture)
    {
        const int Pixel = 4, Green = 1, Apart = 2 * Pixel;
        var (top, height) = ((int)(picture.Height * Bar), (int)(picture.Height * (1 - 2 * Bar)));
        var cells = new HashSet<(int, int)>();
        for (var y = 0; y < height && cells.Count < FewestCells; y += 2)
        {
            var row = picture.GetPixelSpan().Slice((top + y) * picture.RowBytes, picture.Width * Pixel);
            for (var x = Green + Apart; x < row.Length; x += Pixel)
                if (Math.Abs(row[x] - row[x - Apart]) > Contrast)
                    cells.Add((x * Cells / row.Length, y * Cells / height));
        }
        return cells.Count >= FewestCells;
    }
}
