using Zel.Engine;

namespace Zel;

/// <summary>Lets Escape press the button on its object, for as long as that is seen and nothing has opened after it.</summary>
public sealed class EscapeKey : Component
{
    private EscapeHandler handler = null!;

    protected override void OnEnable() => (handler = EscapeHandler.Instance).Push(Press);

    protected override void OnDisable() => handler.RemoveIfContain(Press);

    private void Press()
    {
        if (Get<TouchButton>() is { } button && World.Touches.CanReach(button)) button.Click();
    }
}
