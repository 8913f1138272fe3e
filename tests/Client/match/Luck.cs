namespace Zel.Tests;

/// <summary>
/// Luck that can be foreseen: everybody brings to a duel just what he is worth, and what happens so many times in a hundred
/// happens always or never.
/// </summary>
public sealed class Luck(bool isGood) : Random
{
    /// <summary>What was asked, in order.</summary>
    public List<string> Draws { get; } = [];

    public override float NextSingle()
    {
        Draws.Add("single");
        return 0;
    }

    public override int Next(int maxValue)
    {
        Draws.Add($"to {maxValue}");
        return isGood ? 0 : maxValue - 1;
    }

    public override int Next(int minValue, int maxValue)
    {
        Draws.Add($"{minValue} to {maxValue}");
        return minValue;
    }
}
