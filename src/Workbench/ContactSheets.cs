using SkiaSharp;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Lays the pictures of a folder side by side with their names, so that all can be looked over in a minute.</summary>
internal static class ContactSheets
{
    public const int Width = 480;

    private const int Columns = 4, Rows = 4, Height = 320, Caption = 26, Gap = 8;

    /// <summary>The sheets lie beside the folder, and are named after it.</summary>
    public static void Make(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var old in Directory.GetFiles(Path.GetDirectoryName(folder)!, $"{Path.GetFileName(folder)}-sheet-*.png")) File.Delete(old);
        var sheets = Directory.GetFiles(folder, "*.png").Order(StringComparer.OrdinalIgnoreCase).Chunk(Columns * Rows);
        Parallel.ForEach(sheets.Index(), sheet => Draw([.. sheet.Item.Select(Read)], Height, $"{folder}-sheet-{sheet.Index + 1:00}.png"));
    }

    /// <param name="pictures">all of one shape; each is made when its turn comes, and given back afterwards</param>
    public static void Draw(IReadOnlyList<(string Caption, Func<SKImage> Make)> pictures, int height, string target)
    {
        var rows = (pictures.Count + Columns - 1) / Columns;
        using var sheet = new SKBitmap(Columns * (Width + Gap) + Gap, rows * (height + Caption + Gap) + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.Black);
        foreach (var (number, (caption, make)) in pictures.Index())
        {
            var (x, y) = (Gap + number % Columns * (Width + Gap), Gap + number / Columns * (height + Caption + Gap));
            using var picture = make();
            var place = SKRect.Create(x, y + Caption, Width, Width * picture.Height / picture.Width);
            canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            // The fonts are shared by all sheets.
            lock (typeof(ContactSheets)) new TextLayout(caption, new TextStyle(), new(Width, Caption), 1).Paint(canvas, new(x, y));
        }
        using var stream = File.Create(target);
        using var pixels = sheet.PeekPixels();
        pixels.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2));
    }

    private static (string, Func<SKImage>) Read(string file) =>
        (Path.GetFileNameWithoutExtension(file), () => SKImage.FromEncodedData(file));
}
