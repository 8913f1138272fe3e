using SkiaSharp;
using Zel.Engine;
using static Zel.Legend.LegendArt;

namespace Zel.Legend;

/// <summary>One leaf of the gate behind which a legend waits: dark steel with a brass beam where it meets the other.</summary>
internal sealed class Gate : Drawing
{
    private const float Beam = 22, Stud = 64;

    public bool IsUpper { get; init; }

    public override object? Key => (typeof(Gate), IsUpper);

    public override void Paint(SKCanvas canvas)
    {
        var whole = new SKRect(0, 0, Size.X, Size.Y);
        canvas.ClipRect(whole);
        canvas.Box(whole, 0, Downwards(IsUpper ? Size.Y : 0, IsUpper ? 0 : Size.Y, Dusk(.42f), Dusk(.16f), Dusk(.04f)));
        using (var band = Slant.Paint(Violet with { A = .05f })) canvas.DrawBands(Size, band);
        var top = IsUpper ? Size.Y - Beam : 0;
        canvas.Box(new(0, top, Size.X, top + Beam), 0, Slant.Paint(Dusk(.12f)));
        var edge = IsUpper ? Size.Y - 4 : 1;
        canvas.Box(new(0, edge, Size.X, edge + 3), 0, Slant.Paint(Brass));
        for (var x = Size.X / 2 % Stud; x < Size.X; x += Stud) canvas.Disc(x, top + Beam / 2 + (IsUpper ? -2 : 2), 3, Slant.Paint(Brass));
    }
}
