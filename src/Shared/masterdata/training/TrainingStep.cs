namespace Zel;

/// <summary>What one training of the team brings: experience for every footballer, money and supporters for the club.</summary>
public readonly record struct TrainingStep(int Experience, int Money, int Supporters)
{
    public static int MoneyFactor => GameConstantDataManager.Get("TACTICAL_TRAINING_GAME_POINT_RATIO").intValue;

    public static TrainingStep Draw(TacticalTrainingData training, Random random)
    {
        var supporters = Pick(training.supporter_cnt, training.max_supporter_cnt);
        var experience = Pick(training.experience, training.max_experience);
        return new(experience, Pick(training.game_point, training.max_game_point) * MoneyFactor, supporters);

        int Pick(int least, int most) => random.Next(least, most + 1);
    }

    /// <summary>How many supporters come for those that were drawn: more during their campaign.</summary>
    public static int CountSupporters(int drawn) => GameConstantDataManager.Get("SUPPORTERS_POINT_CAMPAIGN").intValue == 0
        ? drawn
        : (int)(GameConstantDataManager.Get("SUPPORTERS_POINT_CAMPAIGN_RATIO").floatValue * drawn);
}
