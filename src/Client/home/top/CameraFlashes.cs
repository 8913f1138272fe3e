/*
 * Shows one glowing spot that lights up, fades and jumps to another random place. A single timer,
 * next, drives it: above zero it is the pause before the flash, and from zero down to -Length it
 * is the fade. After that OnFrame draws a new pause and a new place, while the spot is invisible.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Somebody in the stands takes a picture now and then.</summary>
public sealed class CameraFlashes : Component
{
    private const float LongestPause = 1.6f, Length = .3f, Brightness = .7f;

    /// <summary>Where people sit in the pictures of the clubs' grounds, from the upper edge.</summary>
    private const float StandsTop = 130, StandsBottom = 330;

    private readonly Flash flash = new() { Tint = Colour.White with { A = 0 } };
    private float next;

    protected override void OnCreate() => Object.Add(flash);

    protected override void OnFrame()
    {
        next -= World.Delta;
        // Clamp alone would give full brightness during the pause, hence the last factor. Halfway
        // through the fade, at -0.15, alpha is 0.7 * 0.5 = 0.35.
        flash.Tint = Colour.White with { A = Brightness * Math.Clamp((next + Length) / Length, 0, 1) * (next < 0 ? 1 : 0) };
        if (next > -Length) return;
        next = World.Random.NextSingle() * LongestPause;
        var canvas = Canvas.Size(World.Screen);
        var down = StandsTop + World.Random.NextSingle() * (StandsBottom - StandsTop);
        Object.LocalPosition = new((World.Random.NextSingle() - .5f) * canvas.X, canvas.Y / 2 - down, Object.LocalPosition.Z);
    }

    private sealed class Flash : Drawing
    {
        public Flash() => Size = new(26);

        /// <summary>
        /// The painting depends on nothing that changes; brightness goes through Tint.
        /// </summary>
        public override object? Key => typeof(Flash);

        public override void Paint(SKCanvas canvas)
        {
            var middle = Size.X / 2;
            SKColor[] light = [SKColors.White, SKColors.White.WithAlpha(70), SKColors.Transparent];
            using var glow = SKShader.CreateRadialGradient(new(middle, middle), middle, light, [0, .28f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = glow };
            canvas.DrawRect(0, 0, Size.X, Size.Y, paint);
        }
    }
}
