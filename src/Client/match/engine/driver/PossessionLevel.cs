namespace Zel.Match;

/// <summary>How much of the ball a side has, and how many chances it can have at most by that.</summary>
internal sealed class PossessionLevel(int level)
{
    private const int Highest = 7, Lowest = 1;

    private static readonly PossessionLevel[] levels =
        [.. Enumerable.Range(Lowest, Highest).Reverse().Select(level => new PossessionLevel(level))];

    private readonly Constant? share = level == Lowest ? null : Constant.Match("POSSESSION_LEVEL_" + level);
    private readonly Constant ofHalf = Constant.Match($"LEVEL_{level}_MAX_CHANCES_HALF");
    private readonly Constant ofMatch = Constant.Match($"LEVEL_{level}_MAX_CHANCES_FULL");

    public int Level => level;
    public int MaxOfHalf => ofHalf.Int;
    public int MaxOfMatch => ofMatch.Int;

    /// <param name="share">The side's share of the power of both.</param>
    public static PossessionLevel Get(float share) => levels.First(level => level.share == null || share > level.share.Float);
}
