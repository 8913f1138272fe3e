/*
 * Ties the costs and rewards of friend matches to the table "friendly_match".
 */
namespace Zel;

public class FriendMatchDataManager() : ManagerBase<FriendMatchDataManager, FriendMatchData>("friendly_match");
