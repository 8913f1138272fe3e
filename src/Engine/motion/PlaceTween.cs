using System.Numerics;

namespace Zel.Engine;

/// <summary>Moves, turns or scales an object.</summary>
internal sealed class PlaceTween : Tween
{
    private readonly PlaceValue value;
    private readonly Func<Vector3, Vector3>? findEnd;
    private Vector3 start, end;

    /// <param name="findEnd">the end for the value that the object has when the movement begins</param>
    public PlaceTween(SceneObject target, PlaceValue value, float seconds, EaseType ease, Func<Vector3, Vector3> findEnd)
        : base(target, value.Kind, seconds, ease) => (this.value, this.findEnd) = (value, findEnd);

    /// <summary>Puts the object at the start at once and brings it back to where it is now.</summary>
    public PlaceTween(SceneObject target, PlaceValue value, float seconds, EaseType ease, Vector3 start)
        : base(target, value.Kind, seconds, ease)
    {
        this.value = value;
        end = value.Get(target);
        this.start = Complete(start, end);
        value.Set(target, this.start);
    }

    private protected override void Begin()
    {
        if (findEnd is null) return;
        start = value.Get(Target);
        end = Complete(findEnd(start), start);
    }

    private protected override void Apply(float share, float dt) => value.Set(Target, start + (end - start) * share);

    private static Vector3 Complete(Vector3 wanted, Vector3 present)
    {
        for (var axis = 0; axis < 3; axis++)
            if (float.IsNaN(wanted[axis]))
                wanted[axis] = present[axis];
        return wanted;
    }
}
