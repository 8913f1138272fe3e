/*
 * Returns the tasks of one mission whatever their unlock_day; empty when it has none.
 */
namespace Zel;

public class EventMissionTaskDataManager() : ManagerBase<EventMissionTaskDataManager, EventMissionTaskData>("master_event_mission_task")
{
    public static EventMissionTaskData[] getAllTasksByMissionId(int mission_id) =>
        [.. AllData.Where(task => task.e_mission_id == mission_id)];
}
