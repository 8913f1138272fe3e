namespace Zel;

/// <summary>The two draws that an eleven comes from.</summary>
public class GachaElevensData : DataBasis
{
    public int id;
    public int gacha_group_id_high, gacha_group_id_low;
}
