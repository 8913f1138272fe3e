using Zel.Engine;

namespace Zel;

public static class ScreenMaskLayout
{
    /// <summary>The mask of a window: it darkens what it covers.</summary>
    [Template("GUI/ScreenMask")]
    private static SceneObject Build()
    {
        var mask = CreateClear("ScreenMask");
        mask.Add(new Shade());
        return mask;
    }

    /// <summary>A mask that nobody sees.</summary>
    public static SceneObject CreateClear(string name) =>
        new(name) { Components = { new BoxCollider { Size = new(Canvas.Everywhere, 0) }, new ScreenMask() } };
}
