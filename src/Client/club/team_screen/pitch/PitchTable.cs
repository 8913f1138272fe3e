/*
 * Draws the whole pitch with Skia from fixed measures. Paint goes from back to front: shadow and
 * front edge, then grass and dusk clipped to the rounded top, then the chalk. For the lines the
 * origin moves to the centre spot, so that one routine can draw the right end and, mirrored, the
 * left.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Club;

/// <summary>The pitch like a table top: mown stripes, chalk, two goals and a front edge.</summary>
internal sealed class PitchTable : Drawing
{
    public static readonly Vector2 Top = new(614, 371);

    private const float Radius = 26, Edge = 12, Stripes = 17;
    private static readonly Vector2 verge = new(31, 28);

    public PitchTable() => Size = Top;

    /// <summary>
    /// The picture depends on constants alone, so one key does for every instance.
    /// </summary>
    public override object? Key => typeof(PitchTable);
    /// <summary>
    /// Room for the shadow: it lies 12 + 6 = 18 lower than the top, and a blur of sigma 10 fades
    /// out over about 30 more.
    /// </summary>
    public override float Bleed => 48;

    public override void Paint(SKCanvas canvas)
    {
        using var top = new SKRoundRect(new(0, 0, Size.X, Size.Y), Radius);
        // Must come before the clip, which would cut off the edge and shadow that show below the
        // top.
        PaintEdge(canvas);
        canvas.ClipRoundRect(top, antialias: true);
        PaintGrass(canvas);
        using var chalk = Slant.Paint(Theme.Chalk with { A = .8f });
        (chalk.Style, chalk.StrokeWidth) = (SKPaintStyle.Stroke, 1.8f);
        canvas.Translate(Size.X / 2, Size.Y / 2);
        // From the centre to the touchlines: 307 - 31 = 276 across and 185.5 - 28 = 157.5 down.
        var half = Size / 2 - verge;
        canvas.DrawRect(-half.X, -half.Y, 2 * half.X, 2 * half.Y, chalk);
        canvas.DrawLine(0, -half.Y, 0, half.Y, chalk);
        canvas.DrawCircle(0, 0, 45, chalk);
        PaintEnd(canvas, half, chalk);
        // Flips x around the centre spot, so it relies on the translation above.
        canvas.Scale(-1, 1);
        PaintEnd(canvas, half, chalk);
    }

    private void PaintEdge(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10);
        using var paint = Slant.Paint(Colour.Black with { A = .4f });
        paint.MaskFilter = blur;
        // The shadow goes first; the same paint, without its blur and in the edge colour, then
        // covers its upper part.
        canvas.DrawRoundRect(0, Edge + 6, Size.X, Size.Y, Radius, Radius, paint);
        (paint.MaskFilter, paint.Color) = (null, Theme.TableEdge);
        canvas.DrawRoundRect(0, Edge, Size.X, Size.Y, Radius, Radius, paint);
    }

    private void PaintGrass(SKCanvas canvas)
    {
        canvas.DrawColor(Theme.Grass);
        using var stripe = Slant.Paint(Theme.GrassMown);
        // Every second stripe from number 1 to 15 is painted, 8 in all. The 9 between them keep
        // the ground colour, so both ends look alike.
        for (var number = 1; number < Stripes; number += 2) canvas.DrawRect(number * Size.X / Stripes, 0, Size.X / Stripes, Size.Y, stripe);
        // Clear up to .35 of the radius, about 129 from the centre, then darker out to 368. The
        // corners are some 359 away and get nearly the full shade.
        using var light = SKShader.CreateRadialGradient(
            new(Size.X / 2, Size.Y / 2), Size.X * .6f, [Theme.Background with { A = 0 }, Theme.Background with { A = .26f }], [.35f, 1],
            SKShaderTileMode.Clamp);
        using var dusk = new SKPaint { Shader = light, IsDither = true };
        canvas.DrawPaint(dusk);
    }

    /// <summary>
    /// The boxes, corners and goal at the right. Without the penalty spot: it would stand on a forward's name like an accent.
    /// </summary>
    private static void PaintEnd(SKCanvas canvas, Vector2 half, SKPaint chalk)
    {
        const float Box = 86, Spot = 58, Post = 27, Net = 17, Mesh = 4.5f;
        canvas.DrawRect(half.X - Box, -94, Box, 188, chalk);
        canvas.DrawRect(half.X - 29, -43, 29, 86, chalk);
        // The arc belongs to a circle of 45 around a point 58 from the goal line. The box ends 28
        // further out, and cos⁻¹(28 / 45) is about 51 degrees, so only 129 to 231 degrees lie
        // outside the box.
        canvas.DrawArc(SKRect.Create(half.X - Spot - 45, -45, 90, 90), 129, 102, false, chalk);
        // Angles run clockwise from the right, so 90 to 180 is the quarter inside the upper
        // corner; the lower corner takes 180 to 270.
        canvas.DrawArc(SKRect.Create(half.X - 7, -half.Y - 7, 14, 14), 90, 90, false, chalk);
        canvas.DrawArc(SKRect.Create(half.X - 7, half.Y - 7, 14, 14), 180, 90, false, chalk);
        using var net = Slant.Paint(Theme.Background with { A = .25f });
        // The goal reaches 17 beyond the line and so stays within the verge of 31.
        canvas.DrawRect(half.X, -Post, Net, 2 * Post, net);
        (net.Color, net.StrokeWidth) = (Theme.Chalk with { A = .45f }, .7f);
        for (var y = -Post; y < Post; y += Mesh) canvas.DrawLine(half.X, y, half.X + Net, y, net);
        for (var x = half.X; x < half.X + Net; x += Mesh) canvas.DrawLine(x, -Post, x, Post, net);
        // Drawn last, so that the frame covers the ends of the net's lines.
        canvas.DrawRect(half.X, -Post, Net, 2 * Post, chalk);
    }
}
