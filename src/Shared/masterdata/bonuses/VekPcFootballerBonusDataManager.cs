namespace Zel;

public class VekPcFootballerBonusDataManager()
    : ManagerBase<VekPcFootballerBonusDataManager, VekPcFootballerBonusData>("vek_pc_footballer_bonuses")
{
    /// <summary>The footballer's first bonus, or null.</summary>
    public static VekPcFootballerBonusData? GetData(int footballer_id) =>
        AllData.FirstOrDefault(bonus => bonus.footballer_id == footballer_id);

    /// <summary>The footballer's bonus of a kind, or null; bonuses of cups stand elsewhere.</summary>
    public static VekPcFootballerBonusData? GetDataWithType(int footballer_id, BONUS_TYPE type) =>
        AllData.FirstOrDefault(bonus => bonus.footballer_id == footballer_id && bonus.IsOfType(type));

    public static int getPickUpWithFootballerID(OwnedFootballerType type, int footballer_id) =>
        type == OwnedFootballerType.Barcode ? 0 : GetData(footballer_id)?.is_pickup ?? 0;
}
