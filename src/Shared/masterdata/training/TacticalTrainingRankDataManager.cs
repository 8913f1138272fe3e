/*
 * Holds the training ranks and links each one back to its predecessor.
 */
namespace Zel;

public class TacticalTrainingRankDataManager()
    : ManagerBase<TacticalTrainingRankDataManager, TacticalTrainingRankData>("tactical_training_ranks")
{
    /// <summary>
    /// Turns next_id around: if rank 1 has next_id 2, rank 2 gets unlockCriteria 1.
    /// </summary>
    public override void AfterSetup()
    {
        foreach (var rank in AllData) rank.unlockCriteria = AllData.FirstOrDefault(other => other.next_id == rank.id)?.id ?? 0;
    }
}
