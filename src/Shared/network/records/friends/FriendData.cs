namespace Zel;

/// <summary>Another club and how it stands to this one.</summary>
public class FriendData
{
    public UserData userData;
    public STATE friendState;
    public string? lastLogin;

    /// <summary>The club's league records by league, null until somebody asked for them.</summary>
    public Dictionary<int, LeagueMatchState>? MacthState;

    /// <summary>Whether it was greeted already.</summary>
    public bool isGreeting;

    /// <summary>The footballer it lends for a cup.</summary>
    public CupHelper? cupHelper;

    public FriendData(UserData _user, STATE _state, string? _login, bool _isGreeting)
    {
        userData = _user;
        friendState = _state;
        lastLogin = _login;
        isGreeting = _isGreeting;
    }

    public FriendData(NpcClubData _npc, STATE _state, string? _login, bool _isGreeting)
        : this(new UserData { club_name = _npc.name, emblem_id = _npc.emblem_id, level = _npc.level }, _state, _login, _isGreeting)
    {
    }

    public enum STATE
    {
        NONE = 0,
        STATUS_INITIAL = 1,

        /// <summary>This club asked the other.</summary>
        STATUS_INVITING = 2,

        /// <summary>The other club asked this one.</summary>
        STATUS_INVITED = 3,
        STATUS_FRIEND = 4,
        STATUS_NPC = 5,

        /// <summary>A club that is only shown: the owner of a borrowed footballer.</summary>
        STATUS_CUP = 6,
    }
}
