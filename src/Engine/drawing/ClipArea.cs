using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// A window: what lies below its object shows and takes touches only inside a rectangle. Windows may lie in each other; they
/// and the objects above them are not turned.
/// </summary>
public sealed class ClipArea : Component
{
    private NearestAbove<ClipArea> outer;

    /// <summary>In the object's units, around its middle.</summary>
    public Vector2 Size { get; set; }

    /// <summary>The lower left and upper right corner in the world, cut by the windows further out.</summary>
    public (Vector2 Min, Vector2 Max) Edges
    {
        get
        {
            var (a, b) = (Object.FromLocal(new(-Size / 2, 0)), Object.FromLocal(new(Size / 2, 0)));
            var (min, max) = (new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
            if (Object.Parent is null || outer.Of(Object.Parent) is not { } around) return (min, max);
            var (least, most) = around.Edges;
            return (Vector2.Max(min, least), Vector2.Max(Vector2.Max(min, least), Vector2.Min(max, most)));
        }
    }

    public bool Contains(Vector3 worldPoint)
    {
        var (min, max) = Edges;
        return worldPoint.X >= min.X && worldPoint.X <= max.X && worldPoint.Y >= min.Y && worldPoint.Y <= max.Y;
    }

    /// <summary>Whether a point of an object lies inside every window above it.</summary>
    public static bool Lets(SceneObject piece, Vector3 worldPoint) =>
        default(NearestAbove<ClipArea>).Of(piece)?.Contains(worldPoint) ?? true;

    protected override void OnEnable() => World.GroupsChanged();

    protected override void OnDisable() => World.GroupsChanged();
}
