using Zel.Network;

namespace Zel.Server;

/// <summary>Something that a club has under way: it is begun, started if it is a match, and booked once.</summary>
internal sealed class Transaction
{
    public int user_id;
    public TransactionKind kind;

    /// <summary>What the client names it by.</summary>
    public string id = "";
    public TransactionState state;

    /// <summary>The training, league or schedule that the match is played for; in self training, the game.</summary>
    public int about;

    /// <summary>The stamina and the money that it has cost.</summary>
    public int paid, paid_money;

    /// <summary>What a game of self training was started for; a credit may have been more.</summary>
    public int price, price_money;

    /// <summary>What the booking was answered with, besides the club and its footballers.</summary>
    public string? answer;
}
