/*
 * Gathers the text keys and sound names that the item screens share, and the table that turns a
 * server's refusal into a text key. The constants are keys to be looked up, not words to be shown.
 * The item panels pass Refusals along with each request they send, so a code added there is
 * answered alike on all of them.
 */
namespace Zel.Acquisition;

/// <summary>The texts and sounds that the screens of items share.</summary>
public static class ItemConstants
{
    public const string ITEM_LABEL_OWNED_COUNT = "C_ITEM_LABEL_OWNED_COUNT", ITEM_LABEL_CHANGED_COUNT = "C_ITEM_LABEL_CHANGED_COUNT";
    public const string ITEM_BUTTON_POS_TRAINING = "C_ITEM_BUTTON_POS_TRAINING", ITEM_BUTTON_POS_MATCH = "C_ITEM_BUTTON_POS_MATCH";
    /// <summary>
    /// WayOut picks the back key when one item was asked for from outside, and the other key in the
    /// ordinary case. The back key belongs to the draws' texts, so a change of its words shows
    /// there too.
    /// </summary>
    public const string ITEM_BUTTON_NEG_OTHER = "C_ITEM_BUTTON_NEG_OTHER", ITEM_BUTTON_BACK = "C_GACHA_BUTTON_BACK";
    public const string ITEM_MESSAGE_CANNOT_USE = "C_ITEM_MESSAGE_CANNOT_USE";
    public const string ITEM_MESSAGE_USED_OK = "C_ITEM_MESSAGE_USED_OK", ITEM_MESSAGE_SOLD_OK = "C_ITEM_MESSAGE_SOLD_OK";
    public const string ITEM_LABEL_PRESENT_TO = "C_ITEM_LABEL_PRESENT_TO_CLUB_MONEY";
    public const string ITEM_MESSAGE_PRESENT_DONE = "C_ITEM_MESSAGE_PRESENT_DONE";

    public const string SE_ITEM_TAB_CHANGE = "17_gamen", SE_ITEM_SOLD = "69_coin", SE_NEW_STAR = "70_star";

    /// <summary>What the server may have against an item is told by the answer's own text.</summary>
    internal static readonly Refusals Refusals = new()
    {
        Prefix = "C_",
        [Network.StatusCode.ITEM_CANNOT_SELL] = "C_ITEM_MESSAGE_CANNOT_SELL",
        [Network.StatusCode.ITEM_CANNOT_SELL_STATE] = "C_ITEM_MESSAGE_CANNOT_SELL",
        [Network.StatusCode.MAX_CENTER_EXTRA_HEADCOUNT_EXCEEDED] = ITEM_MESSAGE_CANNOT_USE,
        [Network.StatusCode.USE_ITEM_FOOTBALLER_NO_STATUS_BONUS] = "C_SELECTPLAYER_WARNING_STATUS_RESET",
        [Network.StatusCode.USE_ITEM_FOOTBALLER_INCORRECT_COACH] = "VK_FOOTBALLER_AND_COACH_CONDITION_NOT_MATCHED",
    };
}
