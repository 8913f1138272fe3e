/*
 * Answers what a club asks in a room it has entered: a look at the room, its rules, leaving,
 * kicking a guest and starting the tournament. Each handler first resolves the caller's session
 * through RoomMembers.FindNamed, and decides for itself whether a forgotten session is an error or
 * simply nothing to do. Changes go through RoomMembers and Lobby. They reach the other members
 * only through the stored presence and room state, which they read at their next look.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>What the members of a room ask. Whoever comes a moment too late with a wish is not refused: his next look tells him.</summary>
internal static class RoomRequests
{
    [Answers(Command.GetRealtimeMatchRoomInfo, Reads = true)]
    public static void Describe(Call call)
    {
        var (member, room) = RoomMembers.FindNamed(call) ?? throw new Refusal(StatusCode.UNUSED_ROOM_EXPIRED);
        // The row of a member who was removed stays behind with its reason. Both reasons are
        // tested before expiry, so that he learns why he is out even if the room has closed since.
        if (member.presence == Presence.Kicked) throw new Refusal(StatusCode.KICKED_FROM_REALTIME_ROOM_BY_ROOM_OWNER);
        if (member.presence == Presence.PutOut) throw new Refusal(StatusCode.NOT_TO_JOIN_TOURNAMENT);
        if (room.is_expired) throw new Refusal(StatusCode.UNUSED_ROOM_EXPIRED);
        // A host who only watches is missing here, since Seated leaves out watchers.
        var entries = RoomMembers.Seated(call, room).Select(seated => new RoomEntry
        {
            user = Clubs.Show(call, seated.user_id).Clone(), regulation_state = LiveDecks.StateOf(call, room, seated),
        });
        // A member who left is told NonExistent while the room gathers or runs, but Ended once it
        // has ended.
        call.AnswerAll(new ResponseGetRealtimeMatchRoomInfo
        {
            room_hash_value = room.code,
            room_type = room.type,
            tournament_state = member.IsPresent || room.state == TournamentState.Ended ? room.state : TournamentState.NonExistent,
            room_entries = RoomEntries.Of(entries),
            is_room_owner = room.host_id == call.UserId ? 1 : 0,
            is_team_registered = Teams.Find(call, call.UserId, TeamKind.Live) == null ? 0 : 1,
            room_key = room.room_key,
            room_name = room.name,
            tournament_type = room.size,
            regulation_type = room.regulation,
            regulation_name = RealtimeMatchRegulationDataManager.Get(room.regulation).name,
            bet_item_cnt = room.stake,
            room_lifetime = call.ToDeadline(room.closes_at),
            is_private_room = room.is_private ? 1 : 0,
        });
    }

    [Answers(Command.GetRealtimeMatchRegulation, Reads = true)]
    public static void TellRules(Call call)
    {
        var (_, room) = RoomMembers.FindNamed(call) ?? throw new Refusal(StatusCode.TOURNAMENT_NOT_FOUND);
        call.AnswerAll(new ResponseGetRealtimeMatchRegulation { tournament_regulation = room.Rules });
    }

    [Answers(Command.LeaveRealtimeMatchRoom)]
    public static void Leave(Call call)
    {
        // A forgotten session doesn't match the pattern, so leaving twice does no harm.
        if (RoomMembers.FindNamed(call) is var (member, room)) Lobby.Leave(call, room, member);
    }

    [Answers(Command.KickUserFromRealtimeMatchRoom)]
    public static void Kick(Call call)
    {
        var target = call.Body.Int(Key.target_user_id);
        if (RoomMembers.FindNamed(call) is not var (_, room)) return;
        // Only the host of a standard room may kick, and not himself.
        if (room.host_id != call.UserId || room.type != RoomType.Standard || target == call.UserId)
            throw new Refusal(StatusCode.INCONSISTENT);
        // The guest may have left, or the tournament begun, since the host last looked; then
        // nothing changes.
        if (!room.IsGathering || RoomMembers.Find(call, room, target) is not { IsPresent: true } guest) return;
        // This also pays back his stake. The saved Kicked presence is what later bars him from
        // entering again.
        RoomMembers.Dismiss(call, guest, Presence.Kicked);
        // Comes after the dismissal is saved, so that seats read anew no longer count him.
        Lobby.Review(call, room);
    }

    [Answers(Command.StartRealtimeMatchTournament)]
    public static void Start(Call call)
    {
        LiveRequests.RefuseWhileClosed();
        var (member, room) = RoomMembers.FindNamed(call) ?? throw new Refusal(StatusCode.NOT_ENOUGH_NUM_TO_START_TOURNAMENT);
        // Once the room has started, a repeated request skips all the checks and gets the same
        // kind of answer.
        if (!room.HasStarted)
        {
            if (room.host_id != call.UserId) throw new Refusal(StatusCode.INCONSISTENT);
            // A host who only watches needs no team. This is tested before the count, so that a
            // host with a bad team hears of that and not of too few clubs.
            if (!member.is_watching && !LiveDecks.IsReady(call, room, member)) throw new Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM);
            if (!room.IsGathering || Lobby.FindReady(call, room).Count < LiveRules.FewestClubs)
                throw new Refusal(StatusCode.NOT_ENOUGH_NUM_TO_START_TOURNAMENT);
            Lobby.Start(call, room);
        }
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
        call.Answer(Key.tournament_type, room.size);
    }
}
