/*
 * Draws the target as rings around a dot and places it in the field before the goal. Show moves,
 * reveals or hides it, while the static Draw lets other pictures paint the same sign at a size of
 * their own.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Shows where to shoot: a click within its outer ring is on target.</summary>
public sealed class TargetMarker : Drawing
{
    private const float Side = 100, Nearer = .95f, InTime = .15f;

    /// <summary>
    /// The place last shown, by which Show tells a new target from a repeated call.
    /// </summary>
    private Vector3? target;

    public TargetMarker() => (Size, Enabled) = (new(Side), false);

    public override object? Key => typeof(TargetMarker);

    public override float Bleed => Side / 10;

    public static void Draw(SKCanvas canvas, SKPoint middle, float radius)
    {
        using var shade = Slant.Paint(Theme.Background with { A = .45f });
        using var paint = Slant.Paint(Theme.Accent);
        canvas.DrawCircle(middle, radius, shade);
        canvas.DrawCircle(middle, radius * .16f, paint);
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, radius * .11f);
        // The stroke is .11 wide around .95, so its outer edge ends at about the full radius.
        canvas.DrawCircle(middle, radius * .95f, paint);
        paint.Color = Theme.Text;
        canvas.DrawCircle(middle, radius * .55f, paint);
    }

    public override void Paint(SKCanvas canvas) => Draw(canvas, new(Side / 2, Side / 2), Side / 2);

    /// <param name="place">Null hides it.</param>
    public void Show(Vector3? place)
    {
        // Show may be called again and again with the same place; without this the growth would
        // start anew each time.
        if (place == target) return;
        (target, Enabled) = (place, place is not null);
        if (place is null) return;
        // Before the net, on the same line of sight.
        (Object.LocalPosition, Object.LocalScale) = (place.Value * Nearer, Vector3.One);
        // The side of 100 grows 11.4 times, to a radius of 570. Seen from the origin at .95 of the
        // way, that covers the 600 allowed at the target itself.
        Object.ScaleTo(new(2 * ShootingRules.InTargetDist * Nearer / Side), InTime, EaseType.OutBack);
    }
}
