/*
 * Holds the requests around real-time match rooms: listing, checking, creating and entering them,
 * finding one for a quick match, asking who is inside, kicking and leaving. Each class names its
 * command and puts its constructor arguments into Arguments. Those with refusals worth telling
 * apart declare a Result enum, in which the Refusal attribute ties a status code to a member; the
 * plain ones declare none. A room is addressed by its numeric room_key before entry and by its
 * room_session_id text in the requests about a room in use.
 */
namespace Zel.Network;

/// <summary>Lists the public rooms.</summary>
/// <param name="target_type">1 for all, 2 for those without a bet, 3 for those with one.</param>
public class MessageBrowseRealtimeMatchRooms(Message.Callback? callback, int target_type)
    : PlainSwaggerMessage<ResponseBrowseRealtimeMatchRooms>(Command.BrowseRealtimeMatchRooms, callback)
{
    protected override JsonObject Arguments => new() { [Key.target_type] = target_type };
}

/// <summary>Asks about a room before entering it.</summary>
public class MessageConfirmRealtimeMatchRoomEntrance(Message.Callback? callback, int room_key)
    : PlainSwaggerMessage<ResponseConfirmRealtimeMatchRoomEntrance>(Command.ConfirmRealtimeMatchRoomEntrance, callback)
{
    /// <summary>
    /// The same room_key goes into MessageEnterRealtimeMatchRoom afterwards. Confirming does not
    /// replace entering, which is a request of its own.
    /// </summary>
    protected override JsonObject Arguments => new() { [Key.room_key] = room_key };
}

public class MessageCreateRealtimeMatchRoom(
    Message.Callback? callback,
    int is_private_room,
    string room_name,
    RoomType room_type,
    TournamentType tournament_type,
    RoomOwnerRole room_owner_observer,
    int regulation_type,
    RegulationInfo regulation_info)
    : SwaggerBasedMessage<MessageCreateRealtimeMatchRoom.Result, ResponseCreateRealtimeMatchRoom>(Command.CreateRealtimeMatchRoom, callback)
{
    /// <summary>
    /// Values 0 to 3 mean the same in each Result enum of these messages, but those from 4 on
    /// belong to this message alone. For example, 7 is an irregular team level here and a duplicate
    /// entry in MessageEnterRealtimeMatchRoom, so never cast one Result to another.
    /// </summary>
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE)] ErrorRealtimeMatchServiceUnavailable = 4,
        [Refusal(StatusCode.NOT_ENOUGH_ITEMS_TO_BET)] ErrorNotEnoughItemsToBet = 5,
        [Refusal(StatusCode.NOT_ENOUGH_REALTIME_MATCH_POINT)] ErrorNotEnoughRealtimeMatchPoint = 6,
        [Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM_LEVEL)] ErrorIrregularRealtimeMatchTeamLevel = 7,
        /// <summary>
        /// Only creating a room has a refusal for rarity. In the enum for entering, 8 stands for
        /// the irregular team level.
        /// </summary>
        [Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_RARITY)] ErrorIrregularRealtimeMatchRarity = 8,
    }

    /// <summary>
    /// The enums are cast so that their numbers are sent and not their names, which means that
    /// renumbering a member changes the request. The regulation is nested as an object of its own,
    /// beside its type.
    /// </summary>
    protected override JsonObject Arguments => new()
    {
        [Key.is_private_room] = is_private_room,
        [Key.room_name] = room_name,
        [Key.room_type] = (int)room_type,
        [Key.tournament_type] = (int)tournament_type,
        [Key.room_owner_observer] = (int)room_owner_observer,
        [Key.regulation_type] = regulation_type,
        [Key.regulation_info] = JsonHelper.ToJson(regulation_info),
    };
}

