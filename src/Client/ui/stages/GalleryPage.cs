using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>What the pages of the galleries have in common.</summary>
internal static class GalleryPage
{
    /// <summary>Camera, background and title, and the pieces of the page.</summary>
    public static IEnumerable<SceneObject> Create(string title, params IEnumerable<SceneObject> pieces)
    {
        ShippedTables.Load();
        var background = At(0, 0, 100, new PageBackground { IsForLists = true });
        return [InterfaceCamera.Create(), background, Text(-456, 286, title, TextStyles.Title), .. pieces];
    }

    /// <summary>A text that begins at a place.</summary>
    public static SceneObject Text(float x, float y, string text, TextStyle style) =>
        At(x, y, -1, new TextDrawing { Text = text, Style = style, Pivot = new(0, .5f) });

    /// <summary>Says what stands below or beside.</summary>
    public static SceneObject Caption(float x, float y, string text) => Text(x, y, text, TextStyles.Label);
}
