/*
 * Lists the item rewards of a training. Get hides the inherited method of that name: it takes a
 * training id, not a row id, and skips rows without an item.
 */
namespace Zel;

public class TacticalTrainingRewardDataManager()
    : ManagerBase<TacticalTrainingRewardDataManager, TacticalTrainingRewardData>("tactical_training_reward")
{
    /// <summary>All rewards of a training.</summary>
    public static new TacticalTrainingRewardData[] Get(int tactical_training_id) =>
        [.. AllData.Where(reward => reward.tactical_training_id == tactical_training_id && reward.item_id != 0)];
}
