namespace Zel.Server;

/// <summary>
/// Marks a static method that takes a <see cref="Work"/> and a <see cref="Club"/> and adds to the <see cref="SeasonedClub"/> what
/// some screen shows. The club has its squad by then, the computer-run clubs are there, and the club is saved afterwards.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SeasoningAttribute : Attribute
{
    /// <summary>Higher ones come later, for what builds on the others.</summary>
    public int Order { get; init; }
}
