using Zel.Network;

namespace Zel.Social;

/// <summary>What is said around a present, wherever it is sent from.</summary>
internal static class PresentDialogs
{
    public static readonly Refusals Refusals = new()
    {
        Prefix = "ERROR_MSG_",
        [StatusCode.PRESENT_BLACKLIST_USER_FROM] = "C_BLACK_LIST_PRESENT_USER_FROM",
        [StatusCode.PRESENT_BLACKLIST_USER_TO] = "C_BLACK_LIST_PRESENT_USER_TO",
        [StatusCode.CAMPAIGN_GACHA_CANT_GIFTING] = "VK_CAMPAIGN_GACHA_CANT_GIFTING",
    };

    /// <summary>Goes on when the player agrees to a fee and has the money.</summary>
    public static void AskFee(string name, int fee, Action pay, string question = "C_PRESENT_MESSAGE_CONFIRM_CLUB_MONEY") =>
        TextDialogs.Ask(
            () =>
            {
                if (GameStateManager.UserData.Value!.game_point >= fee) pay();
                else TextDialogs.Warn("C_PRESENT_MESSAGE_LESS_CLUB_MONEY");
            },
            question, fee, name);

    public static void TellSent(string name, string friend, Action closed) => DialogManager.Instance.CallDefaulSuccesseDialog(
        TextDataManager.Format("C_ITEM_MESSAGE_PRESENT_DONE", name, friend), (_, _) => closed());
}
