using Zel.Engine;
using Zel.Network;

namespace Zel.Home;

/// <summary>
/// Asks the server anew when a cup has begun or ended: home then tells of another one, and its prizes lie in the in-box. It is part of the
/// menu, which is away during matches and on the pages of the cups: those go on with what they began with.
/// </summary>
internal sealed class CupWatch : Component
{
    /// <summary>Seconds from one look at the clock to the next.</summary>
    private const float Rest = 1;

    /// <summary>The same after a question. A server whose clock is a little slow may not know of it yet.</summary>
    private const float RestAfterAsking = 10;

    private readonly RequestGuard guard;
    private float wait;

    public CupWatch() => guard = new(this);

    protected override void OnFrame()
    {
        if ((wait -= World.Delta) > 0) return;
        var hasTurned = HasTurned(ClientState.Current.Now);
        wait = hasTurned ? RestAfterAsking : Rest;
        if (hasTurned) Ask(done => new MessageGetCupInfo(done, null) { IsQuiet = true }, cups =>
            Ask(done => new MessageGetNightCupInfo(done, null) { IsQuiet = true }, nightCups => Take(cups, nightCups)));
    }

    private static bool HasTurned(DateTime now) =>
        (GameStateManager.CupInfo.Value is { } cups && HasTurned(
            CupScheduleDataManager.Find(cups.current_cup_schedule_id), CupScheduleDataManager.Find(cups.next_cup_schedule_id), now))
        || (GameStateManager.NightCupInfo.Value is { } nightCups && HasTurned(
            NightCupScheduleDataManager.Find(nightCups.current_night_cup_schedule_id),
            NightCupScheduleDataManager.Find(nightCups.next_night_cup_schedule_id), now));

    private static bool HasTurned(CupScheduleBase? current, CupScheduleBase? next, DateTime now) =>
        current?.GetTimeSpanFromEnd(now) >= TimeSpan.Zero || (next is not null && ServerTime.ToDevice(next.start_at) <= now);

    /// <summary>The player has asked for nothing, so he hears of no failure either.</summary>
    private void Ask<T>(Func<Message.Callback, T> make, Action<T> done) where T : Message => guard.Fetch(make, done, handle: _ => true);

    /// <summary>Of the club only the badge is taken over: the page on show may be ahead of the server with the rest.</summary>
    private void Take(MessageGetCupInfo cups, MessageGetNightCupInfo nightCups)
    {
        if (!Object.IsActive || GameStateManager.UserData.Value is not { } club) return;
        GameStateManager.CupInfo.UpdateData(cups.InfoData);
        GameStateManager.NightCupInfo.UpdateData(nightCups.InfoData);
        if (nightCups.MyData is { } fresh) GameStateManager.SetInboxNum(club.user_box_cnt = fresh.user_box_cnt);
        if (TopScene.Instance is { Object.IsActive: true } home) home.ShowCups();
    }
}
