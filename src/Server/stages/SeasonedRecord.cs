/*
 * Gives the club a finished record in each league below its own, then books ten matches in the
 * present one. It has to run after the squad has joined, since the scorers are taken from the
 * teams.
 */
namespace Zel.Server;

/// <summary>The seasoned club's way through the leagues, and its last matches.</summary>
internal static class SeasonedRecord
{
    private const int HoursBetween = 7;

    private static readonly (int Own, int Other)[] Scores =
        [(2, 0), (1, 1), (0, 2), (3, 1), (1, 0), (2, 2), (4, 1), (0, 1), (2, 1), (3, 0)];

    [Seasoning(Order = -1)]
    private static void Play(Work work, Club club)
    {
        foreach (var passed in LeagueDataManager.AllData.Where(league => league.id < club.league_id))
        {
            // The division drops its rest, so one more win lifts the points above the promotion
            // score. Eleven wins, for example, bring 2 draws and 3 defeats.
            var wins = (passed.promotion_score / League.PointsPerWin) + 1;
            var record = new LeagueMatchState(passed.id) { win_cnt = wins, draw_cnt = wins / 4, lose_cnt = wins / 3 };
            work.Sql.Save("league_records", record, ("user_id", club.id));
        }
        var opponents = work.Sql.All<Club>($"select * from clubs where is_computer = 1 and league_id = {club.league_id} order by id");
        // Opponents come round again when there are fewer than ten, but there must be one. Match 0
        // was 70 hours ago and match 9 seven, so they are booked in order of time.
        foreach (var (number, (own, other)) in Scores.Index())
        {
            var opponent = opponents[number % opponents.Count];
            League.Book(work, club, new()
            {
                league_id = club.league_id,
                opponent_type = OpponentType.UserTeam,
                opponent_id = opponent.id,
                opponent_name = opponent.club_name,
                opponent_emblem_id = opponent.emblem_id,
                user_score = own,
                opponent_score = other,
                user_scorer_footballer_name = own > 0 ? FindScorer(work, club) : null,
                opponent_scorer_footballer_name = other > 0 ? FindScorer(work, opponent) : null,
                created_at = work.ToText(work.Time - ((Scores.Length - number) * HoursBetween * 3600)),
            });
        }
    }

    /// <summary>
    /// Names the last of the field players, whoever scored; the club must have a team, and that man
    /// in it.
    /// </summary>
    private static string FindScorer(Work work, Club club) =>
        Footballers.Find(work, club.id, Teams.Find(work, club.id)!.fieldPlayers[^1])!.commonData!.name;
}
