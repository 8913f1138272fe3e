namespace Zel;

/// <summary>A web page about a cup for a while.</summary>
public abstract class CupPageData : ScheduledData
{
    public int id;
    public string description = "";
    public string url = "";

    /// <summary>The address for builds that are no release.</summary>
    public string sta_url = "";
}
