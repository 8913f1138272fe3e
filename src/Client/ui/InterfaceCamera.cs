using Zel.Engine;

namespace Zel;

/// <summary>The camera through which a level shows its interface: one unit is one canvas unit, smaller z is nearer.</summary>
public static class InterfaceCamera
{
    public const float Depth = 10;

    private const float Z = -1000, Far = 3000;

    public static SceneObject Create() => new("Interface Camera")
    {
        LocalPosition = new(0, 0, Z),
        Components =
        {
            new Camera
            {
                Depth = Depth,
                CullingMask = GameLayers.All,
                Clears = Clears.DepthOnly,
                IsOrthographic = true,
                OrthographicSize = Canvas.Height / 2,
                Near = 1,
                Far = Far,
                TakesTouches = true,
            },
            // Every level keeps its shape, also in a window that is too narrow for it.
            new AtStart(CameraUtility.setupCamera),
        },
    };
}
