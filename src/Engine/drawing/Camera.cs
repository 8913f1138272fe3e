using System.Numerics;

namespace Zel.Engine;

public enum Clears
{
    Colour,
    DepthOnly,
    Nothing,
}

/// <summary>A view of the world onto a part of the screen. It looks along its object's z axis.</summary>
public sealed class Camera : Component
{
    /// <summary>Cameras of smaller depth are drawn earlier, so under the others.</summary>
    public float Depth { get; set; }

    /// <summary>The layers it sees, one bit each.</summary>
    public int CullingMask { get; set; } = -1;

    public Clears Clears { get; set; } = Clears.Colour;

    public Colour Background { get; set; } = Colour.Black;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees, in units.</summary>
    public float OrthographicSize { get; set; } = 320;

    /// <summary>The height of a perspective view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = .3f;

    public float Far { get; set; } = 1000;

    /// <summary>Left, bottom, width and height of its picture as shares of the screen, y up.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Takes touches for the interface; the front most such camera is asked first.</summary>
    public bool TakesTouches { get; set; }

    public float Aspect => World.Screen.Aspect * Viewport.Z / Viewport.W;

    /// <summary>Its viewport in whole pixels, y up from the lower left corner of the screen.</summary>
    public (int X, int Y, int Width, int Height) Pixels
    {
        get
        {
            var screen = World.Screen;
            int x = (int)MathF.Round(Viewport.X * screen.Width), y = (int)MathF.Round(Viewport.Y * screen.Height);
            return (x, y, (int)MathF.Round((Viewport.X + Viewport.Z) * screen.Width) - x,
                (int)MathF.Round((Viewport.Y + Viewport.W) * screen.Height) - y);
        }
    }

    public Matrix4x4 View
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Object.Rotation);
            place.Translation = Object.Position;
            Matrix4x4.Invert(place, out var view);
            return view;
        }
    }

    /// <summary>To clip space with depth -1 to 1, as the graphics library wants it.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var (near, far) = (Near, Far);
            if (IsOrthographic)
                return new()
                {
                    M11 = 1 / (OrthographicSize * Aspect),
                    M22 = 1 / OrthographicSize,
                    M33 = 2 / (far - near),
                    M43 = -(far + near) / (far - near),
                    M44 = 1,
                };
            var t = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            return new() { M11 = t / Aspect, M22 = t, M33 = (far + near) / (far - near), M34 = 1, M43 = -2 * far * near / (far - near) };
        }
    }

    /// <summary>The screen pixel (y up) where a point of the world appears; z is its distance from the camera's plane.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var view = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(view, 1), Projection);
        var (x, y, width, height) = Pixels;
        var w = clip.W == 0 ? 1e-6f : clip.W;
        return new(x + (clip.X / w + 1) / 2 * width, y + (clip.Y / w + 1) / 2 * height, view.Z);
    }

    /// <summary>The point of the world under a screen pixel (y up) at a distance from the camera's plane.</summary>
    public Vector3 ScreenToWorld(Vector3 pixel)
    {
        var (x, y, width, height) = Pixels;
        var across = (pixel.X - x) / width * 2 - 1;
        var up = (pixel.Y - y) / height * 2 - 1;
        var half = IsOrthographic ? OrthographicSize : pixel.Z * MathF.Tan(FieldOfView * MathF.PI / 360);
        return Vector3.Transform(
            new(across * half * Aspect, up * half, pixel.Z), Matrix4x4.CreateFromQuaternion(Object.Rotation)) + Object.Position;
    }

    /// <summary>The ray that starts at the camera's near plane and goes through a screen pixel (y up).</summary>
    public Ray Ray(Vector2 pixel)
    {
        var from = ScreenToWorld(new(pixel, Near));
        return new(from, Vector3.Normalize(ScreenToWorld(new(pixel, Near + 1)) - from));
    }

    public bool Sees(int layer) => (CullingMask >> layer & 1) != 0;

    public bool Covers(Vector2 pixel)
    {
        var (x, y, width, height) = Pixels;
        return pixel.X >= x && pixel.X < x + width && pixel.Y >= y && pixel.Y < y + height;
    }
}
