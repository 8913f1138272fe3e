using Zel.Engine;

namespace Zel.Home;

/// <summary>Places the pieces of the top page, counted from the upper left corner of what they lie in, y down.</summary>
internal static class TopPiece
{
    /// <summary>With less room than this, the left half of the page is drawn smaller.</summary>
    public const float RoomForAll = 520;

    public static SceneObject At(float x, float y, params Component[] components) =>
        new(components[0].GetType().Name) { LocalPosition = new(x, -y, 0), Components = { components } };

    /// <summary>A text that begins at a place.</summary>
    public static Label Text(TextStyle style, float width, string key = "") =>
        new() { Style = style, textId = key, textWidth = width, textHeight = style.Size * 1.4f, Pivot = new(0, .5f) };

    public static TextDrawing Number(TextStyle style) => new() { Style = style, Pivot = new(0, .5f) };
}
