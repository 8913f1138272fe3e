namespace Zel.Server;

/// <summary>A club's result in one phase of a cup, its fields named as replies name them behind the phase.</summary>
[JsonSerializable]
internal sealed class CupPhaseResult
{
    [JsonNonSerialized] public int phase;
    public int level, group, point, ranking;
    public int? passed;
    public int win, lose, draw;
    public bool result_viewed;
    public int goal_diff;
}
