using System.Numerics;

namespace Zel.Engine;

/// <summary>Rotations as degrees: about z first, then x, then y.</summary>
public static class Angles
{
    private const float ToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion ToRotation(float x, float y, float z) => ToRotation(new Vector3(x, y, z));

    /// <summary>The angles of a rotation, each in 0 to 360.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        var pitch = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        float yaw, roll;
        if (MathF.Abs(m.M32) < .99999f)
        {
            yaw = MathF.Atan2(m.M31, m.M33);
            roll = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            // Looking straight up or down, yaw and roll turn about the same axis: give all of it to yaw.
            yaw = MathF.Atan2(-m.M13, m.M11);
            roll = 0;
        }
        return new(Positive(pitch), Positive(yaw), Positive(roll));
        static float Positive(float radians)
        {
            var degrees = radians / ToRadians;
            return degrees < -.0001f ? degrees + 360 : MathF.Max(degrees, 0);
        }
    }

    /// <summary>The rotation whose z axis points along a way and whose y axis stays as upright as it can.</summary>
    public static Quaternion Looking(Vector3 way)
    {
        var z = Vector3.Normalize(way);
        var up = MathF.Abs(z.Y) > .9999f ? -Vector3.UnitZ * MathF.Sign(z.Y) : Vector3.UnitY;
        var x = Vector3.Normalize(Vector3.Cross(up, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
