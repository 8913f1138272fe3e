using Zel.Engine;

namespace Zel.Match;

/// <summary>Waits for somebody at the trigger on its object, and lets all others pass.</summary>
internal sealed class EntryBox(Component awaited, Action entered) : Component
{
    protected override void OnEnter(Collider own, Collider other)
    {
        if (other.Object == awaited.Object) entered();
    }
}
