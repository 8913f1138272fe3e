using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>A figure of three joints, one above the other, and clips that tilt the highest.</summary>
internal static class Figures
{
    public static readonly Skeleton Skeleton =
        new(["root", "Hips", "Head"], [-1, 0, 1], [default, new(0, 1, 0), new(0, 2, 0)], [new Sole(1, default)]);

    /// <summary>Tilts the head about z from one angle to another, in even steps, while the figure goes ahead.</summary>
    public static Clip Tilt(string name, float from, float to, bool loops = false, float speed = 0, float ahead = 0, float heading = 0)
    {
        const int samples = 11;
        var moments = new Moment[samples];
        var turns = new Quaternion[samples * 3];
        for (var i = 0; i < samples; i++)
        {
            var share = i / (samples - 1f);
            moments[i] = new Moment(Vector3.UnitY, 0, new Vector3(0, 0, ahead * share), heading * share);
            turns[3 * i] = turns[3 * i + 1] = Quaternion.Identity;
            turns[3 * i + 2] = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(from + (to - from) * share));
        }
        return new Clip(name, 1, loops, speed, moments, turns, []);
    }

    /// <summary>The head's angle about z, read from what the shader gets.</summary>
    public static float HeadTilt(this Animator animator) => float.RadiansToDegrees(MathF.Atan2(animator.Bones[7].X, animator.Bones[6].X));

    public static Mesh Triangle(string material, Skeleton? skeleton, uint joints) => new(
        material, [new(default, default, default, Joints: joints, Weights: 255),
            new(Vector3.UnitX, default, default), new(Vector3.UnitY, default, default)],
        [0, 1, 2], [new SubMesh(material, 0, 3)], skeleton);
}
