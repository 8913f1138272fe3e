using Zel.Network;

namespace Zel.Server;

internal static class TrainingRequests
{
    /// <summary>How far the club is with each tactical training, by its id; those not yet open may be left out.</summary>
    [Answers(Command.GetTacticalTrainingStates, Reads = true)]
    public static void GetStates(Call call)
    {
        var states = new JsonObject();
        foreach (var state in call.Sql.All<TrainingTeamState>($"select * from trainings where user_id = {call.UserId}"))
            states.Add(state.tactical_training_id.ToString(null, null), JsonHelper.ToJson(state));
        call.Answer(Key.user_tactical_training_states, states);
    }
}
