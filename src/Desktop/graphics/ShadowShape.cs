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
        var corners = new List<Vector3>?[byte.MaxValue + 1];
        foreach (ref readonly var corner in mesh.Vertices.AsSpan())
            (corners[mesh.Skeleton is null ? 0 : (byte)corner.Joints] ??= []).Add(corner.Position);
        for (var joint = 0; joint < corners.Length; joint++)
        {
            if (corners[joint] is not { Count: >= FewestCorners } group) continue;
            var (middle, radius) = (Vector3.Zero, 0f);
            foreach (var corner in group) middle += corner / group.Count;
            var from = joint < joints.Length ? joints[joint] : middle;
            var to = from + (middle - from) * 1.8f;
            foreach (var corner in group) radius += Distance(corner, from, to) / group.Count;
            Limbs.Add(new(joint, from, to, radius));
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
