/*
 * Binds the beginners' missions to the tutorial2 table; lookups are inherited.
 */
namespace Zel;

public class Tutorial2DataManager() : ManagerBase<Tutorial2DataManager, Tutorial2Data>("tutorial2");
