using System.Globalization;

namespace Zel;

/// <summary>What one game of self training costs and brings.</summary>
/// <param name="Row">That of the footballer's level.</param>
/// <param name="Stake">Multiplies stamina and experience of shooting; lifting has none to choose.</param>
public sealed record MinigameTerms(MINIGAME_TYPE Game, IndividualTrainingData Row, int Stake = 1)
{
    private static readonly int[] usualStakes = [1, 3, 5];

    /// <summary>The stakes that shooting is played for.</summary>
    public static int[] Stakes =>
        GameConstantDataManager.GetConstantData("SHOOTING_TRAINING_POINT_SELECTION")?.stringValue?.Split(',')
            .Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var stake) ? stake : 0)
            .Where(stake => stake > 0).ToArray() is [_, ..] stakes
            ? stakes
            : usualStakes;

    public static int ExcellentPoint => Constant("SHOOTING_MINIGAME_EXCELLENT_POINT", 5);

    public static int GoodPoint => Constant("SHOOTING_MINIGAME_GOOD_POINT", 1);

    /// <summary>The kicks that pass lifting.</summary>
    public static int ClearPoint => Constant("JUGGLE_MINIGAME_MAX_COUNT", 50);

    public int Money => Row.game_point;

    public int Stamina => Row.training_point * Factor("SELF_TRAINING_LIFTING_COST_COEFFICIENT");

    public float CoefficientExp => Factor("SELF_TRAINING_LIFTING_EXPERIENCE_COEFFICIENT");

    /// <summary>The game's number in a save, which counts from 1.</summary>
    public int TrainingType => (int)Game + 1;

    /// <summary>All the ways in which a footballer of a level can play a game.</summary>
    public static IEnumerable<MinigameTerms> For(MINIGAME_TYPE game, int level) =>
        (game == MINIGAME_TYPE.SHOOTING ? Stakes : [1])
            .Select(stake => new MinigameTerms(game, IndividualTrainingDataManager.Get(level), stake));

    /// <summary>The experience of a score, before any campaign.</summary>
    public int GetMiniGameExp(int score) => (int)(Row.exp_per_save * CoefficientExp * score);

    private static int Constant(string name, int otherwise) => GameConstantDataManager.GetConstantData(name)?.intValue ?? otherwise;

    private int Factor(string ofLifting) => Game == MINIGAME_TYPE.LIFTING ? GameConstantDataManager.Get(ofLifting).intValue : Stake;
}
