using Zel.Engine;

namespace Zel;

/// <summary>A window of the sign-in: it covers the screen while it is open, and tells its caller when it has closed.</summary>
public abstract class LoginWindow : Component
{
    private Callback? callback;
    private SceneObject? objectScreenMask;

    /// <summary>Always takes 0.</summary>
    public delegate void Callback(int result);

    /// <summary>Set while a press is being answered, so that a second one does nothing.</summary>
    protected bool isPushButton { get; set; }

    public void OpendWindow(Callback? callback)
    {
        this.callback = callback;
        isPushButton = false;
        Object.SetActiveRecursively(true);
        objectScreenMask = World.Create("GUI/ScreenMask", Object);
        objectScreenMask.LocalPosition = new(0, 0, 1);
        EscapeHandler.Instance.Push(OnBack);
        OnOpen();
    }

    public void CloseWindow()
    {
        EscapeHandler.Instance.RemoveIfContain(OnBack);
        objectScreenMask?.Destroy();
        Object.SetActiveRecursively(false);
        callback?.Invoke(0);
    }

    /// <summary>What the back key does.</summary>
    protected abstract void OnBack();

    protected virtual void OnOpen()
    {
    }

    /// <summary>Answers a press, unless another one is being answered.</summary>
    protected void Push(Action answer)
    {
        if (isPushButton) return;
        isPushButton = true;
        answer();
    }

    /// <summary>Tells what is missing; afterwards the window answers again.</summary>
    protected void Warn(string text) =>
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(text), (_, _) => isPushButton = false);

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(OnBack);
}
