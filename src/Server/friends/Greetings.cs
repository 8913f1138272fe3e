/*
 * Lets a club greet another and pays friend points for it. Greet checks a player's request and
 * hands it to Send, which Neighbours calls directly for computer-run clubs, so both follow the
 * same rules. The greetings table is what limits them: its rows show who was greeted on a day and
 * how many greetings were paid.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A club may greet any other once a day, which earns friend points.</summary>
internal static class Greetings
{
    /// <summary>
    /// Points for greeting a friend, for being greeted by one and for greeting a stranger, then how
    /// many strangers a day are paid.
    /// </summary>
    private const int ForFriend = 10, FromFriend = 5, ForStranger = 5, StrangersPaid = 10;

    [Answers(Command.Greeting)]
    public static void Greet(Call call)
    {
        var (id, comment) = (call.Body.Get<int>(Key.user_id), call.Body.Get<int>(Key.comment_id));
        if (id == call.UserId || !Clubs.IsOpen(call, id) || !GreetingCommentDataManager.ContainsId(comment))
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        if (!Send(call, call.UserId, id, comment)) throw new Refusal(StatusCode.ALREADY_SENT_GREETING_MESSAGE);
        Neighbours.HearGreeting(call, id, call.UserId);
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }

    /// <summary>False when that club was greeted today already.</summary>
    public static bool Send(Work work, int userId, int greetedId, int comment)
    {
        var isFriend = Relations.Between(work, userId, greetedId) == FriendData.STATE.STATUS_FRIEND;
        // Has to be counted before the insert, or the greeting would count itself. With 9
        // strangers greeted before, the tenth is still paid; with 10, the next earns nothing.
        var before = work.Sql.Find<int>(
            $"select count(*) from greetings where user_id = {userId} and day = {work.Day} and is_friend = {isFriend}");
        // No row is written when the greeting exists already, and leaving here keeps points,
        // activity and mission from being given twice.
        if (work.Sql.Run($"insert or ignore into greetings values ({userId}, {work.Day}, {greetedId}, {isFriend})") == 0) return false;

        var (club, factor) = (Clubs.Get(work, userId), Work.Constant("FRIENDPOINT_POINT_CAMPAIGN") == 0 ? 1 : 2);
        // Friends are paid up to the number of the club's friend slots, strangers up to a fixed
        // one. The two are counted apart.
        var (points, paid) = isFriend ? (ForFriend, club.FriendSlots) : (ForStranger, StrangersPaid);
        if (before < paid) FriendPoints.Give(work, club, points * factor);
        // The greeted friend earns his points even when the sender is past his paid number. A
        // greeted stranger gets none.
        if (isFriend) FriendPoints.Give(work, Clubs.Get(work, greetedId), FromFriend * factor);
        Activity.Write(work, greetedId, userId, $"{comment}", ActivityDataMessageType.GREETING_COMMENT);
        Missions.Clear(work, club, Tutorial2State.MISSION.M8_GREETING_FRIEND);
        Emblems.Send(work, club);
        return true;
    }

    /// <summary>
    /// Neighbours reads this to see which computer-run clubs have greeted a player already.
    /// </summary>
    public static List<int> Today(Work work, int userId) =>
        work.Sql.All<int>($"select greeted_id from greetings where user_id = {userId} and day = {work.Day}");

    public static int CountSent(Work work, int userId) => work.Sql.Find<int>($"select count(*) from greetings where user_id = {userId}");
}
