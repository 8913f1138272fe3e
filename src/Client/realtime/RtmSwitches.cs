/*
 * Turns entries of the constant table into yes or no for the live panels. Each property looks its
 * constant up anew at every read and keeps nothing, so two reads can differ if the table changes
 * in between. A missing entry yields null, which is unequal to 0 and so counts as on; an entry of
 * 0 is off, and 1 or any other number is on.
 */
namespace Zel.Live;

/// <summary>What the game's constants can take away from live tournaments.</summary>
internal static class RtmSwitches
{
    public static bool HasStakes => IsOn("REALTIME_MATCH_BET_ITEM_ENABLE");
    public static bool HasBrowser => IsOn("REALTIME_MATCH_LIMIT_ROOMBROWSER_ENABLE");
    public static bool HasChoiceOfRules => IsOn("REALTIME_MATCH_SELECT_REGULATION_ENABLE");
    public static bool HasCommunity => IsOn("COMMUNITY_ENABLE_LOBI");
    public static bool HasExchange => IsOn("ENABLE_EXCHANGE");
    public static bool HasQuickMatch => IsOn("VK_REALTIME_MATCH_QUICKMATCH_ENABLED");
    public static bool HasRoomsOfEight => IsOn("VK_REALTIME_MATCH_8P_ENABLED");
    public static bool HasCopyButton => IsOn("VK_COPY_BUTTON_ENABLE");
    public static bool MayNameRoom => IsOn("VK_REALTIME_TOURNAMENT_NAME_ENABLED");
    public static bool MayHostWatch => IsOn("VK_RT_FORCE_ROOM_OWNER_ENTRY");

    /// <summary>What the table does not mention is there.</summary>
    private static bool IsOn(string constant) => GameConstantDataManager.GetConstantData(constant)?.intValue != 0;
}
