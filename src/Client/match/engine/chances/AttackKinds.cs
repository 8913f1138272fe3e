/*
 * Reduces each attack pattern to its kind, so that rules such as the short pass's extra duel need
 * not tell left from right. GetKind reads a table by the pattern's number, which ties the table's
 * order to that of the Formation.FinishPattern enum.
 */
namespace Zel.Match;

public static class AttackKinds
{
    /// <summary>By <see cref="Formation.FinishPattern"/>.</summary>
    private static readonly AttackKind[] kinds =
    [
        AttackKind.Cross, AttackKind.Cross,
        AttackKind.EarlyCross, AttackKind.EarlyCross,
        AttackKind.ShortPass, AttackKind.ShortPass,
        AttackKind.Counter,
        AttackKind.Through,
        AttackKind.OneTwo, AttackKind.OneTwo,
        AttackKind.PostPlay,
        AttackKind.Dribble,
        AttackKind.MiddleShot,
        AttackKind.CornerKick, AttackKind.CornerKick,
        AttackKind.SidePostPlay, AttackKind.SidePostPlay,
        AttackKind.CutInShot, AttackKind.CutInShot,
        AttackKind.SideBackAttack, AttackKind.SideBackAttack,
        AttackKind.TwoTopCounter, AttackKind.TwoTopCounter,
        AttackKind.TikiTaka, AttackKind.TikiTaka,
        AttackKind.OneTwoThree, AttackKind.OneTwoThree,
        AttackKind.FarSideVolley, AttackKind.FarSideVolley,
        AttackKind.GrounderCross, AttackKind.GrounderCross,
        AttackKind.Volley, AttackKind.Volley,
        AttackKind.Decoy, AttackKind.Decoy,
        AttackKind.FreeKick,
        AttackKind.PenaltyKick,
        AttackKind.CrossBackpass, AttackKind.CrossBackpass,
        AttackKind.CutInDribble, AttackKind.CutInDribble,
        AttackKind.ShortRangeFreeKick,
    ];

    /// <summary>
    /// Mirrored patterns fill neighbouring slots: LtoL_ShortPass is 4 and RtoR_ShortPass is 5, and
    /// both give ShortPass. A pattern inserted in the enum needs its entry at the same position, or
    /// later ones get the wrong kind.
    /// </summary>
    public static AttackKind GetKind(this Formation.FinishPattern pattern) => kinds[(int)pattern];
}
