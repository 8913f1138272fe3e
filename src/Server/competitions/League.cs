using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>The leagues: records, matches played, and who stands above whom.</summary>
internal static class League
{
    public const int PointsPerWin = 3;

    private const int HistoryLength = 50;

    /// <summary>Nobody leaves the top league: its awards come once, for so many points.</summary>
    private const int TopScore = 100;

    /// <summary>The league with none above it.</summary>
    public static int Top => LeagueDataManager.AllData.Count;

    /// <summary>League matches since midnight, as clients want it: a text.</summary>
    public static string CountToday(Work work, int userId) => work.Sql
        .Find<int>($"select count(*) from league_matches where user_id = {userId} and created_at >= {work.Now.Date}")
        .ToString(CultureInfo.InvariantCulture);

    public static int CountMatches(Work work, int userId) =>
        work.Sql.Find<int>($"select count(*) from league_matches where user_id = {userId}");

    /// <summary>A club's place among all clubs, or among those of its home town.</summary>
    public static int FindRank(Work work, Club club, bool isAtHome) => 1 + (isAtHome
        // Two statements, so that each is served by its own index.
        ? work.Sql.Find<int>(
            $"""
            select count(*) from clubs
            where hometown_id = {club.hometown_id} and (league_id, league_point) > ({club.league_id}, {club.league_point})
            """)
        : work.Sql.Find<int>($"select count(*) from clubs where (league_id, league_point) > ({club.league_id}, {club.league_point})"));

    /// <summary>Writes a match into a club's record and history. A club that has the points for it goes up at once.</summary>
    /// <returns>the club's record in the league that it played in</returns>
    public static LeagueMatchState Book(Work work, Club club, LeagueMatchHistory match)
    {
        var record = work.Sql.Find<LeagueMatchState>(
            $"select * from league_records where user_id = {club.id} and league_id = {match.league_id}") ?? new(match.league_id);
        if (match.user_score > match.opponent_score) record.win_cnt++;
        else if (match.user_score < match.opponent_score) record.lose_cnt++;
        else record.draw_cnt++;
        work.Sql.Save("league_records", record, ("user_id", club.id));
        work.Sql.Save("league_matches", match, ("user_id", club.id));
        if (club.league_id != match.league_id) return record;

        var (before, isTop) = (club.league_point, club.league_id == Top);
        club.league_point = (PointsPerWin * record.win_cnt) + record.draw_cnt;
        if (isTop && before < TopScore && club.league_point >= TopScore) Reward(work, club);
        if (!isTop && club.league_point >= LeagueDataManager.Get(club.league_id).promotion_score) Promote(work, club);
        return record;
    }

    /// <summary>Moves a player's club up, with the awards of the league that it leaves.</summary>
    public static void Promote(Work work, Club club)
    {
        Reward(work, club);
        (club.league_id, club.league_point) = (club.league_id + 1, 0);
        Missions.Clear(work, club, Tutorial2State.MISSION.M7_PROMOTED_AMA_LEAGUE);
    }

    [Answers(Command.GetLeagueMatchStats, Reads = true)]
    public static void GetStats(Call call) => AnswerStats(call, call.UserId, call.Reply);

    [Answers(Command.GetLeagueMatchStatsOfUsers, Reads = true)]
    public static void GetStatsOfOthers(Call call)
    {
        var users = new JsonObject();
        foreach (var id in call.QueryList(Key.user_ids)?.Distinct() ?? [])
        {
            var stats = new JsonObject();
            AnswerStats(call, id, stats);
            users.Add(id.ToString(CultureInfo.InvariantCulture), stats);
        }
        call.Answer(Key.users, users);
    }

    private static void Reward(Work work, Club club)
    {
        foreach (var award in LeagueAwardDataManager.MakeList(LeagueDataManager.Get(club.league_id).award_id))
            InBox.Put(work, club.id, award);
    }

    private static void AnswerStats(Call call, int userId, JsonObject reply)
    {
        var records = call.Sql.All<LeagueMatchState>($"select * from league_records where user_id = {userId}");
        var matches = call.Sql.All<LeagueMatchHistory>(
            $"select * from league_matches where user_id = {userId} order by id desc limit {HistoryLength}");
        reply.Add(Key.league_match_stats, Call.ToTree(records));
        reply.Add(Key.league_match_histories, Call.ToTree(matches));
    }
}
