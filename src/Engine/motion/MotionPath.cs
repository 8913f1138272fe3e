using System.Numerics;

namespace Zel.Engine;

/// <summary>A way through the world that others follow by its name.</summary>
public sealed class MotionPath : Component
{
    /// <summary>Found without regard to case.</summary>
    public string PathName { get; set; } = "";

    /// <summary>Places in the world. Who is on the way already keeps to the line as it was when he set out.</summary>
    public List<Vector3> Nodes { get; init; } = [];

    protected override void OnEnable() => World.Tweens.Paths.Add(this);

    protected override void OnDisable() => World.Tweens.Paths.Remove(this);
}
