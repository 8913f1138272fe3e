using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Shows a footballer's figure in a window of the interface, which its camera finds by itself.</summary>
public sealed class PlayerInformationCamera : Component
{
    private const float UsualAspect = 1.5f;

    private (Vector2 Area, Vector2 Place)? window;
    private int version = -1;

    /// <summary>The size of the window in canvas units. To be changed before it is first seen.</summary>
    public float area_x { get; set; } = 400;
    public float area_y { get; set; } = 240;

    /// <summary>Its middle, seen from the middle of the screen.</summary>
    public float pos_x { get; set; } = -230;
    public float pos_y { get; set; } = -50;

    /// <summary>Fits the camera to its window, and again when the game's own window has changed its shape.</summary>
    public void UpdateSetting()
    {
        if (version == World.Screen.Version || Get<Camera>() is not { } camera) return;
        if (Utility.CalcUiCameraScreenSize(out var width, out var height) is null) return;
        version = World.Screen.Version;
        var (area, place) = window ??= (new(area_x, area_y), new(pos_x, pos_y));
        var screen = new Vector2(width, height);
        var scale = MathF.Min(World.Screen.Aspect / UsualAspect, 1);
        camera.Viewport = new Vector4((screen / 2 + (place - area / 2) * scale) / screen, area.X * scale / width, area.Y * scale / height);
    }

    protected override void OnStart() => UpdateSetting();

    protected override void OnFrame() => UpdateSetting();
}
