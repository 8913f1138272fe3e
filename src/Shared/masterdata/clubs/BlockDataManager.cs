/*
 * Lists the blocks of the current region, filtered anew on each call.
 */
namespace Zel;

public class BlockDataManager() : ManagerBase<BlockDataManager, BlockData>("blocks")
{
    public static BlockData[] MakeList() => [.. AllData.Where(block => block.region_id == GameTotalDataManager.Region)];
}
