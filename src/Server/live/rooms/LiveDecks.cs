using Zel.Network;

namespace Zel.Server;

/// <summary>The line-ups that clubs play live matches with: a player's signed-up deck, the usual one of a computer-run club.</summary>
internal static class LiveDecks
{
    /// <summary>Outside a running tournament any possible line-up is taken; the room tells whether it will do.</summary>
    [Answers(Command.SaveRealtimeMatchUserTeam)]
    public static void Save(Call call)
    {
        var team = call.Body.Record<TeamData>(Key.user_team);
        team.user_id = call.UserId;
        var member = RoomMembers.FindPresent(call, call.UserId);
        var room = member is { is_watching: false } ? LiveRooms.Get(call, member.room_id) : null;
        // Whoever is ready for a quick match stays so: going to and fro, he would hold the others up.
        var mustFit = room is { IsRunning: true }
            || (room is { IsGathering: true, type: RoomType.QuickMatch } && IsReady(call, room, member!));
        Teams.Register(call, team, new() { max_legend = int.MaxValue }, TeamKind.Live);
        if (room == null) return;
        if (mustFit && !Fits(call, room, team)) throw new Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM);
        Lobby.Review(call, room);
    }

    public static RegulationState StateOf(Work work, LiveRoom room, RoomMember member) =>
        Teams.Find(work, member.user_id, member.is_computer ? TeamKind.Usual : TeamKind.Live) is not { } team ? RegulationState.Untouched
        : Fits(work, room, team) ? RegulationState.Ready
        : RegulationState.TeamingUp;

    public static bool IsReady(Work work, LiveRoom room, RoomMember member) => StateOf(work, room, member) == RegulationState.Ready;

    public static bool Fits(Work work, LiveRoom room, TeamData team) => DeckRules.FindBroken(
        DeckLimit.OfRealtimeMatch(room.Rules), Deck.Of(team, Footballers.Meet(work, team.user_id)), match_mode: true) == null;

    /// <summary>What the eleven men are worth on average.</summary>
    public static double PowerOf(Work work, BracketSlot slot)
    {
        if (slot.TableClub is { } club) return PowerOf(club);
        var team = Teams.Find(work, slot.entrant_id, TeamKind.Live) ?? Teams.Find(work, slot.entrant_id)!;
        var footballers = Footballers.Meet(work, slot.entrant_id);
        return team.fieldPlayers.Append(team.goalKeeper).Average(id => Strength.WorthOf(footballers[id]));
    }

    public static double PowerOf(NpcClubData club) => club.GetFieldPlayers().Append(club.npc_footballer_id_keeper)
        .Average(id => Strength.WorthOf(NpcFootballerDataManager.Get(id)));
}
