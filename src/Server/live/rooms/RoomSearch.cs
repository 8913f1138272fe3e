/*
 * Leads a club into a room: it finds a quick room, lists standard ones, checks a key, enters by
 * key or opens a new room. Confirm and Enter share two steps: FindMember refuses a club that the
 * room won't take back, then StateOf tells whether there is a place for it. Enter and Create hand
 * the seating to Lobby and answer with the member's session, by which the club names the room in
 * later requests.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The ways into a room: the quick match, the list, a key, or opening one.</summary>
internal static class RoomSearch
{
    /// <summary>
    /// Values of the list's filter. A room is dropped if the filter asks for the opposite kind:
    /// with 2 a room of stake 0 stays and one of stake 10 goes, with 3 the reverse. Any other value
    /// lets both through.
    /// </summary>
    private const int WithoutStake = 2, WithStake = 3;

    /// <summary>A club that sits in a quick room already is led there: it may never have heard that it got in.</summary>
    [Answers(Command.GetRealtimeQuickMatchInfo, Reads = true)]
    public static void FindQuick(Call call)
    {
        // FindPresent also finds a room whose tournament has ended, and one that isn't a quick
        // room. Neither may hold the club back from a new quick match, so type and state are
        // tested below.
        var own = RoomMembers.FindPresent(call, call.UserId) is { } member ? LiveRooms.Get(call, member.room_id) : null;
        var room = own is { type: RoomType.QuickMatch, state: TournamentState.Preparing or TournamentState.InProgress }
            ? own
            : LiveRooms.Offer(call, call.UserId, RoomType.QuickMatch).FirstOrDefault();
        call.Answer(Key.room_key, room?.room_key ?? throw new Refusal(StatusCode.NO_QUICK_MATCH_ROOMS));
    }

    [Answers(Command.BrowseRealtimeMatchRooms)]
    public static void Browse(Call call)
    {
        var wanted = call.Body.Int(Key.target_type);
        // Comes before the offer is read, so that what it changes already shows in this list.
        RoomGuests.FillOffer(call, Clubs.Get(call, call.UserId));
        var rooms = LiveRooms.Offer(call, call.UserId, RoomType.Standard)
            .Where(room => wanted != (room.stake > 0 ? WithoutStake : WithStake))
            .Select(room => new BrowsableRoom
            {
                room_key = room.room_key,
                tournament_name = room.name,
                regulation_type = room.regulation,
                entry = RoomMembers.Seated(call, room).Count,
                capacity = room.Seats,
                bet_count = room.stake,
                room_lifetime = call.ToDeadline(room.closes_at),
            });
        call.AnswerAll(new ResponseBrowseRealtimeMatchRooms { public_rooms = [.. rooms] });
    }

    [Answers(Command.ConfirmRealtimeMatchRoomEntrance, Reads = true)]
    public static void Confirm(Call call)
    {
        var room = LiveRooms.FindByKey(call, call.Body.Int(Key.room_key));
        // Called only for its refusal: a club that may not return hears of it here, before it
        // tries to enter.
        FindMember(call, room);
        // An unknown key is no error: the answer has blank values and the state NonExistent.
        call.AnswerAll(new ResponseConfirmRealtimeMatchRoomEntrance
        {
            room_name = room?.name ?? "",
            bet_item_cnt = room?.stake ?? 0,
            regulation_type = room?.regulation ?? 0,
            room_state = StateOf(call, room),
        });
    }

    [Answers(Command.EnterRealtimeMatchRoom)]
    public static void Enter(Call call)
    {
        LiveRequests.RefuseWhileClosed();
        var (room, club) = (LiveRooms.FindByKey(call, call.Body.Int(Key.room_key)), Clubs.Get(call, call.UserId));
        // FindMember goes first, so that a barred club is refused whatever the state of the room.
        var (member, state) = (FindMember(call, room), StateOf(call, room));
        // A club that is present already keeps its row and session and pays no second stake. This
        // is also its way back into a tournament that runs, as StateOf calls its own room Ready.
        // Ready implies that the room exists.
        if (state == RoomState.Ready && member is not { IsPresent: true }) member = Lobby.Enter(call, room!, club);
        // A session is given only with Ready. A club that left a standard room which has since
        // started still has a row, but gets Fixed and no session.
        call.AnswerAll(new ResponseEnterRealtimeMatchRoom
        {
            room_session_id = state == RoomState.Ready ? member!.session : null,
            room_state = state,
            tournament_type = room?.size ?? TournamentType.Dual,
            rt_reward_upper_limit_flag = TicketFlag(call, club),
        });
    }

    [Answers(Command.CreateRealtimeMatchRoom)]
    public static void Create(Call call)
    {
        LiveRequests.RefuseWhileClosed();
        var (room, club) = (ReadWishes(call.Body), Clubs.Get(call, call.UserId));
        // In a quick room the wish to watch is ignored, so its host takes a seat and stakes like
        // the others.
        var isWatching = room.type == RoomType.Standard && call.Body.Int(Key.room_owner_observer) == (int)RoomOwnerRole.Spectator;
        (room.host_id, room.name) = (club.id, ClubName.Check(call.Body.Get<string>(Key.room_name), LiveRules.LongestRoomName));
        // Must come before the host enters, because his member row refers to the room's id.
        LiveRooms.Open(call, room);
        // The fields are filled in this order, so the club is read again after its stake has been
        // taken.
        call.AnswerAll(new ResponseCreateRealtimeMatchRoom
        {
            room_session_id = Lobby.Enter(call, room, club, isWatching).session,
            room_key = room.room_key,
            user = Clubs.Get(call, club.id).Clone(),
            rt_reward_upper_limit_flag = TicketFlag(call, club),
        });
    }

    /// <summary>Of the limits that a client sends along nothing counts: they follow from the regulation.</summary>
    private static LiveRoom ReadWishes(Body body)
    {
        var type = (RoomType)body.Int(Key.room_type);
        // A quick room takes nothing else from the request: size, regulation and stake are fixed
        // by the rules.
        if (type == RoomType.QuickMatch)
            return new() { type = type, size = LiveRules.QuickSize, regulation = LiveRules.QuickRegulation, stake = LiveRules.QuickStake };
        var room = new LiveRoom
        {
            is_private = body.Int(Key.is_private_room) != 0,
            size = (TournamentType)body.Int(Key.tournament_type),
            regulation = body.Int(Key.regulation_type),
            stake = body.Record<RegulationInfo>(Key.regulation_info).bet_item_cnt,
        };
        // The cast above accepts any number, so a size that the enum lacks is caught here. The
        // quick regulation is kept for quick rooms.
        var isOffered = type == RoomType.Standard && Enum.IsDefined(room.size) && room.regulation != LiveRules.QuickRegulation;
        return isOffered ? room : throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
    }

    /// <summary>The caller's place in a room, if he has had one. Whom the room doesn't take again is refused.</summary>
    private static RoomMember? FindMember(Call call, LiveRoom? room)
    {
        if (room == null || RoomMembers.Find(call, room, call.UserId) is not { } member) return null;
        // Whoever comes and goes would hold a quick room up: each time it is full the others wait anew.
        var isFickle = member.presence == Presence.Left && room.type == RoomType.QuickMatch;
        // A kick counts for as long as the row exists. The other two reasons count only while the
        // room gathers; afterwards the club passes here, and StateOf tells it that the room is
        // Fixed.
        return member.presence == Presence.Kicked || ((member.presence == Presence.PutOut || isFickle) && room.IsGathering)
            ? throw new Refusal(StatusCode.DUPLICATE_ENTRY_BY_IDENTICAL_OWNER)
            : member;
    }

    /// <summary>A club's own room is always open to it.</summary>
    private static RoomState StateOf(Call call, LiveRoom? room) =>
        room is null or { state: TournamentState.NonExistent } ? RoomState.NonExistent
        : RoomMembers.FindPresent(call, call.UserId)?.room_id == room.id ? RoomState.Ready
        : room.HasStarted ? RoomState.Fixed
        : RoomMembers.Seated(call, room).Count < room.Seats ? RoomState.Ready
        : RoomState.Full;

    /// <summary>
    /// 1 as soon as the club holds TicketLimit tickets or more.
    /// </summary>
    private static int TicketFlag(Work work, Club club) => Items.Count(work, club, LiveRules.Ticket) >= LiveRules.TicketLimit ? 1 : 0;
}
