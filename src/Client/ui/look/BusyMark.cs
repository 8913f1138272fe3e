using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>Three slanted bars that light up one after the other while the game waits.</summary>
public sealed class BusyMark : Drawing
{
    private const int Bars = 3;
    private const float BarWidth = 8, BarHeight = 28, Step = 18;

    public BusyMark() => Size = new(BarWidth + Step * (Bars - 1), BarHeight);

    public override float Bleed => 4;

    public override void Paint(SKCanvas canvas)
    {
        var round = (float)(World.Time / Theme.BusyRoundTime % 1) * Bars;
        for (var i = 0; i < Bars; i++)
        {
            // Light comes up quickly and goes down until the next round.
            var since = (round - i + Bars) % Bars;
            var light = since < .2f ? since / .2f : Math.Max(0, 1 - (since - .2f) / 1.4f);
            using var paint = Slant.Paint(Colour.Mix(Theme.Control, Theme.Accent, light));
            canvas.DrawSlanted(SKRect.Create(i * Step, 0, BarWidth, BarHeight), 2, paint);
        }
    }

    protected override void OnFrame() => Repaint();
}
