using SkiaSharp;

namespace Zel.ContentBuilder;

/// <summary>The picture of a thing: its symbol on a plate, whose colour tells apart things that share a symbol.</summary>
/// <param name="Colour">the plate's, and behind it the symbol's if that is another; empty for a white symbol without a plate, which the
/// game paints onto the chest of a shirt</param>
/// <param name="IsOutline">the symbol has no colours of its own</param>
internal sealed record SymbolSource(string Path, string Name, string Colour, bool IsOutline, int Size) : DrawnSource(Path, Name)
{
    private const float Radius = .2f, Edge = .025f;

    public override byte[] Make()
    {
        using var canvas = new Canvas(Size);
        if (Colour.Length == 0) canvas.DrawSymbol(Path, .24f, .33f, .5f, SKColors.White);
        else
        {
            SKColor[] colours = [.. Colour.Split(' ').Select(SKColor.Parse)];
            DrawPlate(canvas, colours[0]);
            canvas.DrawSymbol(Path, .16f, .16f, .68f, IsOutline || colours.Length > 1 ? colours[^1] : null, isDye: !IsOutline);
        }

        return canvas.ToFile();
    }

    private static void DrawPlate(Canvas canvas, SKColor colour)
    {
        var plate = new SKRoundRect(SKRect.Create(Edge, Edge, 1 - 2 * Edge, 1 - 2 * Edge), Radius);
        using var fill = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(.5f, .35f), .75f, [Mix(colour, .50f), Mix(colour, .16f)], SKShaderTileMode.Clamp)
        };
        canvas.Skia.DrawRoundRect(plate, fill);
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = Edge, Color = Mix(colour, .85f) };
        canvas.Skia.DrawRoundRect(plate, line);
    }

    /// <summary>The colour of the game's dark surfaces, moved towards another one.</summary>
    private static SKColor Mix(SKColor colour, float share)
    {
        var dark = new SKColor(0x15, 0x29, 0x2D);
        byte Part(byte from, byte to) => (byte)(from + (to - from) * share);
        return new(Part(dark.Red, colour.Red), Part(dark.Green, colour.Green), Part(dark.Blue, colour.Blue));
    }
}
