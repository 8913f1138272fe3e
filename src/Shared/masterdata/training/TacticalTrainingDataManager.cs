namespace Zel;

public class TacticalTrainingDataManager() : ManagerBase<TacticalTrainingDataManager, TacticalTrainingData>("tactical_trainings")
{
    /// <summary>The trainings of a rank, or of all with 0, in order of display.</summary>
    public static TacticalTrainingData[] MakeList(int rank) =>
        [.. AllData.Where(training => rank == 0 || training.rank_id == rank).OrderBy(training => training.seq)];
}
