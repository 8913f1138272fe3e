using Zel.Engine;

namespace Zel;

/// <summary>Lets Enter press the button on its object or below it, when nothing else wants the key and nothing covers it.</summary>
public sealed class EnterKey : Component
{
    protected override void OnFrame()
    {
        if (World.Focus.LeftOver.Count == 0 || Object.GetInChildren<TouchButton>(includeInactive: false) is not { } button) return;
        if (World.Touches.CanReach(button) && World.Focus.Take(Key.Enter)) button.ClickByKey();
    }
}
