using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>A box for each joint around all that it moves: however the mesh is bent, it lies between them.</summary>
internal sealed class MeshReach
{
    private readonly List<(int Joint, Bounds Box)> boxes = [];

    public MeshReach(Mesh mesh)
    {
        var found = new Bounds?[byte.MaxValue + 1];
        foreach (ref readonly var corner in mesh.Vertices.AsSpan())
            for (var shift = 0; shift < 32; shift += 8)
            {
                if ((byte)(corner.Weights >> shift) == 0) continue;
                ref var box = ref found[(byte)(corner.Joints >> shift)];
                var place = corner.Position;
                box = new(Vector3.Min(box?.Min ?? place, place), Vector3.Max(box?.Max ?? place, place));
            }
        for (var joint = 0; joint < found.Length; joint++)
            if (found[joint] is { } box)
                boxes.Add((joint, box));
    }

    /// <summary>Where the mesh may be seen.</summary>
    public PixelArea In(in CameraView view, in Matrix4x4 place, ReadOnlySpan<Vector4> joints)
    {
        var area = default(PixelArea);
        foreach (var (joint, box) in boxes) area = area.With(Of(box, view, place, joints[(joint * 3)..]));
        return area;
    }

    /// <param name="rows">the joint that bends the box; none when it stands as it was modelled</param>
    public static PixelArea Of(Bounds box, in CameraView view, in Matrix4x4 place, ReadOnlySpan<Vector4> rows = default)
    {
        var toClip = place * view.ToClip;
        Span<Vector4> corners = stackalloc Vector4[8];
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = new Vector3(
                (i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y, (i & 4) == 0 ? box.Min.Z : box.Max.Z);
            corners[i] = Vector4.Transform(rows.IsEmpty ? corner : Animator.Bend(corner, rows), toClip);
        }
        return PixelArea.Between(corners, view.Camera.Pixels);
    }
}
