using Zel.Network;

namespace Zel.Server;

/// <summary>Where rewards and presents wait until their club takes them.</summary>
internal static class InBox
{
    /// <summary>Lists of rewards name a footballer by his id and this.</summary>
    private const int FirstFootballer = 10_000_000;

    public static int Count(Work work, int userId) =>
        work.Sql.Find<int>($"select count(*) from box where user_id = {userId} and received_at is null");

    /// <param name="reward">An item, or a footballer with <see cref="FirstFootballer"/> added.</param>
    public static void Put(Work work, int userId, InBoxReason reason, int reward, int count)
    {
        var (type, id) = reward >= FirstFootballer ? (ItemType.PC_FOOTBALLER, reward - FirstFootballer) : (ItemType.ITEM, reward);
        Put(work, userId, reason, type, id, count);
    }

    /// <summary>Keeps the count in the club's record true as well.</summary>
    public static void Put(Work work, Club club, InBoxReason reason, ItemType type, int id, int count)
    {
        Put(work, club.id, reason, type, id, count);
        club.user_box_cnt = Count(work, club.id);
    }

    public static void Put(Work work, int userId, InBoxReason reason, ItemType type, int id, int count) => work.Sql.Run(
        $"""
        insert into box (user_id, reason_id, target_type, target_id, cnt, stored_at)
        values ({userId}, {reason}, {type}, {id}, {count}, {work.Now})
        """);
}
