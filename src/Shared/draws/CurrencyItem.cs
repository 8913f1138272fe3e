namespace Zel;

/// <summary>The items that stand for a club's balances wherever an item is a price.</summary>
public static class CurrencyItem
{
    public const int FriendPoints = 3, ZelPoints = 7, ClubMoney = 8;

    /// <summary>Null for an item that lies in a stack.</summary>
    public static long? BalanceOf(this UserData club, int itemId) => itemId switch
    {
        FriendPoints => club.greeting_point,
        ZelPoints => club.Money,
        ClubMoney => club.game_point,
        _ => null,
    };
}
