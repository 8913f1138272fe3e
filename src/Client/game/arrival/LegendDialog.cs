using Zel.Network;

namespace Zel;

/// <summary>The message box of the legend missions. It can tell the server that a visit's beginning or end was read.</summary>
internal static class LegendDialog
{
    /// <summary>What OK does before it calls back.</summary>
    public enum eLegendDialogCallBackType
    {
        ENTRY,
        RESULT,
        SKILLSLOT,
    }

    /// <param name="skipped">
    /// For a caller who goes on whatever happens: hears, in place of any error dialog, that the server was not told.
    /// </param>
    public static void Tell(
        string text, Action? callBack = null, eLegendDialogCallBackType type = eLegendDialogCallBackType.SKILLSLOT,
        Action? skipped = null) =>
        Open(text, SystemDialog.ButtonType.Ok, (_, _) =>
        {
            DialogManager.Instance.ForceDisableNetworkAccess();
            if (callBack is null || type == eLegendDialogCallBackType.SKILLSLOT) callBack?.Invoke();
            else Confirm(type, callBack, skipped);
        });

    /// <summary>Asks which of two things to do. Escape does neither.</summary>
    public static void Ask(string text, Action yes, Action no) => Open(
        text, SystemDialog.ButtonType.YesNo, (_, answer) => (answer == (int)SystemDialog.Result.Yes ? yes : no)()).HasNoWayOut = true;

    /// <summary>What a full stamp card brings; null for a stage without a reward.</summary>
    public static string? DescribePrize(LegendMissionsData stage)
    {
        if (stage.item_id == 0) return null;
        var key = stage.item_id is 6 or 16 ? "LEGEND_MESSAGE_GET_PRIZE2" : "LEGEND_MESSAGE_GET_PRIZE";
        return LegendTextDataManager.Format(key, ItemDataManager.Get(stage.item_id).name, stage.cnt);
    }

    /// <summary>Without a connection the player is led to the top page.</summary>
    public static bool onCallBackErrorDialog(Message message, ErrorType error, StatusCode status)
    {
        if (error == ErrorType.Connect) GameStateManager.GotoScene(GameScene.Top);
        return error == ErrorType.Connect;
    }

    private static SystemDialog Open(string text, SystemDialog.ButtonType buttons, Dialog.Callback closed) =>
        DialogManager.Instance.CallAppliDialog(text, SystemDialog.AppearanceType.Legend, buttons, closed);

    private static void Confirm(eLegendDialogCallBackType type, Action done, Action? skipped)
    {
        var info = GameStateManager.LegendInfo.Value ?? new();
        if (type == eLegendDialogCallBackType.ENTRY)
            new MessageSaveLegendEntryViewed(Fetch, info.legend_schedule_id, onCallBackErrorDialog).Send();
        else if (info.GetUnreadEnd() is not 0 and var ended) new MessageSaveLegendResultViewed(ended, Fetch, onCallBackErrorDialog).Send();
        else skipped?.Invoke();

        bool Fetch(Message reply) =>
            reply is { IsSuccess: true } or MessageSaveLegendEntryViewed { IsEntryViewed: true }
                or MessageSaveLegendResultViewed { IsResultViewed: true }
                ? new MessageGetLegendInfo(Take, onCallBackErrorDialog).Send()
                : Skip();

        bool Take(Message reply)
        {
            if (reply is not MessageGetLegendInfo { IsSuccess: true, InfoData: { } fresh }) return Skip();
            GameStateManager.LegendInfo.UpdateData(fresh);
            done();
            return true;
        }

        bool Skip()
        {
            skipped?.Invoke();
            return skipped is not null;
        }
    }
}
