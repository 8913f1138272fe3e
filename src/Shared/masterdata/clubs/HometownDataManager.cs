/*
 * Lists the towns of one area, an empty array if it has none.
 */
namespace Zel;

public class HometownDataManager() : ManagerBase<HometownDataManager, HometownData>("hometowns")
{
    public static HometownData[] MakeList(int area) => [.. AllData.Where(town => town.area_id == area)];
}
