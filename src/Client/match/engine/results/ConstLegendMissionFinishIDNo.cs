/*
 * Numbers the ways to score from 1 to 27; LegendMissionAtMatch stores them as plain integers in a
 * mission record.
 */
namespace Zel.Match;

public partial class TheGame
{
    /// <summary>The ways to score that legend missions ask for.</summary>
    public enum ConstLegendMissionFinishIDNo
    {
        /// <summary>
        /// The rest count up from here, so ShortPass is 3. A value put in between would shift those
        /// after it.
        /// </summary>
        Cross_Head = 1,
        EarlyCross_Head,
        ShortPass,
        Counter,
        Through,
        OneTwo,
        C_PostPlay,
        Dribble,
        Middleshoot,
        CornerKick,
        FreeKick,
        PenaltyKick,
        Cross_Kick,
        EarlyCross_Kick,
        Cross_backpass,
        CutInDribble,
        ShortRangeFK,
        LR_PostPlay,
        CutInShot,
        SideBackAttack,
        TwoTopCounter,
        TikiTaka,
        OneTwoThree,
        FarSideVolley,
        GrounderCross,
        Volley,
        Decoy,
    }
}
