namespace Zel.Match.Directing;

/// <summary>A storyboard that can't be played, with the file and the line that are to blame.</summary>
public sealed class StoryboardException(Passage passage, string reason) : Exception($"{passage.Scene}.scene:{passage.Line}: {reason}");

/// <summary>Where something is written.</summary>
public readonly record struct Passage(string Scene, int Line)
{
    public StoryboardException Refuse(string reason) => new(this, reason);
}
