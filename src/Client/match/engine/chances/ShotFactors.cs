/*
 * Scales a footballer's or keeper's power by a factor per shot, read once into a table; the
 * product is cut to a whole number, so .5 of 5 gives 2.
 */
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>The fine tuning of each kind of shot; what the constants don't name stays as it is.</summary>
internal static class ShotFactors
{
    /// <summary>
    /// The requests DiveToCross, Counter and KickOrHead have no entry and would throw on lookup, so
    /// a wish must first become a real shot.
    /// </summary>
    private static readonly Dictionary<ShotType, (Constant Footballer, Constant Keeper)> factors = new ShotType[]
    {
        ShotType.Kick, ShotType.Head, ShotType.DivingHead, ShotType.DirectShot, ShotType.ControlShot, ShotType.FreeKick, ShotType.PK,
        ShotType.OneOnOne, ShotType.ShortRangeFK,
    }.ToDictionary(shot => shot, shot => (Get("FOOTBALLER", shot), Get("KEEPER", shot)));

    public static int OfFootballer(ShotType shot, int power) => (int)(factors[shot].Footballer.Float * power);

    public static int OfKeeper(ShotType shot, int power) => (int)(factors[shot].Keeper.Float * power);

    private static Constant Get(string who, ShotType shot) =>
        Constant.Match($"LAST_FACTOR_WITH_{who}_OF_{shot.ToString().ToUpperInvariant()}", 1);
}
