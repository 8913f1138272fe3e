namespace Zel.Server;

/// <summary>
/// All clubs by their leagues. The computer-run ones play among themselves, a few matches every day; at the end of a season the best
/// clubs of each league go up, and as many computer-run ones come down to take their places.
/// </summary>
internal sealed class LeagueTable(Work work, Random dice)
{
    public const int SeasonDays = 28;

    /// <summary>The first places of a league lead up.</summary>
    private const int Rising = 2;

    /// <summary>Whoever wins so many points a match on average is among the best.</summary>
    private const int PointsOfTheBest = 2;

    /// <summary>Equal clubs draw three times in ten; one that is a tenth stronger wins three times in four.</summary>
    private const double DrawMargin = .163, Edge = 4.3;

    private readonly List<Standing> clubs = work.Sql.All<Standing>(
        $"""
        select clubs.id, is_computer, clubs.league_id, league_point, power, win_cnt, lose_cnt, draw_cnt
        from clubs join league_records on user_id = clubs.id and league_records.league_id = clubs.league_id
        where clubs.id not in (select user_id from promotions where promotions.league_id = clubs.league_id)
        """);

    /// <summary>Matches of a season: so many that the best end it about where the league lets players go up.</summary>
    public static int CountMatches(LeagueData league) =>
        LeagueDataManager.Get(Math.Min(league.id, League.Top - 1)).promotion_score / PointsOfTheBest;

    /// <summary>Who wins between two computer-run clubs: above 0 the first, below 0 the other.</summary>
    public static double Play(int power, int otherPower, Random dice)
    {
        var margin = (Edge * 2 * (power - otherPower) / (power + otherPower)) + dice.NextDouble() - dice.NextDouble();
        return Math.Abs(margin) < DrawMargin ? 0 : margin;
    }

    /// <param name="day">of the season, from 0; on that day the one before ends</param>
    public void Pass(int day)
    {
        if (day == 0) EndSeason();
        foreach (var league in clubs.Where(club => club.is_computer != 0).GroupBy(club => club.league_id))
        {
            var matches = CountMatches(LeagueDataManager.Get(league.Key));
            for (var match = matches * day / SeasonDays; match < matches * (day + 1) / SeasonDays; match++) PlayRound([.. league]);
        }
    }

    public void Save()
    {
        foreach (var club in clubs.Where(club => club.is_computer != 0))
        {
            work.Sql.Run($"update clubs set league_id = {club.league_id}, league_point = {club.league_point} where id = {club.id}");
            work.Sql.Save("league_records", new LeagueMatchState(club.league_id)
            {
                win_cnt = club.win_cnt, lose_cnt = club.lose_cnt, draw_cnt = club.draw_cnt,
            }, ("user_id", club.id));
        }
    }

    private void PlayRound(Standing[] league)
    {
        dice.Shuffle(league);
        foreach (var pair in league.Chunk(2).Where(pair => pair.Length == 2))
        {
            var margin = Play(pair[0].power, pair[1].power, dice);
            pair[0].Note(margin);
            pair[1].Note(-margin);
        }
    }

    private void EndSeason()
    {
        // What the clubs did in the leagues that they leave stays in their records.
        Save();
        var leagues = clubs.OrderByDescending(club => club.league_point).ToLookup(club => club.league_id);
        var moves = new Dictionary<Standing, int>();
        for (var league = League.Top - 1; league > 0; league--)
        {
            var best = leagues[league].Where(club => club.league_point > 0).Take(Rising).ToLookup(club => club.is_computer != 0);
            var last = leagues[league + 1].Reverse().Where(club => club.is_computer != 0 && !moves.ContainsKey(club)).ToList();
            foreach (var player in best[false]) moves[player] = league + 1;
            // They change places. A small league may have nobody left for that, as its own best go up.
            foreach (var (riser, faller) in best[true].Zip(last)) (moves[riser], moves[faller]) = (league + 1, league);
        }
        foreach (var club in clubs)
        {
            if (club.is_computer != 0) club.Enter(moves.GetValueOrDefault(club, club.league_id));
            else if (moves.ContainsKey(club)) Promotions.Promise(work, club.id, club.league_id);
        }
        clubs.RemoveAll(club => club.is_computer == 0 && moves.ContainsKey(club));
    }
}
