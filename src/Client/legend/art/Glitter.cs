using System.Numerics;
using Zel.Engine;

namespace Zel.Legend;

/// <summary>Scraps of violet and gold that sink over the whole screen, on and on.</summary>
internal sealed class Glitter : Composite
{
    private const int Scraps = 36;
    private const float Width = 1140, Height = Canvas.Height + 40;

    private readonly List<(SceneObject Piece, Vector2 Start, float Pace)> scraps = [];
    private float time;

    protected override IEnumerable<SceneObject> Build()
    {
        Colour[] colours = [LegendArt.Violet, LegendArt.Gold, LegendArt.Violet, Theme.Text];
        // Dice of its own: an ornament must not change what the world's would bring next.
        var dice = new Random(Scraps);
        for (var i = 0; i < Scraps; i++)
        {
            var near = dice.NextSingle();
            var scrap = LegendArt.Sheet(colours[i % colours.Length] with { A = .35f + .55f * near }, new Vector2(7, 5) * (.7f + near));
            scraps.Add((Piece.At(0, 0, scrap), new((dice.NextSingle() - .5f) * Width, dice.NextSingle() * Height), 30 + 50 * near));
        }
        return scraps.Select(scrap => scrap.Piece);
    }

    protected override void OnLateFrame()
    {
        time += World.Delta;
        foreach (var (piece, start, pace) in scraps)
        {
            var way = start.Y + pace * time;
            piece.LocalPosition = new(start.X + 14 * MathF.Sin(way / 40), Height / 2 - way % Height, 0);
            (piece.LocalAngles, piece.LocalScale) = (new(0, 0, way), new(1, .65f + .35f * MathF.Sin(way / 12), 1));
        }
    }
}
