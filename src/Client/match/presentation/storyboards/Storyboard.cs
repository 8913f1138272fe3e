using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>A scene as it is written, with all its endings and variants. content/scenes/README.md explains the language.</summary>
public sealed class Storyboard
{
    private readonly List<Line> lines;
    private readonly Ending[] endings;
    private readonly Variant variants;

    /// <exception cref="StoryboardException">a word is wrong, a branch has no end, or the scene's script lacks what it needs</exception>
    public Storyboard(string scene, string text)
    {
        (Scene, lines) = (scene, StoryboardReader.Read(scene, text));
        endings = [.. lines.SelectMany(line => line.Condition.Endings).Distinct().Order().DefaultIfEmpty()];
        variants = lines.Aggregate(Variant.None, (all, line) => all | line.Condition.With | line.Condition.Without);
        var all = from ending in endings from some in Enumerable.Range(0, (int)variants + 1) select Fit(new(ending, (Variant)some));
        Branches = [.. all.Distinct()];
        foreach (var branch in Branches) CheckEnd(branch);
        if (SceneScripts.Names.Contains(scene)) CheckScript();
    }

    public string Scene { get; }

    public IReadOnlyList<Branch> Branches { get; }

    /// <summary>Everybody's marker, where he is first written to start.</summary>
    public IEnumerable<(Role Man, Vector2 Place)> Marks()
    {
        var starts = Sentences.OfType<Sentence.Start>().DistinctBy(start => start.Man).ToList();
        return starts.Select(start => (start.Man, Planner.MarkOf(start, starts)));
    }

    public bool HasBall => Sentences.Any(sentence => sentence is Sentence.Play);

    private IEnumerable<Sentence> Sentences => lines.SelectMany(line => line.Sentences);

    /// <summary>The branch that shows a chance. An ending that isn't written plays as the stop, or else as the save.</summary>
    public Branch Fit(Branch wanted)
    {
        var ending = new[] { wanted.Ending, Ending.Stopped, Ending.Saved, endings[0] }.First(endings.Contains);
        // Who cuts in and shoots himself always scores.
        return new(ending, wanted.Variants & (variants | Variant.Common) & (ending == Ending.Goal ? ~Variant.None : ~Variant.CutIn));
    }

    /// <summary>Works a branch out anew: that takes a few hundredths of a second, while keeping them all takes many megabytes.</summary>
    /// <exception cref="StoryboardException">a run or a touch can't be made in time</exception>
    public ScenePlan Plan(Branch branch) => Planner.Plan(LinesOf(branch), branch.Variants);

    private List<Line> LinesOf(Branch branch) => lines.FindAll(line => line.Condition.Holds(branch));

    private void CheckEnd(Branch branch)
    {
        var written = LinesOf(branch);
        var end = written.FindIndex(line => line.Sentences.Exists(sentence => sentence is Sentence.End));
        if (end < 0) throw (written.LastOrDefault()?.Passage ?? new(Scene, 1)).Refuse($"the branch \"{branch}\" has no end");
        if (end + 1 < written.Count) throw written[end + 1].Passage.Refuse($"the branch \"{branch}\" has ended already");
    }

    private void CheckScript()
    {
        var script = SceneScripts.Get(Scene);
        foreach (var sentence in Sentences)
        {
            if (sentence is Sentence.Start { Man: var man } && !script.Roles.Contains(man))
                throw sentence.Passage.Refuse($"the scene's script casts nobody as {man.Letter()}");
            if (sentence is Sentence.Say { Slot: var slot } && !script.Slots.Contains(slot))
                throw sentence.Passage.Refuse($"the scene's script has no line {(int)slot}");
        }
    }
}
