/*
 * Answers the live panels' requests from made-up data, so that they can be shown without a server.
 * While its object lives, it takes the place of NetworkManager.Http and sets a session id; when
 * destroyed, it puts the former client back. Send picks the content by a word in the address: the
 * list of rooms, the room, or the tournament. All three draw their clubs from Club, so a seat
 * number means the same club everywhere, and seat 1 is the player's.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Stands in for the server while a stage is open: a room of clubs from the tables, and their tournament half played.</summary>
internal sealed class SampleRoom(int clubs) : Component, IHttp
{
    private const int Own = 1, Rules = 4, Stake = 2, Key = 4711024;

    /// <summary>
    /// Taken when the sample is made, not when it goes into service, so it holds the client that
    /// was in place before.
    /// </summary>
    private readonly IHttp usual = NetworkManager.Http;

    public bool IsPrivate { get; init; }

    /// <summary>The list of rooms has none.</summary>
    public bool IsDeserted { get; init; }

    /// <summary>
    /// Built anew at each reading, so the nine minutes count from then. Three quarters of the seats
    /// are taken, rounded down: 2 clubs give 1 entry, 4 give 3, 8 give 6. Seats 0 to 2 are ready,
    /// and seats 3, 4 and 5 get the states numbered 1, 2 and 3.
    /// </summary>
    public ResponseGetRealtimeMatchRoomInfo Room => new()
    {
        room_hash_value = "a41f0c97", room_type = RoomType.Standard, tournament_state = TournamentState.Preparing,
        is_room_owner = 1, room_key = Key, room_name = "Merrow Bay Trophy", tournament_type = BracketPlan.TypeOf(clubs),
        regulation_type = Rules, bet_item_cnt = Stake, room_lifetime = In(9), is_private_room = IsPrivate ? 1 : 0,
        room_entries = RoomEntries.Of(Enumerable.Range(0, clubs * 3 / 4).Select(seat => new RoomEntry
        {
            user = Club(seat), regulation_state = seat < 3 ? RegulationState.Ready : (RegulationState)(seat % 3 + 1),
        })),
    };

    public static UserData Club(int seat)
    {
        // Seats take every third club of the table: seat 0 is club 1, seat 2 is club 7, seat 8 is
        // club 25. The table must reach as far as the highest seat asked for.
        var (club, kits) = (NpcClubDataManager.Get(1 + 3 * seat), UniformSetDataManager.Get(1));
        // The player's seat borrows only the id and name of the real club; its level and emblem
        // still come from the table. Other seats get ids from 1000 up.
        return new()
        {
            id = seat == Own ? RtmPanel.Club.id : 1000 + seat, club_name = seat == Own ? RtmPanel.Club.club_name : club.name,
            level = club.level, emblem_id = club.emblem_id, domain_id = 1 + seat % 4,
            field_uniform_items = kits.field_uniform_items, keeper_uniform_items = kits.keeper_uniform_items,
        };
    }

    public Task<HttpReply> Send(HttpCall call)
    {
        // The first word found decides. Any other address throws at the call itself, not through
        // the task, since the method is not async.
        object? content = call.Url.Contains("browse", StringComparison.Ordinal) ? Browse()
            : call.Url.Contains("room_info", StringComparison.Ordinal) ? Room
            : call.Url.Contains("tournament_info", StringComparison.Ordinal) ? Tournament()
            : throw new IOException("a stage has no server");
        var time = World.LocalNow.ToString("yyyyMMdd HHmmss", CultureInfo.InvariantCulture);
        var reply = new JsonObject { ["time"] = time, ["result_code"] = 0 };
        return Task.FromResult(new HttpReply(200, JsonWriter.Write(JsonHelper.ToJson(content, reply))));
    }

    protected override void OnCreate() => (NetworkManager.Http, GameStateManager.RealtimeMatchRoomSessionId) = (this, "sample");

    protected override void OnDestroy()
    {
        // Puts the old client back only if this one is still in place, so a later replacement is
        // left alone.
        if (NetworkManager.Http == this) (NetworkManager.Http, GameStateManager.RealtimeMatchRoomSessionId) = (usual, null);
    }

    private static string In(double minutes) =>
        World.Current.LocalNow.AddMinutes(minutes).ToString(ServerTime.Format, CultureInfo.InvariantCulture);

    /// <summary>
    /// Nine rooms, varied by their number. The remainder is taken before the shift, so capacities
    /// run 2, 4, 8 against 1, 2, 3 entries and no room is full. Even rooms have no stake and odd
    /// ones their own number: room 5 holds 8, has 3 entries, a stake of 5 and 6.5 minutes left.
    /// </summary>
    private ResponseBrowseRealtimeMatchRooms Browse() => new()
    {
        public_rooms =
        [
            .. Enumerable.Range(0, IsDeserted ? 0 : 9).Select(room => new BrowsableRoom
            {
                room_key = Key + room, tournament_name = $"{Club(room).club_name} Trophy", regulation_type = 1 + room % 6,
                capacity = 2 << room % 3, entry = 1 + room % 3, bet_count = room % 2 * room, room_lifetime = In(2 + room * .9),
            }),
        ],
    };

    /// <summary>The player's club has won its first pair, if there is more than one, and waits for its next match.</summary>
    private ResponseGetRealtimeMatchTournamentInfo Tournament()
    {
        (int Slot, int Seat, MatchState State, int Goals, int Conceded)[] played = clubs == 2
            ? [(0, 0, MatchState.Playing, 0, 0), (1, Own, MatchState.Waiting, 0, 0)]
            :
            [
                (0, 0, MatchState.Lost, 1, 1), (1, Own, MatchState.Won, 3, 1), (2, 2, MatchState.Won, 2, 0), (3, 3, MatchState.Lost, 2, 1),
                (4, 4, MatchState.Ended, 2, 2), (5, 5, MatchState.PlayingInRematch, 0, 0), (6, 6, MatchState.Quit, 0, 0),
                (7, 7, MatchState.Won, 0, 0), (8, Own, MatchState.Waiting, 0, 0),
                (9, 2, MatchState.Playing, 0, 0), (11, 7, MatchState.Waiting, 0, 0),
            ];
        // Seats beyond the number of clubs are dropped, so one table serves both four and eight. A
        // winner moves on to slot 8 + slot / 2: slot 1 to 8, slot 2 to 9, slot 7 to 11. Slot 10
        // stays null because the pair in slots 4 and 5 is still in its rematch.
        var slots = new TournamentFixture?[BracketPlan.Slots];
        foreach (var (slot, seat, state, goals, conceded) in played.Where(entry => entry.Seat < clubs))
        {
            var club = Club(seat);
            slots[slot] = new()
            {
                user_id = club.id, opponent_type = OpponentType.UserTeam, club_name = club.club_name, level = club.level,
                emblem_id = club.emblem_id, match_state = state, user_score = $"{goals}", opponent_score = $"{conceded}",
                limit_time = In(slot < BracketPlan.StartingSlots ? 6 : 14),
            };
        }
        // Phase and opponent have to agree with the slots above: seat 0 in phase 1 for two clubs,
        // else seat 2, which stands in slot 9 beside the player in slot 8.
        return new()
        {
            room_hash_value = Room.room_hash_value, tournament_type = BracketPlan.TypeOf(clubs),
            tournament_state = TournamentState.InProgress,
            current_phase = clubs == 2 ? 1 : 2, current_opponent_user = new() { user = Club(clubs == 2 ? 0 : 2) },
            realtime_match_tournament_info = TournamentArrangement.Of(slots),
        };
    }
}
