/*
 * Lists the practice opponents of a training and draws one of them by weight.
 */
namespace Zel;

public class TrainingNpcMatchDataManager() : ManagerBase<TrainingNpcMatchDataManager, TrainingNpcMatchData>("training_npc_matches")
{
    public static TrainingNpcMatchData[] MakeList(int training) => [.. AllData.Where(match => match.tactical_training_id == training)];

    /// <summary>
    /// A caller's own seeded Random makes the draw repeatable; otherwise the shared generator is
    /// used.
    /// </summary>
    public static TrainingNpcMatchData? GetRandom(int training, Random? random = null) =>
        MakeList(training).Draw(match => match.possibility, random ?? Random.Shared);
}
