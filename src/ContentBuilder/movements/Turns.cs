using System.Numerics;

namespace Zel.ContentBuilder;

/// <summary>Rotations of bones, and limbs of two bones.</summary>
internal static class Turns
{
    public static Quaternion Spin(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));

    /// <summary>Turned to his left, then leant forward, then tilted to his left.</summary>
    public static Quaternion Attitude(float[] angles, float share = 1) =>
        Spin(Vector3.UnitY, angles[0] * share) * Spin(Vector3.UnitX, angles[1] * share) * Spin(Vector3.UnitZ, -angles[2] * share);

    /// <summary>The part of a vector that is square to a unit vector, one long.</summary>
    public static Vector3 Square(Vector3 v, Vector3 to) => Vector3.Normalize(v - to * Vector3.Dot(v, to));

    /// <summary>Takes a bone and the axis that it bends about from rest to now. The axis settles how the bone is twisted.</summary>
    public static Quaternion Aim(Vector3 restBone, Vector3 restAxis, Vector3 bone, Vector3 axis) =>
        Frame(bone, axis) * Quaternion.Inverse(Frame(restBone, restAxis));

    /// <summary>How far, in degrees, the axis has turned about the bone, apart from what the bone's own shortest way there does.</summary>
    public static float Twist(Vector3 restBone, Vector3 restAxis, Vector3 bone, Vector3 axis)
    {
        (restBone, restAxis, bone) = (Vector3.Normalize(restBone), Vector3.Normalize(restAxis), Vector3.Normalize(bone));
        var carried = restAxis - (restBone + bone) * Vector3.Dot(restAxis, bone) / Math.Max(1 + Vector3.Dot(restBone, bone), 1e-6f);
        axis = Square(axis, bone);
        return float.RadiansToDegrees(MathF.Atan2(Vector3.Dot(Vector3.Cross(carried, axis), bone), Vector3.Dot(carried, axis)));
    }

    /// <summary>
    /// The axis that a limb bends about: square to both bones, or the usual one when it is straight or bent the impossible way.
    /// </summary>
    public static Vector3 BendAxis(Vector3 usual, Vector3 upper, Vector3 lower)
    {
        usual = Square(usual, upper);
        var axis = Vector3.Cross(upper, lower);
        var length = axis.Length();
        axis /= Math.Max(length, 1e-6f);
        var bent = Math.Clamp((length - .08f) / .25f, 0, 1) * Math.Clamp(1 + 4 * Vector3.Dot(axis, usual), 0, 1);
        return Vector3.Normalize(usual * (1 - bent) + axis * bent);
    }

    /// <summary>Where a limb's middle joint and its end are when it bends towards a direction; an end too far away is pulled in.</summary>
    public static (Vector3 Middle, Vector3 End) TwoBones(Vector3 root, Vector3 end, Vector3 towards, float upper, float lower)
    {
        var reach = Math.Clamp((end - root).Length(), Math.Abs(upper - lower) + .001f, (upper + lower) * .9995f);
        var line = Vector3.Normalize(end - root);
        var along = (upper * upper - lower * lower + reach * reach) / (2 * reach);
        var aside = MathF.Sqrt(Math.Max(upper * upper - along * along, 0));
        return (root + line * along + Square(towards, line) * aside, root + line * reach);
    }

    /// <summary>Takes x to a bone and y to its axis, made square to it.</summary>
    private static Quaternion Frame(Vector3 bone, Vector3 axis)
    {
        var x = Vector3.Normalize(bone);
        var y = Square(axis, x);
        var z = Vector3.Cross(x, y);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
