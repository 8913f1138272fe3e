using Zel.Network;

namespace Zel.Server;

/// <summary>What players do with their footballers between the matches.</summary>
internal static class TrainingRequests
{
    /// <summary>How far the club is with each tactical training, by its id; those not yet open are left out.</summary>
    [Answers(Command.GetTacticalTrainingStates, Reads = true)]
    public static void GetStates(Call call)
    {
        var states = new JsonObject();
        foreach (var (id, state) in Trainings.Open(call, call.UserId)) states.Add(id.ToString(null, null), JsonHelper.ToJson(state));
        call.Answer(Key.user_tactical_training_states, states);
    }

    [Answers(Command.BeginTacticalTrainingTransaction)]
    public static void Begin(Call call) => Transactions.Begin(call, TransactionKind.Training);

    /// <summary>Books the trainings that a player held since the last time, and takes their stamina.</summary>
    [Answers(Command.SaveTacticalTrainingState)]
    public static void Save(Call call) => Transactions.Book(call, TransactionKind.Training, TransactionState.Begun, (_, club) =>
    {
        var claim = call.Body.As<SaveTacticalTrainingParameter>();
        var state = Trainings.Get(call, club.id, claim.tactical_training_id);
        var training = TacticalTrainingDataManager.Get(state.tactical_training_id);
        // One step of the tutorial's lesson brings all the supporters that are missing.
        var isLesson = Tutorials.IsInLessons(club) && training.id == Work.Constant("INIT_TACTICAL_TRAINING_ID");
        var missing = isLesson ? training.target_point - state.supporter_cnt : 0;
        var steps = TrainingClaim.Read(claim, training, missing);
        Charge(call, club, steps.Length * training.training_point, claim.seconds_to_recover_training_point);
        Trainings.Hold(call, club, training, steps);
        club.tactical_training_id = training.id;
        call.Answer(Key.user_tactical_training_state, Trainings.Get(call, club.id, training.id));
    });

    /// <summary>Spreads a footballer's points over his abilities.</summary>
    [Answers(Command.AssignBonusPoints)]
    public static void Assign(Call call)
    {
        var claim = call.Body.As<AssignBonusPointsParameter>();
        var footballer = Footballers.Find(call, call.UserId, claim.user_footballer_id)
            ?? throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);
        var (club, points) = (Clubs.Get(call, call.UserId), footballer.bonus_point);
        if (!Abilities.Assign(footballer, claim)) throw new Refusal(StatusCode.NOT_ENOUGH_BONUS_POINT);

        if (footballer.bonus_point < points)
        {
            Footballers.Save(call, footballer);
            Missions.Clear(call, club, Tutorial2State.MISSION.M5_USE_POINT);
        }
        call.Answer(Key.user_footballer, footballer);
        call.Answer(Key.user, club);
    }

    /// <param name="secondsToFull">
    /// As the client reckons: it took the stamina at each training, and some of it came back before it told. Not before the player
    /// signed in, though, nor longer ago than twice the time in which all of it does: no client waits so long.
    /// </param>
    private static void Charge(Call call, Club club, int points, int secondsToFull)
    {
        var signedIn = Accounts.Get(call, club.id).session_at;
        var (pause, full) = (Work.Constant("RECOVERY_TIME_TRAINING_POINT"), club.max_training_point);
        var spent = Math.Max(call.Time + secondsToFull - ((long)points * pause), call.Time - (2L * full * pause));
        if (!club.SpendTraining(points, Math.Min(call.Time, Math.Max(signedIn, spent)), call.Time))
            throw new Refusal(StatusCode.NOT_ENOUGH_TRAINING_POINT);
    }
}
