using Zel.Engine;

namespace Zel;

/// <summary>
/// A window above its screen. While it is open it masks what lies behind, and has Escape and the keyboard; it gives all that back
/// however it ends. One that stands hidden in its level can be opened again and again; any other joins the level and leaves it.
/// </summary>
public abstract class GameWindow : Component
{
    // Before the bars and behind the popups, with room for a figure before each window.
    private const float FirstZ = -320, StepZ = 140, LastZ = -590;

    private Callback? callback;
    private SceneObject? objectScreenMask;
    private IFocusable? focusBefore;
    private EscapeHandler? escape;

    protected GameWindow() => Guard = new(this);

    /// <summary>Takes what the window was closed with; 0 for its way out.</summary>
    public delegate void Callback(int result);

    public bool IsOpen { get; private set; }

    /// <summary>For the window's requests; presses wait for them.</summary>
    protected RequestGuard Guard { get; }

    /// <summary>It leaves its level when it closes.</summary>
    protected bool IsUsedOnce { get; set; }

    /// <summary>Holds presses back during work that neither the guard nor a dialog knows of. Opening clears it.</summary>
    protected bool isPushButton { get; set; }

    private bool IsCovered =>
        DialogManager.Instance is { IsExistAppliDialo: true } or { IsExistSystemDialog: true }
        || OthersOpen.Any(other => other.Object.Position.Z < Object.Position.Z);

    private IEnumerable<GameWindow> OthersOpen => World.FindAll<GameWindow>().Where(other => other != this && other.IsOpen);

    public void OpendWindow(Callback? callback = null)
    {
        if (IsOpen) return;
        if (Object.World is null)
        {
            IsUsedOnce = true;
            World.Current.Add(Object);
        }
        (this.callback, isPushButton, IsOpen, focusBefore) = (callback, false, true, World.Focus.Current);
        var z = OthersOpen.Select(other => other.Object.Position.Z - StepZ).Append(FirstZ).Min();
        Object.Position = Object.Position with { Z = MathF.Max(z, LastZ) };
        Object.ActiveSelf = true;
        Get<WindowMotion>()?.Enabled = true;
        objectScreenMask = World.Create("GUI/ScreenMask", Object);
        objectScreenMask.LocalPosition = new(0, 0, 1);
        (escape = EscapeHandler.Instance).Push(Escape);
        TypeOn();
        OnOpen();
    }

    /// <summary>The window is gone before its caller hears of it, so he may open the next one.</summary>
    public void CloseWindow(int result = 0)
    {
        if (!IsOpen) return;
        var waiting = callback;
        GiveBack();
        if (IsUsedOnce) WindowMotion.Leave(Object);
        else Object.ActiveSelf = false;
        waiting?.Invoke(result);
    }

    /// <summary>For the button that leads out.</summary>
    public void Cancel() => Push(() => CloseWindow());

    /// <summary>What Escape does.</summary>
    protected virtual void OnBack() => Cancel();

    protected virtual void OnOpen()
    {
    }

    /// <summary>Answers a press, unless the one before has closed the window, sent a request or opened something in front of it.</summary>
    protected void Push(Action answer)
    {
        if (IsOpen && !isPushButton && !Guard.IsBusy && !IsCovered) answer();
    }

    /// <summary>Tells what is missing, by the key of a text. Afterwards the player can type it at once.</summary>
    protected void Warn(string text) =>
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(text), (_, _) => TypeOn());

    /// <summary>Gives the keyboard to the window's field, if it has one.</summary>
    protected void TypeOn()
    {
        if (IsOpen) World.Focus.Set(Object.GetInChildren<TextField>(includeInactive: false));
    }

    /// <summary>Tells how the window's business has ended, and closes when the player has read it.</summary>
    protected SystemDialog CloseWith(string news) => DialogManager.Instance.CallDefaulSuccesseDialog(news, (_, _) => CloseWindow());

    /// <summary>Hidden or destroyed by another hand, it tells nobody.</summary>
    protected sealed override void OnDisable() => GiveBack();

    private void Escape()
    {
        OnBack();
        // As the button that leads out would.
        if (!IsOpen) Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
    }

    private void GiveBack()
    {
        if (!IsOpen) return;
        (IsOpen, callback) = (false, null);
        escape?.RemoveIfContain(Escape);
        objectScreenMask?.Destroy();
        World.Focus.Return(focusBefore);
    }
}
