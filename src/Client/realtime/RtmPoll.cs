using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>
/// Asks the server again and again while a panel is shown. The player notices nothing of it: whatever he does goes first, and a reply
/// that is still under way then is dropped.
/// </summary>
/// <param name="frequency">The constant with the seconds between a reply and the next request.</param>
/// <param name="apply">Takes a reply when no dialog is open. The poll sleeps from then on, until it is woken.</param>
/// <param name="isKnown">The refusals that are applied like a success.</param>
internal sealed class RtmPoll<T>(
    Component panel, string frequency, Func<Message.Callback, string, T> make, Action<T> apply, Predicate<StatusCode> isKnown)
    where T : Message
{
    private readonly RequestGuard guard = new(panel);
    private Step mStep = Step.SLEEP;
    private float mRefreshLeftTime;
    private T? reply;

    private enum Step
    {
        IDOL,
        REFRESH_START,
        AWAIT,
        REFRESH,
        SLEEP,
    }

    public void Now() => mStep = Step.REFRESH_START;

    public void Later() => (mStep, mRefreshLeftTime) = (Step.IDOL, GameConstantDataManager.Get(frequency).floatValue);

    public void Sleep() => mStep = Step.SLEEP;

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (mStep == Step.IDOL && (mRefreshLeftTime -= panel.World.Delta) <= 0) Now();
        if (DialogManager.Instance.IsModal) return;
        if (mStep == Step.REFRESH_START && !guard.IsBusy && GameStateManager.RealtimeMatchRoomSessionId is { } session) Send(session);
        else if (mStep == Step.REFRESH)
        {
            Sleep();
            apply(reply!);
        }
    }

    private void Send(string session)
    {
        mStep = Step.AWAIT;
        // While the line stays away he needs time between two warnings to leave.
        guard.Fetch<T>(done => make(done, session), Take, failed: RtmPanel.OnLostLine(Later), handle: failure =>
        {
            if (mStep != Step.AWAIT || !panel.IsWorking) return true;
            if (!isKnown(failure.StatusCode)) return false;
            Take(failure);
            return true;
        });
    }

    private void Take(T answer)
    {
        if (mStep != Step.AWAIT) return;
        StopWatch.Start(RealtimeMatchScene.SW_ID_REALTIME_MATCH);
        (mStep, reply) = (Step.REFRESH, answer);
        // At once: a press in between would drop the times that the watch now counts from.
        if (panel.IsWorking) Update();
    }
}
