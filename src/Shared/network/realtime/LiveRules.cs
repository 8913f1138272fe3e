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

    /// <summary>What a tournament brings one of its clubs.</summary>
    /// <param name="hasPlayed">It has played a match to its end, or begun one and become champion.</param>
    /// <param name="pot">All stakes, which go to the champion even so.</param>
    public static (int Coins, int Tickets) GetPrize(
        RealtimeMatchBetItemsData terms, TournamentType size, bool hasPlayed, bool isChampion, int pot) =>
        (hasPlayed, isChampion) switch
        {
            // One ticket for each round.
            (true, true) => (pot + terms.award_coin_participant + terms.award_coin_champion, (int)size),
            (true, false) => (terms.award_coin_participant, 0),
            _ => (isChampion ? pot : 0, 0),
        };

    private static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
