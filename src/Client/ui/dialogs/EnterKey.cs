using Zel.Engine;

namespace Zel;

/// <summary>Lets Enter press the button on its object or below it, while nothing else has the keyboard and nothing covers it.</summary>
public sealed class EnterKey : Component
{
    protected override void OnFrame()
    {
        if (World.Focus.Current is not null || !World.Input.Keys.Any(k => k.Key == Key.Enter)) return;
        if (Object.GetInChildren<TouchButton>(includeInactive: false) is { } button && World.Touches.CanReach(button)) button.Click();
    }
}
