/*
 * Turns the number of a finish pattern into the method that plays it. The table has no keys: an
 * entry's place is its pattern's value, so a new pattern must get the same place here as in the
 * enum, and one put in the middle moves all behind it. Most patterns come as a left and a right
 * entry that call one method with a different Side.
 */
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>Plays a chance out by its pattern.</summary>
internal static class Attacks
{
    /// <summary>By <see cref="Formation.FinishPattern"/>, as far as patterns are drawn.</summary>
    private static readonly Action<FinishPattern>[] attacks =
    [
        chance => chance.SideToC_Cross(Side.Left),
        chance => chance.SideToC_Cross(Side.Right),
        chance => chance.SideToC_EarlyCross(Side.Left),
        chance => chance.SideToC_EarlyCross(Side.Right),
        chance => chance.SideToSide_ShortPass(Side.Left),
        chance => chance.SideToSide_ShortPass(Side.Right),
        chance => chance.CtoC_Counter(),
        chance => chance.CtoC_Through(),
        chance => chance.CtoSide_OneTwo(Side.Left),
        chance => chance.CtoSide_OneTwo(Side.Right),
        chance => chance.CtoC_PostPlay(),
        chance => chance.CtoC_Dribble(),
        chance => chance.CtoC_Middle(),
        chance => chance.Side_CornerKick(Side.Left),
        chance => chance.Side_CornerKick(Side.Right),
        chance => chance.CtoSide_PostPlay(Side.Left),
        chance => chance.CtoSide_PostPlay(Side.Right),
        chance => chance.SideToC_CutInShot(Side.Left),
        chance => chance.SideToC_CutInShot(Side.Right),
        chance => chance.SideToSide_SideBackAttack(Side.Left),
        chance => chance.SideToSide_SideBackAttack(Side.Right),
        chance => chance.CtoSide_TwoTopCounter(Side.Left),
        chance => chance.CtoSide_TwoTopCounter(Side.Right),
        chance => chance.SidetoC_TikiTaka(Side.Left),
        chance => chance.SidetoC_TikiTaka(Side.Right),
        chance => chance.sideToSide_OneTwoThree(Side.Left),
        chance => chance.sideToSide_OneTwoThree(Side.Right),
        chance => chance.LtoR_FarSideVolley(Side.Left),
        chance => chance.LtoR_FarSideVolley(Side.Right),
        chance => chance.LtoC_GrounderCross(Side.Left),
        chance => chance.LtoC_GrounderCross(Side.Right),
        chance => chance.LtoC_Volley(Side.Left),
        chance => chance.LtoC_Volley(Side.Right),
        chance => chance.LtoC_Decoy(Side.Left),
        chance => chance.LtoC_Decoy(Side.Right),
    ];

    /// <summary>
    /// Pattern 7 runs CtoC_Through and pattern 13 the corner kick from the left. A value beyond the
    /// table throws an IndexOutOfRangeException. Nothing is returned, so whatever an attack brings
    /// about has to be read from the chance itself.
    /// </summary>
    public static void Play(this FinishPattern chance) => attacks[(int)chance.FinishPatternID](chance);
}
