/*
 * Finds event missions by id, or those to show now by audience and period.
 */
namespace Zel;

public class EventMissionDataManager() : ManagerBase<EventMissionDataManager, EventMissionData>("master_event_mission")
{
    /// <summary>Whom a mission is for.</summary>
    public enum TYPE
    {
        FOR_NONE = 0,
        FOR_NEW = 1,

        /// <summary>Only established clubs see it.</summary>
        FOR_OLD = 2,
        /// <summary>
        /// Passes the audience test for new and established clubs alike.
        /// </summary>
        FOR_BOTH = 3,
    }

    /// <summary>The missions to show now.</summary>
    public static EventMissionData[] GetActiveMission()
    {
        // Read once, so that each row is tested against the same moment; without a signed-in club
        // isEstablished is false.
        var (now, isEstablished) = (ClientState.Current.Now, ClientState.Current.User is { IsEstablished: true });
        return [.. AllData.Where(mission =>
            mission.type != TYPE.FOR_NONE && (mission.type != TYPE.FOR_OLD || isEstablished) && mission.isOpening(now))];
    }

    public static EventMissionData? GetMission(int m_id) => AllData.FirstOrDefault(mission => mission.id == m_id);
}
