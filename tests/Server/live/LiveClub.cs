/*
 * Drives one player through a live room: he creates or enters it, signs a line-up up, and plays
 * the tournament match by match. Create and Enter keep the room's session, and Ask adds it to the
 * later requests about the room. KickOff likewise keeps the started match, which Save fills with a
 * score and sends. So a room has to come before a tournament, and a kick-off before a save.
 */
using Zel.Network;

namespace Zel.Tests;

/// <summary>A player in live rooms and tournaments, request by request.</summary>
public sealed class LiveClub(Player player)
{
    public Player Player => player;

    public int Id => player.UserId;

    /// <summary>
    /// Empty until a room is created or entered; it can also be set by hand to ask about another
    /// room.
    /// </summary>
    public string Session { get; set; } = "";

    /// <summary>The match that he has started last, as he would save it.</summary>
    public SaveRealtimeMatchParameter Match { get; private set; } = new();

    /// <summary>A request about his room.</summary>
    public Task<Reply> Ask(Command command, JsonObject? more = null)
    {
        (more ??= []).Add(Key.room_session_id, Session);
        // The session has been written into the caller's own object, so each call needs a new one.
        return player.Ask(command, more);
    }

    public async Task<ResponseGetRealtimeMatchUserTeam> Arrive() =>
        (await Ask(Command.GetRealtimeMatchUserTeam)).Data.As<ResponseGetRealtimeMatchUserTeam>();

    /// <summary>His game was closed, and he looks in again.</summary>
    public async Task<ResponseGetRealtimeMatchUserTeam> ComeBack()
    {
        // Session outlives the new sign-in, so he asks about the same room as before.
        await player.SignIn();
        return await Arrive();
    }

    /// <summary>Signs his usual line-up up.</summary>
    public async Task<StatusCode> SignUp() => (await Ask(
        Command.SaveRealtimeMatchUserTeam, new() { [Key.user_team] = (await player.Ask(Command.GetUserTeam)).Json[Key.user_team] })).Code;

    /// <summary>What the game sends for a new room.</summary>
    public static JsonObject Wishes(int clubs = 2, int stake = 0, int rules = 1, bool isPrivate = true) => new()
    {
        [Key.is_private_room] = isPrivate ? 1 : 0,
        [Key.room_name] = "Harbour Trophy",
        [Key.room_type] = (int)RoomType.Standard,
        [Key.tournament_type] = (int)BracketPlan.TypeOf(clubs),
        [Key.room_owner_observer] = (int)RoomOwnerRole.Player,
        [Key.regulation_type] = rules,
        [Key.regulation_info] = JsonHelper.ToJson(new RegulationInfo { bet_item_cnt = stake }),
    };

    /// <param name="change">Alters the wishes before they are sent.</param>
    public async Task<Reply> Create(int clubs = 2, int stake = 0, int rules = 1, bool isPrivate = true, Action<JsonObject>? change = null)
    {
        var wishes = Wishes(clubs, stake, rules, isPrivate);
        // It runs last and so can overwrite or remove any of the usual wishes, even to make them
        // invalid.
        change?.Invoke(wishes);
        return Keep(await player.Ask(Command.CreateRealtimeMatchRoom, wishes));
    }

    /// <summary>
    /// The room is found by its key; the session that comes back is what later requests use.
    /// </summary>
    public async Task<Reply> Enter(int key) => Keep(await player.Ask(Command.EnterRealtimeMatchRoom, new() { [Key.room_key] = key }));

    /// <summary>
    /// Session is not cleared, so a request after this still names the room that he has left.
    /// </summary>
    public async Task<StatusCode> Leave() => (await Ask(Command.LeaveRealtimeMatchRoom)).Code;

    public async Task<StatusCode> Kick(int id) =>
        (await Ask(Command.KickUserFromRealtimeMatchRoom, new() { [Key.target_user_id] = id })).Code;

    public async Task<StatusCode> StartTournament() => (await Ask(Command.StartRealtimeMatchTournament)).Code;

    public async Task<ResponseGetRealtimeMatchRoomInfo> GetRoom() =>
        (await Ask(Command.GetRealtimeMatchRoomInfo)).Data.As<ResponseGetRealtimeMatchRoomInfo>();

    public async Task<ResponseGetRealtimeMatchTournamentInfo> GetTournament() =>
        (await Ask(Command.GetRealtimeMatchTournamentInfo)).Data.As<ResponseGetRealtimeMatchTournamentInfo>();

    /// <summary>His state in the farthest slot that he has reached.</summary>
    public async Task<MatchState> GetState() => (await GetTournament()).realtime_match_tournament_info.ToArray()
        .Last(slot => slot?.opponent_type == OpponentType.UserTeam && slot.user_id == Id)!.match_state;

    /// <summary>Begins the match against his present opponent.</summary>
    public async Task<StatusCode> KickOff()
    {
        var tournament = await GetTournament();
        // An npc_id is the number of a row in the league's table, and the club's id has to be
        // looked up there. Otherwise the opponent is a user, with 0 if there is none at present.
        var (type, id) = tournament.npc_id is { } row
            ? (OpponentType.NpcTeam, LeagueNpcMatchDataManager.Get(row).npc_club_id)
            : (OpponentType.UserTeam, tournament.current_opponent_user?.user!.id ?? 0);
        var reply = await Ask(Command.StartRealtimeMatch, new() { [Key.opponent_type] = (int)type, [Key.opponent_id] = id });
        // A refused kick-off leaves the former Match in place, so a following Save would send that
        // one again.
        if (reply.Code != StatusCode.Success) return reply.Code;
        // The transaction_id ties the later save to this start. The first footballer of the club
        // stands as the scorer, whatever the score will be.
        Match = new()
        {
            transaction_id = reply.Data.Get<string>(Key.transaction_id), room_session_id = Session, opponent_type = type, opponent_id = id,
            user_scorer_footballer_id = (await player.GetFootballers())[0].id,
        };
        return reply.Code;
    }

    /// <summary>
    /// The score is written into Match before sending, so a second call repeats the same
    /// transaction with new goals.
    /// </summary>
    public Task<Reply> Save(int goals, int conceded)
    {
        (Match.user_score, Match.opponent_score) = (goals, conceded);
        return player.Ask(Command.SaveRealtimeMatch, JsonHelper.ToJson(Match));
    }

    public async Task Play(int goals, int conceded)
    {
        // The parts are worked out from left to right, so the match is started before it is saved.
        var codes = (await KickOff(), (await Save(goals, conceded)).Code);
        // The default is a pair of zeros, which is Success twice; anything else stops the test and
        // names both codes.
        if (codes != default) throw new InvalidOperationException($"The match was answered with {codes}.");
    }

    private Reply Keep(Reply reply)
    {
        // A reply without a session, such as a refusal, leaves the former one as it was.
        if (reply.Json.GetValueOrDefault(Key.room_session_id) is string session) Session = session;
        return reply;
    }
}
