namespace Zel.Network;

/// <summary>What the game and its server both know about live tournaments.</summary>
public static class LiveRules
{
    public const int LongestRoomName = 30, KeyDigits = 7, FewestClubs = 2, WholeEleven = 11;

    /// <summary>The items that clubs stake, and that champions get.</summary>
    public static int Coin => Constant("REALTIME_MATCH_BET_ITEM_ID");
    public static int Ticket => Constant("REALTIME_MATCH_REWARD_ITEM_ID");

    public static int TicketLimit => Constant("REALTIME_MATCH_REWARD_POSSESSION_LIMIT_CNT");

    public static int QuickRegulation => Constant("VK_REALTIME_MATCH_QUICK_MATCH_REGULATION_ID");
    public static int QuickStake => Constant("REALTIME_MATCH_QUICK_MATCH_SETTING_BET_ITEM_CNT");
    public static TournamentType QuickSize => (TournamentType)Constant("REALTIME_MATCH_QUICK_MATCH_SETTING_TOURNAMENT_TYPE");

    private static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
