using System.Globalization;
using Zel.Network;

namespace Zel.Server;

internal static class TradeRequests
{
    /// <summary>What happened to the club's trades since it last looked. Naming a trade says that its news was read.</summary>
    [Answers(Command.TradeNotify)]
    public static void Notify(Call call)
    {
        var (user, read) = (call.UserId, call.Query(Key.trade_id));
        call.Sql.Run($"update trades set from_user_notify = 0 where id = {read} and from_user_id = {user}");
        call.Sql.Run($"update trades set to_user_notify = 0 where id = {read} and to_user_id = {user}");
        var trades = call.Sql.All<TradesData>($"select * from trades where {user} in (from_user_id, to_user_id)");
        call.Answer(Key.notifies, trades
            .Select(trade => new NotifyData
            {
                id = ToText(trade.id),
                type = (TradeNotifyType)(trade.from_user_id == user ? trade.from_user_notify : trade.to_user_notify),
                alive = trade.alive,
                from_user_id = ToText(trade.from_user_id),
                to_user_id = ToText(trade.to_user_id),
            })
            .Where(notice => notice.type != 0));
        call.Answer(Key.alive_cnt, trades.Count(trade => trade.alive == 1));
    }

    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);
}
