namespace Zel;

/// <summary>What a footballer is bound to, as lists mark it.</summary>
public enum FootballerInfoType
{
    PRESENT_OK = 0,
    NORMAL_STAMEN = 1,
    CUP_PLAYER = 2,
    PRESENT_NG = 3,
    TRADE = 4,
    LEGEND_PLAYER = 5,
    REALTIME_PLAYER = 6,
}
