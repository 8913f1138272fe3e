using static Zel.FriendData;

namespace Zel.Server;

/// <summary>How clubs stand to each other. A state is always that of the other club, as the first one sees it.</summary>
internal static class Relations
{
    /// <summary>Of so many clubs that ask does another one hear. Friends would be hard to find among more.</summary>
    private const int MostAsking = 50;

    /// <summary>All clubs that are friends, were asked or have asked.</summary>
    public static Dictionary<int, STATE> Of(Work work, int userId) => work.Sql.All<Relation>(
        $"""
        select asked_id as other, iif(is_accepted, {STATE.STATUS_FRIEND}, {STATE.STATUS_INVITING}) as state
        from relations where proposer_id = {userId}
        union all
        select proposer_id, iif(is_accepted, {STATE.STATUS_FRIEND}, {STATE.STATUS_INVITED}) from relations where asked_id = {userId}
        """).ToDictionary(relation => relation.other, relation => relation.state);

    public static STATE Between(Work work, int userId, int otherId) =>
        userId == otherId ? STATE.NONE : Of(work, userId).GetValueOrDefault(otherId, STATE.STATUS_INITIAL);

    public static List<int> Friends(Work work, int userId) => Of(work, userId).In(STATE.STATUS_FRIEND);

    public static List<int> In(this Dictionary<int, STATE> relations, STATE state) =>
        [.. relations.Where(relation => relation.Value == state).Select(relation => relation.Key)];

    /// <summary>Friends and those that it has asked take a club's slots; others can't fill them by asking.</summary>
    public static bool HasRoom(Work work, int userId) => Of(work, userId).Values.Count(state => state != STATE.STATUS_INVITED)
        < ClubLevelDataManager.Get(work.Sql.Find<int>($"select level from clubs where id = {userId}")).max_friend_cnt;

    /// <summary>Writes the counts and lists into a club's record.</summary>
    public static void Tell(Work work, Club club)
    {
        var relations = Of(work, club.id);
        (club.friend_count, club.friend_list) = Describe(STATE.STATUS_FRIEND);
        (club.friend_inviting_count, club.inviting_list) = Describe(STATE.STATUS_INVITING);
        (club.friend_invited_count, club.invited_list) = Describe(STATE.STATUS_INVITED);

        (int, string) Describe(STATE state)
        {
            var clubs = relations.In(state);
            return (clubs.Count, string.Join(',', clubs));
        }
    }

    /// <summary>When too many ask, the clubs founded last lose their place: anybody can found as many as he likes.</summary>
    /// <returns>Whether the other one hears of it.</returns>
    public static bool Propose(Work work, int userId, int askedId)
    {
        work.Sql.Run($"insert into relations (proposer_id, asked_id) values ({userId}, {askedId})");
        work.Sql.Run(
            $"""
            delete from relations where asked_id = {askedId} and proposer_id in (
                select proposer_id from relations where asked_id = {askedId} and not is_accepted
                order by proposer_id limit -1 offset {MostAsking})
            """);
        return Between(work, userId, askedId) == STATE.STATUS_INVITING;
    }

    public static void Accept(Work work, int userId, int proposerId)
    {
        work.Sql.Run($"update relations set is_accepted = 1 where proposer_id = {proposerId} and asked_id = {userId}");
        Activity.Write(work, proposerId, userId, Activity.Accepted);
        foreach (var id in new[] { userId, proposerId }) Emblems.Send(work, Clubs.Get(work, id));
    }

    /// <summary>That club can ask again on another day.</summary>
    public static void Decline(Work work, int userId, int proposerId)
    {
        End(work, userId, proposerId);
        work.Sql.Run($"delete from declined_clubs where day <> {work.Day}");
        work.Sql.Run($"insert or replace into declined_clubs (user_id, declined_id, day) values ({userId}, {proposerId}, {work.Day})");
    }

    public static bool HasDeclinedToday(Work work, int userId, int proposerId) => work.Sql.Find<bool>(
        $"select 1 from declined_clubs where user_id = {userId} and declined_id = {proposerId} and day = {work.Day}");

    public static void End(Work work, int userId, int otherId)
    {
        work.Sql.Run($"delete from relations where proposer_id in ({userId}, {otherId}) and asked_id in ({userId}, {otherId})");
        if (Trades.FindLive(work, userId) is { } trade && trade.OtherThan(userId).ClubId == otherId) Trades.CallOff(work, trade);
    }

    private sealed class Relation
    {
        public int other;
        public STATE state;
    }
}
