namespace Zel.Server;

/// <summary>The goals of a side in a live match that no client plays.</summary>
internal static class ComputerGoals
{
    /// <summary>What equals score on average, and how steeply that grows with the ratio of their powers.</summary>
    private const double Mean = 1.35, Edge = 6;

    /// <summary>A side has five chances.</summary>
    private const int Most = 5;

    /// <summary>A Poisson draw: dice are multiplied until they fall below the chance of no goal at all.</summary>
    public static int Draw(double power, double otherPower, Random dice)
    {
        var (blank, goals) = (Math.Exp(-Mean * Math.Pow(power / otherPower, Edge)), 0);
        for (var product = dice.NextDouble(); goals < Most && product > blank; product *= dice.NextDouble()) goals++;
        return goals;
    }
}
