using Zel.Engine;
using Zel.Network;

namespace Zel.Home;

/// <summary>
/// Asks the server anew when a cup has begun or ended: home then tells of another one, and its prizes lie in the in-box. It also asks when
/// the club's places have changed, and now and then while a cup runs, as other clubs overtake it. It is part of the menu, which is away
/// during matches, and on the pages of the cups, which ask for themselves.
/// </summary>
internal sealed class CupWatch : Component
{
    /// <summary>Seconds from one look at the clock to the next.</summary>
    private const float Rest = 1;

    /// <summary>The same after a question. A server whose clock is a little slow may not know of it yet.</summary>
    private const float RestAfterAsking = 10;

    /// <summary>So long the rank in a running cup is taken for true.</summary>
    private static readonly TimeSpan freshness = TimeSpan.FromMinutes(10);

    private readonly RequestGuard guard;
    private (CupInfo? Cups, DateTime Since) held;
    private float wait;

    public CupWatch() => guard = new(this);

    /// <summary>The club may come from a match.</summary>
    protected override void OnEnable() => wait = 0;

    protected override void OnFrame()
    {
        if (held.Cups != GameStateManager.CupInfo.Value) held = (GameStateManager.CupInfo.Value, ClientState.Current.Now);
        if ((wait -= World.Delta) > 0) return;
        var now = ClientState.Current.Now;
        var isOld = GameStateManager.CupInfo.IsUpdate || HasTurned(now) || HasAged(now);
        wait = isOld ? RestAfterAsking : Rest;
        if (!isOld) return;
        held.Since = now;
        Ask(done => new MessageGetCupInfo(done, null) { IsQuiet = true }, cups =>
            Ask(done => new MessageGetNightCupInfo(done, null) { IsQuiet = true }, nightCups => Take(cups, nightCups)));
    }

    private bool HasAged(DateTime now) => held.Cups is { } cups && now - held.Since >= freshness
        && CupOutlook.Of(cups, now).What == CupOutlook.Kind.Running;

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

    /// <summary>Of the club only the badges are taken over: the page on show may be ahead of the server with the rest.</summary>
    private void Take(MessageGetCupInfo cups, MessageGetNightCupInfo nightCups)
    {
        if (!Object.IsActive || GameStateManager.UserData.Value is not { } club) return;
        GameStateManager.CupInfo.UpdateData(cups.InfoData);
        GameStateManager.NightCupInfo.UpdateData(nightCups.InfoData);
        if (nightCups.MyData is { } fresh)
        {
            GameStateManager.SetInboxNum(club.user_box_cnt = fresh.user_box_cnt);
            (club.friend_invited_count, club.invited_list) = (fresh.friend_invited_count, fresh.invited_list);
            GameStateManager.SetInvitedNum(club.friend_invited_count);
        }
        if (TopScene.Instance is { Object.IsActive: true } home) home.ShowCups();
    }
}
