/*
 * Binds login bonus periods to the continuous_login_bonus_schedules table; lookups are inherited.
 */
namespace Zel;

public class ContinuousLoginBonusScheduleDataManager()
    : ManagerBase<ContinuousLoginBonusScheduleDataManager, ContinuousLoginBonusScheduleData>("continuous_login_bonus_schedules");
