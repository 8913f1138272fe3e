namespace Zel.Acquisition;

/// <summary>
/// The scouting's own copy of what the club can pay with. A play is taken from the copy when it is asked for, and from the club's
/// record when its footballer has been seen.
/// </summary>
public sealed class GachaPurse
{
    public enum ErrorCode { NONE, FRIEND_POINT, ZEL_POINT, GACHA_TICKET, CLUB_MONEY }

    /// <summary>What is said of plays that adverts pay, which never run out.</summary>
    public const int AdvertPlays = 99;

    private static readonly Dictionary<int, (ErrorCode Code, string Text)> shortages = new()
    {
        [CurrencyItem.FriendPoints] = (ErrorCode.FRIEND_POINT, "C_GACHA_MESSAGE_LESS_FRIEND_POINT"),
        [CurrencyItem.ZelPoints] = (ErrorCode.ZEL_POINT, "C_GACHA_MESSAGE_LESS_ZEL_POINT"),
        [CurrencyItem.ClubMoney] = (ErrorCode.CLUB_MONEY, "C_GACHA_MESSAGE_LESS_CLUB_MONEY"),
    };

    private readonly List<(int Item, int Count)> tickets = [];
    private bool isChanged;

    public int mFrirndPoint { get; private set; }
    public int mZelPoint { get; private set; }
    public long mClubMoney { get; private set; }
    public int requestCost { get; private set; }
    public ErrorCode mErrorCode { get; private set; }
    public string mErrorMessage { get; private set; } = "";

    /// <summary>How much of a currency or ticket the club's records hold.</summary>
    public static long Held(int item) => GameStateManager.UserData.Value?.BalanceOf(item) ?? GameStateManager.HaveItemStack(item);

    /// <summary>The same of all that pays for a draw.</summary>
    public static long Held(GachaPrice price) => Held(price.Item) + PersonalTickets(price);

    /// <summary>Those that would pay for this draw.</summary>
    public static int PersonalTickets(GachaPrice price) =>
        price.Draw.Category == GachaCategory.GOLD ? GameStateManager.HaveItemStack(GachaPrice.PersonalTicket) : 0;

    /// <summary>The plays that holdings and limit allow.</summary>
    public static long getRest(GachaPrice price)
    {
        var plays = price.Payment == GachaPayment.None ? AdvertPlays : price.CountPlays(Held(price));
        return price.Draw.limit_count > 0 ? Math.Min(plays, price.Draw.myRemain_count) : plays;
    }

    /// <summary>What a player is told who has too little of an item.</summary>
    public static string ShortageText(int item) => TextDataManager.Format(ShortageOf(item).Text, ItemDataManager.Get(item).name);

    /// <summary>Copies the club's balances, and so forgets a play that was not made.</summary>
    public void getUserData()
    {
        var club = GameStateManager.UserData.Value;
        (mFrirndPoint, mZelPoint, mClubMoney, isChanged) = (club?.greeting_point ?? 0, club?.Money ?? 0, club?.game_point ?? 0, false);
        tickets.Clear();
    }

    /// <summary>Writes what was spent into the club's records, once.</summary>
    public void updateUserData()
    {
        if (!isChanged || GameStateManager.UserData.Value is not { } club) return;
        (club.greeting_point, club.Money, club.game_point) = (mFrirndPoint, mZelPoint, mClubMoney);
        foreach (var (item, count) in tickets) GameStateManager.DecItemStack(item, count);
        GameStateManager.IncItemStack(CurrencyItem.FriendPoints, mFrirndPoint - GameStateManager.HaveItemStack(CurrencyItem.FriendPoints));
        getUserData();
    }

    /// <summary>Whether the club can pay for a play; if not, the error says why.</summary>
    /// <param name="_pay">Takes the price from the copy.</param>
    public bool consumePoint(GachaPrice price, bool _pay)
    {
        getUserData();
        mErrorCode = ErrorCode.NONE;
        if (price.Payment == GachaPayment.None) return true;
        if (Held(price) < price.Cost) (mErrorCode, mErrorMessage) = (ShortageOf(price.Item).Code, ShortageText(price.Item));
        else if (_pay) Pay(price);
        return mErrorCode == ErrorCode.NONE;
    }

    /// <summary>Adds a footballer's sale price to the copy of the club money.</summary>
    public void exchangeClubMoney(PcFootballerData player) =>
        (mClubMoney, isChanged) = (Math.Min(GameConstantDataManager.Get("MAX_GAME_POINT").longValue, mClubMoney + player.sell_price), true);

    private static (ErrorCode Code, string Text) ShortageOf(int item) =>
        shortages.GetValueOrDefault(item, (ErrorCode.GACHA_TICKET, "C_GACHA_MESSAGE_LESS_GACHA_TICKET"));

    private void Pay(GachaPrice price)
    {
        (requestCost, isChanged) = (price.Cost, true);
        var personal = Math.Min(requestCost, PersonalTickets(price));
        switch (price.Payment)
        {
            case GachaPayment.FriendPoints: mFrirndPoint -= requestCost; break;
            case GachaPayment.ZelPoints: mZelPoint -= requestCost; break;
            case GachaPayment.ClubMoney: mClubMoney -= requestCost; break;
            default: tickets.AddRange((GachaPrice.PersonalTicket, personal), (price.Item, requestCost - personal)); break;
        }
    }
}
