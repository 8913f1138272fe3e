using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>What a camera needs to know of itself while a frame is drawn.</summary>
internal readonly struct CameraView
{
    private readonly Vector3 place, ahead;
    private readonly Vector4 left, right, low, high, near;

    public CameraView(Camera camera)
    {
        Camera = camera;
        ToClip = camera.View * camera.Projection;
        (place, ahead) = (camera.Object.Position, camera.Object.Forward);
        // The light stands to the viewer's left and right, wherever he looks, but it never leans with him.
        var sideways = MathF.Abs(ahead.Y) < .99f ? ahead : Vector3.Transform(Vector3.UnitY, camera.Object.Rotation);
        ToLight = Matrix4x4.CreateRotationY(-MathF.Atan2(sideways.X, sideways.Z));
        var m = ToClip;
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        (left, right, low, high, near) = (Plane(w + x), Plane(w - x), Plane(w + y), Plane(w - y), Plane(w + z));
    }

    public Camera Camera { get; }

    public Matrix4x4 ToClip { get; }

    public Matrix4x4 ToLight { get; }

    public float Distance(Vector3 point) => Vector3.Dot(point - place, ahead);

    /// <summary>A window of the world as left, lower, right and upper edge in the camera's picture, each from -1 to 1.</summary>
    public Vector4? Window(ClipArea? clip)
    {
        if (clip is null) return null;
        var (min, max) = clip.Edges;
        var depth = clip.Object.Position.Z;
        Vector4 low = Vector4.Transform(new Vector4(min, depth, 1), ToClip), high = Vector4.Transform(new Vector4(max, depth, 1), ToClip);
        return new(low.X / low.W, low.Y / low.W, high.X / high.W, high.Y / high.W);
    }

    public bool Sees(Vector3 middle, float radius)
    {
        var point = new Vector4(middle, 1);
        return Vector4.Dot(left, point) >= -radius && Vector4.Dot(right, point) >= -radius && Vector4.Dot(low, point) >= -radius
            && Vector4.Dot(high, point) >= -radius && Vector4.Dot(near, point) >= -radius;
    }

    private static Vector4 Plane(Vector4 side) => side / new Vector3(side.X, side.Y, side.Z).Length();
}
