/*
 * Paints the pictures that ImageScreenForLevelUp moves about. Each class draws in the coordinates
 * of its own size with y pointing down, and from back to front, so the order of the calls decides
 * what covers what. ColoursOf makes the palette that the backdrops share, and Stroke, Dot and
 * Strip do most of the drawing. Random details come from generators with a fixed seed, so a
 * picture looks the same each time it is painted.
 */
using SkiaSharp;
using Zel.Engine;
using static Zel.Footballers.ImageScreenForLevelUp;

namespace Zel.Footballers;

/// <summary>The pictures of the three cuts that celebrate a club's new level.</summary>
internal static class LevelUpArt
{
    private const float Height = Canvas.Height;

    /// <summary>A club's colours, and two shades of the stronger one that are deep enough for white to stand out on them.</summary>
    public static Palette ColoursOf((Colour First, Colour Second) kit)
    {
        // The more vivid colour wins, and the first one if both are equal.
        var main = Strength(kit.Second) > Strength(kit.First) ? kit.Second : kit.First;
        return new(Colour.Mix(Theme.Background, main, .8f), Colour.Mix(Theme.Background, main, .58f), kit.First, kit.Second);

        // The gap between the largest and the smallest channel: 0 for white, grey and black, .8
        // for (.9, .2, .1).
        static float Strength(Colour c) => MathF.Max(c.R, MathF.Max(c.G, c.B)) - MathF.Min(c.R, MathF.Min(c.G, c.B));
    }

