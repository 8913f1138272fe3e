using Zel.Engine;

namespace Zel;

/// <summary>A window that can put itself away.</summary>
public sealed class PopUpWindow : Component
{
    public void Close() => Object.ActiveSelf = false;
}
