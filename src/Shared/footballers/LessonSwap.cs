namespace Zel;

/// <summary>
/// The first change of a new club: the footballer who has just signed comes on from the bench, for a starter of his kind.
/// </summary>
public static class LessonSwap
{
    public const int PlaceOnBench = 1;

    /// <returns>the starter's place among the ten, null for the keeper</returns>
    public static int? PlaceOf(FootballerPositionType kind) => kind switch
    {
        FootballerPositionType.FW => 9,
        FootballerPositionType.MF => 5,
        FootballerPositionType.DF => 2,
        _ => null,
    };
}
