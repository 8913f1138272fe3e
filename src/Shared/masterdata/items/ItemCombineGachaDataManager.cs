/*
 * Holds the possible results of group recipes; ItemCombineData.GetGroup picks them by group_id.
 */
namespace Zel;

public class ItemCombineGachaDataManager() : ManagerBase<ItemCombineGachaDataManager, ItemCombineGachaData>("item_combine_gacha")
{
    public enum TARGET_TYPE
    {
        FOR_NONE = 0,
        ITEM = 1,
        PC_FOOTBALLER = 2,
    }
}
