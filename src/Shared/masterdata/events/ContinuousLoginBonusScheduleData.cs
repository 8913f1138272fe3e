namespace Zel;

public class ContinuousLoginBonusScheduleData : ScheduledData
{
    public int id;

    /// <summary>The schedule that follows.</summary>
    public int next_id;
}
