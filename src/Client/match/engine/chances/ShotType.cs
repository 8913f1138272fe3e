namespace Zel.Match;

public sealed partial class FinishPattern
{
    public enum ShotType
    {
        None = -1,
        Kick,
        Head,

        /// <summary>A request: a diving header or a volley, as suits the shooter.</summary>
        DiveToCross,
        DivingHead,
        DirectShot,
        ControlShot,

        /// <summary>A request: alone against the keeper.</summary>
        Counter,

        /// <summary>A request: a header or a volley, as suits the shooter.</summary>
        KickOrHead,
        FreeKick,
        PK,
        OneOnOne,
        ShortRangeFK,
    }
}
