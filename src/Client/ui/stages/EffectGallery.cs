/*
 * Builds a stage page with four moving or shining samples, one in each quarter: a trail, a line,
 * sparks and confetti. Left, Right, Top and Bottom give the middles of the quarters, and captions
 * and effects are placed from them. The trail needs two objects that work together: one holds the
 * path named Eight, and the comet follows the path by that name.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.GalleryPage;

namespace Zel;

/// <summary>What glitters: lines, trails, sparks and confetti.</summary>
internal static class EffectGallery
{
    private const float Left = -300, Right = 260, Top = 130, Bottom = -150;

    [Level("Effects", IsStage = true)]
    private static IEnumerable<SceneObject> Create() => GalleryPage.Create(
        "Effects",
        Caption(Left - 156, Top + 110, "A trail"),
        new("Way") { Components = { new MotionPath { PathName = "Eight", Nodes = [.. Eight()] } } },
        Comet(),
        Caption(Right - 156, Top + 110, "A line to somebody"),
        new("Line")
        {
            Components =
            {
                new Line
                {
                    // Rises from (110, 70) to (400, 190) about the middle of its quarter, and
                    // fades from the full accent colour to a fifth of its opacity.
                    From = new(Right - 150, Top - 60, 0), To = new(Right + 140, Top + 60, 0), Width = 5,
                    FromColour = Theme.Accent, ToColour = Theme.Accent with { A = .2f },
                },
            },
        },
        Caption(Left - 156, Bottom + 110, "Sparks"),
        new("Sparks")
        {
            LocalPosition = new(Left, Bottom - 60, 0),
            Components =
            {
                new Particles
                {
                    Loops = true, Duration = 1, Life = .9f, Room = new(60, 4, 0), Speed = new(0, 110, 0), Scatter = 30, Size = 16,
                    Colours = [Theme.Accent, Theme.Warning],
                },
            },
        },
        Caption(Right - 156, Bottom + 110, "Confetti"),
        new("Confetti")
        {
            LocalPosition = new(Right, Bottom - 20, 0),
            Components =
            {
                new Particles(80)
                {
                    // A plain white picture lets the colours below decide how the pieces look.
                    // Range(2, 6) means six numbers from 2 on, so they are the colours of rarities
                    // 2 to 7.
                    Material = new("confetti") { Texture = Shade.White, Shader = Shader.Unlit, IsTransparent = true },
                    Loops = true, Life = 1.6f, Speed = new(0, 130, 0), Scatter = 130, Weight = 180, Size = 6,
                    Colours = [.. Enumerable.Range(2, 6).Select(Theme.Rarity)],
                },
            },
        });

    private static SceneObject Comet()
    {
        var trail = new Trail { Width = 18, Colour = Theme.Info, Seconds = .8f };
        var comet = new SceneObject("Comet") { LocalPosition = new(Left, Top, 0), Components = { trail } };
        // FollowPath waits for the start of the comet, because here the objects are still being
        // built and the path belongs to another one. The name must equal the PathName of that
        // object.
        comet.Add(new AtStart(() => comet.FollowPath("Eight", 3, fromHere: false).Looping(LoopType.Loop)));
        return comet;
    }

    /// <summary>
    /// X swings once while Y swings twice, which draws a lying eight. There are 33 points for 32
    /// steps, so the last falls on the first and the loop closes without a jump. At i = 4 the turn
    /// is an eighth: x = -300 + 99 = -201, y = 130 + 60 = 190.
    /// </summary>
    private static IEnumerable<Vector3> Eight() =>
        from i in Enumerable.Range(0, 33)
        let turn = i * MathF.Tau / 32
        select new Vector3(Left + 140 * MathF.Sin(turn), Top + 60 * MathF.Sin(2 * turn), 0);
}
