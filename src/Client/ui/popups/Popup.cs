using Zel.Engine;

namespace Zel;

/// <summary>
/// What popups have in common: Escape takes their way out, their end reaches the manager, and the keyboard goes back to who had it.
/// </summary>
public abstract class Popup : Component
{
    private IFocusable? focusBefore;

    /// <summary>What Escape does.</summary>
    protected abstract void Leave();

    /// <summary>Tells the caller first, so that his next popup takes over without a gap; closes even if he fails.</summary>
    protected void CloseAfter(Action? call)
    {
        World.Focus.Return(focusBefore);
        try
        {
            call?.Invoke();
        }
        finally
        {
            PopupManager.Instance.HidePopup(Object);
        }
    }

    protected override void OnCreate()
    {
        focusBefore = World.Focus.Current;
        EscapeHandler.Instance.Push(Leave);
    }

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(Leave);
}
