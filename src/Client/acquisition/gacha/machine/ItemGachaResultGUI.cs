/*
 * Lays a frame, shades and lamps over a reel. The parts that celebrate are built with an alpha of
 * 0, so they stand ready but unseen until callOnMaskActive fades them in. ItemGachaControl calls
 * LightFrame when the spin begins, and callOnMaskActive once the reel has been put to its prize.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>The frame around the middle row of a reel, and the lamps that celebrate what stands in it.</summary>
internal sealed class ItemGachaResultGUI : Composite
{
    private const int Lamps = 3;
    /// <summary>
    /// LampY comes to 214, which is 22 above the upper edge of the three rows.
    /// </summary>
    private const float LampStep = 44, LampY = 1.5f * ItemGachaReel.Pitch + 22, Dimmed = .5f;
    private static readonly Vector2 row = new(ItemGachaReel.Width, ItemGachaReel.Pitch);

    private readonly SceneObject frame = At(0, 0, -3, new Frame { Tint = Theme.Accent });
    private readonly SceneObject m_greenFrameObj = At(0, 0, -4, new Frame { Tint = Theme.Success with { A = 0 } });
    private readonly SceneObject m_yellowLampObj =
        At(-row.X / 2, 0, -5, new Picture { Texture = Glow.Star, Size = new(190), Tint = Theme.Accent with { A = 0 } });
    /// <summary>
    /// These lie one step before the dull lamps made in Build, which stay in view when the light
    /// goes out.
    /// </summary>
    private readonly SceneObject[] lamps = [.. Enumerable.Range(0, Lamps).Select(lamp => Lamp(lamp, Theme.Success with { A = 0 }, -1))];
    /// <summary>
    /// The shades cover the rows above and below the middle at an alpha of .25, and go to .5 when
    /// the reel stands.
    /// </summary>
    private readonly SceneObject[] shades =
        [.. ((int[])[1, -1]).Select(side => At(0, side * row.Y, -2, new Fill { Size = row, Tint = Theme.Well with { A = Dimmed / 2 } }))];

    /// <summary>The reel turns.</summary>
    public void LightFrame() => frame.ColourTo(Theme.Info, Theme.MeterTime);

    /// <summary>The reel stands.</summary>
    public void callOnMaskActive()
    {
        frame.ColourTo(Theme.Accent, 0);
        foreach (var shade in shades) shade.AlphaTo(Dimmed, 0);
        m_yellowLampObj.AlphaTo(1, .5f);
        // The star waits out its half second of fading in, then crosses the row from -250 to 250
        // and is switched off.
        m_yellowLampObj.MoveBy(new(row.X, 0, 0), .375f).After(.5f).Then(() => m_yellowLampObj.ActiveSelf = false);
        m_greenFrameObj.AlphaTo(1, .75f).Looping(LoopType.PingPong);
        foreach (var (number, lamp) in lamps.Index())
        {
            // The delays are in seconds and make the light wander to the right: lamp 0 starts to
            // light at 0 and to fade at .75, lamp 1 at 1 and 1.75, lamp 2 at 2 and 2.75.
            lamp.AlphaTo(1, 1).After(number);
            lamp.AlphaTo(0, 1).After(number + .75f);
        }
    }

    protected override IEnumerable<SceneObject> Build() =>
        [.. Enumerable.Range(0, Lamps).Select(lamp => Lamp(lamp, Theme.Well, 0)), .. lamps,
            .. shades, frame, m_greenFrameObj, m_yellowLampObj];

    private static SceneObject Lamp(int number, Colour colour, float z) =>
        At((number - 1) * LampStep, LampY, z, new Plate { Size = new(32, 14), Tint = colour });

    private sealed class Frame : Drawing
    {
        private const float Line = 5;

        public Frame() => Size = row + new Vector2(2 * Line, 0);

        public override object? Key => typeof(Frame);
        /// <summary>
        /// The stroke is centred on the outline, so half of it, 2.5 units, falls outside Size and
        /// needs room there.
        /// </summary>
        public override float Bleed => Line;

        public override void Paint(SKCanvas canvas)
        {
            // White, so that the Tint of each frame alone decides its colour.
            using var pen = new SKPaint { Color = SKColors.White, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Line };
            canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.WindowRadius, Theme.WindowRadius, pen);
        }
    }
}
