namespace Zel.Footballers;

/// <summary>What a shot was worth.</summary>
public enum REQ_BALL_POINT
{
    NONE = 0,
    EX = 1,
    GOOD = 2,
    MISS = 3,
}
