using Zel.Network;

namespace Zel.Server;

/// <summary>A room before its tournament: who comes and goes, and when it starts or closes.</summary>
internal static class Lobby
{
    /// <summary>Seconds between the last club's being ready and the start.</summary>
    private const int LastBreath = 5;

    /// <summary>Seconds for which a full quick room waits for clubs that are not ready: nobody in it can put them out.</summary>
    private const int Patience = 30;

    /// <summary>Seats a player's club if it keeps to the room's terms. It has one seat only, and so leaves the one before.</summary>
    public static RoomMember Enter(Work work, LiveRoom room, Club club, bool isWatching = false)
    {
        var cost = room.Terms.match_point_cost;
        if (!isWatching && !room.Rules.Admits(club.level)) throw new Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM_LEVEL);
        if (!isWatching && !club.CanSpendMatch(cost, work.Time)) throw new Refusal(StatusCode.NOT_ENOUGH_REALTIME_MATCH_POINT);
        if (RoomMembers.FindPresent(work, club.id) is { } before) Leave(work, LiveRooms.Get(work, before.room_id), before);
        var member = RoomMembers.Admit(work, room, club, isWatching);
        Review(work, room);
        return member;
    }

    public static void Leave(Work work, LiveRoom room, RoomMember member)
    {
        if (!member.IsPresent) return;
        if (room.IsGathering)
        {
            RoomMembers.Dismiss(work, member, Presence.Left);
            if (member.user_id == room.host_id) LiveRooms.End(work, room, TournamentState.NonExistent);
            Review(work, room);
            return;
        }
        member.presence = Presence.Left;
        RoomMembers.Save(work, member);
        if (room.IsRunning) new Bracket(work, room).Withdraw(member.user_id);
    }

    /// <summary>After every change: books what follows by itself, and drops what no longer does.</summary>
    public static void Review(Work work, LiveRoom room)
    {
        if (room.is_private) return;
        Book(IsComplete(work, room), LastBreath, new Starting(room.id));
        Book(IsHeldUp(work, room), Patience, new Clearing(room.id));
        RoomGuests.Expect(work, room);

        void Book(bool isDue, int wait, IDeed deed)
        {
            if (!isDue) Agenda.Drop(work, deed);
            else if (Agenda.Find(work, deed) == null) Agenda.After(work, wait, deed);
        }
    }

    public static List<RoomMember> FindReady(Work work, LiveRoom room) =>
        RoomMembers.Seated(work, room).FindAll(member => LiveDecks.IsReady(work, room, member));

    /// <summary>Begins the tournament with those who are ready, and puts the others out.</summary>
    public static void Start(Work work, LiveRoom room)
    {
        PutOutUnready(work, room);
        room.state = TournamentState.InProgress;
        LiveRooms.Save(work, room);
        Agenda.Drop(work, new Closing(room.id));
        Review(work, room);
        new Bracket(work, room).Draw();
    }

    private static bool IsComplete(Work work, LiveRoom room) => IsFull(work, room) && FindReady(work, room).Count == room.Seats;

    /// <summary>A player who is alone with computer-run clubs keeps nobody waiting.</summary>
    private static bool IsHeldUp(Work work, LiveRoom room) => room.type == RoomType.QuickMatch && IsFull(work, room)
        && FindReady(work, room) is var ready && ready.Count < room.Seats && ready.Exists(member => !member.is_computer);

    private static bool IsFull(Work work, LiveRoom room) => room.IsGathering && RoomMembers.Seated(work, room).Count == room.Seats;

    private static void PutOutUnready(Work work, LiveRoom room)
    {
        foreach (var member in RoomMembers.Seated(work, room).Where(member => !LiveDecks.IsReady(work, room, member)))
            RoomMembers.Dismiss(work, member, Presence.PutOut);
    }

    [Deed("start tournament")]
    internal sealed record Starting(int Room) : IDeed
    {
        public void Do(Work work)
        {
            var room = LiveRooms.Get(work, Room);
            if (IsComplete(work, room)) Start(work, room);
        }
    }

    [Deed("clear room")]
    internal sealed record Clearing(int Room) : IDeed
    {
        public void Do(Work work)
        {
            var room = LiveRooms.Get(work, Room);
            if (!IsHeldUp(work, room)) return;
            PutOutUnready(work, room);
            Review(work, room);
        }
    }

    [Deed("close room")]
    internal sealed record Closing(int Room) : IDeed
    {
        public void Do(Work work)
        {
            if (LiveRooms.Get(work, Room) is not { IsGathering: true } room) return;
            var ready = FindReady(work, room);
            if (!room.is_private && ready.Count >= LiveRules.FewestClubs && ready.Exists(member => !member.is_computer))
            {
                Start(work, room);
                return;
            }
            room.is_expired = true;
            LiveRooms.End(work, room, TournamentState.NonExistent);
            Review(work, room);
        }
    }
}
