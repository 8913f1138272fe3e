using Zel.Engine;

namespace Zel;

/// <summary>Lets a layout arrange its pieces anew whenever the canvas becomes wider or narrower.</summary>
/// <param name="arrange">Takes the canvas width.</param>
public sealed class CanvasFit(Action<float> arrange) : Component
{
    private int version = -1;

    protected override void OnCreate() => Arrange();

    protected override void OnFrame()
    {
        if (version != World.Screen.Version) Arrange();
    }

    private void Arrange()
    {
        version = World.Screen.Version;
        arrange(Canvas.Size(World.Screen).X);
    }
}
