/*
 * Lists areas of the current region, or of a given block whatever its region.
 */
namespace Zel;

public class AreaDataManager() : ManagerBase<AreaDataManager, AreaData>("areas")
{
    public static AreaData[] MakeList() => [.. AllData.Where(area => area.region_id == GameTotalDataManager.Region)];

    public static AreaData[] MakeList(int block) => [.. AllData.Where(area => area.block_id == block)];
}
