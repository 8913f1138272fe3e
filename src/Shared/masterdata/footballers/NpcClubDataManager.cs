/*
 * Binds computer-run clubs to the npc_clubs table; lookups are inherited.
 */
namespace Zel;

public class NpcClubDataManager() : ManagerBase<NpcClubDataManager, NpcClubData>("npc_clubs");
