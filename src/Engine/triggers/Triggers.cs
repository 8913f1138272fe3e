using System.Numerics;

namespace Zel.Engine;

/// <summary>Watches all colliders and reports who enters a trigger, once for each visit.</summary>
public sealed class Triggers
{
    private readonly World world;
    private readonly List<Collider> triggers = [];
    private readonly List<(float At, Collider Trigger, Collider Other)> entries = [];

    internal Triggers(World world) => this.world = world;

    internal List<Body> Bodies { get; } = [];

    internal WorkingList<Collider> Colliders { get; } = new();

    /// <summary>The nearest collider that a ray meets, of the layers in the mask.</summary>
    public (Collider Collider, float Distance)? Hit(in Ray ray, int mask = -1, float farthest = float.MaxValue) =>
        Hit(ray, mask, farthest, touchableOnly: false);

    /// <summary>The nearest one that takes touches.</summary>
    internal (Collider Collider, float Distance)? HitTouchable(in Ray ray, int mask) => Hit(ray, mask, float.MaxValue, touchableOnly: true);

    private (Collider Collider, float Distance)? Hit(in Ray ray, int mask, float farthest, bool touchableOnly)
    {
        (Collider, float)? nearest = null;
        // Of equally near pieces the later one is drawn on top, so it is touched first.
        var tie = touchableOnly ? .001f : 0;
        foreach (var collider in Colliders.Items)
            if (collider.IsWorking && (mask >> collider.Object.Layer & 1) != 0
                && (!touchableOnly || collider.Get<ITouchable>() is Component { IsWorking: true })
                && collider.Hit(ray) is { } distance && distance < farthest + tie
                && (!touchableOnly || ClipArea.Lets(collider.Object, ray.At(distance))))
            {
                farthest = distance;
                nearest = (collider, distance);
            }
        return nearest;
    }

    internal void BeginMove()
    {
        foreach (var body in Bodies) body.BeginMove();
    }

    internal void EndMove()
    {
        foreach (var body in Bodies) body.EndMove();
    }

    internal void Step()
    {
        if (Bodies.Count == 0) return;
        foreach (var collider in Colliders.Items)
            if (collider is { IsTrigger: true, IsWorking: true })
                triggers.Add(collider);
        foreach (var body in Bodies)
        {
            var first = entries.Count;
            foreach (var component in body.Object.Components)
                if (component is Collider { IsWorking: true } own)
                    Look(body, own, first);
            body.EndLook();
        }
        triggers.Clear();
        // Told when all are found: who hears of it may move, create and destroy.
        foreach (var (_, trigger, other) in entries)
            for (var i = 0; i < trigger.Object.Components.Count && trigger.IsWorking && other.IsWorking; i++)
                if (trigger.Object.Components[i] is { IsWorking: true } component)
                    component.Enter(trigger, other);
        entries.Clear();
    }

    /// <summary>Finds the triggers that a body's collider came into, in the order of its way.</summary>
    private void Look(Body body, Collider own, int first)
    {
        // Who turns on the edge of a trigger doesn't leave it, nor does rounding count him twice.
        var room = own.Solid.Surroundings;
        foreach (var (visitor, trigger) in body.Visits)
            if (visitor == own && trigger is { IsTrigger: true, IsWorking: true } && Meet(own, trigger)
                && room.Meet(trigger.Solid, default, default, 0) is not null)
                body.NextVisits.Add((own, trigger));
        var (min, max) = body.Swept(own.Solid.Bounds);
        foreach (var trigger in triggers)
        {
            var (otherMin, otherMax) = trigger.Solid.Bounds;
            if (Vector3.GreaterThanAny(min, otherMax) || Vector3.GreaterThanAny(otherMin, max) || !Meet(own, trigger)
                || body.Visits.Contains((own, trigger)) || body.Meet(own.Solid, trigger.Solid) is not { } at) continue;
            var place = entries.Count;
            while (place > first && entries[place - 1].At > at) place--;
            entries.Insert(place, (at, trigger, own));
            if (room.Meet(trigger.Solid, default, default, 0) is not null) body.NextVisits.Add((own, trigger));
        }
    }

    private bool Meet(Collider own, Collider trigger) =>
        trigger.Object != own.Object && world.Layers.Meet(trigger.Object.Layer, own.Object.Layer);
}
