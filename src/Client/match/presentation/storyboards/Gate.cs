using Zel.Engine;

namespace Zel.Match;

/// <summary>
/// Keeps a box shut until its second, and shuts it again behind the one it waited for. So a box acts when it should, however large it
/// is and however often somebody comes by. It must be the last component of its box.
/// </summary>
/// <param name="awaited">anybody, if nothing</param>
internal sealed class Gate(SceneClock clock, float opensAt, SceneObject? awaited) : Component
{
    private bool hasOpened;

    protected override void OnCreate() => Get<Collider>()!.Enabled = false;

    protected override void OnFixedStep()
    {
        if (!hasOpened && clock.Seconds >= opensAt) Get<Collider>()!.Enabled = hasOpened = true;
    }

    protected override void OnEnter(Collider own, Collider other)
    {
        if (awaited is null || other.Object == awaited) Enabled = own.Enabled = false;
    }
}
