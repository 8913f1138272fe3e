using Zel.Network;

namespace Zel;

/// <summary>Tells that a legend has arrived or left, and lets the server know that the player has read it.</summary>
internal static class LegendNotice
{
    private const int Arrived = 0, Left = 1;

    /// <param name="index">What there is to tell, as the top page found out.</param>
    /// <param name="next">Called when it was read, or at once when there is nothing to tell.</param>
    public static void Show(int index, LegendScheduleData? legend, Action next)
    {
        if (index is not (Arrived or Left) || legend == null || NameOf(legend) is not { } name)
        {
            next();
            return;
        }
        var hasArrived = index == Arrived;
        GameStateManager.SetBlinkLegendMission(hasArrived);
        var text = LegendTextDataManager.Format(hasArrived ? "LEGEND_MESSAGE_MISSION_START" : "LEGEND_MESSAGE_MISSION_END", name);
        DialogManager.Instance.CallDefaulSuccesseDialog(text, (_, _) => Remember(legend.id, hasArrived, next));
    }

    /// <summary>Null when nobody stands for the legend's club.</summary>
    private static string? NameOf(LegendScheduleData legend) =>
        legend.manager_flg != 0 ? legend.manager_name : PcFootballerDataManager.GetPcFootBaller(legend.captain_id)?.name;

    /// <summary>When the server can't be told, the same notice comes again with the next sign-in.</summary>
    private static void Remember(int legend, bool hasArrived, Action next)
    {
        Message message = hasArrived
            ? new MessageSaveLegendEntryViewed(_ => Fetch(), legend, null)
            : new MessageSaveLegendResultViewed(legend, _ => Fetch(), null);
        message.Send();

        bool Fetch() => new MessageGetLegendInfo(reply =>
        {
            if (reply is MessageGetLegendInfo { IsSuccess: true, InfoData: { } info }) GameStateManager.LegendInfo.UpdateData(info);
            next();
            return true;
        }, null).Send();
    }
}
