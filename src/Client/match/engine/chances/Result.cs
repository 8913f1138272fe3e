namespace Zel.Match;

public sealed partial class FinishPattern
{
    /// <summary>How a chance ends.</summary>
    public enum Result
    {
        InitiateFailed,
        AssistFailed,
        KeeperCaughtLastPass,

        /// <summary>The shooter did not get past his marker.</summary>
        ShotFailed,
        ShotSaved,
        Goaled,

        /// <summary>With a penalty, which has a result of its own.</summary>
        Fauled,
        Offside,
    }
}
