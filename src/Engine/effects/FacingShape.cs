using System.Numerics;

namespace Zel.Engine;

/// <summary>Flat pieces that are laid anew in every frame, so that they face the camera that sees them.</summary>
/// <param name="most">how many pieces there can be</param>
public abstract class FacingShape(int most) : Component
{
    private readonly Vertex[] corners = new Vertex[most * 4];
    private readonly MeshRenderer renderer = new();
    private Matrix4x4 toLocal;
    private Camera? viewer;
    private int count;

    protected int Most => most;

    public Material Material { get; init; } = new("effect") { Shader = Shader.Unlit, IsTransparent = true };

    protected override void OnCreate()
    {
        var indices = Enumerable.Range(0, most).SelectMany(i => (int[])[0, 1, 2, 0, 2, 3], (i, corner) => (ushort)(i * 4 + corner));
        renderer.Mesh = new("effect", corners, [.. indices], [new(Material.Name, 0, most * 6)]);
        renderer.Materials = [Material];
        Object.Add(renderer);
    }

    protected override void OnEnable() => renderer.Enabled = false;

    protected override void OnLateFrame()
    {
        count = 0;
        viewer = World.ViewerOf(Object.Layer);
        if (viewer is not null && Matrix4x4.Invert(Object.ToWorld, out toLocal)) Lay();
        renderer.Enabled = count > 0;
        if (count == 0) return;
        // Pieces that are not needed shrink to a point of one that is.
        corners.AsSpan(count * 4).Fill(corners[0]);
        renderer.Mesh!.Changed();
    }

    protected override void OnDisable() => renderer.Enabled = false;

    /// <summary>Adds the pieces of this frame.</summary>
    protected abstract void Lay();

    /// <summary>Half the width of a line at a place, square to its way and to the look of the viewer.</summary>
    protected Vector3 Side(Vector3 place, Vector3 way, float width)
    {
        var look = viewer!.IsOrthographic ? viewer.Object.Forward : place - viewer.Object.Position;
        var side = Vector3.Cross(look, way);
        return side.LengthSquared() < 1e-12f ? default : Vector3.Normalize(side) * width / 2;
    }

    /// <summary>Adds a piece that reaches from one place of the world to another.</summary>
    protected void Add(Vector3 from, Vector3 fromSide, Colour fromColour, Vector3 to, Vector3 toSide, Colour toColour)
    {
        if (count == most) return;
        var next = corners.AsSpan(count++ * 4);
        var (first, last) = (Pack(fromColour), Pack(toColour));
        next[0] = new(Vector3.Transform(from + fromSide, toLocal), -Vector3.UnitZ, new(0, 0), first);
        next[1] = new(Vector3.Transform(from - fromSide, toLocal), -Vector3.UnitZ, new(0, 1), first);
        next[2] = new(Vector3.Transform(to - toSide, toLocal), -Vector3.UnitZ, new(1, 1), last);
        next[3] = new(Vector3.Transform(to + toSide, toLocal), -Vector3.UnitZ, new(1, 0), last);
    }

    private static uint Pack(Colour colour)
    {
        SkiaSharp.SKColor parts = colour;
        return parts.Red | (uint)parts.Green << 8 | (uint)parts.Blue << 16 | (uint)parts.Alpha << 24;
    }
}
