/*
 * Finds an eleven by id; on null, GachaDataManager.LineupOf uses the draw's own list.
 */
namespace Zel;

public class GachaElevensDataManager() : ManagerBase<GachaElevensDataManager, GachaElevensData>("gacha_elevens")
{
    public static GachaElevensData? GetGachaElevensData(int id) => AllData.FirstOrDefault(row => row.id == id);
}
