namespace Zel.Match;

public abstract partial class Player
{
    /// <summary>How much running is left in a footballer.</summary>
    public enum SpeedStatus
    {
        Decline,
        Walk,
        HalfSpeed,
        FullSpeed,
    }
}
