using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Keeps its object at an edge or corner of the canvas, however wide the window is.</summary>
public sealed class CanvasAnchor : Component
{
    private int version = -1;

    /// <summary>(-1, 1) for the upper left corner, (0, -1) for the middle of the lower edge.</summary>
    public Vector2 Corner { get; init; }

    protected override void OnCreate() => Place();

    protected override void OnFrame()
    {
        if (version != World.Screen.Version) Place();
    }

    private void Place()
    {
        version = World.Screen.Version;
        Object.LocalPosition = new(Corner * Canvas.Size(World.Screen) / 2, Object.LocalPosition.Z);
    }
}
