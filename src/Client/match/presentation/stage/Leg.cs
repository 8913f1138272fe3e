using System.Numerics;

namespace Zel.Match;

/// <summary>A stretch of a man's run: when he is at its end, and the places on the pitch that lead there.</summary>
internal sealed record Leg(float Until, params Vector2[] Nodes)
{
    public Vector2 End => Nodes[^1];
}
