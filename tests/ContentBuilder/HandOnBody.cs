/*
 * Poses a body at one moment of a clip, bends its points as the bones say and measures from the
 * hand to the nearest cloth. Gaps leads through it all: Bend moves the points, Triangles picks the
 * cloth, and Gap gives a distance with a sign.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>Measures how far a hand is from the clothes of the trunk.</summary>
internal static class HandOnBody
{
    private static readonly string[] limbs = ["Arm", "Hand", "Leg", "Foot"];

    /// <summary>The distance of each point of the hand from the cloth; negative inside it.</summary>
    public static float[] Gaps(Mesh body, Clip clip, float time, string side)
    {
        var skeleton = body.Skeleton!;
        var animator = new Animator(skeleton);
        animator.Add(clip);
        animator.Play(clip.Name);
        animator.Step(time);
        var bones = animator.Bones.ToArray();
        // All points are bent, not just the hand's, so that the triangles' indices still fit this
        // array.
        var points = Array.ConvertAll(body.Vertices, vertex => Bend(vertex, bones));
        var hand = skeleton.IndexOf(side + "Hand");
        // A triangle with even one corner on a limb is left out, or the hand would be measured
        // against its own sleeve.
        var trunk = Triangles(body).Where(t => !t.Any(i => IsOfLimb(body.Vertices[i], skeleton))).ToArray();
        // A point belongs to the hand if that joint has more than half of the 255 shares. The
        // nearest triangle is chosen without regard to sign, but the sign is kept in the result.
        return [.. points.Where((_, i) => Joints(body.Vertices[i]).Any(j => j.Joint == hand && j.Share > 127))
            .Select(point => trunk.Select(t => Gap(point, points[t[0]], points[t[1]], points[t[2]])).MinBy(MathF.Abs))];
    }

    private static bool IsOfLimb(Vertex vertex, Skeleton skeleton) => Joints(vertex).Any(joint =>
        joint.Share > 80 && limbs.Any(skeleton.Names[joint.Joint].Contains));

    private static IEnumerable<int[]> Triangles(Mesh body) => body.SubMeshes.Where(part => part.Material is "shirt" or "pants")
        .SelectMany(part => body.Indices[part.First..(part.First + part.Count)].Chunk(3).Select(t => Array.ConvertAll(t, i => (int)i)));

    /// <summary>
    /// Joints and weights are packed a byte each, lowest first: weights of 0x7F80 give the shares
    /// 128, 127, 0 and 0.
    /// </summary>
    private static IEnumerable<(int Joint, uint Share)> Joints(Vertex vertex) =>
        Enumerable.Range(0, 4).Select(i => ((int)(vertex.Joints >> 8 * i & 255), vertex.Weights >> 8 * i & 255));

    private static Vector3 Bend(Vertex vertex, Vector4[] bones)
    {
        var (place, point) = (Vector3.Zero, new Vector4(vertex.Position, 1));
        foreach (var (joint, share) in Joints(vertex))
        {
            // Each joint has three rows in a line, so joint 2 starts at index 6; each row gives
            // one coordinate.
            float Row(int row) => Vector4.Dot(bones[3 * joint + row], point);
            place += new Vector3(Row(0), Row(1), Row(2)) * share / 255;
        }
        return place;
    }

    /// <summary>Positive before a triangle's front, from where its corners run counter-clockwise in this left-handed world.</summary>
    private static float Gap(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        var away = p - Closest(p, a, b, c);
        return away.Length() * (Vector3.Dot(away, Vector3.Cross(b - a, c - a)) > 0 ? -1 : 1);
    }

    private static Vector3 Closest(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        var flat = p - normal * Vector3.Dot(p - a, normal);
        bool Inside(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, flat - from), normal) >= 0;
        // The foot of the perpendicular counts only if it lies within all three edges; otherwise
        // the nearest point is on one of them.
        if (Inside(a, b) && Inside(b, c) && Inside(c, a)) return flat;
        return new[] { OnLine(a, b), OnLine(b, c), OnLine(c, a) }.MinBy(q => Vector3.DistanceSquared(p, q));
        Vector3 OnLine(Vector3 from, Vector3 to) =>
            from + (to - from) * Math.Clamp(Vector3.Dot(p - from, to - from) / Vector3.DistanceSquared(from, to), 0, 1);
    }
}
