namespace Zel.Server;

/// <summary>A page that is being filled in.</summary>
internal sealed class PageWork(Sql sql, Moment moment) : Work(sql, moment)
{
    public required InstallationSettings Installation { get; init; }

    /// <summary>The public code of the club that says it is reading. It proves nothing: use it only for what anybody may see.</summary>
    public required string Reader { get; init; }

    /// <summary>How far the reader's clock is ahead of the server's.</summary>
    public required TimeSpan TimeDifference { get; init; }

    public DateTime ReaderNow => Now + TimeDifference;

    /// <summary>A date and time of the tables by the reader's clock.</summary>
    public DateTime ToReader(string moment) => ServerTime.ToDevice(moment) + TimeDifference;
}
