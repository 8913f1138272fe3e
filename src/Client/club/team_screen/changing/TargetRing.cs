/*
 * Marks the target of a drag with a turning, swelling ring and a small sign. Catch and Hit both go
 * through Follow, which stores the object to follow, sets sign and colour and makes the ring
 * visible; End hides it and lets the object go. OnLateFrame then keeps the ring on its target.
 * Create has to put the component into its scene object first.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>The ring of a drag: orange around who is held, blue with a tick where he may go, red with a cross where not.</summary>
public sealed class TargetRing : Component
{
    private const float Z = 250, Diameter = 84, Middle = 34, Swell = 1.12f, SwellTime = .65f, speed = 100;

    private readonly Dashes ring = new() { Size = new(Diameter) };
    private readonly MarkRow sign = new() { Side = 22 };
    /// <summary>
    /// Follow takes the ring's colour from the first mark, so neither list may be empty.
    /// </summary>
    private static readonly Mark[] yes = [new("check", Theme.Info)], no = [new("x", Theme.Danger)];
    private SceneObject? target;
    private float rot;

    /// <summary>Null while it only holds, and when it is not seen.</summary>
    public bool? IsValid { get; private set; }

    public SceneObject Create() => new("Target Ring")
    {
        ActiveSelf = false,
        Components = { this },
        Children = { At(0, 0, ring), At(Diameter * .37f, Diameter * .37f, -1, sign) },
    };

    public void Catch(SceneObject held) => Follow(held, null);

    public void Hit(SceneObject on, bool valid) => Follow(on, valid);

    public void End() => (Object.ActiveSelf, target, IsValid) = (false, null, null);

    protected override void OnCreate() => ring.Object.ScaleTo(new(Swell), SwellTime).Looping(LoopType.PingPong);

    /// <summary>
    /// Runs late in the frame, so that the ring goes by where its target has been moved to.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (target == null) return;
        rot = (rot + speed * World.Delta) % 360;
        // Turns the ring alone, once in 3.6 seconds; the sign is its sibling and stays upright.
        ring.Object.LocalAngles = new(0, 0, -rot);
        Object.Position = target.Position with { Z = Z } + Vector3.UnitY * Middle;
    }

    private void Follow(SceneObject on, bool? valid)
    {
        (target, IsValid, Object.ActiveSelf) = (on, valid, true);
        sign.Marks = valid switch { null => [], true => yes, false => no };
        ring.Tint = valid == null ? Theme.Warning : sign.Marks[0].Colour;
    }

    private sealed class Dashes : Drawing
    {
        private const int Count = 6;

        public override object? Key => typeof(Dashes);
        public override float Bleed => 4;

        public override void Paint(SKCanvas canvas)
        {
            // White, so that the tint set in Follow decides the colour.
            using var pen = Slant.Paint(Colour.White);
            (pen.Style, pen.StrokeWidth, pen.StrokeCap) = (SKPaintStyle.Stroke, 4, SKStrokeCap.Round);
            // A dash begins every 60 degrees and spans 42, which leaves gaps of 18, less the round
            // caps.
            for (var dash = 0; dash < Count; dash++) canvas.DrawArc(new(0, 0, Size.X, Size.Y), dash * 360f / Count, 42, false, pen);
        }
    }
}
