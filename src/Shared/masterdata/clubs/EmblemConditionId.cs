namespace Zel;

/// <summary>How an emblem is earned.</summary>
public enum EmblemConditionId
{
    /// <summary>Offered when a club is founded.</summary>
    Initial = 1,
    ShopBuy = 2,
    LeagueClear = 3,
    SupporterCount = 4,
    LoginCount = 5,
    GreetingCount = 6,
    TotalGameCount = 7,
    FriendCount = 8,
    GamePoint = 9,
    Representative1Rank = 1001,
    Representative2Rank = 1002,
    Representative3Rank = 1003,
}
