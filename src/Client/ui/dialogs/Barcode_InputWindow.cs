using Zel.Engine;

namespace Zel;

/// <summary>The window in which a barcode's number is typed. It belongs to its scene, which shows it again and again.</summary>
public sealed class Barcode_InputWindow : Component
{
    public delegate void Callback(int result);

    private const int Cancelled = 0, Accepted = 1;

    private Callback? callback;
    private SceneObject? objectScreenMask;
    private string inputStr = "";
    private bool isPushButton;

    public required TextField inputField { get; init; }

    /// <summary>The number that was accepted last.</summary>
    public string getBarcode() => inputStr;

    public void OpendWindow(Callback? _callback)
    {
        EscapeHandler.Instance.Push(OnButtonClickCancel);
        inputStr = inputField.Text = "";
        (callback, isPushButton) = (_callback, false);
        Object.SetActiveRecursively(true);
        objectScreenMask = World.Create("GUI/ScreenMask", Object);
        objectScreenMask.LocalPosition = new(0, 0, 1);
        World.Focus.Set(inputField);
    }

    public void OnButtonClickOK()
    {
        if (isPushButton) return;
        inputStr = inputField.Text;
        isPushButton = true;
        CloseWindow(Accepted);
    }

    public void OnButtonClickCancel()
    {
        if (isPushButton) return;
        isPushButton = true;
        CloseWindow(Cancelled);
    }

    public void CloseWindow(int nCallbackResult)
    {
        EscapeHandler.Instance.RemoveIfContain(OnButtonClickCancel);
        objectScreenMask?.Destroy();
        Object.SetActiveRecursively(false);
        callback?.Invoke(nCallbackResult);
    }

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(OnButtonClickCancel);
}
