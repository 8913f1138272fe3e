namespace Zel;

/// <summary>What a place of a formation does for the footballer who plays there.</summary>
public class PositionBonusData : AbilityRatesData
{
    public int id;

    /// <summary>The kind of place, which formations name.</summary>
    public int position_id;
    public string description = "";
}
