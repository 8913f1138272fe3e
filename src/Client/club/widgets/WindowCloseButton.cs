using Zel.Engine;

namespace Zel.Club;

/// <summary>Makes the button of its object take away the window that it lies on, and lets footballers be dragged again.</summary>
public sealed class WindowCloseButton : Component
{
    public void CloseTheWindow()
    {
        PlayerDragAndDrop.windowOn = false;
        Object.Parent!.Destroy();
    }

    protected override void OnCreate() => Get<TouchButton>()!.Clicked = CloseTheWindow;
}
