using Zel.Network;

namespace Zel;

/// <summary>A match, or a game of self training, that a session has left unfinished.</summary>
[JsonSerializable]
public class BrokenMatch
{
    public TransactionKind kind;

    /// <summary>The stamina that it had cost, which the next one of its kind costs less.</summary>
    public int credit;

    /// <summary>The same in money. Older servers don't tell.</summary>
    [JsonOptionalSerialized] public int credit_money;

    /// <summary>It was under way until this sign-in, so that its player has yet to hear what became of it.</summary>
    public int is_news;

    /// <summary>Its competition closed too early. The result says so, unless the game closed first. Older servers don't tell.</summary>
    [JsonOptionalSerialized] public int is_late;
}
