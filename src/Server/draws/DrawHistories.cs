/*
 * Logs drawn footballers and answers two paged history lists, one of footballers and one of items.
 * DrawRequests.Play calls Note for the men it has drawn, while the rows of drawn_items are written
 * by MachineRequests.Play. Both lists count the club's rows first, hand that number to Turn, which
 * answers the page figures and returns an offset, and then read one page from there.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>What clubs have drawn, newest first. Every field travels as a text.</summary>
internal static class DrawHistories
{
    private const int OnAPage = 30;

    /// <param name="paid">The cost, or the ticket's item. It stands on the row that is listed first.</param>
    public static void Note(Work work, Club club, GachaPrice price, int paid, PcFootballerData[] men)
    {
        // Runs backwards so that men[0], whose row bears the cost, is inserted last: the list
        // sorts by descending id, which puts him on top of his draw.
        for (var place = men.Length - 1; place >= 0; place--)
        {
            work.Sql.Run(
                $"""
                insert into drawn_footballers (user_id, gacha_group_id, pc_footballer_id, rarity_id, payment_type, price, created_at)
                values ({club.id}, {price.Draw.id}, {men[place].id}, {men[place].rarity_id}, {price.Payment},
                    {(place == 0 ? paid : 0)}, {work.Now})
                """);
        }
    }

    [Answers(Command.GetGachaListHistories, Reads = true)]
    public static void GetFootballers(Call call)
    {
        var skipped = Turn(call, call.Sql.Find<int>($"select count(*) from drawn_footballers where user_id = {call.UserId}"));
        // Sorts by drawn.id because the bare name would mean the text alias, and as a text "9"
        // ranks above "10".
        call.Answer(Key.gacha_footballer_histories, call.Sql.All<GatyaHistoryData>(
            $"""
            select id || '' as id, gacha_group_id || '' as gacha_group_id, pc_footballer_id || '' as pc_footballer_id,
                rarity_id || '' as rarity_id, payment_type || '' as payment_type, price || '' as price, created_at
            from drawn_footballers as drawn where user_id = {call.UserId} order by drawn.id desc limit {OnAPage} offset {skipped}
            """));
    }

    [Answers(Command.GetItemGachaHistories, Reads = true)]
    public static void GetItems(Call call)
    {
        var skipped = Turn(call, call.Sql.Find<int>($"select count(*) from drawn_items where user_id = {call.UserId}"));
        call.Answer(Key.item_gacha_histories, call.Sql.All<ItemGatyaHistoryData>(
            $"""
            select id || '' as id, user_id || '' as user_id, item_gacha_id || '' as item_gacha_id, item_id || '' as item_id,
                item_gacha_reward_id || '' as item_gacha_reward_id, item_count || '' as item_count, created_at
            from drawn_items as drawn where drawn.user_id = {call.UserId} order by drawn.id desc limit {OnAPage} offset {skipped}
            """));
    }

    /// <summary>Answers which page it is, and says how many rows stand before it.</summary>
    private static int Turn(Call call, int rows)
    {
        // Rounds up: 61 rows make 3 pages, 0 rows make 0.
        var pages = (rows + OnAPage - 1) / OnAPage;
        // A page beyond the end becomes the last one. Without rows the upper bound is still 1,
        // since Clamp throws when it lies below the lower bound.
        var page = Math.Clamp(call.Query(Key.page, 1), 1, Math.Max(pages, 1));
        call.Answer(Key.now_page, page);
        call.Answer(Key.max_page, pages);
        call.Answer(Key.count_per_page, OnAPage);
        return (page - 1) * OnAPage;
    }
}
