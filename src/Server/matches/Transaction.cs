namespace Zel.Server;

/// <summary>Something that a club has under way: it is begun, started if it is a match, and booked once.</summary>
internal sealed class Transaction
{
    public int user_id;
    public TransactionKind kind;

    /// <summary>What the client names it by.</summary>
    public string id = "";
    public TransactionState state;

    /// <summary>The training, league or schedule that the match is played for.</summary>
    public int about;

    /// <summary>The stamina that it has cost.</summary>
    public int paid;

    /// <summary>What the booking was answered with, besides the club and its footballers.</summary>
    public string? answer;
}
