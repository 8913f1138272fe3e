/*
 * Keeps a short feed for each club of what others did for it or said to it. Write adds an entry
 * and at once trims that club's feed, so no separate cleaning is needed. Get reads the feed newest
 * first and joins to each entry the sender's present name, level, emblem and league totals, which
 * are not stored with it.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>What other clubs have lately done for a club, or said to it.</summary>
internal static class Activity
{
    /// <summary>Keys of texts.</summary>
    public const string Accepted = "C_FRIEND_ACTIVITY_ACCEPTED", Invited = "C_FRIEND_ACTIVITY_INVITED", Played = "C_FRIEND_ACTIVITY_PLAYED";

    private const int Kept = 50;

    /// <summary>
    /// Several league records of one sender would repeat his entry, so the rows are grouped by
    /// entry and the results summed. The left join keeps senders without any record, for whom
    /// total() gives 0 instead of null.
    /// </summary>
    [Answers(Command.GetActivity, Reads = true)]
    public static void Get(Call call) => call.Answer(Key.activity, call.Sql.All<ActivityData>(
        $"""
        select activity.*, '' as message, club_name as from_user_club_name, level as from_user_level, emblem_id as from_user_emblem_id,
            total(win_cnt) as from_user_win, total(lose_cnt) as from_user_lose, total(draw_cnt) as from_user_draw
        from activity join clubs on clubs.id = from_user_id left join league_records on league_records.user_id = from_user_id
        where activity.user_id = {call.UserId} group by activity.id order by activity.id desc
        """));

    public static void Write(
        Work work, int userId, int fromId, string message, ActivityDataMessageType type = ActivityDataMessageType.TEXT_RESOURCE)
    {
        work.Sql.Run(
            $"""
            insert into activity (user_id, from_user_id, message_type, message_id, created_at)
            values ({userId}, {fromId}, {type}, {message}, {work.Now})
            """);
        // SQLite takes an offset only after a limit, and -1 means no limit: the newest 50 are
        // skipped and all older ones deleted.
        work.Sql.Run(
            $"delete from activity where id in (select id from activity where user_id = {userId} order by id desc limit -1 offset {Kept})");
    }
}
