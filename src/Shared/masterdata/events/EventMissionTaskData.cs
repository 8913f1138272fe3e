namespace Zel;

public class EventMissionTaskData : DataBasis
{
    public int id;
    public string task_name = "";
    public int e_mission_id;

    /// <summary>Day of the event from which the task opens.</summary>
    public int unlock_day;
    public int type;
    public int para1, para2, para3;
}
