namespace Zel.Engine;

/// <summary>Watches all colliders and reports who enters a trigger, once for each visit.</summary>
public sealed class Triggers
{
    private readonly World world;
    private readonly List<Collider> colliders = [];

    internal Triggers(World world) => this.world = world;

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
        foreach (var collider in colliders)
            if (collider.IsWorking && (mask >> collider.Object.Layer & 1) != 0 && (!touchableOnly || collider.Get<ITouchable>() is Component { IsWorking: true })
                && collider.Hit(ray) is { } distance && distance < farthest + tie
                && (!touchableOnly || ClipArea.Lets(collider.Object, ray.At(distance))))
            {
                farthest = distance;
                nearest = (collider, distance);
            }
        return nearest;
    }

    internal void Add(Collider collider) => colliders.Add(collider);

    internal void Remove(Collider collider) => colliders.Remove(collider);

    internal void Step()
    {
    }
}
