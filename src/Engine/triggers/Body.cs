using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// Lets the colliders of its object enter triggers. What a movement carries through a trigger enters it however fast it is;
/// what is put somewhere enters only what is there.
/// </summary>
public sealed class Body : Component
{
    private Vector3 place;

    /// <summary>The stretches it was moved since the triggers were looked at.</summary>
    internal List<(Vector3 From, Vector3 Way)> Trail { get; } = [];

    /// <summary>Which of its colliders is in which trigger.</summary>
    internal List<(Collider Own, Collider Trigger)> Visits { get; private set; } = [];

    /// <summary>The same, as it is being found anew.</summary>
    internal List<(Collider Own, Collider Trigger)> NextVisits { get; private set; } = [];

    protected override void OnEnable()
    {
        BeginMove();
        World.Triggers.Bodies.Add(this);
    }

    protected override void OnDisable()
    {
        World.Triggers.Bodies.Remove(this);
        Visits.Clear();
        Trail.Clear();
    }

    internal void BeginMove() => place = Object.Position;

    internal void EndMove()
    {
        var way = Object.Position - place;
        if (way != Vector3.Zero) Trail.Add((place, way));
    }

    /// <summary>The room that one of its colliders passed through.</summary>
    internal Bounds Swept(Bounds present)
    {
        var (min, max) = present;
        foreach (var (from, way) in Trail)
        {
            var shift = from - Object.Position;
            min = Vector3.Min(min, present.Min + shift + Vector3.Min(way, default));
            max = Vector3.Max(max, present.Max + shift + Vector3.Max(way, default));
        }
        return new(min, max);
    }

    /// <summary>When on its way one of its colliders met another one, counted in stretches; null if it didn't.</summary>
    internal float? Meet(in Solid own, in Solid other)
    {
        for (var i = 0; i < Trail.Count; i++)
            if (own.Meet(other, Trail[i].From - Object.Position, Trail[i].Way, 1) is { } share)
                return i + share;
        return own.Meet(other, default, default, 0) is null ? null : Trail.Count;
    }

    internal void EndLook()
    {
        (Visits, NextVisits) = (NextVisits, Visits);
        NextVisits.Clear();
        Trail.Clear();
    }
}
