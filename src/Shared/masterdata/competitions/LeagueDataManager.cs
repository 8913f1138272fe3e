/*
 * Ties the LeagueData rows to the "leagues" table, through ManagerBase.
 */
namespace Zel;

public class LeagueDataManager() : ManagerBase<LeagueDataManager, LeagueData>("leagues");
