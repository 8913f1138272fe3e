using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>What happens when, and what there is for coming back.</summary>
internal static class WeekParts
{
    private const int Monday = 11, Days = 7, ItemSide = 36;

    /// <summary>The campaigns that run now or begin within the week.</summary>
    [Fills("campaigns")]
    public static string Campaigns(PageWork work, string argument)
    {
        var rows = CampaginSchedulesDataManager.AllData
            .Where(campaign => ServerTime.ToDevice(campaign.end_at) > work.Now)
            .Where(campaign => ServerTime.ToDevice(campaign.start_at) < work.Now.AddDays(Days))
            .OrderBy(campaign => campaign.start_at, StringComparer.Ordinal)
            .DistinctBy(campaign => campaign.description)
            .Select(campaign => Html.Row(
                // The same weekdays come again: "Soon" would not tell this Saturday from the next.
                HasBegun(campaign, work.Now) ? "<span class=\"now\">Now</span>" : $"<span class=\"soon\">{Day(campaign.start_at)}</span>",
                $"<b>{Html.Text(campaign.description)}</b>", Html.Text(campaign.text)));
        return string.Concat(rows) is { Length: > 0 } table ? table : Html.Row("No campaign this week. Enjoy the quiet!");
    }

    /// <summary>The campaigns that take codes now, with their codes and presents.</summary>
    [Fills("codes")]
    public static string Codes(PageWork work, string argument) => string.Concat(
        from campaign in CampaignDataManager.AllData
        where CampaignDataManager.checkPeriod(work.Now, campaign)
        select Html.Row(
            Html.Text(campaign.name), $"<b>{Html.Text(string.Join(", ", campaign.Codes))}</b>",
            campaign.item_id == 0 ? Html.Text(PcFootballerDataManager.Find(campaign.footballer_id)?.name ?? "")
                : Items([(campaign.item_id, campaign.cnt)])));

    /// <summary>When the game's day begins for the reader. In another time zone it needs a reason.</summary>
    [Fills("day-start")]
    public static string DayStart(PageWork work, string argument) => Html.Time(Work.StartOf(work.Day) + work.TimeDifference)
        + (work.TimeDifference == TimeSpan.Zero ? "" : " for you: days and cups go by the clock of the computer that hosts your server");

    /// <summary>What a club gets for coming, day by day.</summary>
    [Fills("daily-bonus")]
    public static string DailyBonus(PageWork work, string argument) => string.Concat(Enumerable.Range(0, Days).Select(day => Html.Row(
        $"<b>{CultureInfo.InvariantCulture.DateTimeFormat.GetDayName((DayOfWeek)((day + 1) % Days))}</b>",
        string.Concat(LoginBonusItemDataManager.MakeItemList(Monday + day).Select(Bonus)))));

    /// <summary>The stamp cards that are being filled now, for clubs of each size.</summary>
    [Fills("stamp-cards")]
    public static string StampCards(PageWork work, string argument) => string.Concat(
        from schedule in ContinuousLoginBonusScheduleDataManager.AllData
        where schedule.isOpening(work.Now)
        from card in ContinuousLoginBonusLevelDataManager.AllData
        where card.schedule_id == schedule.id
        select Html.Row(
            $"<b>Lv. {card.level_from} to {card.level_to}</b>",
            Items(ContinuousLoginBonusAwardDataManager.GetDataByLevelID(card.id).Values.Select(award => (award.item_id, award.item_cnt)))));

    [Fills("cup-news")]
    public static string CupNews(PageWork work, string argument) => string.Concat(
        from news in CupNewsDataManager.AllData
        where news.isOpening(work.Now)
        select $"<li>{Html.Text(news.text)} <a href=\"{Html.Text(news.url)}\">Read more</a></li>");

    [Fills("legends")]
    public static string Legends(PageWork work, string argument) => string.Concat(
        from legend in LegendScheduleDataManager.AllData
        let begin = work.ToReader(legend.start_at)
        where work.ToReader(legend.end_at) > work.ReaderNow && begin < work.ReaderNow.AddDays(2 * Days)
        orderby begin
        select Html.Row($"<b>{Html.Day(begin)}</b>", $"<b>{Html.Text(legend.name)}</b>", Html.Text(legend.description)));

    [Fills("live-campaigns")]
    public static string LiveCampaigns(PageWork work, string argument) => string.Concat(
        from campaign in RealtimeMatchCampaignSchedulesDataManager.AllData
        where ServerTime.ToDevice(campaign.end_at) > work.Now
        orderby campaign.start_at
        select Html.Row(
            $"<b>{Html.Day(work.ToReader(campaign.start_at))}</b>", $"<b>{Html.Text(campaign.campaign_name)}</b>",
            Html.Text(campaign.campaign_goal_text),
            campaign.goal_award_item_id == 0 ? "" : Html.Item(campaign.goal_award_item_id, campaign.goal_award_item_cnt)));

    /// <summary>A night cup is announced from the morning on.</summary>
    private static bool HasBegun(CampaginSchedulesData campaign, DateTime now) =>
        campaign.campaign_type == Work.Constant("CAMPAIGN_TYPE_VIEW_NIGHT_CUP")
            ? NightCupScheduleDataManager.GetOpeningData(now) != null
            : campaign.isOpening(now);

    /// <summary>The server's, as the words of a campaign name its weekdays.</summary>
    private static string Day(string moment) => ServerTime.ToDevice(moment).ToString("d MMM", CultureInfo.InvariantCulture);

    private static string Items(IEnumerable<(int Id, int Count)> items) => string.Concat(items.Select(item =>
        $"<span class=\"item\">{Html.Picture(ItemDataManager.Get(item.Id).Icon, ItemSide)}"
        + $"<span>{Html.Item(item.Id, item.Count)}</span></span>"));

    /// <summary>The list of a day's bonus names footballers as well.</summary>
    private static string Bonus(LoginBonusItemData bonus) => InBox.Sort(bonus.item_id) is (ItemType.PC_FOOTBALLER, var footballer)
        ? $"<span class=\"item\">{Html.Text(PcFootballerDataManager.Get(footballer).name)}</span>"
        : Items([(bonus.item_id, bonus.amount)]);
}
