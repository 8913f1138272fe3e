namespace Zel.Engine;

/// <summary>Shows exactly one of several pictures, each an object of its own.</summary>
public class SpriteFrames : Component
{
    /// <summary>All children of the object when the layout names none.</summary>
    public List<SceneObject> Frames { get; init; } = [];

    /// <summary>The number of the shown one; beyond the last none is seen.</summary>
    public int Frame
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void OnCreate()
    {
        if (Frames.Count == 0) Frames.AddRange(Object.Children);
        Show();
    }

    private void Show()
    {
        for (var i = 0; i < Frames.Count; i++) Frames[i].ActiveSelf = i == Frame;
    }
}
