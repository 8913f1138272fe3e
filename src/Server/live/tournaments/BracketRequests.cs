/*
 * Shows a tournament to a member of its room: all slots, his phase, his present opponent and who
 * has earned a prize. Bracket loads the stored slots and members, and BracketPlan gives their
 * numbers a place in the rounds. Nothing is stored here; matches and deadlines move the bracket on
 * elsewhere.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The bracket as a member of its room sees it.</summary>
internal static class BracketRequests
{
    [Answers(Command.GetRealtimeMatchTournamentInfo, Reads = true)]
    public static void Describe(Call call)
    {
        // A member who left may look again once the tournament has ended, but not while it runs.
        // One who was kicked or put out never may.
        if (RoomMembers.FindNamed(call) is not var (member, room) || !room.HasStarted
            || !(member.IsPresent || (member.presence == Presence.Left && room.state == TournamentState.Ended)))
            throw new Refusal(StatusCode.TOURNAMENT_NOT_FOUND);
        var bracket = new Bracket(call, room);
        // The index is the slot's number; a slot that no club has reached yet is null.
        var slots = Enumerable.Range(0, BracketPlan.Slots).Select(number => bracket[number]).ToArray();
        var own = bracket.SlotOf(call.UserId);
        // Null also while the other half of the pair is still being played.
        var opponent = room.IsRunning && own is { IsDecided: false } ? bracket.PartnerOf(own) : null;
        var champion = bracket[BracketPlan.Champion(room.Seats)];
        // A club that lost by the deadline gets the whole bracket all the same; only the code
        // tells it of the lateness.
        if (own is { is_late: true, IsOut: true }) call.Code = StatusCode.CUP_NOT_OPEN;
        // For one who only watches, the phase is that of the highest slot filled so far. The
        // npc_id is a row of the league's matches, not a club's id.
        call.AnswerAll(new ResponseGetRealtimeMatchTournamentInfo
        {
            room_hash_value = room.code,
            tournament_type = room.size,
            tournament_state = room.state,
            current_phase = BracketPlan.Phase((own ?? slots.Last(slot => slot != null)!).number),
            current_opponent_user =
                opponent?.kind == OpponentType.UserTeam ? Opponents.Show(call, opponent.entrant_id, TeamKind.Live) : null,
            npc_id = opponent?.kind == OpponentType.NpcTeam ? opponent.entrant_id : null,
            is_rematch = opponent?.rematches > 0 ? 1 : 0,
            realtime_match_tournament_info = TournamentArrangement.Of(
                slots.Select(slot => slot == null ? null : Show(call, slot, bracket.MemberOf(slot), champion))),
        });
    }

    private static TournamentFixture Show(Work work, BracketSlot slot, RoomMember? member, BracketSlot? champion)
    {
        // Clubs of the tables have no row in clubs, so their name, level and emblem come from the
        // game's data.
        var fixture = slot.TableClub is { } club
            ? new() { club_name = club.name, level = club.level, emblem_id = club.emblem_id }
            : work.Sql.Find<TournamentFixture>($"select club_name, level, emblem_id from clubs where id = {slot.entrant_id}")!;
        (fixture.user_id, fixture.opponent_type, fixture.match_state) = (slot.entrant_id, slot.kind, slot.state);
        (fixture.user_score, fixture.opponent_score, fixture.limit_time) =
            ($"{slot.goals}", $"{slot.conceded}", work.ToDeadline(slot.deadline));
        (fixture.time_out_flag, fixture.leave_flag) = (slot.is_late ? 1 : 0, slot.state == MatchState.Quit ? 1 : 0);
        // Clubs of the tables have no member and so no reward. Until the champion's slot is
        // filled, nobody counts as champion.
        fixture.reward_flag = member != null && LivePrizes.IsRewarded(member, champion?.Holds(member.user_id) == true) ? 1 : 0;
        return fixture;
    }
}
