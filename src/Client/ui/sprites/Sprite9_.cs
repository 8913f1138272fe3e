using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A picture in nine parts, whose borders keep their size when the object is stretched.</summary>
public sealed class Sprite9_ : Component
{
    private const float Z = .01f;

    /// <summary>The borders, in pixels of the texture and in units of the stretched object alike.</summary>
    public float LeftWidth { get; set; } = .3f;
    public float RightWidth { get; set; } = .3f;
    public float TopHeight { get; set; } = .3f;
    public float BottomHeight { get; set; } = .3f;

    /// <summary>Builds the picture anew in the next frame.</summary>
    public bool previewNow { get; set; } = true;

    /// <summary>Builds the picture for the texture of its renderer.</summary>
    public void Grenerate()
    {
        if (Get<MeshRenderer>() is { Materials: [{ Texture: { } texture }, ..] } renderer)
            renderer.Mesh = CreateMesh3x3(new(texture.Width, texture.Height));
    }

    /// <summary>Without corners when the object is smaller than its borders.</summary>
    public Mesh CreateMesh3x3(Vector2 textureSize)
    {
        var places = GetVector3BySize(Object.LocalScale);
        var parts = GetUV3x3(textureSize);
        Vertex[] vertices = [.. places.Select((place, i) => new Vertex(place, -Vector3.UnitZ, parts[i]))];
        var triangles = places.Length > 0 ? GetTriangles() : [];
        return new("Rect", vertices, triangles, [new("Rect", 0, triangles.Length)]);
    }

    /// <summary>Four rows of four corners, from the top and from the left.</summary>
    public Vector3[] GetVector3BySize(Vector3 scale) =>
        scale.X < LeftWidth + RightWidth || scale.Y < TopHeight + BottomHeight
            ? []
            : Grid(
                [-.5f, LeftWidth / scale.X - .5f, .5f - RightWidth / scale.X, .5f],
                [.5f, .5f - TopHeight / scale.Y, BottomHeight / scale.Y - .5f, -.5f],
                (x, y) => new Vector3(x, y, Z));

    /// <summary>The same corners in the texture, from its upper left corner.</summary>
    public Vector2[] GetUV3x3(Vector2 textureSize) =>
        Grid(
            [0, LeftWidth / textureSize.X, 1 - RightWidth / textureSize.X, 1],
            [0, TopHeight / textureSize.Y, 1 - BottomHeight / textureSize.Y, 1],
            (x, y) => new Vector2(x, y));

    protected override void OnFrame()
    {
        if (!previewNow) return;
        previewNow = false;
        Grenerate();
    }

    private static ushort[] GetTriangles() =>
    [
        .. from row in Enumerable.Range(0, 3)
           from column in Enumerable.Range(0, 3)
           let corner = row * 4 + column
           from step in (int[])[0, 5, 1, 0, 4, 5]
           select (ushort)(corner + step),
    ];

    private static T[] Grid<T>(float[] xs, float[] ys, Func<float, float, T> make) => [.. from y in ys from x in xs select make(x, y)];
}
