/*
 * Asks the server for the transaction of a match and keeps the id it answers with. The base class
 * does the reading, and each concrete class only names the command for its kind of match.
 */
namespace Zel.Network;

/// <summary>Opens a transaction for a match.</summary>
public abstract class MatchBeginMessage(Command command, Message.Callback? callback) : RestMessage(command, callback)
{
    public string? TransactionId { get; private set; }

    /// <summary>
    /// TransactionId is null until a reply has been read. The type stays nullable, so check it
    /// before starting a match with it.
    /// </summary>
    protected override void Read(Payload reply) => TransactionId = reply.Text(Key.transaction_id);
}

public class MessageBeginTrainingMatchTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginTrainingMatchTransaction, callback);

public class MessageBeginLeagueMatchTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginLeagueMatchTransaction, callback);

public class MessageBeginFriendMatchTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginFriendMatchTransaction, callback);

public class MessageBeginCupMatchTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginCupMatchTransaction, callback);

public class MessageBeginNightCupMatchTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginNightCupMatchTransaction, callback);

public class MessageBeginLegendMatchTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginLegendMatchTransaction, callback);
