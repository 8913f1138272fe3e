/*
 * Fetches the states of tactical trainings, begins a training and saves its outcome, with the
 * begin and save requests built on the general match messages.
 */
namespace Zel.Network;

/// <summary>Tells how far the club is with every tactical training, those included that it never began.</summary>
public class MessageGetTacticalTrainingStates(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetTacticalTrainingStates, callback, callbackErrorDialog)
{
    public Dictionary<int, TrainingTeamState>? States { get; private set; }

    protected override void Read(Payload reply)
    {
        // Indexed by training id for the lookup below; a repeated id in the reply would throw.
        var known = reply.MappedRecords<TrainingTeamState>(Key.user_tactical_training_states)
            .ToDictionary(state => state.tactical_training_id);
        // The catalogue decides the keys, not the reply. With trainings 1, 2 and 3 in the
        // catalogue and states for 2 and 9 in the reply, 1 and 3 get fresh states and 9 is
        // dropped.
        States = TacticalTrainingDataManager.AllData.ToDictionary(
            training => training.id, training => known.GetValueOrDefault(training.id) ?? new TrainingTeamState(training.id));
    }
}

public class MessageBeginTacticalTrainingTransaction(Message.Callback? callback)
    : MatchBeginMessage(Command.BeginTacticalTrainingTransaction, callback);

/// <summary>Saves the team trainings since the last save.</summary>
public class MessageSaveTacticalTrainingState(Message.Callback? callback, SaveTacticalTrainingParameter parameter)
    : MatchSaveMessage<SaveTacticalTrainingParameter>(Command.SaveTacticalTrainingState, callback, parameter)
{
    public TrainingTeamState? State { get; private set; }

    protected override void Read(Payload reply)
    {
        // Both reads work on the same reply; without the base call, what MatchSaveMessage takes
        // from it would be lost.
        State = reply.RecordOrNull<TrainingTeamState>(Key.user_tactical_training_state);
        base.Read(reply);
    }
}
