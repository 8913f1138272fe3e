/*
 * Binds the pattern rankings that FormationData.AfterSetup reads, so they must be loaded before
 * the formations.
 */
namespace Zel;

public class FinishPriorityDataManager() : ManagerBase<FinishPriorityDataManager, FinishPriorityData>("finish_priority");
