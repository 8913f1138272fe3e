/*
 * Binds footballers of computer-run clubs to the npc_footballers table; lookups are inherited.
 */
namespace Zel;

public class NpcFootballerDataManager() : ManagerBase<NpcFootballerDataManager, NpcFootballerData>("npc_footballers");
