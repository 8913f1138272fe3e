using Zel.Network;

namespace Zel.Server;

/// <summary>One club's half of a trade's row.</summary>
internal sealed record TradeSide(Trade Trade, bool IsProposer)
{
    public int ClubId => IsProposer ? Trade.from_user_id : Trade.to_user_id;

    /// <summary>How the table of items names this side.</summary>
    public int Number => IsProposer ? 1 : 2;

    /// <summary>Taken from the club, and not yet paid.</summary>
    public ref int HeldMoney => ref IsProposer ? ref Trade.from_game_point : ref Trade.to_game_point;

    /// <summary>In place of whatever the club has not read yet; 0 for nothing.</summary>
    public void Tell(TradeNotifyType notice) => (IsProposer ? ref Trade.from_user_notify : ref Trade.to_user_notify) = (int)notice;

    public void Name(IReadOnlyList<OwnedFootballerData> footballers)
    {
        var ids = (At(0), At(1), At(2));
        if (IsProposer) (Trade.from_user_footballer_id1, Trade.from_user_footballer_id2, Trade.from_user_footballer_id3) = ids;
        else (Trade.to_user_footballer_id1, Trade.to_user_footballer_id2, Trade.to_user_footballer_id3) = ids;

        int? At(int place) => (int?)footballers.ElementAtOrDefault(place)?.id;
    }
}
