namespace Zel;

/// <summary>Why a footballer gets a bonus.</summary>
public enum BONUS_TYPE
{
    MONTH = 0,
    MONTH_S = 1,
    EVENT = 2,
    CUP = 3,
    OFF = 4,
    PICK_UP = 5,
}
