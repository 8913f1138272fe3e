using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A sparkle that runs clockwise round the edge of a board.</summary>
public sealed class MoveKiraKira : Component
{
    // Six units in each of sixty frames, whatever the machine manages.
    private const float Pace = 6 * 60, QuarterTurn = .2f, Size = 44;

    public required SceneObject go { get; init; }

    /// <summary>How far it has run.</summary>
    public float counter { get; set; }

    public float board_w { get; set; } = 345;

    public float board_h { get; set; } = 54;

    private float gaishu => (board_w + board_h) * 2;

    /// <summary>A sparkle for a board of a size, to be put below that board.</summary>
    public static SceneObject Around(SceneObject board, float width, float height) => new("Sparkle")
    {
        Layer = board.Layer,
        LocalPosition = new(-width / 2, height / 2, -1),
        Components =
        {
            new Picture { Texture = Glow.Star, Size = new(Size) },
            new MoveKiraKira { go = board, board_w = width, board_h = height },
        },
    };

    protected override void OnFrame()
    {
        var (a, w, h) = (counter % gaishu, board_w, board_h);
        Vector2 offset = a < w ? new(a, 0) : a < w + h ? new(w, w - a) : a < 2 * w + h ? new(2 * w + h - a, -h) : new(0, a - gaishu);
        var place = go.FromLocal(new(offset.X - w / 2, offset.Y + h / 2, 0));
        Object.Position = place with { Z = Object.Position.Z };
        Object.LocalAngles = new(0, 0, counter / Pace % QuarterTurn / QuarterTurn * 90);
        counter += Pace * World.Delta;
    }
}
