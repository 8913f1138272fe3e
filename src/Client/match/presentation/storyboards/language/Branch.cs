namespace Zel.Match.Directing;

public enum Ending { Goal, Saved, Stopped, Foul }

/// <summary>What a chance can be besides its ending.</summary>
[Flags]
public enum Variant
{
    None = 0, Direct = 1, Intercepted = 2, CutIn = 4, Second = 8,

    /// <summary>An unwritten corner of the goal is the near one, not the far one.</summary>
    Near = 16,

    /// <summary>The same for its upper half.</summary>
    High = 32,

    /// <summary>The match has shown this scene before, so it begins from another place.</summary>
    Again = 64,

    /// <summary>What every scene can be, written or not.</summary>
    Common = Near | High | Again,
}

/// <summary>One way through a storyboard.</summary>
public readonly record struct Branch(Ending Ending, Variant Variants = Variant.None)
{
    public override string ToString() => (Variants == Variant.None ? $"{Ending}" : $"{Ending}, {Variants}").ToLowerInvariant();
}

/// <summary>For which branches a line is written: any of its endings, if it names some, with these variants and without those.</summary>
internal sealed record Condition(Ending[] Endings, Variant With, Variant Without)
{
    public static Condition Always { get; } = new([], Variant.None, Variant.None);

    public bool Holds(Branch branch) =>
        (Endings.Length == 0 || Endings.Contains(branch.Ending)) && (branch.Variants & (With | Without)) == With;
}
