using Zel.Network;

namespace Zel.Server;

/// <summary>What a client says of the team trainings that it held.</summary>
internal static class TrainingClaim
{
    /// <summary>Its steps, whose sums it tells as well.</summary>
    /// <param name="lesson">the supporters that one of them may bring instead of its own, because it is a lesson; 0 for none</param>
    public static TrainingStep[] Read(SaveTacticalTrainingParameter claim, TacticalTrainingData training, int lesson)
    {
        var (experience, money, supporters) = (Numbers(claim.exp_steps), Numbers(claim.gp_steps), Numbers(claim.sup_steps));
        var factor = TrainingStep.MoneyFactor;
        var isPossible = experience.Length > 0 && money.Length == experience.Length && supporters.Length == experience.Length
            && experience.All(drawn => drawn >= training.experience && drawn <= training.max_experience)
            && money.All(drawn => drawn >= training.game_point * factor && drawn <= training.max_game_point * factor)
            && supporters.All(drawn => drawn >= 0 && drawn <= Math.Max(training.max_supporter_cnt, lesson))
            && supporters.Count(drawn => drawn > training.max_supporter_cnt) <= 1
            && (experience.Sum(), money.Sum(), supporters.Sum()) == (claim.experience, claim.game_point, claim.supporter_cnt);
        return isPossible
            ? [.. experience.Select((drawn, step) => new TrainingStep(drawn, money[step], supporters[step]))]
            : throw new Refusal(StatusCode.INCONSISTENT);
    }

    private static int[] Numbers(string list) => [.. list.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(Payload.ToInt)];
}
