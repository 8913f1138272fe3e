namespace Zel;

public class PositionBonusDataManager()
    : ManagerBase<PositionBonusDataManager, PositionBonusData>("position_bonus", nameof(PositionBonusData.position_id))
{
    /// <summary>The bonus of a kind of place, or null.</summary>
    public static PositionBonusData? GetConstantData(int position_id) => Find(position_id);
}
