namespace Zel.Server;

/// <summary>A club that has come into a room.</summary>
internal sealed class RoomMember
{
    public int id, room_id, user_id;

    /// <summary>What its client names the room by. It is of no use to any other club.</summary>
    public string session = "";

    public Presence presence;
    public bool is_computer, is_watching;

    /// <summary>The coins that the room holds of it.</summary>
    public int staked;

    /// <summary>Whether it has begun a match of the tournament, and played one to its end.</summary>
    public bool has_started, has_saved;

    public bool IsPresent => presence == Presence.Present;
}
