namespace Zel.Engine;

/// <summary>All running movements of places, sizes and colours.</summary>
public sealed class Tweens
{
    private readonly World world;

    internal Tweens(World world) => this.world = world;

    internal void Step(float dt)
    {
    }
}
