namespace Zel.Server;

/// <summary>The seasoned club has met the legend of these days, and filled his first card at the second try.</summary>
internal static class SeasonedLegends
{
    [Seasoning(Order = 1)]
    private static void MeetLegend(Work work, Club club)
    {
        if (LegendScheduleDataManager.GetOpeningData(work.Now) is not { } visit) return;
        var (progress, level) = (new LegendProgress(work, club.id, visit.id), LegendPower.GetLevel(Footballers.Meet(work, club.id).Values));
        progress.Circles[0].entry_viewed = 1;
        progress.Count(margin: 0, level);
        progress.Count(margin: 2, level);
        // Its reward was fetched long ago.
        progress.Stamp(club);
        work.Sql.Run($"delete from box where id = (select max(id) from box where user_id = {club.id})");
        progress.Save();
    }
}
