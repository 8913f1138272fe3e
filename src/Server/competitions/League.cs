using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>The leagues: records, matches played, and who stands above whom.</summary>
internal static class League
{
    private const int HistoryLength = 50;

    /// <summary>League matches since midnight, as clients want it: a text.</summary>
    public static string CountToday(Work work, int userId) => work.Sql
        .Find<int>($"select count(*) from league_matches where user_id = {userId} and created_at >= {work.Now.Date}")
        .ToString(CultureInfo.InvariantCulture);

    /// <summary>A club's place among all clubs, or among those of its home town.</summary>
    public static int FindRank(Work work, Club club, bool isAtHome) => 1 + work.Sql.Find<int>(
        $"""
        select count(*) from clubs
        where (league_id, league_point) > ({club.league_id}, {club.league_point}) and ({isAtHome} = 0 or hometown_id = {club.hometown_id})
        """);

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

    private static void AnswerStats(Call call, int userId, JsonObject reply)
    {
        var records = call.Sql.All<LeagueMatchState>($"select * from league_records where user_id = {userId}");
        var matches = call.Sql.All<LeagueMatchHistory>(
            $"select * from league_matches where user_id = {userId} order by id desc limit {HistoryLength}");
        reply.Add(Key.league_match_stats, Call.ToTree(records));
        reply.Add(Key.league_match_histories, Call.ToTree(matches));
    }
}
