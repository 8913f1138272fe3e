namespace Zel;

/// <summary>A row with a period in server time.</summary>
public abstract class ScheduledData : DataBasis, IScheduled
{
    public string start_at = "";
    public string end_at = "";

    public bool isOpening(DateTime date) => ServerTime.IsWithin(start_at, end_at, date);

    /// <summary>Negative while the row runs.</summary>
    public TimeSpan GetTimeSpanFromEnd(DateTime date) => ServerTime.Between(ServerTime.ToDevice(end_at), date);

    public override void AfterSetup() => ServerTime.Require(start_at, end_at);
}
