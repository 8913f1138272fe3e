using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Reads the screen as a proof-reader would, and tells of each fault once.</summary>
public sealed class Inspector
{
    private readonly HashSet<(string, string)> told = [];
    private readonly WordFaults words = new();
    private readonly List<Fault> missed = [];

    /// <summary>The player wrote this himself: whatever it looks like, the game has to show it as it is.</summary>
    public void NoteTyped(string text) => words.Typed.Add(text);

    /// <summary>Somebody asked in vain for a picture, and so shows nothing in its place.</summary>
    public void NoteMissed(string picture) => missed.Add(new($"the picture {picture}", "is missing"));

    /// <summary>Looks at a screen that is known to stand still.</summary>
    public List<Fault> Inspect(World world) => Inspect(new Sight(world, new(world)));

    internal List<Fault> Inspect(Sight sight)
    {
        var faults = words.Find(sight).Concat(PlaceFaults.Find(sight)).Concat(PictureFaults.Find(sight)).Concat([.. missed]);
        missed.Clear();
        // What is being dragged covers other things on its way.
        if (sight.IsStill && !sight.World.Input.IsHeld) faults = faults.Concat(ControlFaults.Find(sight.World));
        // Rows of one list, and a clock at every second, have one fault between them.
        return [.. faults.Where(fault => told.Add((fault.Where.Split('"')[0], fault.Reason.Split('"')[0])))];
    }
}
