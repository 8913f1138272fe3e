namespace Zel.Workbench;

/// <summary>
/// Marks a static method that takes a <see cref="GameClient"/> and plays a stretch of the game; its name is the journey's. It begins at
/// the title, with a server and a seasoned club of its own.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class JourneyAttribute : Attribute
{
    /// <summary>When it begins, as <see cref="ClockShift.Read"/> understands it.</summary>
    public string At { get; init; } = ClockShift.Usual;

    /// <summary>It is played on a device that has no club yet.</summary>
    public bool IsNewcomer { get; init; }

    /// <summary>It is about what happens, on screens that other journeys show: the tour plays it in the narrow window only.</summary>
    public bool IsPlayedOnce { get; init; }
}
