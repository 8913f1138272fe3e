namespace Zel.Server;

/// <summary>Who stands above whom.</summary>
internal static class RankingParts
{
    private const int EmblemSide = 36;

    [Fills("league-ranking")]
    public static string Leagues(PageWork work, string count) => Table(
        work.Sql.All<Club>($"select * from clubs order by league_id desc, league_point desc, id limit {int.Parse(count)}"),
        club => (Html.Text(LeagueDataManager.Get(club.league_id).name), Html.Number(club.league_point)));

    [Fills("supporter-ranking")]
    public static string Supporters(PageWork work, string count) => Table(
        work.Sql.All<Club>($"select * from clubs order by supporter_cnt desc, id limit {int.Parse(count)}"),
        club => ($"Level {club.level}", Html.Number(club.supporter_cnt)));

    /// <summary>The league leaders in a few words.</summary>
    [Fills("leader")]
    public static string Leader(PageWork work, string place) => Html.Text(work.Sql
        .All<string>($"select club_name from clubs order by league_id desc, league_point desc, id limit 1 offset {int.Parse(place) - 1}")
        .FirstOrDefault("nobody yet"));

    private static string Table(IEnumerable<Club> clubs, Func<Club, (string Fact, string Value)> tell) => string.Concat(
        from place in clubs.Index()
        let club = place.Item
        let told = tell(club)
        select Html.Row(
            Html.Number(place.Index + 1), Html.Picture(EmblemDataManager.Get(club.emblem_id).Icon, EmblemSide),
            $"<b>{Html.Text(club.club_name)}</b>", Html.Text(HometownDataManager.Get(club.hometown_id).name), told.Fact, told.Value));
}
