using Zel.Engine;

namespace Zel;

/// <summary>
/// What frames pages that are narrower than the window. Scenes that fill the window take it away, and bring it back when they end.
/// The game's own pages reach every edge, so it has none.
/// </summary>
public sealed class ScreenCover : Component
{
    public List<SceneObject> ObjCover { get; } = [];

    public static ScreenCover? Instance => Singleton<ScreenCover>.Instance;

    public static ScreenCover? GetInstance() => Instance;

    /// <summary>Whether the first cover shows.</summary>
    public bool IsVisible => ObjCover is [{ ActiveSelf: true }, ..];

    public void SetVisible(bool visible)
    {
        foreach (var cover in ObjCover) cover.SetActiveRecursively(visible);
    }

    public void ResetObject()
    {
        foreach (var cover in ObjCover) cover.Destroy();
        ObjCover.Clear();
    }

    protected override void OnCreate() => Singleton<ScreenCover>.Claim(this);
}
