using Zel.Engine;
using Zel.Footballers;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>A profile that shows what an item would do to its man. It closes with the number of items that were used.</summary>
public abstract class FootballerItemView : GameWindow
{
    public void Open(Callback closed)
    {
        _ = new SceneObject(GetType().Name)
        {
            ActiveSelf = false,
            Components = { this, new WindowMotion() },
            Children = { FootballerSheet.Ground(), FootballerSheet.CloseButton(CloseTheWindow), CreatePieces() },
        };
        OpendWindow(closed);
    }

    public virtual void CloseTheWindow() => Cancel();

    protected abstract IEnumerable<SceneObject> CreatePieces();

    protected sealed override void OnBack() => CloseTheWindow();

    /// <summary>Tells any failure by its own text, and stays.</summary>
    protected static bool TellFailure(Message reply)
    {
        DialogManager.Instance.CallDefaultFailureDialog(reply.StatusCode.GetText());
        return true;
    }
}
