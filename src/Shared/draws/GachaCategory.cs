namespace Zel;

/// <summary>The kinds of footballer draws, which differ in what pays for them.</summary>
public enum GachaCategory
{
    NONE = 0,
    FRIEND = 1,
    PREMIUM = 2,
    ELEVEN = 3,
    OLYMPIC = 4,
    BRONZE = 100,
    GOLD = 102,
    SILVER = 104,
    CAMPAIGN = 200,
    NEWBIE = 201,
    ADS = 300,
}

/// <summary>What pays for a draw, as histories tell it.</summary>
public enum GachaPayment
{
    None = 0,
    ZelPoints = 1,
    ClubMoney = 2,
    FriendPoints = 3,
    Ticket = 4,
}
