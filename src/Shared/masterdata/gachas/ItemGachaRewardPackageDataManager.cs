/*
 * Lists the items inside a package by the id of its reward row, empty when none point to it.
 */
namespace Zel;

public class ItemGachaRewardPackageDataManager()
    : ManagerBase<ItemGachaRewardPackageDataManager, ItemGachaRewardPackageData>("item_gacha_reward_package")
{
    public static ItemGachaRewardPackageData[] GetRewardItemList(int gachaRewardId) =>
        [.. AllData.Where(item => item.item_gacha_reward_id == gachaRewardId)];
}
