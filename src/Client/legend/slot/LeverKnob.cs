/*
 * Paints a ball that seems lit from the upper left, because the gradient's centre lies off the
 * disc's, which ends one unit inside the edge.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Legend;

/// <summary>The ball at the end of the lever.</summary>
internal sealed class LeverKnob : Drawing
{
    public override object? Key => typeof(LeverKnob);

    public override void Paint(SKCanvas canvas)
    {
        var radius = Size.X / 2;
        var shine =
            LegendArt.Outwards(new(radius * .7f, radius * .6f), radius * 1.5f, Colour.White, Theme.Accent, Theme.Accent, Theme.AccentEdge);
        canvas.Disc(radius, radius, radius - 1, shine);
    }
}