    /// <summary>
    /// The caller owns the paint and must dispose of it. Round caps reach half the width beyond the
    /// ends of a line.
    /// </summary>
    private static SKPaint Pen(Colour colour, float width) => new()
    {
        Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>
    /// The path is SVG path data in the canvas's present coordinates, so an earlier Translate or
    /// Scale applies to it, and to the width as well. Text that is not valid gives a null path.
    /// </summary>
    private static void Stroke(this SKCanvas canvas, Colour colour, float width, string path)
    {
        using var pen = Pen(colour, width);
        using var line = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(line, pen);
    }

    private static void Dot(this SKCanvas canvas, Colour colour, float x, float y, float radius)
    {
        using var paint = Slant.Paint(colour);
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>
    /// Takes the two edges, not a height, and spans the full width.
    /// </summary>
    private static void Strip(this SKCanvas canvas, Colour colour, float top, float bottom)
    {
        using var paint = new SKPaint { Color = colour };
        canvas.DrawRect(0, top, SCREEN_W, bottom - top, paint);
    }

    internal sealed record Palette(Colour Light, Colour Dark, Colour Shirt, Colour Trim);

    /// <summary>A picture as large as the screen.</summary>
    internal abstract class Backdrop : Drawing
    {
        protected Backdrop() => Size = new(SCREEN_W, Height);
    }

    /// <summary>What flies by; its right edge fits its left.</summary>
    internal sealed class Rush(Palette colours) : Backdrop
    {
        private const int Bands = 4, Streaks = 26;

        /// <summary>
        /// Tuples and records compare by value, so the two pictures of the flight have equal keys.
        /// Whatever else Paint comes to depend on must join the key.
        /// </summary>
        public override object? Key => (typeof(Rush), colours);

        public override void Paint(SKCanvas canvas)
        {
            canvas.Strip(colours.Light, 0, Height);
            using var band = Slant.Paint(colours.Dark);
            // One band more than Bands, so that the pattern closes. Bands are 142.25 wide and
            // 284.5 apart: the first starts at -71.1 and shows its right half, the last starts at
            // 1066.9 and shows its left half, and the two halves meet where the pictures join.
            for (var i = 0; i <= Bands; i++)
                canvas.DrawSlanted(SKRect.Create(SCREEN_W / Bands * (i - .25f), 0, SCREEN_W / Bands / 2, Height), 0, band);

            var random = new Random(Streaks);
            for (var i = 0; i < Streaks; i++)
            {
                // Each streak has a lane of its own, so no two share a height.
                var (length, y) = (random.Next(120, 420), (i + .5f) * Height / Streaks);
                // Stays 10 units off both edges, more than the round caps need, so that no streak
                // is cut at the seam. The longest, 419, ends at 1127 at most.
                var x = random.Next(10, (int)SCREEN_W - length - 10);
                var colour = i % 3 == 0 ? Theme.Rarity(7) : Theme.Chalk;
                // Strongest at half the height with .7, and down to about .2 at the top and
                // bottom.
                using var pen = Pen(colour with { A = .7f - MathF.Abs(y / Height - .5f) }, random.Next(2, 8));
                canvas.DrawLine(x, y, x + length, y, pen);
            }
        }
    }

    /// <summary>The pitch as the back of the net sees it, with the club's men who have just shot.</summary>
    internal sealed class Goalmouth(Palette colours) : Backdrop
    {
        private const float Horizon = 330, Roof = 120, FarthestStripe = 6.3f;
        private const int Rows = 9, Stripes = 7;

        public override void Paint(SKCanvas canvas)
        {
            canvas.Strip(Theme.Background, 0, Roof);
            canvas.Strip(colours.Dark, Roof, Horizon);
            var random = new Random(Rows);
            Colour[] crowd = [colours.Shirt, colours.Trim, colours.Light, Theme.Muted];
            // Odd rows are shifted by 10, half the distance between heads, so they fill the gaps.
            // The last row lies at 296 to 299, and with a radius of 6 it ends above the strip that
            // begins at 310.
            for (var row = 0; row < Rows; row++)
                for (var x = row % 2 * 10f; x < SCREEN_W; x += 20)
                    canvas.Dot(crowd[random.Next(crowd.Length)] with { A = .55f }, x, Roof + 16 + row * 20 + random.Next(4), 6);
            for (var x = 110; x < SCREEN_W; x += 230) canvas.Stroke(Theme.Rarity(7), 12, $"M{x - 30} 84 h60");
            canvas.Strip(Theme.Well, Horizon - 20, Horizon);

            // Each stripe is painted down to the bottom and the next covers all but its top, so
            // the order matters. The tops lie at 330, 336.3, 355.2, 386.7 and so on; the growing
            // steps make the pitch recede.
            for (var i = 0; i < Stripes; i++)
                canvas.Strip(i % 2 == 0 ? Theme.Grass : Theme.GrassMown, Horizon + i * i * FarthestStripe, Height);
            canvas.Stroke(Theme.Chalk, 3, "M-20 470 L130 410 H1008 L1158 470");
            canvas.Stroke(Theme.Chalk, 6, "M-20 620 L110 520 H1028 L1158 620");
            // Listed from far to near: whoever stands lower is larger and is painted over those
            // behind.
            foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(330, 380, .6f), (860, 392, .7f), (690, 420, 1)])
                Scorer(canvas, x, y, scale);
        }

        private void Scorer(SKCanvas canvas, float x, float y, float scale)
        {
            // Save and Restore keep this man's place and scale from adding up with the next one's.
            // The figure stands on the origin and its head ends at -116, so at a scale of .6 it is
            // about 70 high.
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(scale);
            canvas.Stroke(Theme.Well, 12, "M-14 -4 L-7 -44 M7 -44 L20 -26 L12 -6");
            canvas.Stroke(colours.Shirt, 10, "M-36 -108 L-12 -78 H12 L36 -108");
            canvas.Stroke(colours.Shirt, 28, "M0 -74 V-52");
            canvas.Dot(Theme.Well, 0, -102, 14);
            canvas.Restore();
        }
    }

    /// <summary>Posts, bar and net, nearer than all else.</summary>
    internal sealed class Net : Backdrop
    {
        private const float Mesh = 72;

        public override void Paint(SKCanvas canvas)
        {
            using var cord = Pen(Theme.Chalk with { A = .3f }, 2);
            // Each step draws two cords at 45 degrees that cross. Starting at -Height lets the
            // falling ones reach the lower left corner.
            for (var x = -Height; x < SCREEN_W; x += Mesh)
            {
                canvas.DrawLine(x, 0, x + Height, Height, cord);
                canvas.DrawLine(x + Height, 0, x, Height, cord);
            }
            canvas.Stroke(Theme.Chalk, 22, "M40 660 V36 H1098 V660");
        }
    }

    /// <summary>From behind, at full stretch towards the upper right.</summary>
    internal sealed class Keeper : Drawing
    {
        private readonly Colour shirt;

        /// <summary>
        /// The coordinates in Paint are laid out for 560 by 420, so a new size needs new paths.
        /// </summary>
        public Keeper(Colour shirt) => (this.shirt, Size) = (shirt, new(560, 420));

