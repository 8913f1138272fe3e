using Zel.Engine;

namespace Zel;

/// <summary>Does something once, when its level starts.</summary>
internal sealed class AtStart(Action deed) : Component
{
    protected override void OnStart() => deed();
}
