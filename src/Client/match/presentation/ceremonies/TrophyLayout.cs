/*
 * Builds the objects of a trophy ceremony in code: the trophy on its plinth, the congratulating
 * text and the confetti. OnPlinth turns the column from an outline, loads the trophy's model and
 * hangs it below the column with a Trophy component. Trophy.HandTo relies on that nesting, since
 * it takes its parent for the plinth, moves out of it and destroys it. Solid gives both column and
 * trophy their renderers, and Shine adds a texture to metal parts alone.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The things of a trophy ceremony.</summary>
internal static class TrophyLayout
{
    /// <summary>
    /// Shares its x with the plinth and lies 5 in front of it; its height of 1.3 falls between the
    /// foot of the larger trophy at 1 and its top at 1.75.
    /// </summary>
    public static readonly Vector3 FirstView = new(-3, 1.3f, 4);
    public static readonly Colour[] Gold = [Theme.Accent, Theme.ClubMoney, Theme.Rarity(7)];

    // As high as chests, so that the lens that closes in on the trophy leaves the men behind it their heads.
    private const float PlinthHeight = 1, PromotionRaise = .5f;
    private const int PlinthSides = 24;

    // Beside the bearer as the camera sees him: before him the trophy would pass for his head.
    private static readonly Vector3 plinthPlace = new(-3, 0, -1);

    /// <summary>The smaller trophy for a promotion stands higher.</summary>
    public static SceneObject OnPlinth(bool isPromotion, Colour ribbons)
    {
        // The foot is also the height of the plinth: 1.5 for a promotion, whose trophy then
        // reaches 2.01, and 1 otherwise, reaching 1.75.
        var (name, height, foot) =
            isPromotion ? ("Stadium/trophy_b", .51f, PlinthHeight + PromotionRaise) : ("Stadium/trophy_a", .75f, PlinthHeight);
        // Without the model the trophy has no meshes, but its object and component still exist, so
        // it can be handed over all the same.
        var pieces = (World.Current.Resources.Model(name)?.Meshes ?? []).Select(mesh =>
            Solid(mesh, mesh.Name.EndsWith("ribbons", StringComparison.Ordinal) ? ribbons : Colour.White));
        var plinth = Solid(Plinth(foot), Theme.Control);
        plinth.LocalPosition = plinthPlace;
        var trophy = Piece.At(0, foot, new Trophy(height));
        trophy.Children.Add(pieces);
        plinth.Children.Add(trophy);
        return plinth;
    }

    /// <summary>It appears when it is switched on.</summary>
    public static SceneObject Congratulations()
    {
        var label = MatchText.Centred(TextStyles.Score.On3D() with { Colour = Theme.Accent }, 900);
        label.textId = "C_GAME_LABEL_CONGRATULATIONS";
        // The tween waits for the label's start, so the text springs up from .4 of its size when
        // it is first shown, not unseen while the set is built.
        var text = Piece.At(0, 208, 100, label, new AtStart(() => label.Object.ScaleFrom(new(.4f, .4f, 1), .45f, EaseType.OutBack)));
        text.ActiveSelf = false;
        return text;
    }

    public static SceneObject Confetti(Colour[] colours)
    {
        var confetti = new Particles(900)
        {
            Material = new("confetti") { Shader = Shader.Unlit, IsTransparent = true, Texture = Texture.From("paper", Paper()) },
            Colours = colours,
            Duration = 3.5f,
            Life = 4.5f,
            Room = new(5, .6f, 3),
            Speed = new(0, -1.5f, 0),
            Scatter = .7f,
            Size = .085f,
        };
        return new("Confetti") { Layer = GameLayers.Stadium, LocalPosition = new(-1, 4.6f, -3), Components = { confetti } };
    }

    /// <summary>A scrap that leans as it falls.</summary>
    private static SKBitmap Paper()
    {
        var paper = new SKBitmap(32, 32, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(paper);
        using var white = Slant.Paint(Colour.White);
        canvas.Clear();
        // The scrap is 26 by 12, so its corners lie about 14.3 from the middle and stay inside the
        // 16 that the picture has each way, whatever the angle.
        canvas.RotateDegrees(-35, 16, 16);
        canvas.DrawSlanted(new(3, 10, 29, 22), 1, white);
        return paper;
    }

    private static SceneObject Solid(Mesh mesh, Colour colour) => new(mesh.Name)
    {
        Layer = GameLayers.Stadium,
        Components =
        {
            new MeshRenderer
            {
                // One material for each submesh, in the order of the submeshes.
                Mesh = mesh,
                Materials = [.. mesh.SubMeshes.Select(part => new Material(part.Material) { Colour = colour, Texture = Shine(part) })],
                CastsShadow = true,
            },
        },
    };

    /// <summary>What metal mirrors of the place around it.</summary>
    private static Texture? Shine(SubMesh part)
    {
        if (part.Material != "metal") return null;
        var hall = World.Current.Resources.Texture("Stadium/Textures/metal");
        hall?.Repeats = true;
        return hall;
    }

    /// <summary>A round column with a wider foot and top, turned from its outline.</summary>
    private static Mesh Plinth(float height)
    {
        // Runs from the ground up and then in to the axis; the normals below depend on that
        // direction. The height must stay above .18, or the shaft would end below its own foot.
        Vector2[] outline =
        [
            new(.35f, 0), new(.35f, .06f), new(.26f, .1f), new(.26f, height - .08f), new(.31f, height - .05f), new(.31f, height),
            new(0, height),
        ];
        var (corners, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var (low, high) in outline.Zip(outline.Skip(1)))
        {
            // The edge turned by a quarter: a rising wall gives (1, 0), outwards, and the top,
            // running inwards, gives (0, 1), upwards. Each band has corners of its own, so the
            // edges between bands stay sharp.
            var normal = Vector2.Normalize(new(high.Y - low.Y, low.X - high.X));
            // One step more than there are sides, so that the last pair of corners lies on the
            // first and closes the round.
            for (var side = 0; side <= PlinthSides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / PlinthSides);
                // Counted from the end of the list before this side's corners are added: -2 and -1
                // are the previous low and high, 0 and 1 the coming ones. Six bands of 50 corners
                // make 300, well within a ushort.
                if (side > 0) indices.AddRange(((int[])[-2, 1, -1, -2, 0, 1]).Select(step => (ushort)(corners.Count + step)));
                corners.Add(new(Turn(low), Turn(normal), default));
                corners.Add(new(Turn(high), Turn(normal), default));

                Vector3 Turn(Vector2 point) => new(point.X * cos, point.Y, point.X * sin);
            }
        }
        return new("Plinth", [.. corners], [.. indices], [new("plinth", 0, indices.Count)]);
    }
}
