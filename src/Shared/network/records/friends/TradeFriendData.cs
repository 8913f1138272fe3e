namespace Zel;

/// <summary>A friend and whether he can trade.</summary>
public class TradeFriendData(UserData _user, TradeFriendData.TradeStatus _status, string _login)
{
    public UserData userData = _user;
    public STATE friendState;
    public string lastLogin = _login;
    public TradeStatus tradeStatus = _status;

    /// <summary>0 free to trade, 1 trading, 2 not allowed to.</summary>
    public int alive = _status.alive;

    public enum STATE
    {
        NOT_TRADE = 0,
        NOW_TRADE = 1,
        LOGIN_LIMIT__NOT_TRADE = 2,
    }

    [JsonSerializable]
    public class TradeStatus
    {
        public int alive;
        public string? created_at;
    }
}
