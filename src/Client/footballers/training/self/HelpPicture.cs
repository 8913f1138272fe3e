/*
 * Paints a small scene for one of the two games. Paint clips and scales the canvas, lays the
 * ground, and leaves the rest to PaintShooting or PaintLifting, which share the ball, the pointer
 * and the pens. All their coordinates count from the middle, with y growing downwards, in units of
 * which 140 fill the height.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>A game at a glance: where the ball comes from, and where to click.</summary>
public sealed class HelpPicture : Drawing
{
    /// <summary>It is drawn around its middle, so many units high.</summary>
    private const float Units = 140, Horizon = 22;

    public MINIGAME_TYPE Game
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Repaint();
        }
    }

    /// <summary>
    /// The game is part of the key because the two games give different pictures.
    /// </summary>
    public override object? Key => (typeof(HelpPicture), Game);

    public override void Paint(SKCanvas canvas)
    {
        canvas.Save();
        // The clip is given in the component's own size, so it has to come before the origin moves
        // to the middle and the scale changes.
        canvas.ClipRoundRect(new(new SKRect(0, 0, Size.X, Size.Y), Theme.ControlRadius), antialias: true);
        canvas.Translate(Size.X / 2, Size.Y / 2);
        canvas.Scale(Size.Y / Units);
        PaintGround(canvas);
        if (Game == MINIGAME_TYPE.SHOOTING) PaintShooting(canvas);
        else PaintLifting(canvas);
        canvas.Restore();
    }

    private static void PaintGround(SKCanvas canvas)
    {
        using var night = SKShader.CreateLinearGradient(
            new(0, -Units / 2), new(0, Horizon), [Theme.Well, Theme.Control], SKShaderTileMode.Clamp);
        using var sky = new SKPaint { Shader = night };
        canvas.DrawPaint(sky);
        // Each band is painted over the lower part of the one before, so only the strip down to
        // the next top stays visible. The strips are 7, 10, 14 and 17 units high, wider towards
        // the viewer.
        foreach (var (i, top) in ((float[])[0, 7, 17, 31]).Index())
        {
            using var grass = Slant.Paint(i % 2 == 0 ? Theme.GrassMown : Theme.Grass);
            canvas.DrawRect(-2 * Units, Horizon + top, 4 * Units, Units, grass);
        }
    }

    private static void PaintShooting(SKCanvas canvas)
    {
        var goal = new SKRect(-78, -46, 78, Horizon + 4);
        using (var net = Pen(Theme.Chalk with { A = .2f }, 1))
        {
            // The mesh fits evenly: 156 / 12 gives 13 squares across and 72 / 12 gives 6 down. The
            // loops stop short of the right and bottom edges; the post drawn next covers the right
            // one.
            for (var x = goal.Left; x < goal.Right; x += 12) canvas.DrawLine(x, goal.Top, x, goal.Bottom, net);
            for (var y = goal.Top; y < goal.Bottom; y += 12) canvas.DrawLine(goal.Left, y, goal.Right, y, net);
        }
        Stroke(canvas, $"M{goal.Left} {goal.Bottom} V{goal.Top} H{goal.Right} V{goal.Bottom}", Pen(Theme.Chalk, 4));
        TargetMarker.Draw(canvas, new(34, -12), 23);
        // Three streaks at the ball's left show where it comes from.
        Stroke(canvas, "M-124 36 L-62 17 M-116 50 L-58 32 M-112 18 L-66 4", Pen(Theme.Chalk with { A = .55f }, 3));
        PaintBall(canvas, new(-26, 7), 25);
        // The tip lies on the middle of the target painted above, so both points must move
        // together.
        PaintPointer(canvas, new(34, -12));
    }

    private static void PaintLifting(SKCanvas canvas)
    {
        using (var shade = Slant.Paint(Theme.Mask with { A = .4f })) canvas.DrawOval(12, 56, 24, 5, shade);
        Stroke(canvas, "M-140 -18 H140", Pen(Theme.Accent, 2.5f, dash: 9));
        Stroke(canvas, "M-104 16 Q-66 -124 -4 -22 M36 -14 Q62 -64 96 -50", Pen(Theme.Chalk with { A = .55f }, 3, dash: 5));
        PaintBall(canvas, new(12, 10), 25);
        PaintPointer(canvas, new(28, 20));
    }

    /// <summary>
    /// The canvas is scaled by the radius, so everything here is measured on a ball of radius 1.
    /// The seam of .05 is thus 1.25 wide on a ball of 25.
    /// </summary>
    private static void PaintBall(SKCanvas canvas, SKPoint middle, float radius)
    {
        const int Corners = 5;
        using var leather = Slant.Paint(Theme.Chalk);
        using var patch = Slant.Paint(Theme.Surface);
        using var seam = Pen(Theme.Surface, .05f);
        using var pentagon = SKPath.ParseSvgPathData("M0 -.38 L.36 -.12 L.22 .31 L-.22 .31 L-.36 -.12 Z");
        canvas.Save();
        canvas.Translate(middle);
        canvas.Scale(radius);
        canvas.DrawCircle(0, 0, 1, leather);
        // The outer patches reach past the ball and are cut off here; .97 leaves a thin rim of
        // leather around them.
        canvas.ClipRoundRect(new(new SKRect(-.97f, -.97f, .97f, .97f), .97f), antialias: true);
        canvas.RotateDegrees(14);
        canvas.DrawPath(pentagon, patch);
        for (var corner = 0; corner < Corners; corner++)
        {
            // The turns add up: five of 72 degrees go once around, each bringing the next seam and
            // outer patch to the top.
            canvas.RotateDegrees(360f / Corners);
            canvas.DrawLine(0, 0, 0, -1, seam);
            canvas.Save();
            // Turned upside down, the same pentagon points at the middle. Its centre lies at 1.02,
            // just past the edge, and its tip at 1.02 - .38 = .64.
            canvas.Scale(1, -1);
            canvas.Translate(0, 1.02f);
            canvas.DrawPath(pentagon, patch);
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <param name="tip">Where it points.</param>
    private static void PaintPointer(SKCanvas canvas, SKPoint tip)
    {
        // The steps are relative, so the arrow hangs from whatever point the M before it names,
        // and z closes it at the tip.
        const string Arrow = "v30 l8 -7 l5 12 l6 -3 l-5 -11 h10 z";
        using var shape = SKPath.ParseSvgPathData($"M{tip.X} {tip.Y} {Arrow}");
        using var fill = Slant.Paint(Theme.Text);
        using var edge = Pen(Theme.Background, 2);
        canvas.DrawPath(shape, fill);
        canvas.DrawPath(shape, edge);
    }

    /// <summary>
    /// Disposes of the pen it is given, so each call needs one of its own.
    /// </summary>
    private static void Stroke(SKCanvas canvas, string way, SKPaint pen)
    {
        using var path = SKPath.ParseSvgPathData(way);
        using (pen) canvas.DrawPath(path, pen);
    }

    /// <summary>
    /// The caller owns the pen and must dispose of it or hand it to Stroke. A dash of 0 gives a
    /// solid line; 5 gives dashes of 5 with gaps of 7, which the round caps make look shorter.
    /// </summary>
    private static SKPaint Pen(Colour colour, float width, float dash = 0)
    {
        var pen = Slant.Paint(colour);
        (pen.Style, pen.StrokeWidth, pen.StrokeCap, pen.StrokeJoin) = (SKPaintStyle.Stroke, width, SKStrokeCap.Round, SKStrokeJoin.Round);
        if (dash > 0) pen.PathEffect = SKPathEffect.CreateDash([dash, 1.4f * dash], 0);
        return pen;
    }
}
