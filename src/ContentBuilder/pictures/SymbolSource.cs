using SkiaSharp;

namespace Zel.ContentBuilder;

/// <summary>The picture of a thing: its symbol on a plate, whose colour tells apart things that share a symbol.</summary>
/// <param name="IsOutline">the symbol has no colours of its own</param>
internal sealed record SymbolSource(string Path, string Name, string Colour, bool IsOutline, int Size) : DrawnSource(Path, Name)
{
    private const float Radius = .2f, Edge = .025f;

    public override byte[] Make()
    {
        var colour = SKColor.Parse(Colour);
        using var canvas = new Canvas(Size);
        var plate = new SKRoundRect(SKRect.Create(Edge, Edge, 1 - 2 * Edge, 1 - 2 * Edge), Radius);
        using var fill = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(.5f, .35f), .75f, [Mix(colour, .50f), Mix(colour, .16f)], SKShaderTileMode.Clamp)
        };
        canvas.Skia.DrawRoundRect(plate, fill);
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = Edge, Color = Mix(colour, .85f) };
        canvas.Skia.DrawRoundRect(plate, line);
        canvas.DrawSymbol(Path, .16f, .16f, .68f, IsOutline ? Mix(colour, 1, SKColors.White) : null);
        return canvas.ToFile();
    }

    /// <summary>The colour of the game's dark surfaces, moved towards another one.</summary>
    private static SKColor Mix(SKColor colour, float share, SKColor? towards = null)
    {
        var dark = towards ?? new SKColor(0x15, 0x29, 0x2D);
        byte Part(byte from, byte to) => (byte)(from + (to - from) * share);
        return new(Part(dark.Red, colour.Red), Part(dark.Green, colour.Green), Part(dark.Blue, colour.Blue));
    }
}
