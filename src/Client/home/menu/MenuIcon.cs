using Zel.Engine;

namespace Zel.Home;

/// <summary>Marks an item of the menu behind which something has happened.</summary>
public sealed class MenuIcon : Component
{
    private readonly BadgeFace dot = new() { Enabled = false };

    public void SetIcon(bool disp) => dot.Enabled = disp;

    protected override void OnCreate() => Object.Add(dot);
}
