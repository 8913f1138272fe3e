/*
 * Lists the rewards of one slot machine; a machine without rows gives an empty array.
 */
namespace Zel;

public class ItemGachaRewardDataManager() : ManagerBase<ItemGachaRewardDataManager, ItemGachaRewardData>("item_gacha_reward")
{
    public static ItemGachaRewardData[] MakeList(int groupId) => [.. AllData.Where(reward => reward.item_gacha_id == groupId)];
}
