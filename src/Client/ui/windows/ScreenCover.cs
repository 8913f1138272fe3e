using Zel.Engine;

namespace Zel;

/// <summary>Objects that hide the whole screen while a scene changes behind them.</summary>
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
