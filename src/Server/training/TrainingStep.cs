using Zel.Network;

namespace Zel.Server;

/// <summary>What one training of the team brings: experience for every footballer, money and supporters for the club.</summary>
internal readonly record struct TrainingStep(int Experience, int Money, int Supporters)
{
    private static int MoneyFactor => Work.Constant("TACTICAL_TRAINING_GAME_POINT_RATIO");

    public static TrainingStep Draw(TacticalTrainingData training)
    {
        return new(
            Pick(training.experience, training.max_experience),
            Pick(training.game_point, training.max_game_point) * MoneyFactor,
            Pick(training.supporter_cnt, training.max_supporter_cnt));

        static int Pick(int least, int most) => Random.Shared.Next(least, most + 1);
    }

    /// <summary>The trainings that a client held, whose sums it tells as well.</summary>
    /// <param name="mostSupporters">more than that come to none of them</param>
    public static TrainingStep[] Read(SaveTacticalTrainingParameter claim, TacticalTrainingData training, int mostSupporters)
    {
        var (experience, money, supporters) = (Numbers(claim.exp_steps), Numbers(claim.gp_steps), Numbers(claim.sup_steps));
        var isPossible = experience.Length > 0 && money.Length == experience.Length && supporters.Length == experience.Length
            && experience.All(drawn => drawn >= training.experience && drawn <= training.max_experience)
            && money.All(drawn => drawn >= training.game_point * MoneyFactor && drawn <= training.max_game_point * MoneyFactor)
            && supporters.All(drawn => drawn >= 0 && drawn <= mostSupporters)
            && (experience.Sum(), money.Sum(), supporters.Sum()) == (claim.experience, claim.game_point, claim.supporter_cnt);
        return isPossible
            ? [.. experience.Select((drawn, step) => new TrainingStep(drawn, money[step], supporters[step]))]
            : throw new Refusal(StatusCode.INCONSISTENT);
    }

    private static int[] Numbers(string list) => [.. list.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(Payload.ToInt)];
}
