namespace Zel.Match;

/// <summary>What a pattern and its mirror image have in common.</summary>
public enum AttackKind
{
    Cross,
    EarlyCross,
    ShortPass,
    Counter,
    Through,
    OneTwo,
    PostPlay,
    Dribble,
    MiddleShot,
    CornerKick,
    SidePostPlay,
    CutInShot,
    SideBackAttack,
    TwoTopCounter,
    TikiTaka,
    OneTwoThree,
    FarSideVolley,
    GrounderCross,
    Volley,
    Decoy,
    FreeKick,
    PenaltyKick,
    CrossBackpass,
    CutInDribble,
    ShortRangeFreeKick,
}
