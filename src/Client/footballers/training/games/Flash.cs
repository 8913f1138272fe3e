/*
 * Fire replaces an earlier flash with a new child holding two bursts: rays to the full radius and
 * a ring to 0.7 of it. The child takes this object's layer, having missed any layer set on the
 * tree before.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>Rays and a ring that fly apart where a ball was struck or has arrived.</summary>
public sealed class Flash : Component
{
    private const float Life = .4f;

    public required float Radius { get; init; }

    public void Fire(Vector3 place, Colour colour)
    {
        // Walks a copy, as destroying a child may change the list.
        foreach (var old in Object.Children.ToArray()) old.Destroy();
        Object.Children.Add(new SceneObject("Flash")
        {
            Layer = Object.Layer,
            LocalPosition = place,
            Components =
            {
                new Burst(16) { Material = Glow.Of(Glow.Needle), Colour = colour, Radius = Radius, Life = Life },
                new Burst(0) { Material = Glow.Of(Glow.Ring), Colour = colour, Radius = Radius * .7f, Life = Life },
            },
        });
    }
}
