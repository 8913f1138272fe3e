namespace Zel.Network;

/// <summary>How a club stands in an event mission.</summary>
public class UserEventMissionInfo
{
    public int id;
    public int currentDay;
    public int mission_status;
    public List<UserEventMissionTask> lst_task = [];
}

[JsonSerializable]
public class UserEventMissionTask
{
    public int id;
    public int process_1, process_2, process_3;
    public int status;
}
