/*
 * Carries a live tournament from its room's rules and decks through its start, its pairings and
 * their results to the payout. All messages but MessageSaveRealtimeMatch send the room session id,
 * which the caller must hold; that one sends a ready-made parameter object instead. Those with a
 * Result enum pair the refusals they expect with status codes, and the two that derive from
 * TournamentMessage share its refusals and its basic arguments.
 * MessageGetRealtimeMatchTournamentInfo also steps into the handling of the reply, because one
 * refusal brings data that is still wanted.
 */
namespace Zel.Network;

/// <summary>Fetches the rules for decks in a room.</summary>
public class MessageGetRealtimeMatchRegulation(Message.Callback? callback, string room_session_id)
    : PlainSwaggerMessage<ResponseGetRealtimeMatchRegulation>(Command.GetRealtimeMatchRegulation, callback)
{
    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}

/// <summary>Fetches the deck that the club has registered for a room.</summary>
public class MessageGetRealtimeMatchUserTeam(Message.Callback? callback, string room_session_id)
    : SwaggerBasedMessage<MessageGetRealtimeMatchUserTeam.Result, ResponseGetRealtimeMatchUserTeam>(
        Command.GetRealtimeMatchUserTeam, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE)] ErrorRealtimeMatchServiceUnavailable = 4,
    }

    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}

public class MessageSaveRealtimeMatchUserTeam(Message.Callback? callback, string room_session_id, TeamData user_team)
    : SwaggerBasedMessage<MessageSaveRealtimeMatchUserTeam.Result>(Command.SaveRealtimeMatchUserTeam, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.CUP_NOT_OPEN)] ErrorCupNotOpen = 4,
    }

    /// <summary>
    /// The team is nested under its own key beside the room id, whereas MessageSaveUserTeam makes
    /// the team the whole body and puts the cup number in the query.
    /// </summary>
    protected override JsonObject Arguments =>
        new() { [Key.room_session_id] = room_session_id, [Key.user_team] = JsonHelper.ToJson(user_team) };
}

/// <summary>Closes the room's doors and begins its tournament.</summary>
public class MessageStartRealtimeMatchTournament(Message.Callback? callback, string room_session_id)
    : SwaggerBasedMessage<MessageStartRealtimeMatchTournament.Result, ResponseStartRealtimeMatchTournament>(
        Command.StartRealtimeMatchTournament, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE)] ErrorRealtimeMatchServiceUnavailable = 4,
        [Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM)] ErrorIrregularRealtimeMatchTeam = 5,
        [Refusal(StatusCode.NOT_ENOUGH_NUM_TO_START_TOURNAMENT)] ErrorNotEnoughNumToStartTournament = 6,
    }

    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}

/// <summary>A request about a running tournament, which may be over or gone by the time it arrives.</summary>
public abstract class TournamentMessage<TResponse>(Command command, Message.Callback? callback, string room_session_id)
    : SwaggerBasedMessage<TournamentMessage<TResponse>.Result, TResponse>(command, callback) where TResponse : class
{
    /// <summary>
    /// Being nested in a generic class, this is a separate type for each TResponse. The Result of
    /// the info message and that of the start message have equal members, but cannot be compared or
    /// assigned to each other without a cast.
    /// </summary>
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.CUP_NOT_OPEN)] ErrorCupNotOpen = 4,
        [Refusal(StatusCode.TOURNAMENT_NOT_FOUND)] ErrorTournamentNotFound = 5,
    }

    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}

/// <summary>Fetches bracket and next opponent; once the deadline has passed, that comes with a refusal.</summary>
public class MessageGetRealtimeMatchTournamentInfo(Message.Callback? callback, string room_session_id)
    : TournamentMessage<ResponseGetRealtimeMatchTournamentInfo>(Command.GetRealtimeMatchTournamentInfo, callback, room_session_id)
{
    /// <summary>
    /// Handles the one refusal that carries a usable reply; any other status code goes to the base
    /// untouched.
    /// </summary>
    protected override bool CallbackNetworkContent(bool success, JsonObject? data, StatusCode statusCode)
    {
        if (statusCode != StatusCode.CUP_NOT_OPEN) return base.CallbackNetworkContent(success, data, statusCode);
        // The data has to be taken here, because the base is told below that the request failed.
        // Without data, Take is not called and isTaken is false.
        var isTaken = data != null && Take(data);
        // Reports failure whatever success said. CUP_NOT_OPEN is passed on only if the data was
        // taken, so a caller who sees ErrorCupNotOpen can count on bracket and opponent having
        // been read; otherwise the code becomes UNKNOWN_ERROR, which no member of Result names.
        return base.CallbackNetworkContent(false, data, isTaken ? statusCode : StatusCode.UNKNOWN_ERROR);
    }
}

/// <summary>Begins a pairing.</summary>
public class MessageStartRealtimeMatch(Message.Callback? callback, string room_session_id, OpponentType opponent_type, int opponent_id)
    : TournamentMessage<ResponseStartRealtimeMatch>(Command.StartRealtimeMatch, callback, room_session_id)
{
    protected override JsonObject Arguments
    {
        get
        {
            // The base builds a new object on each read, so adding to it alters nothing shared.
            // Starting from it keeps the room id in the request; the opponent's type is added as a
            // number.
            var arguments = base.Arguments;
            (arguments[Key.opponent_type], arguments[Key.opponent_id]) = ((int)opponent_type, opponent_id);
            return arguments;
        }
    }
}

/// <summary>Has the result of a pairing booked.</summary>
public class MessageSaveRealtimeMatch(Message.Callback? callback, SaveRealtimeMatchParameter parameter)
    : SwaggerBasedMessage<MessageSaveRealtimeMatch.Result, ResponseSaveRealtimeMatch>(Command.SaveRealtimeMatch, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.CUP_NOT_OPEN)] ErrorCupNotOpen = 4,
        /// <summary>
        /// The same refusal is 5 in TournamentMessage, and 5 is not used here, so numbers must not
        /// be carried from one enum to the other.
        /// </summary>
        [Refusal(StatusCode.TOURNAMENT_NOT_FOUND)] ErrorTournamentNotFound = 6,
    }

    /// <summary>
    /// The parameter object makes up all the arguments and nothing is added here, so the caller
    /// must have filled it completely.
    /// </summary>
    protected override JsonObject? Arguments => JsonHelper.ToJson(parameter);
}

/// <summary>Has the rewards of a finished tournament paid out.</summary>
public class MessageReflectTournamentResults(Message.Callback? callback, string room_session_id)
    : PlainSwaggerMessage(Command.ReflectTournamentResults, callback)
{
    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}
