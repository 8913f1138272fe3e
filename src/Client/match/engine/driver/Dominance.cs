namespace Zel.Match;

/// <summary>Who has the upper hand.</summary>
internal enum Dominance
{
    /// <summary>The user's side.</summary>
    Player,
    Opponent,
    Even,
}
