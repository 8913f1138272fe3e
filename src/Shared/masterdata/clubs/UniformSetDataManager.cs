/*
 * Serves the ready-made pairs of kits from the "uniform_sets" table through ManagerBase.
 */
namespace Zel;

public class UniformSetDataManager() : ManagerBase<UniformSetDataManager, UniformSetData>("uniform_sets");
