using System.Globalization;
using Zel.Network;

namespace Zel.Footballers;

/// <summary>The steps of team training that the club's records show already and the server does not know yet.</summary>
internal sealed class TrainingBatch
{
    private const char End = ';';

    private SaveTacticalTrainingParameter sendParameterTraining = new();

    public bool IsPending => sendParameterTraining.tactical_training_id != 0;

    public int Steps => sendParameterTraining.exp_steps.Count(sign => sign == End);

    /// <summary>It was sent and is not known to be saved. The server may have booked it, so no step can join it any more.</summary>
    public bool sendTrainingFail { get; private set; }

    public void Add(int training, TrainingStep step)
    {
        var batch = sendParameterTraining;
        batch.tactical_training_id = training;
        Note(ref batch.experience, ref batch.exp_steps, step.Experience);
        Note(ref batch.game_point, ref batch.gp_steps, step.Money);
        Note(ref batch.supporter_cnt, ref batch.sup_steps, step.Supporters);
    }

    /// <summary>After a failure it stays as it is, with its transaction, and can be sent again.</summary>
    /// <param name="lost">Called when the player has read that there is no connection.</param>
    public void Send(RequestGuard guard, Action<MessageSaveTacticalTrainingState> saved, Action? lost = null)
    {
        // Not sent as writes: the transaction makes a second try harmless, and a club fetched in between would lack the steps.
        sendTrainingFail = true;
        if (sendParameterTraining.transaction_id.Length == 0)
        {
            guard.Fetch(done => new MessageBeginTacticalTrainingTransaction(done), begun =>
            {
                sendParameterTraining.transaction_id = begun.TransactionId!;
                Send(guard, saved, lost);
            }, failed: Fail);
            return;
        }

        sendParameterTraining.seconds_to_recover_training_point = GameStateManager.UserData.Value!.seconds_to_recover_training_point;
        guard.Fetch(done => new MessageSaveTacticalTrainingState(done, sendParameterTraining), reply =>
        {
            (sendParameterTraining, sendTrainingFail) = (new(), false);
            saved(reply);
        }, failed: Fail);

        void Fail(Message reply)
        {
            if (reply.ErrorType == ErrorType.Connect) lost?.Invoke();
        }
    }

    private static void Note(ref int sum, ref string steps, int gain) =>
        (sum, steps) = (sum + gain, steps + gain.ToString(CultureInfo.InvariantCulture) + End);
}
