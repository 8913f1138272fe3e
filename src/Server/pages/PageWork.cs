namespace Zel.Server;

/// <summary>A page that is being filled in.</summary>
internal sealed class PageWork(Sql sql, Moment moment) : Work(sql, moment)
{
    public required InstallationSettings Installation { get; init; }
}
