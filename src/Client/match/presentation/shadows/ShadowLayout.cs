/*
 * Builds the two templates of ground shadows: a flat plate with a painted round spot, in one size
 * for men and another for the ball. All spots share one texture, but each gets a material of its
 * own, so BallShadowManager can fade one without changing the others. The component beside the
 * renderer then moves the shadow every frame.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The soft dark spots that make men and ball touch the grass. The light adds shadows that tell how high they are.</summary>
internal static class ShadowLayout
{
    public const string BallTemplate = "PlaneShadow/BallPlaneShadow";

    private const int Pixels = 64;
    /// <summary>
    /// Widths before scaling: BallShadowManager stretches the ball's plate 5 times near the grass,
    /// which makes its spot .5 wide.
    /// </summary>
    private const float ManWidth = .9f, BallWidth = .1f, Darkness = .42f;

    private static readonly Texture spot = Texture.From("spot", new(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Premul), Paint);
    private static readonly Mesh man = Plate(ManWidth), ball = Plate(BallWidth);

    [Template(PlaneShadow.TEMPLATE_PATH)]
    private static SceneObject Man() => new() { Layer = GameLayers.Stadium, Components = { Spot(man), new PlaneShadow() } };

    [Template(BallTemplate)]
    private static SceneObject Ball() => new() { Layer = GameLayers.Stadium, Components = { Spot(ball), new BallShadowManager() } };

    private static MeshRenderer Spot(Mesh plate) => new()
    {
        Mesh = plate,
        Materials =
        [
            new("shadow")
            {
                Texture = spot, Shader = Shader.Unlit, IsTransparent = true, WritesDepth = false, Queue = StadiumModel.ShadowQueue,
            },
        ],
    };

    private static Mesh Plate(float width)
    {
        var half = width / 2;
        Vertex Corner(float x, float z) => new(new(x * half, 0, z * half), Vector3.UnitY, new((x + 1) / 2, (z + 1) / 2));
        return new("shadow", [Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1)], [0, 1, 2, 0, 2, 3], [new("shadow", 0, 6)]);
    }

    private static SKBitmap Paint()
    {
        var picture = new SKBitmap(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        Colour[] fade = [new(0, 0, 0, Darkness), new(0, 0, 0, Darkness * .45f), Colour.Clear];
        // Full darkness reaches a tenth of the radius, .42 * .45 = .189 is left halfway, and
        // nothing at the rim. The plate's corners lie beyond it and stay clear, so its square
        // shape does not show.
        using var shade = SKShader.CreateRadialGradient(
            new(Pixels / 2f, Pixels / 2f), Pixels / 2f, [.. fade.Select(c => (SKColor)c)], [.1f, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.Clear();
        canvas.DrawPaint(paint);
        return picture;
    }
}
