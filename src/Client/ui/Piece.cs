using Zel.Engine;

namespace Zel;

/// <summary>Puts the pieces of a layout to their places.</summary>
internal static class Piece
{
    /// <summary>An object of these components, named after the first.</summary>
    public static SceneObject At(float x, float y, float z, params Component[] components) =>
        new(components[0].GetType().Name) { LocalPosition = new(x, y, z), Components = { components } };

    public static SceneObject At(float x, float y, params Component[] components) => At(x, y, 0, components);

    public static SceneObject Place(float x, float y, SceneObject piece, float z = 0)
    {
        piece.LocalPosition = new(x, y, z);
        return piece;
    }

    /// <summary>Keeps pieces at a corner or an edge of the canvas, whatever the window's shape.</summary>
    /// <param name="x">-1 left, 0 middle, 1 right</param>
    /// <param name="y">-1 bottom, 0 middle, 1 top</param>
    public static SceneObject Corner(int x, int y, params SceneObject[] pieces) =>
        new("Corner") { Components = { new CanvasAnchor { Corner = new(x, y) } }, Children = { pieces } };
}
