namespace Zel.Server;

/// <summary>What a connection is about. The earlier it stands here, the sooner it makes room for another one.</summary>
internal enum LineState
{
    /// <summary>No game has shown itself on it yet.</summary>
    Strange,

    /// <summary>It rests between two requests, or takes an answer in.</summary>
    Resting,

    /// <summary>Its request waits its turn.</summary>
    Waiting,

    /// <summary>The server is at work for it: it keeps its place.</summary>
    Served,
}
