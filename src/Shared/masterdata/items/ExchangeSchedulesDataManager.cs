/*
 * Holds the rows of master_exchange_schedules, with the lookups of ManagerBase alone.
 */
namespace Zel;

public class ExchangeSchedulesDataManager()
    : ManagerBase<ExchangeSchedulesDataManager, ExchangeSchedulesData>("master_exchange_schedules");