        public override void Paint(SKCanvas canvas)
        {
            // Legs and boots come first, then arms, shorts and trunk, head and gloves. The thick
            // strokes of the trunk hide where the limbs begin, so it has to follow them.
            canvas.Stroke(Theme.Well, 44, "M215 255 L130 300 L40 365 M235 285 L190 370 L110 385");
            canvas.Stroke(Theme.Chalk, 40, "M84 334 L44 362 M156 377 L112 385");
            canvas.Stroke(shirt, 38, "M320 155 L390 90 L470 48 M350 200 L440 170 L505 115");
            canvas.Stroke(Theme.Well, 96, "M225 262 L245 247");
            canvas.Stroke(shirt, 104, "M262 234 L322 187");
            canvas.Dot(Theme.ControlEdge, 392, 132, 44);
            canvas.Dot(Theme.Chalk, 484, 40, 28);
            canvas.Dot(Theme.Chalk, 518, 103, 28);
        }
    }

    /// <summary>Light that bursts from the middle.</summary>
    internal sealed class Rays(Palette colours) : Backdrop
    {
        private const int Count = 14;

        public override void Paint(SKCanvas canvas)
        {
            canvas.Strip(colours.Dark, 0, Height);
            var middle = new SKPoint(SCREEN_W / 2, Height / 2);
            using var ray = Slant.Paint(colours.Light);
            // A square around the middle with a radius of SCREEN_W, twice the way to the left and
            // right edges, so the rays run well past them.
            var reach = SKRect.Create(middle.X - SCREEN_W, middle.Y - SCREEN_W, 2 * SCREEN_W, 2 * SCREEN_W);
            // Each ray spans 180 / 14 degrees, about 12.9, and starts 25.7 after the one before,
            // so light and dark are equally wide.
            for (var i = 0; i < Count; i++) canvas.DrawArc(reach, i * 360f / Count + 6, 180f / Count, useCenter: true, ray);

            SKColor[] dusk = [Theme.Background with { A = 0 }, Theme.Background with { A = .85f }];
            // Darkens the outside: clear up to a quarter of the radius, about 171 units, then ever
            // darker up to .85 at about 683. Clamp keeps that last shade beyond.
            using var night = SKShader.CreateRadialGradient(middle, SCREEN_W * .6f, dusk, [.25f, 1], SKShaderTileMode.Clamp);
            using var shade = new SKPaint { Shader = night, IsDither = true };
            canvas.DrawRect(0, 0, SCREEN_W, Height, shade);
        }
    }

    internal sealed class Ball : Drawing
    {
        private const int Corners = 5;
        private const float Turn = 360f / Corners;

        // Around the middle of a ball of radius 100: a patch, and the seams and the half-seen patch above its upper corner.
        private const string Patch = "M0 -34 L32.3 -10.5 L20 27.5 L-20 27.5 L-32.3 -10.5 Z";
        /// <summary>
        /// Drawn once for each of the five turns. The second seam ends at (68.7, -53.9), which is
        /// the rim's left corner (-30, -82) turned by 72 degrees, so it meets the next rim.
        /// Changing one of these points means changing the other.
        /// </summary>
        private const string Rim = "M0 -64 L30 -82 L20 -104 L-20 -104 L-30 -82 Z", Seams = "M0 -34 V-64 M30 -82 L68.7 -53.9";

        public Ball() => Size = new(BALL_W);

        public override void Paint(SKCanvas canvas)
        {
            canvas.Translate(BALL_W / 2, BALL_W / 2);
            // The ball is 200 wide in these coordinates but 202 fill the picture, which leaves a
            // margin of about 2 units for the smoothed edge.
            canvas.Scale(BALL_W / 202);
            using var round = new SKRoundRect(new(-100, -100, 100, 100), 100);
            // Must come before any drawing: the rims reach past the radius of 100 and are cut to
            // the ball's outline here.
            canvas.ClipRoundRect(round, antialias: true);
            canvas.DrawColor(Theme.Chalk, SKBlendMode.SrcOver);

            using var leather = Slant.Paint(Theme.Well);
            using var patch = SKPath.ParseSvgPathData(Patch);
            using var rim = SKPath.ParseSvgPathData(Rim);
            canvas.DrawPath(patch, leather);
            // The turns add up on the canvas, five times 72 degrees. The middle patch looks the
            // same after each turn, so it is drawn once, before the loop.
            for (var i = 0; i < Corners; i++)
            {
                canvas.Stroke(Theme.Faint, 1.6f, Seams);
                canvas.DrawPath(rim, leather);
                canvas.RotateDegrees(Turn);
            }
        }
    }
}
