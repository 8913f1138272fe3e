using Zel.Network;

namespace Zel.Server;

/// <summary>Where rewards and presents wait until their club takes them.</summary>
internal static class InBox
{
    /// <summary>Lists of rewards name a footballer by his id and this.</summary>
    private const int FirstFootballer = 10_000_000;

    public static int Count(Work work, int userId) =>
        work.Sql.Find<int>($"select count(*) from box where user_id = {userId} and received_at is null");

    /// <summary>How many of an item wait there.</summary>
    public static int CountOf(Work work, int userId, int item) => work.Sql.Find<int>(
        $"""
        select coalesce(sum(cnt), 0) from box
        where user_id = {userId} and received_at is null and target_type = {ItemType.ITEM} and target_id = {item}
        """);

    /// <param name="reward">An item, or a footballer with <see cref="FirstFootballer"/> added.</param>
    public static (ItemType Type, int Id) Sort(int reward) =>
        reward >= FirstFootballer ? (ItemType.PC_FOOTBALLER, reward - FirstFootballer) : (ItemType.ITEM, reward);

    /// <param name="reward">See <see cref="Sort"/>.</param>
    public static void Put(Work work, int userId, InBoxReason reason, int reward, int count)
    {
        var (type, id) = Sort(reward);
        Put(work, userId, reason, type, id, count);
    }

    /// <summary>Keeps the count in the club's record true as well.</summary>
    public static void Put(Work work, Club club, InBoxReason reason, ItemType type, int id, int count)
    {
        Put(work, club.id, reason, type, id, count);
        club.user_box_cnt = Count(work, club.id);
    }

    /// <summary>Footballers are taken one by one, so each gets an entry of his own.</summary>
    public static void Put(Work work, int userId, InBoxReason reason, ItemType type, int id, int count)
    {
        // What names nothing brings nothing. A footballer is announced by his name alone, so he comes even where a table has no number.
        if (id == 0) return;
        var (entries, each) = type == ItemType.ITEM ? (1, count) : (Math.Max(count, 1), 1);
        for (var entry = 0; entry < entries; entry++) Insert(work, userId, reason, new(type, id, each), senderId: null, receivedAt: null);
    }

    /// <summary>Of a row that names both a footballer and an item, only the footballer comes: he is the one who is announced.</summary>
    public static void Put(Work work, int userId, AwardBase award)
    {
        var (type, id) = award.footballer_id != 0 ? (ItemType.PC_FOOTBALLER, award.footballer_id) : (ItemType.ITEM, award.item_id);
        Put(work, userId, InBoxReason.REWARD, type, id, award.cnt);
    }

    /// <summary>From one club to another. A computer-run one collects at once, and makes no use of it.</summary>
    public static void Send(Work work, int senderId, Club receiver, InBoxReason reason, Parcel parcel) =>
        Insert(work, receiver.id, reason, parcel, senderId, receiver.is_computer != 0 ? work.NowText : null);

    /// <summary>An entry of the asker's that still waits.</summary>
    public static BoxEntry GetWaiting(Call call, int id) =>
        call.Sql.Find<BoxEntry>($"select * from box where id = {id} and user_id = {call.UserId}") switch
        {
            null => throw new Refusal(StatusCode.USER_BOX_ITEM_NOT_FOUND),
            { received_at: not null } => throw new Refusal(StatusCode.USER_BOX_ITEM_ALREADY_RECEIVED),
            var entry => entry,
        };

    /// <summary>The rows stay: they are the history, and tell which emblems were sent.</summary>
    public static void Close(Work work, IEnumerable<int> ids, bool isSold = false, bool isGiven = false) => work.Sql.Run(
        $"""
        update box set received_at = {work.Now}, sold = {isSold}, given = {isGiven}
        where id in (select value from json_each({JsonWriter.Write(ids.ToList())}))
        """);

    private static void Insert(Work work, int userId, InBoxReason reason, Parcel parcel, int? senderId, string? receivedAt) => work.Sql.Run(
        $"""
        insert into box (user_id, reason_id, send_user_id, target_type, target_id, cnt, stored_at, received_at)
        values ({userId}, {reason}, {senderId}, {parcel.Type}, {parcel.Id}, {parcel.Count}, {work.Now}, {receivedAt})
        """);

    /// <summary>Once, for worlds whose tables could name prizes that there are not: no in-box with such an entry could be opened.</summary>
    [Deed("clear in-boxes")]
    internal sealed record Clearing : IDeed
    {
        public void Do(Work work)
        {
            var waiting = work.Sql.All<BoxEntry>($"select distinct target_type, target_id from box where received_at is null");
            foreach (var (type, id) in waiting.Select(entry => (entry.target_type, entry.target_id)))
            {
                if (References.Exists(type, id)) continue;
                Debug.LogWarning($"The {type.GetLabel()} {id} is in no table, and leaves the in-boxes where it waited");
                work.Sql.Run($"delete from box where received_at is null and target_type = {type} and target_id = {id}");
                // What a machine gave stands in its history, too.
                if (type == ItemType.ITEM) work.Sql.Run($"delete from drawn_items where item_id = {id}");
            }
        }
    }
}
