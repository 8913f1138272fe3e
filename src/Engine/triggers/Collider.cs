using System.Numerics;

namespace Zel.Engine;

/// <summary>A shape that can be touched and entered. Nothing falls or bounces by itself.</summary>
public abstract class Collider : Component
{
    private Solid solid;
    private int placeVersion = -1;

    /// <summary>Reports to the components of its object who comes into it: the colliders of each <see cref="Body"/>.</summary>
    public bool IsTrigger { get; set; }

    public Vector3 Centre
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    internal ref readonly Solid Solid
    {
        get
        {
            if (placeVersion != Object.PlaceVersion)
            {
                solid = Place(Object.ToWorld);
                placeVersion = Object.PlaceVersion;
            }
            return ref solid;
        }
    }

    /// <summary>The distance at which a ray meets the shape, null when it misses. Works under scale, turns and mirroring.</summary>
    public float? Hit(in Ray ray) => Solid.Point(ray.From).Meet(Solid, default, ray.Way, float.MaxValue);

    public bool Contains(Vector3 worldPoint) => Solid.Point(worldPoint).Meet(Solid, default, default, 0) is not null;

    private protected abstract Solid Place(in Matrix4x4 toWorld);

    private protected void Reshape() => placeVersion = -1;
}
