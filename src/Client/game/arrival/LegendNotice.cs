using static Zel.LegendDialog;

namespace Zel;

/// <summary>Tells that a legend has arrived or left, and lets the server know that the player has read it.</summary>
internal static class LegendNotice
{
    public const int Arrived = 0, Left = 1;

    /// <param name="index">What there is to tell, as the top page found out.</param>
    /// <param name="next">Called when it was read, or at once when there is nothing to tell.</param>
    /// <param name="mayBeSkipped">When the server can't be told, it goes on without a word, and the notice comes again later.</param>
    public static void Show(int index, LegendScheduleData? legend, Action next, bool mayBeSkipped = true)
    {
        if (index is not (Arrived or Left) || legend?.GetLeaderName() is not { } name)
        {
            next();
            return;
        }
        GameStateManager.SetBlinkLegendMission(index == Arrived);
        var (key, type) = index == Arrived
            ? ("LEGEND_MESSAGE_MISSION_START", eLegendDialogCallBackType.ENTRY)
            : ("LEGEND_MESSAGE_MISSION_END", eLegendDialogCallBackType.RESULT);
        Tell(LegendTextDataManager.Format(key, name), next, type, mayBeSkipped ? next : null);
    }
}
