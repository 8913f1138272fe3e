using Zel.Network;

namespace Zel;

/// <summary>A match that a session has left unfinished.</summary>
[JsonSerializable]
public class BrokenMatch
{
    public TransactionKind kind;

    /// <summary>The stamina that it had cost, which the next one of its kind costs less.</summary>
    public int credit;

    /// <summary>It was under way until this sign-in, so that its player has yet to hear what became of it.</summary>
    public int is_news;
}
