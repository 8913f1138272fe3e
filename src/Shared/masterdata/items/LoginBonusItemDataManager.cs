/*
 * Lists the items of one login bonus, leaving out rows whose item_id is 0.
 */
namespace Zel;

public class LoginBonusItemDataManager() : ManagerBase<LoginBonusItemDataManager, LoginBonusItemData>("login_bonuses_items")
{
    public static LoginBonusItemData[] MakeItemList(int _id) => [.. AllData.Where(item => item.login_bonus_id == _id && item.item_id != 0)];
}
