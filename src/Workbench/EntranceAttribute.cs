namespace Zel.Workbench;

/// <summary>
/// Marks a static method that takes a <see cref="GameClient"/> at the title and leads it to a level. Only a level that needs more than
/// a signed-in club wants one: an opponent, a chosen footballer, a match that was played.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class EntranceAttribute(string level) : Attribute
{
    public string Level => level;

    /// <summary>It begins on a device that has no club yet.</summary>
    public bool IsNewcomer { get; init; }
}
