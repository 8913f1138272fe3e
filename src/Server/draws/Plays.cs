namespace Zel.Server;

/// <summary>What a club has played of one draw, and the prices that follow from it. Of a draw with dates only this period counts.</summary>
internal sealed class Plays(Work work, int userId, GachaGroupData draw)
{
    private readonly GachaPrice price = new(draw, work.Now);

    /// <summary>0 for a draw without a limit.</summary>
    public int Left => Math.Max(0, Limit - work.Sql.Find<int>(
        $"select count(*) from draw_plays where user_id = {userId} and gacha_group_id = {draw.id} and played_at >= {Start}"));

    public bool IsUsedUp => Limit > 0 && Left == 0;

    /// <summary>Null when there was none.</summary>
    public string? Last => LastSince(Start, onlyCampaign: false);

    /// <summary>The play at the first price of the running campaign, or null.</summary>
    public string? LastOfCampaign => price.Campaign is { } campaign ? LastSince(campaign.start_at, onlyCampaign: true) : null;

    /// <summary>A draw without an end is on offer before its start, too.</summary>
    private string Start =>
        draw.end_at.Length == 0 && string.CompareOrdinal(draw.start_at, work.NowText) > 0 ? "" : draw.start_at;

    private int Limit => draw.id == GachaGroupData.TUTO_GACHA_GROUP_ID ? 1 : draw.limit_count;

    /// <summary>A club that would seem to have played in the future keeps today's first price used, and no more.</summary>
    [SetsRight]
    public static void PullBack(Work work)
    {
        work.Sql.Run($"update draw_plays set played_at = {work.Now}, first_day = min(first_day, {work.Day}) where played_at > {work.Now}");
        work.Sql.Run($"update machine_plays set played_at = {work.Now} where played_at > {work.Now}");
    }

    /// <summary>Notes a play at a cost; false, and nothing is noted, when the club may not have it for that.</summary>
    public bool Book(int cost)
    {
        var lastDay = work.Sql.Find<int>(
            $"select coalesce(max(first_day), 0) from draw_plays where user_id = {userId} and gacha_group_id = {draw.id}");
        var today = work.Day;
        // Prices may be equal: then the one is meant that the player's screen would take first.
        if (cost == price.First && (Last == null || (price.IsDaily && lastDay < today))) return Note(today);
        if (cost == draw.init_price_campaign && price.Campaign != null && LastOfCampaign == null) return Note(isCampaign: true);
        if (cost == price.Running) return Note();
        // On a device in another time zone tomorrow may have begun.
        return cost == price.First && price.IsDaily && lastDay == today && Note(today + 1);
    }

    private bool Note(int? firstDay = null, bool isCampaign = false) => work.Sql.Run(
        $"""
        insert into draw_plays (user_id, gacha_group_id, first_day, is_campaign, played_at)
        values ({userId}, {draw.id}, {firstDay}, {isCampaign}, {work.Now})
        """) > 0;

    private string? LastSince(string start, bool onlyCampaign) => work.Sql.Find<string>(
        $"""
        select max(played_at) from draw_plays
        where user_id = {userId} and gacha_group_id = {draw.id} and played_at >= {start} and is_campaign >= {onlyCampaign}
        """);
}
