using Zel.Engine;
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>One way to play a scene without a match: its ending, variant, wing and camera side.</summary>
public sealed record Take
{
    private static readonly (string Word, Func<Take, Take> Choose)[] words =
    [
        ("goal", take => take with { Ending = Result.Goaled }),
        ("saved", take => take with { Ending = Result.ShotSaved }),
        ("stopped", take => take with { Ending = Result.ShotFailed }),
        ("fouled", take => take with { Ending = Result.Fauled }),
        ("direct", take => take with { Shot = ShotType.DirectShot }),
        ("cutin", take => take with { IsCutInShot = true }),
        ("intercepted", take => take with { IsIntercepted = true }),
        ("kicker2", take => take with { IsSecondKicker = true }),
        ("title", take => take with { IsVictory = true }),
        ("near", take => take with { AimsNear = true }),
        ("high", take => take with { AimsHigh = true }),
        ("again", take => take with { IsShownAgain = true }),
        ("mirrored", take => take with { IsMirrored = true }),
        ("second", take => take with { Is2ndHalf = true }),
        ("opponent", take => take with { IsOpponentAttacking = true }),
    ];

    /// <summary>What <see cref="Read"/> understands besides the names of skills.</summary>
    public static IEnumerable<string> Words => words.Select(choice => choice.Word);

    public Result Ending { get; init; } = Result.Goaled;
    public ShotType Shot { get; init; }

    /// <summary>The last passer goes on and scores himself.</summary>
    public bool IsCutInShot { get; init; }
    public bool IsIntercepted { get; init; }

    /// <summary>The other man at the ball takes the free kick.</summary>
    public bool IsSecondKicker { get; init; }

    /// <summary>The trophy is for a title, not for a promotion.</summary>
    public bool IsVictory { get; init; }

    /// <summary>The corner for which the shot goes, where the storyboard leaves that open.</summary>
    public bool AimsNear { get; init; }
    public bool AimsHigh { get; init; }

    /// <summary>It begins as if the match had shown this scene before.</summary>
    public bool IsShownAgain { get; init; }
    public bool IsMirrored { get; init; }
    public bool Is2ndHalf { get; init; }
    public bool IsOpponentAttacking { get; init; }

    /// <summary>Everybody uses it.</summary>
    public Player.SkillID Skill { get; init; }

    /// <summary>Every ending and variant that matches bring about in a scene.</summary>
    public static IEnumerable<Take> Of(string scene)
    {
        var script = SceneScripts.Get(scene);
        var variants = script.Variants.Select(variant => Read(variant)!).Prepend(new());
        // A cut-in shot is only noted when it went in.
        return from variant in variants
               from ending in script.Endings
               where !variant.IsCutInShot || ending == Result.Goaled
               select variant with { Ending = ending };
    }

    /// <summary>Reads "saved,direct,mirrored"; null when a word is unknown.</summary>
    public static Take? Read(string text)
    {
        var take = new Take();
        foreach (var word in text.Split(',', StringSplitOptions.TrimEntries))
        {
            if (Array.Find(words, choice => choice.Word == word).Choose is { } choose) take = choose(take);
            else if (Enum.TryParse<Player.SkillID>(word, ignoreCase: true, out var skill)) take = take with { Skill = skill };
            else return null;
        }
        return take;
    }

    /// <summary>Lets every scene of a world that runs alone be played this way.</summary>
    public void Choose(World world)
    {
        world.Find<Choice>()?.Object.DestroyNow();
        world.Add(new SceneObject(nameof(Take)) { KeepAcrossLevels = true, Components = { new Choice(this) } });
    }

    public void Open(World world, string scene)
    {
        Choose(world);
        world.LoadLevel(scene);
    }

    public override string ToString()
    {
        var chosen = words.Where(choice => choice.Choose(this) == this).Select(choice => choice.Word);
        return string.Join(',', Skill == Player.SkillID.NULL ? chosen : chosen.Append(Skill.ToString()));
    }

    /// <summary>What was chosen. An ending that the scene lacks plays as its stop, or as its save where it has none.</summary>
    internal static Take For(World world, SceneScript script)
    {
        var take = OP_SceneViewer.SCENE_VIEWER_START ? OP_SceneViewer.ToTake() : world.Find<Choice>()?.Take ?? new();
        Result[] wishes = [take.Ending, Result.ShotFailed, Result.ShotSaved, Result.Goaled];
        return take with { Ending = wishes.First(script.Endings.Contains) };
    }

    private sealed class Choice(Take take) : Component
    {
        public Take Take => take;
    }
}
