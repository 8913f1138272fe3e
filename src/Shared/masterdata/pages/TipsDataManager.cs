/*
 * Binds the tips to their table; filtering by no_apple is left to callers.
 */
namespace Zel;

public class TipsDataManager() : ManagerBase<TipsDataManager, TipsData>("tips");
