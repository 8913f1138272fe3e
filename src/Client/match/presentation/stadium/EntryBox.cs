using Zel.Engine;

namespace Zel;

/// <summary>Calls somebody when a body enters the trigger on its object.</summary>
internal sealed class EntryBox(Action entered) : Component
{
    protected override void OnEnter(Collider own, Collider other) => entered();
}
