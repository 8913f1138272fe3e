/*
 * Draws the light show behind a new footballer with a camera of its own. Build comes first and
 * gives the root; MakeParticles adds moving pieces that stay hidden until the caller switches them
 * on; LightUp enables the camera and adds the night, the bands and, for the rarest, a halo, a
 * burst and a cheer. Until LightUp has run, this camera draws nothing. Follow shifts the camera
 * sideways so that the show stays behind a given place.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>What lies between the new footballer and the stadium, in canvas units: night, bands and confetti. Rarer men get more.</summary>
internal sealed class PlayerGetLights
{
    private const float FeetY = -282, BandWidth = 92, Lean = 28, BandTime = .06f, BandsAfter = .25f, CheerVolume = .7f;
    private const int Legend = 7;

    /// <summary>
    /// It clears depth alone, so the picture from cameras of lower depth stays under the lights.
    /// </summary>
    private readonly Camera camera = new()
    {
        Depth = 1, Clears = Clears.DepthOnly, CullingMask = 1 << GameLayers.Backdrop, IsOrthographic = true, Enabled = false,
    };

    private readonly SceneObject root = new("Lights");
    private SceneObject[]? particles;

    public SceneObject Build()
    {
        root.Children.Add(At(0, 0, -500, camera));
        return root;
    }

    /// <summary>Keeps the lights behind a place of the pitch, wherever a camera sees it.</summary>
    public void Follow(Camera eye, Vector3 place)
    {
        // The distance from the middle of the eye's view, turned from pixels into canvas units: 90
        // pixels aside in a view 900 high are a tenth of Canvas.Height. Math.Max keeps a view
        // without height from dividing by zero.
        var (left, _, width, height) = eye.Pixels;
        var aside = (eye.WorldToScreen(place).X - left - width / 2f) * Canvas.Height / Math.Max(height, 1);
        // A camera that moves left shows the lights further right, hence the minus.
        camera.Object.LocalPosition = camera.Object.LocalPosition with { X = -aside };
    }

    /// <summary>A storm, rising sparks and falling confetti, all still hidden.</summary>
    public SceneObject[] MakeParticles(int rarity)
    {
        // The rarity's colour stands twice, so confetti, which takes the colours in turn, uses it
        // for half its scraps.
        Colour[] colours = [Theme.Rarity(rarity), Theme.Rarity(rarity), Theme.Text, Theme.Accent];
        var sparks = new Particles(40)
        {
            Duration = 3, Loops = true, Life = 2.4f, Room = new(190, 10, 0), Speed = new(0, 150, 0), Scatter = 40, Size = 26,
            Colours = colours, Material = Glow.Of(Glow.Star),
        };
        // The first call decides: a later one gets the same three objects, whatever its rarity.
        return particles ??=
        [
            Hidden(At(0, 0, -60, new Confetti(rarity == Legend ? 170 : 60) { Colours = colours, IsShot = true })),
            Hidden(At(0, FeetY, -200, sparks)),
            Hidden(At(0, 0, -50, new Confetti(6 * rarity) { Colours = colours })),
        ];

        SceneObject Hidden(SceneObject piece)
        {
            piece.ActiveSelf = false;
            return Add(piece);
        }
    }

    /// <summary>The bands light up from the middle.</summary>
    public void LightUp(int rarity)
    {
        // The enabled camera marks the lights as built, so a second call adds nothing.
        if (camera.Enabled) return;
        camera.Enabled = true;
        // reach is the number of bands to each side of the middle one: 1 at rarity 1, 3 at rarity
        // 5 and 4 at rarity 7, which makes nine in all.
        var (colour, reach) = (Theme.Rarity(rarity), rarity == Legend ? 4 : (rarity + 1) / 2);
        Add(At(0, 0, 50, new Picture { Texture = Shade.White, Size = Canvas.Everywhere, Tint = Theme.Background with { A = .91f } }));
        for (var place = -reach; place <= reach; place++)
        {
            var (away, band) = (Math.Abs(place), new Band { Tint = colour with { A = 0 } });
            // The glow falls by a constant factor with each step outwards: at rarity 5 the middle
            // band gets .825 and its neighbours .4455, and those start .06 later. Bands begin with
            // no alpha, so this is what they fade up to.
            var light = (.5f + .065f * rarity) * MathF.Pow(rarity == Legend ? .6f : .54f, away);
            Add(At(place * BandWidth - Lean, 0, 40, band)).AlphaTo(light, BandTime).After(BandsAfter + away * BandTime);
        }
        Add(At(0, FeetY + 14, 30,
            new Picture { Texture = Glow.Spot, Size = new(860, 210), Tint = colour with { A = .16f + .03f * rarity } }));
        // Below 7 the show ends here, without halo, burst or cheer.
        if (rarity < Legend) return;
        var halo = Add(At(0, 110, 20, new Picture { Texture = Glow.Star, Size = new(1100), Tint = Theme.ClubMoney with { A = .7f } }));
        halo.RotateBy(new(0, 0, 360), 40).Looping(LoopType.Loop);
        Add(At(0, 60, 10, new Burst(28) { Material = Glow.Of(Glow.Needle), Colour = colour, Radius = 760, Life = 1.5f }));
        // Whoever skips the rest hears the stars at the height of the cheer: at full volume that was louder than a goal.
        Sound.PlaySe("38_goal_L", CheerVolume);
    }

    private SceneObject Add(SceneObject piece)
    {
        // The camera's mask lets this layer alone through, so a piece that skips this step would
        // not be drawn by it.
        piece.Layer = GameLayers.Backdrop;
        root.Children.Add(piece);
        return piece;
    }

    /// <summary>A leaning beam that fades towards the grass.</summary>
    private sealed class Band : Drawing
    {
        public Band() => Size = new(BandWidth, Canvas.Height);

        /// <summary>
        /// One key serves all bands, since size and painting are the same for each; what differs is
        /// in Tint.
        /// </summary>
        public override object? Key => typeof(Band);
        public override float Bleed => Slant.Overhang(Size.Y) + 1;

        public override void Paint(SKCanvas canvas)
        {
            // Opaque at the upper end, .4 halfway, and nothing from .45 of the height below the
            // middle; Clamp keeps the end colours beyond these points.
            SKColor[] fading = [Colour.White, Colour.White with { A = .4f }, Colour.White with { A = 0 }];
            using var light = SKShader.CreateLinearGradient(new(0, -Size.Y / 2), new(0, Size.Y * .45f), fading, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light, IsAntialias = true, IsDither = true };
            canvas.DrawSlanted(SKRect.Create(0, -Bleed, Size.X, Size.Y + 2 * Bleed), 0, paint);
        }
    }

    /// <summary>Scraps of paper that tumble down for as long as one looks.</summary>
    private sealed class Confetti(int count) : FacingShape(count)
    {
        private const float HalfWidth = 360, Top = Canvas.Height / 2 + 20, ShotTime = .9f;
        /// <summary>
        /// Four random numbers from 0 to 1 for each scrap: X is its place across, Y its starting
        /// height, Z its size, speed and opacity together, W its rate of turning.
        /// </summary>
        private readonly Vector4[] scraps = Scatter(count);
        private float age;

        public required Colour[] Colours { get; init; }

        /// <summary>They burst out behind him before they fall.</summary>
        public bool IsShot { get; init; }

        protected override void OnFrame() => age += World.Delta;

        protected override void Lay()
        {
            // Places are worked out afresh from age, so no scrap has to remember anything between
            // frames.
            for (var i = 0; i < scraps.Length; i++)
            {
                var scrap = scraps[i];
                // Adding i keeps the scraps from turning in step. Sizes run from 2.5 to 6.5.
                var (turn, size) = (age * (1.5f + 3 * scrap.W) + i, 2.5f + 4 * scrap.Z);
                // The remainder brings a scrap that has passed the bottom back to the top; speeds
                // run from 45 to 115 with Z.
                var fallen = (scrap.Y * 2 * Top + age * (45 + 70 * scrap.Z)) % (2 * Top);
                var place = new Vector3((2 * scrap.X - 1) * HalfWidth + 16 * MathF.Sin(turn / 2), Top - fallen, 0);
                // Up to age .4 the factor is 0 and all scraps sit on one point; at 1.3 they have
                // reached their places. This must come before FromLocal, so that they burst from
                // the object's own origin.
                if (IsShot) place *= EaseType.OutCubic.At(Math.Clamp((age - .4f) / ShotTime, 0, 1));
                place = Object.FromLocal(place);
                var along = new Vector3(MathF.Cos(turn / 2), MathF.Sin(turn / 2), 0) * size;
                // The width swings between .3 and 1.4 of size, which looks like paper turning
                // over.
                var across = Side(place, along, size * (.3f + 1.1f * MathF.Abs(MathF.Sin(turn))));
                var colour = Colours[i % Colours.Length] with { A = .45f + .55f * scrap.Z };
                Add(place - along, across, colour, place + along, across, colour);
            }
        }

        private static Vector4[] Scatter(int count)
        {
            // Seeded with the count, so equal counts give equal scatter.
            var dice = new Random(count);
            return [.. Enumerable.Range(0, count)
                .Select(_ => new Vector4(dice.NextSingle(), dice.NextSingle(), dice.NextSingle(), dice.NextSingle()))];
        }
    }
}
