using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>What tells of one man for a moment: it comes, stays for its time, and goes.</summary>
public abstract class Board : Component
{
    private readonly Opacity opacity = new() { Value = 0 };
    private float t;

    /// <summary>The man whom it is about.</summary>
    public SceneObject? player { get; protected set; }

    /// <summary>Seconds that it stays.</summary>
    public float timer { get; protected set; }

    protected CutScene cutScene => field ??= World.Find<CutScene>()!;

    public virtual void DestroyAll() => Object.Destroy();

    protected override void OnCreate() => Object.Add(opacity);

    protected override void OnFrame()
    {
        t += World.Delta;
        opacity.Value = Math.Clamp(MathF.Min(t, timer - t) / Theme.PanelOutTime, 0, 1);
        if (t >= timer) DestroyAll();
    }

    /// <summary>Where on the canvas a place of the pitch is seen; null when it lies behind the camera.</summary>
    protected Vector2? OnCanvas(Vector3 place)
    {
        var camera = cutScene.SceneCamera.Get<Camera>()!;
        var (seen, (x, y, width, height)) = (camera.WorldToScreen(place), camera.Pixels);
        if (seen.Z <= 0) return null;
        return (new Vector2((seen.X - x) / width, (seen.Y - y) / height) - new Vector2(.5f)) * Canvas.Size(World.Screen);
    }
}
