/*
 * Trades coins and tickets for prizes, and answers the state of the open offers and a paged
 * history. Exchange checks period, limit and places, takes the price, posts the prize to the
 * in-box and logs the trade. That log is also the memory for the limits: CountTaken counts its
 * rows for the status as for the check, so a trade that wasn't logged wouldn't count against its
 * offer.
 */
using Zel.DataBase;
using Zel.Network;

namespace Zel.Server;

/// <summary>Prizes for coins and tickets.</summary>
internal static class ExchangeRequests
{
    private const int PerPage = 30;

    [Answers(Command.GetExchangeStatus, Reads = true)]
    public static void GetStatus(Call call) => call.AnswerAll(new ResponseGetExchangeStatus
    {
        // A game that ships with that row has the tab even when the server's table lacks it.
        rt_bet_cnt = (int)Items.Count(call, Clubs.Get(call, call.UserId),
            GameConstantDataManager.GetConstantData("ENABLE_EXCHANGE_PANEL1")?.intValue ?? LiveRules.Coin),
        exchange_states =
        [
            .. ExchangeSchedulesDataManager.AllData.Where(offer => offer.isOpening(call.Now))
                .Select(offer => new ExchangeState { exchange_rate_id = offer.id, exchanged_cnt = CountTaken(call, offer) }),
        ],
    });

    [Answers(Command.ExchangeItem)]
    public static void Exchange(Call call)
    {
        var (club, offer) = (Clubs.Get(call, call.UserId), ExchangeSchedulesDataManager.Find(call.Body.Get<int>(Key.exchange_rate_id)));
        if (offer == null || !offer.isOpening(call.Now)) throw new Refusal(StatusCode.OUT_OF_EXCHANGEABLE_PERIOD);
        // Both tests come before the price is taken. The places are looked at only for prizes that
        // are items; a footballer passes.
        if (offer.IsSoldOut(CountTaken(call, offer)) || ExceedsPlaces(call, club, offer))
            throw new Refusal(StatusCode.EXCHANGEABLE_COUNT_REACHED_UPPER_LIMIT);
        Items.Spend(call, club, offer.required_item_id, offer.required_item_qty, StatusCode.NOT_ENOUGH_ITEMS_TO_EXCHANGE);
        // Also a footballer whom the table calls made from a barcode is one of the catalogue.
        var type = (ItemType)offer.prize_type == ItemType.ITEM ? ItemType.ITEM : ItemType.PC_FOOTBALLER;
        InBox.Put(call, club, InBoxReason.REWARD, type, offer.prize_id, offer.prize_qty);
        Log(call, club, offer);
        call.Answer(Key.user, club);
    }

    [Answers(Command.GetExchangeHistories, Reads = true)]
    public static void GetHistory(Call call)
    {
        // Rounds up, so 31 rows make 2 pages. Without rows max_page is 0 while current_page is 1,
        // which keeps the offset at 0.
        var pages = (call.Sql.Find<int>($"select count(*) from exchanges where user_id = {call.UserId}") + PerPage - 1) / PerPage;
        var page = Math.Clamp(call.Body.Get<int>(Key.page), 1, Math.Max(pages, 1));
        call.AnswerAll(new ResponseGetExchangeHistories
        {
            current_page = page,
            max_page = pages,
            count_per_page = PerPage,
            user_exchange_histories = call.Sql.All<ExchangeHistory>(
                $"select * from exchanges where user_id = {call.UserId} order by id desc limit {PerPage} offset {(page - 1) * PerPage}"),
        });
    }

    /// <summary>
    /// Copies the terms into the row, so the history shows them without looking up the offer.
    /// prize_type is kept as the table has it, not as the type that Exchange posts.
    /// </summary>
    public static void Log(Work work, Club club, ExchangeSchedulesData offer) =>
        work.Sql.Run(
            $"""
            insert into exchanges (
                user_id, offer_id, required_item_type, required_item_id, required_item_qty, prize_type, prize_id, prize_name, prize_qty,
                created_at)
            values (
                {club.id}, {offer.id}, {offer.required_item_type}, {offer.required_item_id}, {offer.required_item_qty}, {offer.prize_type},
                {offer.prize_id}, {offer.prize_name}, {offer.prize_qty}, {work.Now})
            """);

    /// <summary>Whether the prize is a place for which the club has no use.</summary>
    private static bool ExceedsPlaces(Work work, Club club, ExchangeSchedulesData offer) =>
        (ItemType)offer.prize_type == ItemType.ITEM && ClubItems.ExceedsPlaces(
            ItemDataManager.Get(offer.prize_id), offer.prize_qty, club, item => Items.CountWithPlaces(work, club, item));

    /// <summary>Counts begin anew with each round of the table, also for offers that never close.</summary>
    private static int CountTaken(Call call, ExchangeSchedulesData offer)
    {
        var (first, days) = (WorldFacts.FirstDay(call), Cycle.Of(ExchangeSchedulesDataManager.Instance.DatabaseName).Days);
        // Finds the start of the running round: whole days since the first day, rounded down to a
        // multiple of the round's length. With rounds of 30 days, day 75 gives 75 / 30 = 2, so the
        // count starts at day 60. A clock well before the first day would give a negative round;
        // Max holds it at the first day.
        var since = first.AddDays(Math.Max(0, (call.Now - first).Days / days) * days);
        return call.Sql.Find<int>(
            $"select count(*) from exchanges where user_id = {call.UserId} and offer_id = {offer.id} and created_at >= {since}");
    }
}
