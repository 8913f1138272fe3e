using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// Fits the camera on its object to a window in the interface, so that the window shows some layers and nothing of them lies
/// outside it: a footballer in a panel, for one.
/// </summary>
public class GuiCameraClipController : Component
{
    private int screenVersion;
    private CenterPosition? lastCentre;

    /// <summary>A place in the interface.</summary>
    public sealed record CenterPosition(float x = 0, float y = 0, float z = 0);

    /// <summary>The object in the middle of the window.</summary>
    public SceneObject? centerObject { get; set; }

    /// <summary>From the middle of the window to the camera.</summary>
    public Vector3 centerOffset { get; set; } = new(0, 0, -300);

    /// <summary>The window's width and height.</summary>
    public Vector2 area { get; set; }

    /// <summary>Views of smaller depth lie under the others.</summary>
    public float depth { get; set; }

    /// <summary>The layers in the window, one bit each.</summary>
    public int cullingMask { get; set; }

    /// <summary>Somebody has fitted the camera already.</summary>
    public bool m_bUpdateSetting { get; set; }

    /// <summary>Fits the camera to the window around a place, or around the <see cref="centerObject"/>.</summary>
    public virtual void UpdateSetting(CenterPosition? centre)
    {
        if (Get<Camera>() is not { } camera || Utility.CalcUiCameraScreenSize(out var width, out var height) is null) return;
        (screenVersion, lastCentre) = (World.Screen.Version, centre);
        var middle = centre is null ? centerObject?.Position ?? Vector3.Zero : new(centre.x, centre.y, centre.z);
        var place = middle + centerOffset;
        Object.Position = place;
        camera.Clears = Clears.Nothing;
        camera.CullingMask = cullingMask;
        camera.IsOrthographic = true;
        camera.OrthographicSize = area.Y / 2;
        camera.Depth = depth;
        // Narrow windows show the whole interface smaller.
        var share = MathF.Min(World.Screen.Aspect / (Canvas.LeastWidth / Canvas.Height), 1);
        var (x, y, size) = (place.X * share, place.Y * share, area * share);
        SetCamRect((x + width / 2 - size.X / 2) / width, (y + height / 2 - size.Y / 2) / height, size.X / width, size.Y / height);
    }

    /// <summary>Sets the view directly, in shares of the screen.</summary>
    public void SetCamRect(float x, float y, float width, float height)
    {
        if (Get<Camera>() is { } camera) camera.Viewport = new(x, y, width, height);
    }

    protected override void OnStart()
    {
        if (!m_bUpdateSetting) UpdateSetting(null);
    }

    protected override void OnFrame()
    {
        // A view that was never fitted from here belongs to others.
        if (screenVersion != World.Screen.Version && Get<Camera>() is { Clears: Clears.Nothing }) UpdateSetting(lastCentre);
    }
}
