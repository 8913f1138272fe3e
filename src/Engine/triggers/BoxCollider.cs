/*
 * Gives a box to the collider's cached solid, which is placed anew after the size changes or the
 * object's place version does.
 */
using System.Numerics;

namespace Zel.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = Vector3.One;

    private protected override Solid Place(in Matrix4x4 toWorld)
    {
        // A flat box keeps a little depth, or it would have no faces to meet.
        if (toWorld.GetDeterminant() == 0) return Solid.Point(Vector3.Transform(Centre, toWorld));
        // Abs lets a negative size count as positive; a size of 0 becomes .001 thick, before the
        // object's scale.
        var half = Vector3.Max(Vector3.Abs(Size) / 2, new(.0005f));
        return Solid.Box(
            Vector3.Transform(Centre, toWorld),
            Vector3.TransformNormal(half with { Y = 0, Z = 0 }, toWorld),
            Vector3.TransformNormal(half with { X = 0, Z = 0 }, toWorld),
            Vector3.TransformNormal(half with { X = 0, Y = 0 }, toWorld));
    }
}
