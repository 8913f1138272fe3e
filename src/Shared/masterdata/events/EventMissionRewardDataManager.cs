/*
 * Binds reward rows to the master_event_mission_reward table; lookups are inherited.
 */
namespace Zel;

public class EventMissionRewardDataManager()
    : ManagerBase<EventMissionRewardDataManager, EventMissionRewardData>("master_event_mission_reward");
