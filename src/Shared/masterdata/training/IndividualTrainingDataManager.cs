/*
 * Binds the training minigame's rows, one per footballer level, to their table.
 */
namespace Zel;

public class IndividualTrainingDataManager()
    : ManagerBase<IndividualTrainingDataManager, IndividualTrainingData>("individual_trainings");
