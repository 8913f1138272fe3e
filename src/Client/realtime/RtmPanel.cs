using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>One of the panels of the live scene. It answers one press at a time.</summary>
public abstract class RtmPanel : Component
{
    private const float HoldTime = 1;

    protected RtmPanel() => Guard = new(this);

    public static UserData Club => ClientState.Current.User!;

    public required PageFrame Page { get; init; }

    protected RealtimeMatchScene Scene => Object.GetInParents<RealtimeMatchScene>()!;

    protected InfoDescription Info => Scene.InfoDesc;

    protected RequestGuard Guard { get; }

    /// <summary>Holds presses back during work that neither the guard nor a dialog knows of.</summary>
    protected bool isPushButton { get; set; }

    /// <summary>For a request's failure: after any other than a lost line the game goes to the sign-in by itself.</summary>
    public static Action<Message> OnLostLine(Action then) => reply =>
    {
        if (reply.ErrorType == ErrorType.Connect) then();
    };

    /// <summary>Called each time the panel is brought in.</summary>
    public abstract void SetUpPanel();

    public abstract void OnClickBack();

    protected void Push(Action answer)
    {
        if (IsWorking && !isPushButton && !Guard.IsBusy && !DialogManager.Instance.IsModal) answer();
    }

    /// <summary>Takes no press for a second, so that a double click on the panel before sets nothing off here.</summary>
    protected void Hold(Action? then = null)
    {
        (isPushButton, Page.Primary!.controlIsEnabled) = (true, false);
        new StepMachine().Wait(HoldTime).Do(() =>
        {
            (isPushButton, Page.Primary.controlIsEnabled) = (false, true);
            then?.Invoke();
        }).Play(this);
    }

    protected override void OnDisable()
    {
        StopRoutines();
        isPushButton = false;
    }
}
