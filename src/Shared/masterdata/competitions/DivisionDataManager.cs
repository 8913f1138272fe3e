/*
 * Ties the DivisionData rows to the table "master_divisions", through ManagerBase.
 */
namespace Zel;

public class DivisionDataManager() : ManagerBase<DivisionDataManager, DivisionData>("master_divisions");
