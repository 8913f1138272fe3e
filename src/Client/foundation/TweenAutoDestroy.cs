using Zel.Engine;

namespace Zel;

/// <summary>Removes its object once nothing on it or below it moves any more.</summary>
public sealed class TweenAutoDestroy : Component
{
    protected override void OnLateFrame()
    {
        if (!Object.HasTweens(orBelow: true)) Object.Destroy();
    }
}
