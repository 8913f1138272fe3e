using System.Numerics;

namespace Zel.Desktop;

/// <summary>A mesh as a few sausages, one for each joint: enough for a soft shadow.</summary>
internal sealed class ShadowShape
{
    /// <summary>What hangs on a joint, at rest: a line from the joint through its middle, and how thick it is.</summary>
    public readonly record struct Limb(int Joint, Vector3 From, Vector3 To, float Radius);

    private const int FewestCorners = 12;

    public ShadowShape(Mesh mesh)
    {
        var joints = mesh.Skeleton is { } skeleton ? skeleton.Rest : [];
        var corners = mesh.Vertices.ToLookup(v => mesh.Skeleton is null ? 0 : (int)(v.Joints & 255), v => v.Position);
        foreach (var group in corners)
        {
            if (group.Count() < FewestCorners) continue;
            var middle = group.Aggregate((a, b) => a + b) / group.Count();
            var from = group.Key < joints.Length ? joints[group.Key] : middle;
            var to = from + (middle - from) * 1.8f;
            Limbs.Add(new(group.Key, from, to, group.Average(p => Distance(p, from, to))));
        }
    }

    public List<Limb> Limbs { get; } = [];

    private static float Distance(Vector3 point, Vector3 from, Vector3 to)
    {
        var line = to - from;
        var share = line.LengthSquared() < 1e-8f ? 0 : Math.Clamp(Vector3.Dot(point - from, line) / line.LengthSquared(), 0, 1);
        return Vector3.Distance(point, from + line * share);
    }
}
