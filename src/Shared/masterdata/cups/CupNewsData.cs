namespace Zel;

/// <summary>News about a cup, whose number is the row's id.</summary>
public class CupNewsData : ScheduledData
{
    public int id;
    public string time = "";
    public string text = "";
    public string url = "";

    /// <summary>The address for builds that are no release.</summary>
    public string sta_url = "";

    public override void AfterSetup() => ServerTime.Require(time, start_at, end_at);
}
