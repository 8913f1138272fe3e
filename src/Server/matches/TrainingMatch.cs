/*
 * Lets a club play for the mastery of a formation. Admit checks at kick-off that the training is
 * ready and not yet mastered, and its id is kept in the transaction for Settle to compare. Unlike
 * the other matches here, this one costs training points and does not go through Reward.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The match at the end of a tactical training: whoever wins it masters the formation.</summary>
internal sealed class TrainingMatch() : MatchKind(TransactionKind.TrainingMatch)
{
    private static readonly TrainingMatch Kind = new();

    [Answers(Command.BeginTrainingMatchTransaction)]
    public static void Begin(Call call) => Kind.Open(call);

    [Answers(Command.StartTrainingMatch)]
    public static void Start(Call call) => Kind.KickOff(call);

    [Answers(Command.SaveTrainingMatch)]
    public static void Save(Call call) => Kind.Book(call);

    protected override (int About, int Cost) Admit(Call call, Club club)
    {
        var state = Trainings.Get(call, club.id, call.Body.As<StartTrainingMatchParameter>().tactical_training_id);
        var training = TacticalTrainingDataManager.Get(state.tactical_training_id);
        if (state.status == TrainingTeamState.Status.Master) throw new Refusal(StatusCode.TACTICAL_TRAINING_ALREADY_COMPLETED);
        if (state.supporter_cnt < training.target_point) throw new Refusal(StatusCode.TACTICAL_TRAINING_NOT_READY_FOR_COMPLETE);
        return (training.id, training.training_point);
    }

    /// <summary>
    /// The points are what is left after the credit: at a cost of 20 with 20 already paid, this is
    /// asked for 0.
    /// </summary>
    protected override void Charge(Work work, Club club, int points)
    {
        if (!club.SpendTraining(points, work.Time, work.Time)) throw new Refusal(StatusCode.NOT_ENOUGH_TRAINING_POINT);
    }

    protected override void Settle(Call call, Club club, int about)
    {
        var match = call.Body.As<SaveTrainingMatchParameter>();
        if (match.tactical_training_id != about || !Enum.IsDefined(match.result)) throw new Refusal(StatusCode.INCONSISTENT);
        var training = TacticalTrainingDataManager.Get(about);
        // Held whatever the result; only a win goes on to master the training, and otherwise the
        // list of opened trainings is empty.
        Trainings.Hold(call, club, training, TrainingStep.Draw(training, call.Dice));
        var opened = match.result == SaveTrainingMatchParameter.Result.Win ? Trainings.Master(call, club, training) : [];
        // Read anew, so that the client sees the state after both steps.
        call.Answer(Key.user_tactical_training_state, Trainings.Get(call, club.id, about));
        call.Answer(Key.next_tactical_training_ids, opened);
    }
}
