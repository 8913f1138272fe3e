using QRCoder;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A text as a square of dots that telephones read.</summary>
public sealed class QrCode : Drawing
{
    private readonly QRCodeData dots;

    public QrCode(string text)
    {
        using var generator = new QRCodeGenerator();
        dots = generator.CreateQrCode(text, QRCodeGenerator.ECCLevel.Q);
    }

    public override void Paint(SKCanvas canvas)
    {
        // The matrix brings the white margin that readers need.
        var matrix = dots.ModuleMatrix;
        using var white = Slant.Paint(Colour.White);
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.PanelRadius, Theme.PanelRadius, white);
        canvas.Scale(Size.X / matrix.Count, Size.Y / matrix.Count);
        using var black = new SKPaint { Color = SKColors.Black };
        for (var y = 0; y < matrix.Count; y++)
            for (var x = 0; x < matrix.Count; x++)
                if (matrix[y][x])
                    canvas.DrawRect(x, y, 1, 1, black);
    }
}
