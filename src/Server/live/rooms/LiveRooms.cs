using Zel.Network;

namespace Zel.Server;

/// <summary>Finds and keeps rooms.</summary>
internal static class LiveRooms
{
    private const string Table = "live_rooms";
    private const int LowestKey = 1_000_000, Keys = 9_000_000, CodeLength = 12;

    /// <summary>Seconds for which a room can be read after its end. One that never started has only its guests to tell that.</summary>
    private const int Afterlife = 24 * 3600, Notice = 600;

    public static LiveRoom Get(Work work, int id) => work.Sql.Find<LiveRoom>($"select * from live_rooms where id = {id}")!;

    public static LiveRoom? FindByKey(Work work, int key) => work.Sql.Find<LiveRoom>($"select * from live_rooms where room_key = {key}");

    /// <summary>The rooms of a type that anybody can find and that have a seat for a club, the oldest first.</summary>
    public static List<LiveRoom> Offer(Work work, int userId, RoomType type) => work.Sql.All<LiveRoom>(
        $"""
        select * from live_rooms
        where state = {TournamentState.Preparing} and type = {type} and not is_private
            and (select count(*) from live_members
                where room_id = live_rooms.id and presence = {Presence.Present} and not is_watching) < 1 << size
            and id not in (select room_id from live_members where user_id = {userId}
                and (presence in ({Presence.Kicked}, {Presence.PutOut}) or (presence = {Presence.Left} and type = {RoomType.QuickMatch})))
        order by id
        """);

    /// <summary>Gives a new room its key, and lets its time run.</summary>
    public static void Open(Work work, LiveRoom room)
    {
        do room.room_key = LowestKey + work.Dice.Next(Keys);
        while (FindByKey(work, room.room_key) != null);
        (room.code, room.closes_at) = (work.Dice.GetHexString(CodeLength, lowercase: true), work.Time + room.Life);
        room.id = (int)work.Sql.Insert(Table, room);
        Agenda.After(work, room.Life, new Lobby.Closing(room.id));
    }

    public static void Save(Work work, LiveRoom room) => work.Sql.Save(Table, room);

    /// <summary>The last step of every room. Stakes that nobody has won go back.</summary>
    public static void End(Work work, LiveRoom room, TournamentState state)
    {
        room.state = state;
        Save(work, room);
        var members = RoomMembers.All(work, room);
        members.ForEach(member => RoomMembers.Refund(work, member));
        var isLeft = !members.Exists(member => member is { IsPresent: true, is_computer: false });
        Agenda.Drop(work, new Lobby.Closing(room.id));
        Agenda.After(work, state != TournamentState.NonExistent ? Afterlife : isLeft ? 0 : Notice, new Forgetting(room.id));
    }

    /// <summary>
    /// A game asks only about the room that its club entered last. Tournaments that all players have left for another one need not wait
    /// for the end of their day.
    /// </summary>
    public static void ForgetOld(Work work, int userId)
    {
        var rooms = work.Sql.All<int>(
            $"""
            select id from live_rooms
            where state in ({TournamentState.Ended}, {TournamentState.Cancelled})
                and id in (select room_id from live_members where user_id = {userId})
                and not exists (
                    select 1 from live_members as player
                    where room_id = live_rooms.id and not is_computer
                        and player.id = (select max(id) from live_members where user_id = player.user_id))
            """);
        rooms.ForEach(room => Agenda.After(work, 0, new Forgetting(room)));
    }

    [SetsRight]
    public static void PullBack(Work work)
    {
        foreach (var room in work.Sql.All<LiveRoom>($"select * from live_rooms where closes_at > {work.Time}"))
        {
            room.closes_at = Math.Min(room.closes_at, work.Time + room.Life);
            Save(work, room);
        }
    }

    [Deed("forget room")]
    internal sealed record Forgetting(int Room) : IDeed
    {
        public void Do(Work work) => work.Sql.Run($"delete from live_rooms where id = {Room}");
    }
}
