namespace Zel.Network;

[JsonSerializable]
public class ResponseBrowseRealtimeMatchRooms
{
    public List<BrowsableRoom> public_rooms = [];
}

[JsonSerializable]
public class ResponseConfirmRealtimeMatchRoomEntrance
{
    public string room_name = "";
    public int bet_item_cnt;
    public int regulation_type;
    public RoomState room_state;
}

[JsonSerializable]
public class ResponseCreateRealtimeMatchRoom
{
    public UserData user = new();
    public int room_key;
    public string room_session_id = "";

    /// <summary>1 when the club can hold no more reward items.</summary>
    public int rt_reward_upper_limit_flag;
}

[JsonSerializable]
public class ResponseEnterRealtimeMatchRoom
{
    public string? room_session_id;
    public RoomState room_state;
    public TournamentType tournament_type;

    /// <summary>1 when the club can hold no more reward items.</summary>
    public int rt_reward_upper_limit_flag;
}

[JsonSerializable]
public class ResponseGetRealtimeQuickMatchInfo
{
    public int room_key;
}

[JsonSerializable]
public class ResponseGetRealtimeMatchRoomInfo : HashedRoom
{
    public RoomType room_type;
    public TournamentState tournament_state;
    public RoomEntries room_entries = new();
    public int is_room_owner;
    public int is_team_registered;
    public int room_key;
    public string room_name = "";
    public TournamentType tournament_type;
    public int regulation_type;
    public string regulation_name = "";
    public int bet_item_cnt;

    /// <summary>When the room ends, by the server's clock.</summary>
    public string room_lifetime = "";
    public int is_private_room;
}

/// <summary>A room that players know by a code.</summary>
public abstract class HashedRoom
{
    public string room_hash_value = "";

    /// <summary>The code.</summary>
    public string TruncatedRoomHashValue() => room_hash_value[..Math.Min(7, room_hash_value.Length)].ToUpperInvariant();
}
