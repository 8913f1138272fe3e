namespace Zel.Server;

/// <summary>A deed as it waits in the <see cref="Agenda"/>.</summary>
internal sealed class Appointment
{
    public long id;
    public string kind = "";

    /// <summary>The deed's values as JSON.</summary>
    public string about = "";
    public long due_at;
}
