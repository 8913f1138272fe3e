/*
 * Holds a mission's name and audience on top of its inherited period.
 */
namespace Zel;

public class EventMissionData : ScheduledData
{
    public int id;
    public string mission_name = "";
    public EventMissionDataManager.TYPE type;
}
