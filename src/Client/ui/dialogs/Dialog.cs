using Zel.Engine;

namespace Zel;

/// <summary>Something that takes a slot of the <see cref="DialogManager"/> and ends with a result.</summary>
public class Dialog : Component
{
    public delegate void Callback(Dialog dialog, int result);

    /// <summary>Hears of the end; the manager puts itself here.</summary>
    public Callback? callback;

    public DialogManager.CallType CallType { get; set; }

    /// <summary>Called once when the manager starts the dialog.</summary>
    public virtual void Enter()
    {
    }

    /// <summary>Ends the dialog. It is still there while its caller hears the result, and gone afterwards even if that fails.</summary>
    public virtual void Finish(int result)
    {
        if (!IsAlive) return;
        Debug.Log($"Dialog#Finish result={result}");
        try
        {
            callback?.Invoke(this, result);
        }
        finally
        {
            WindowMotion.Leave(Object);
        }
    }

    protected override void OnDestroy() => Singleton<DialogManager>.Instance?.Forget(this);
}
