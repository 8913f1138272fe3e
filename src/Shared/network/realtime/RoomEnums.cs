namespace Zel.Network;

public enum RoomType
{
    Standard = 1,
    QuickMatch = 2,
}

/// <summary>Only a ready room can be entered.</summary>
public enum RoomState
{
    Ready = 0,
    NonExistent = 1,
    Full = 2,
    Fixed = 3,
}

/// <summary>Whether the owner plays or only watches.</summary>
public enum RoomOwnerRole
{
    Spectator = 0,
    Player = 1,
}

/// <summary>How far a club is with its deck for the room.</summary>
public enum RegulationState
{
    Untouched = 1,
    TeamingUp = 2,
    Ready = 3,
}

/// <summary>The number of clubs is 2 to the power of the value.</summary>
public enum TournamentType
{
    Dual = 1,
    Quad = 2,
    Octal = 3,
}

public enum TournamentState
{
    NonExistent = 0,
    Preparing = 1,
    InProgress = 2,
    Ended = 3,
    Cancelled = 9,
}

public enum MatchState
{
    Waiting = 0,
    Playing = 1,
    Quit = 2,
    Ended = 3,
    Lost = 4,
    Won = 5,
    PlayingInRematch = 6,
}
