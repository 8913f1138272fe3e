/*
 * Builds the ranking tables and the names of leading clubs for the pages. Leagues and Supporters
 * each query the best clubs and pass Table a function that gives a club's rank, fact and value.
 * Table puts the fact into the row as it is, so that function must escape any text in it.
 */
namespace Zel.Server;

/// <summary>Who stands above whom.</summary>
internal static class RankingParts
{
    private const int EmblemSide = 36, InSight = 6;

    [Fills("league-ranking")]
    public static string Leagues(PageWork work, string count) => Table(
        work, work.Sql.All<Club>($"select * from clubs order by league_id desc, league_point desc, id limit {int.Parse(count)}"),
        club => (League.FindRank(work, club, isAtHome: false), Html.Text(LeagueDataManager.Get(club.league_id).name), club.league_point));

    /// <summary>
    /// The rank is one more than the number of clubs with more supporters, so equals share it: 90,
    /// 80, 80 and 70 rank 1, 2, 2 and 4.
    /// </summary>
    [Fills("supporter-ranking")]
    public static string Supporters(PageWork work, string count) => Table(
        work, work.Sql.All<Club>($"select * from clubs order by supporter_cnt desc, id limit {int.Parse(count)}"),
        club => (
            1 + work.Sql.Find<int>($"select count(*) from clubs where supporter_cnt > {club.supporter_cnt}"),
            $"Lv. {club.level}", club.supporter_cnt));

    /// <summary>The league leaders in a few words.</summary>
    [Fills("leader")]
    public static string Leader(PageWork work, string place) => Html.Text(work.Sql
        .All<string>($"select club_name from clubs order by league_id desc, league_point desc, id limit 1 offset {int.Parse(place) - 1}")
        .FirstOrDefault("nobody yet"));

    /// <summary>The reader's own club stands out, and above the best too if he would have to look for it.</summary>
    private static string Table(PageWork work, IEnumerable<Club> best, Func<Club, (int Rank, string Fact, long Value)> tell)
    {
        // Null when no club has the reader's code; then no row is marked or added. A reader's club
        // in seventh place is put on top and also keeps its own row if the list reaches that far.
        var own = work.Sql.Find<Club>($"select * from clubs where invitation_id = {work.Reader}");
        return string.Concat(
            from club in own is null || best.Take(InSight).Any(club => club.id == own.id) ? best : best.Prepend(own)
            let told = tell(club)
            select Html.Row(isOwn: club.id == own?.id,
                Html.Rank(told.Rank), Html.Picture(EmblemDataManager.Get(club.emblem_id).Icon, EmblemSide),
                $"<b>{Html.Text(club.club_name)}</b>", Html.Text(HometownDataManager.Get(club.hometown_id).name),
                told.Fact, Html.Number(told.Value)));
    }
}
