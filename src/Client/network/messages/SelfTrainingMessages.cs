/*
 * Covers the training of a single footballer, either by spending bonus points or through a
 * minigame. A minigame takes three messages in order: the first opens a transaction, the second
 * starts the game and brings the club's points after payment, and the third saves the outcome.
 * Saving a minigame and assigning bonus points both change a footballer, so they share
 * OneFootballerMessage, which reads him and the club from the reply.
 */
namespace Zel.Network;

/// <summary>A training that changes one footballer.</summary>
public abstract class OneFootballerMessage(
    Command command, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog = null)
    : TransactionMessage(command, callback, callbackErrorDialog)
{
    public OwnedFootballerData? OwnedFootballer { get; private set; }
    public UserData? MyData { get; private set; }

    protected override void Read(Payload reply)
    {
        // Both records are nullable, so check them before replacing local data with them.
        OwnedFootballer = reply.RecordOrNull<OwnedFootballerData>(Key.user_footballer);
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Spreads a footballer's bonus points over his abilities.</summary>
public class MessageSaveSelfTrainingState(Message.Callback? callback, AssignBonusPointsParameter parameter)
    : OneFootballerMessage(Command.AssignBonusPoints, callback)
{
    /// <summary>
    /// Serialised once, at construction. Changes made to the parameter afterwards are not sent, so
    /// fill it in completely before creating the message.
    /// </summary>
    protected override JsonObject? Body { get; } = JsonHelper.ToJson(parameter);
}

/// <summary>Opens the transaction of a minigame.</summary>
public class MessageMiniGameTransactionState(Message.Callback? callback) : TransactionMessage(Command.BeginIndividualTraining, callback)
{
    public string TransactionId { get; private set; } = "";

    /// <summary>
    /// An empty object and not null: the request has a body, though it has nothing to say.
    /// </summary>
    protected override JsonObject Body => [];

    protected override void Read(Payload reply) => TransactionId = reply.Get<string>(Key.transaction_id);
}

/// <summary>Begins a minigame and pays for it.</summary>
public class MessageMiniGameStartState(Message.Callback? callback, StartMiniGameParameter parameter)
    : TransactionMessage(Command.StartIndividualTraining, callback)
{
    public long GamePoint { get; private set; }
    public int TrainingPoint { get; private set; }
    public int MaxTrainingPoint { get; private set; }
    public int SecondsToRecoverTrainingPoint { get; private set; }

    /// <summary>
    /// Fixed at construction like the other parameter bodies here, so the parameter has to be
    /// complete by then.
    /// </summary>
    protected override JsonObject? Body { get; } = JsonHelper.ToJson(parameter);

    protected override void Read(Payload reply)
    {
        // These are the values to show from now on; nothing is subtracted on the client. GamePoint
        // is read as a long, the training figures as ints.
        GamePoint = reply.Get<long>(Key.game_point);
        TrainingPoint = reply.Get<int>(Key.training_point);
        MaxTrainingPoint = reply.Get<int>(Key.max_training_point);
        SecondsToRecoverTrainingPoint = reply.Get<int>(Key.seconds_to_recover_training_point);
    }
}

/// <summary>Saves what came of a minigame.</summary>
public class MessageMiniGameSaveState(
    SaveMiniGameParameter parameter, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : OneFootballerMessage(Command.SaveIndividualTraining, callback, callbackErrorDialog)
{
    protected override JsonObject? Body { get; } = JsonHelper.ToJson(parameter);
}
