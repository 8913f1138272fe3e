/*
 * Plain data for replies about exchanging items for prizes: the user after an exchange, a page of
 * past exchanges, and the coins held together with the use of the rates.
 */
namespace Zel.Network;

/// <summary>How often a club has used an exchange rate.</summary>
[JsonSerializable]
public class ExchangeState
{
    public int exchange_rate_id;
    public int exchanged_cnt;
}

/// <summary>
/// Neither enum names 0, so both kinds hold no named value until they are filled.
/// </summary>
[JsonSerializable]
public class ExchangeHistory
{
    public ExchangeableItemType required_item_type;
    public int required_item_id;
    public int required_item_qty;
    public PrizeType prize_type;
    public int prize_id;
    public string prize_name = "";
    public int prize_qty;
    public string created_at = "";
}

/// <summary>
/// Numbered apart from PrizeType: 2 is a coupon here but a footballer there.
/// </summary>
public enum ExchangeableItemType
{
    RTCoin = 1,
    LYFootballerCoupon = 2,
    SkillBall = 3,
}

public enum PrizeType
{
    Item = 1,
    PcFootballer = 2,
    Pitchwright = 3,
}

[JsonSerializable]
public class ResponseExchangeItem
{
    public UserData user = new();
}

[JsonSerializable]
public class ResponseGetExchangeHistories
{
    public int current_page, max_page, count_per_page;
    public List<ExchangeHistory> user_exchange_histories = [];
}

[JsonSerializable]
public class ResponseGetExchangeStatus
{
    /// <summary>How many coins the club holds.</summary>
    public int rt_bet_cnt;
    public List<ExchangeState> exchange_states = [];
}
