/*
 * Decides after a match whether to tell of a legend's arrival or leaving, or to let the legend
 * mission blink. After a league match the server's reply first renews the stored info; after
 * others the check runs on what is stored.
 */
using Zel.Network;

namespace Zel.Match;

/// <summary>A legend may have come or left while the match was played.</summary>
internal static class LegendsAfterMatch
{
    /// <param name="isLeague">Only there the server is asked, and only there a legend arrives.</param>
    public static void getLegendState(bool isLeague)
    {
        if (!isLeague) checkLegendState(isLeague);
        else new MessageGetLegendInfo(Take, LegendDialog.onCallBackErrorDialog).Send();
    }

    private static bool Take(Message reply)
    {
        // On false the stored info stays as it was and no check follows.
        if (reply is not MessageGetLegendInfo { IsSuccess: true, InfoData: { } info }) return false;
        GameStateManager.LegendInfo.UpdateData(info);
        checkLegendState(isLeague: true);
        return true;
    }

    private static void checkLegendState(bool isLeague)
    {
        if (GameStateManager.LegendInfo.Value is not { } info) return;
        var (current, previous) = (info.legend_schedule_id, info.previous_legend_schedule_id);
        var (circle, lastCircle) =
            (info.legend_circle_result.GetValueOrDefault(1), info.previous_legend_circle_result.GetValueOrDefault(1));
        // Open means that the entry was viewed but the result was not. A missing circle counts as
        // not open.
        var isOpen = circle is { entry_viewed: 1, result_viewed: 0 };
        var wasOpen = previous != 0 && lastCircle is { entry_viewed: 1, result_viewed: 0 };

        // The first case that fits wins. A leaving of the previous legend goes before the arrival
        // of the next, so both are not told at once. The exact moment of the end already counts as
        // over.
        if (LegendScheduleDataManager.Find(current) is not { } legend) TellLeft(wasOpen, previous);
        else if (legend.GetTimeSpanFromEnd(ClientState.Current.Now) >= TimeSpan.Zero) TellLeft(isOpen, current);
        else if (isLeague && wasOpen) TellLeft(wasOpen, previous);
        else if (isLeague && circle is not { entry_viewed: not 0 })
            Legend.CLegendAppearanceScene.Show(legend, () => LegendNotice.Show(LegendNotice.Arrived, legend, () => { }));
        else if (isOpen) GameStateManager.SetBlinkLegendMission(true);
    }

    private static void TellLeft(bool isDue, int schedule)
    {
        if (isDue) LegendNotice.Show(LegendNotice.Left, LegendScheduleDataManager.Find(schedule), () => { });
    }
}
