namespace Zel.Match;

public static partial class Formation
{
    /// <summary>
    /// The ways to attack, named by the sides they lead from and to. Those up to <see cref="RtoC_Decoy"/> are drawn; the others
    /// come out of an attack.
    /// </summary>
    public enum FinishPattern
    {
        LtoC_Cross,
        RtoC_Cross,
        LtoC_EarlyCross,
        RtoC_EarlyCross,
        LtoL_ShortPass,
        RtoR_ShortPass,
        CtoC_Counter,
        CtoC_Through,
        CtoL_OneTwo,
        CtoR_OneTwo,
        CtoC_PostPlay,
        CtoC_Dribble,
        MiddleShot,
        L_CornerKick,
        R_CornerKick,
        CtoL_PostPlay,
        CtoR_PostPlay,
        LtoC_CutInShot,
        RtoC_CutInShot,
        LtoL_SideBackAttack,
        RtoR_SideBackAttack,
        CtoL_TwoTopCounter,
        CtoR_TwoTopCounter,
        LtoC_TikiTaka,
        RtoC_TikiTaka,
        LtoL_OneTwoThree,
        RtoR_OneTwoThree,
        LtoR_FarSideVolley,
        RtoL_FarSideVolley,
        LtoC_GrounderCross,
        RtoC_GrounderCross,
        LtoC_Volley,
        RtoC_Volley,
        LtoC_Decoy,
        RtoC_Decoy,
        L_FreeKick,

        /// <summary>Only for who asks for the scene: a penalty keeps the pattern in which it was earned.</summary>
        PenaltyKick,
        LtoC_Cross_backpass,
        RtoC_Cross_backpass,
        LtoC_CutInDribble,
        RtoC_CutInDribble,
        ShortRangeFK,
    }
}