public class MessageEnterRealtimeMatchRoom(Message.Callback? callback, int room_key)
    : SwaggerBasedMessage<MessageEnterRealtimeMatchRoom.Result, ResponseEnterRealtimeMatchRoom>(Command.EnterRealtimeMatchRoom, callback)
{
    /// <summary>
    /// Shares the refusals for service, items and points with MessageCreateRealtimeMatchRoom under
    /// the same numbers 4 to 6, and parts from it at 7. A new refusal needs both a member and its
    /// Refusal attribute, since the attribute is what names the status code.
    /// </summary>
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE)] ErrorRealtimeMatchServiceUnavailable = 4,
        [Refusal(StatusCode.NOT_ENOUGH_ITEMS_TO_BET)] ErrorNotEnoughItemsToBet = 5,
        [Refusal(StatusCode.NOT_ENOUGH_REALTIME_MATCH_POINT)] ErrorNotEnoughRealtimeMatchPoint = 6,
        [Refusal(StatusCode.DUPLICATE_ENTRY_BY_IDENTICAL_OWNER)] ErrorDuplicateEntryByIdenticalOwner = 7,
        [Refusal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM_LEVEL)] ErrorIrregularRealtimeMatchTeamLevel = 8,
        [Refusal(StatusCode.VK_ENTER_ROOM_FAILED)] ErrorEnterRoomFailed = 9,
    }

    protected override JsonObject Arguments => new() { [Key.room_key] = room_key };
}

/// <summary>Finds a room for a quick match.</summary>
public class MessageGetRealtimeQuickMatchInfo(Message.Callback? callback)
    : SwaggerBasedMessage<MessageGetRealtimeQuickMatchInfo.Result, ResponseGetRealtimeQuickMatchInfo>(
        Command.GetRealtimeQuickMatchInfo, callback)
{
    /// <summary>
    /// Having no room to offer is a refusal with a member of its own, so a caller can tell it from
    /// a server error. This message has no arguments to send and leaves Arguments as inherited.
    /// </summary>
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.NO_QUICK_MATCH_ROOMS)] ErrorNoQuickMatchRooms = 4,
    }
}

/// <summary>Fetches who sits in a room and how far they are.</summary>
public class MessageGetRealtimeMatchRoomInfo(Message.Callback? callback, string room_session_id)
    : SwaggerBasedMessage<MessageGetRealtimeMatchRoomInfo.Result, ResponseGetRealtimeMatchRoomInfo>(
        Command.GetRealtimeMatchRoomInfo, callback)
{
    /// <summary>
    /// The refusals tell why the player no longer has a place in the room: not in the tournament,
    /// kicked by the owner, or the room expired unused. A caller that asks repeatedly should treat
    /// these differently from ErrorNetwork.
    /// </summary>
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.NOT_TO_JOIN_TOURNAMENT)] ErrorNotToJoinTournament = 4,
        [Refusal(StatusCode.KICKED_FROM_REALTIME_ROOM_BY_ROOM_OWNER)] ErrorKickedFromRealtimeRoomByRoomOwner = 5,
        [Refusal(StatusCode.UNUSED_ROOM_EXPIRED)] ErrorUnusedRoomExpired = 6,
    }

    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}

public class MessageKickUserFromRealtimeMatchRoom(Message.Callback? callback, string room_session_id, int target_user_id)
    : PlainSwaggerMessage(Command.KickUserFromRealtimeMatchRoom, callback)
{
    /// <summary>
    /// Needs both ids: the session picks the room and target_user_id the player to remove.
    /// MessageLeaveRealtimeMatchRoom sends the session alone, because there the sender is the one
    /// who goes.
    /// </summary>
    protected override JsonObject Arguments =>
        new() { [Key.room_session_id] = room_session_id, [Key.target_user_id] = target_user_id };
}

public class MessageLeaveRealtimeMatchRoom(Message.Callback? callback, string room_session_id)
    : PlainSwaggerMessage(Command.LeaveRealtimeMatchRoom, callback)
{
    protected override JsonObject Arguments => new() { [Key.room_session_id] = room_session_id };
}
