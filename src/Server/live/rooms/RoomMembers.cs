using Zel.Network;

namespace Zel.Server;

/// <summary>Who sits where, and what he has staked.</summary>
internal static class RoomMembers
{
    private const string Table = "live_members";

    /// <summary>In the order of their coming.</summary>
    public static List<RoomMember> All(Work work, LiveRoom room) =>
        work.Sql.All<RoomMember>($"select * from live_members where room_id = {room.id} order by id");

    /// <summary>Those who take up a seat.</summary>
    public static List<RoomMember> Seated(Work work, LiveRoom room) =>
        All(work, room).FindAll(member => member is { IsPresent: true, is_watching: false });

    public static RoomMember? Find(Work work, LiveRoom room, int userId) =>
        work.Sql.Find<RoomMember>($"select * from live_members where room_id = {room.id} and user_id = {userId}");

    /// <summary>A club's place in a room that gathers, runs, or has a champion whom its player has yet to see.</summary>
    public static RoomMember? FindPresent(Work work, int userId) => work.Sql.Find<RoomMember>(
        $"""
        select live_members.* from live_members join live_rooms on live_rooms.id = room_id
        where user_id = {userId} and presence = {Presence.Present}
            and state in ({TournamentState.Preparing}, {TournamentState.InProgress}, {TournamentState.Ended})
        """);

    /// <summary>The caller's place in the room that he names; null when that is forgotten. Another club's session is refused.</summary>
    public static (RoomMember Member, LiveRoom Room)? FindNamed(Call call)
    {
        var session = call.Body.Get<string>(Key.room_session_id);
        if (call.Sql.Find<RoomMember>($"select * from live_members where session = {session}") is not { } member) return null;
        return member.user_id == call.UserId ? (member, LiveRooms.Get(call, member.room_id)) : throw new Refusal(StatusCode.INCONSISTENT);
    }

    /// <summary>Lets a club in and takes its stake. A computer-run club always has the coins.</summary>
    public static RoomMember Admit(Work work, LiveRoom room, Club club, bool isWatching = false)
    {
        var member = new RoomMember
        {
            room_id = room.id,
            user_id = club.id,
            session = Secret.Make(),
            is_computer = club.is_computer != 0,
            is_watching = isWatching,
            staked = isWatching ? 0 : room.stake,
        };
        if (!member.is_computer && !Items.Take(work, club, LiveRules.Coin, member.staked))
            throw new Refusal(StatusCode.NOT_ENOUGH_ITEMS_TO_BET);
        work.Sql.Run($"delete from live_members where room_id = {room.id} and user_id = {club.id}");
        member.id = (int)work.Sql.Insert(Table, member);
        if (!member.is_computer) LiveRooms.ForgetOld(work, club.id);
        return member;
    }

    /// <summary>Ends a seat before the start.</summary>
    public static void Dismiss(Work work, RoomMember member, Presence reason)
    {
        member.presence = reason;
        Refund(work, member);
    }

    public static void Refund(Work work, RoomMember member)
    {
        if (member is { is_computer: false, staked: > 0 }) Items.Give(work, Clubs.Get(work, member.user_id), LiveRules.Coin, member.staked);
        member.staked = 0;
        Save(work, member);
    }

    public static void Save(Work work, RoomMember member) => work.Sql.Save(Table, member);
}
