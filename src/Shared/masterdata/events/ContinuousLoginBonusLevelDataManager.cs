/*
 * Binds stamp card rows to the continuous_login_bonus_levels table; lookups are inherited.
 */
namespace Zel;

public class ContinuousLoginBonusLevelDataManager()
    : ManagerBase<ContinuousLoginBonusLevelDataManager, ContinuousLoginBonusLevelData>("continuous_login_bonus_levels");
