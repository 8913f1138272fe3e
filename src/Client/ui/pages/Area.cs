using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A rectangle around the middle of an object. Its pieces hold on to its edges and follow them when it changes its size.</summary>
public sealed class Area(SceneObject root)
{
    private Action<Vector2>? arrange;

    public Area(string name) : this(new SceneObject(name))
    {
    }

    public SceneObject Root => root;

    public Vector2 Size
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            arrange?.Invoke(value);
        }
    }

    /// <summary>Puts a piece at a distance inwards from an edge; from the middle, x leads to the right and y up.</summary>
    public Area Put(Edge edge, float x, float y, SceneObject piece)
    {
        var side = new Vector2((int)edge % 3 - 1, 1 - (int)edge / 3);
        var offset = new Vector2(side.X > 0 ? -x : x, side.Y > 0 ? -y : y);
        if (piece.Layer == 0 && root.Layer != 0) piece.SetLayerRecursively(root.Layer);
        root.Children.Add(piece);
        return Fit(size => piece.LocalPosition = new(side * size / 2 + offset, piece.LocalPosition.Z));
    }

    /// <summary>The same for the components of one object, which stands just before the area's ground.</summary>
    public Area Put(Edge edge, float x, float y, params Component[] components) => Put(edge, x, y, Piece.At(0, 0, -1, components));

    /// <summary>Lets a list take all the room that the margins leave.</summary>
    public Area Fill(ListPane list, float top = 0, float bottom = 0, float left = 0, float right = 0) =>
        Fit(size => list.Size = Vector2.Max(size - new Vector2(left + right, top + bottom), Vector2.Zero))
            .Put(Edge.Middle, (left - right) / 2, (bottom - top) / 2, list);

    /// <summary>An area within this one, which follows it.</summary>
    /// <param name="place">From the outer size: left, top, width and height.</param>
    public Area Inside(string name, Func<Vector2, (float, float, float, float)> place)
    {
        var inner = new Area(name);
        root.Children.Add(inner.Root);
        Fit(size =>
        {
            var (left, top, width, height) = place(size);
            inner.Root.LocalPosition = new(left + (width - size.X) / 2, (size.Y - height) / 2 - top, -1);
            inner.Size = new(MathF.Max(width, 0), MathF.Max(height, 0));
        });
        return inner;
    }

    /// <summary>Gives it a ground.</summary>
    public Area On(Panel ground)
    {
        root.Add(ground);
        return Fit(size => ground.Size = size);
    }

    /// <summary>Calls with the size, now and whenever it changes.</summary>
    public Area Fit(Action<Vector2> fit)
    {
        arrange += fit;
        fit(Size);
        return this;
    }
}
