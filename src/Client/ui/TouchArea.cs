using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Surfaces that say where a drag may begin, for what is dragged in the world behind the interface.</summary>
internal static class TouchArea
{
    /// <summary>Whether the pointer is over a surface, and over no button on it.</summary>
    public static bool IsUnderPointer(SceneObject? area) => Holds(area) && area!.World!.Touches.Hovered is null;

    /// <summary>Whether the pointer is over a surface, whatever lies on it.</summary>
    public static bool Holds(SceneObject? area) =>
        area?.Get<FlatRenderer>() is { IsWorking: true } surface && Utility.GetUiCamera() is { } camera
        && surface.IsOver(camera.ScreenToWorld(new(surface.World.Input.Pointer, Vector3.Transform(area.Position, camera.View).Z)));
}
