using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The height below which the ball can be kicked. It lights up while that is so.</summary>
public sealed class KickLine : Composite
{
    private const int Dashes = 21;
    private const float Pitch = 46, Faint = .45f;

    private readonly Plate[] dashes = [.. Enumerable.Range(0, Dashes).Select(_ => new Plate { Size = new(28, 5), Radius = 0 })];

    public bool IsLit
    {
        set
        {
            foreach (var dash in dashes) dash.Tint = value ? Theme.Accent : Theme.Chalk with { A = Faint };
        }
    }

    protected override IEnumerable<SceneObject> Build() => dashes.Select((dash, i) => Piece.At((i - Dashes / 2) * Pitch, 0, dash));
}
