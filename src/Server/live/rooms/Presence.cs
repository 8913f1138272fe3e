namespace Zel.Server;

/// <summary>Whether a club is still in its room, and if not, why.</summary>
internal enum Presence
{
    Present = 0,
    Left = 1,
    Kicked = 2,

    /// <summary>It was not ready when the tournament began, or when the others had waited long enough.</summary>
    PutOut = 3,
}
