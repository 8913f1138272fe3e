namespace Zel;

/// <summary>The fewest and the most footballers of a line-up that may fulfil a condition.</summary>
public class CupConditionDetail
{
    public const string KEY_MIN_PLAYER = "min";
    public const string KEY_MAX_PLAYER = "max";

    public int min_number;
    public int max_number = 11;
}
