namespace Zel;

/// <summary>A footballer's bonus; the block of its id tells the kind.</summary>
public class VekPcFootballerBonusData : AbilityRatesData
{
    public int id;
    public int footballer_id;
    public int is_pickup;

    public bool IsOfType(BONUS_TYPE type) => type switch
    {
        BONUS_TYPE.CUP => false,
        BONUS_TYPE.MONTH_S => id / 10000 == 2,
        BONUS_TYPE.MONTH => id / 10000 == 3,
        BONUS_TYPE.EVENT => id / 10000 == 4,
        BONUS_TYPE.PICK_UP => is_pickup == 1,
        _ => true,
    };
}
