using Zel.Engine;

namespace Zel;

/// <summary>The place of one open dialog.</summary>
internal sealed class DialogSlot
{
    public SceneObject? Dialog { get; private set; }

    /// <summary>Whether the dialog still makes the screen modal; a forced reset takes that away from it.</summary>
    public bool IsCounted { get; set; }

    public bool IsTaken => Dialog is not null;

    /// <summary>Who had the keyboard before the dialog.</summary>
    public IFocusable? FocusBefore { get; private set; }

    private Dialog.Callback? callback;

    public void Take(SceneObject dialog, Dialog.Callback? callback, IFocusable? focusBefore) =>
        (Dialog, this.callback, FocusBefore, IsCounted) = (dialog, callback, focusBefore, true);

    /// <summary>Empties the slot and gives back who waits for the result.</summary>
    public Dialog.Callback? Free()
    {
        var waiting = callback;
        (Dialog, callback, IsCounted) = (null, null, false);
        return waiting;
    }
}
