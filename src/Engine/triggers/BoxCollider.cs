using System.Numerics;

namespace Zel.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;

    public override float? Hit(in Ray ray)
    {
        if (!Matrix4x4.Invert(Object.ToWorld, out var toLocal)) return null;
        // The way keeps its length in the world, so distances need no conversion.
        var from = Vector3.Transform(ray.From, toLocal) - Centre;
        var way = Vector3.TransformNormal(ray.Way, toLocal);
        var half = Size / 2;
        var (enter, leave) = (0f, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-12f)
            {
                if (MathF.Abs(from[axis]) > half[axis]) return null;
                continue;
            }
            var a = (-half[axis] - from[axis]) / way[axis];
            var b = (half[axis] - from[axis]) / way[axis];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
            if (enter > leave) return null;
        }
        return enter;
    }
}
