namespace Zel.Match;

/// <summary>What one side has scored in a match.</summary>
public sealed class SideScore
{
    public readonly List<Goal> Goals = [];

    /// <summary>The goals at half time.</summary>
    public int HalfTime;

    /// <summary>The goals that the cut scenes have shown so far.</summary>
    public int InCutScenes;
}
