namespace Zel.ContentBuilder;

/// <summary>A clip as its text tells it: what is new at which time.</summary>
/// <param name="IsHalf">the second half mirrors the first, which alone is written</param>
/// <param name="IsMirrored">left and right are to be exchanged</param>
internal sealed record WrittenClip(string Name, float Seconds, bool Loops, bool IsHalf, bool IsMirrored, float Speed)
{
    public List<WrittenLine> Lines { get; init; } = [];
    public List<WrittenContact> Contacts { get; init; } = [];

    /// <summary>
    /// All lines in order: with the mirrored half, and for a loop with the rounds before and after, which make the seam smooth.
    /// </summary>
    public List<WrittenLine> Unroll()
    {
        var lines = Lines;
        if (IsHalf) lines = [.. lines, .. lines.Select(line => new WrittenLine(line.Time + Seconds / 2, line.Fields.Mirror()))];
        if (IsMirrored) lines = lines.ConvertAll(line => line with { Fields = line.Fields.Mirror() });
        if (Loops)
            return [.. new[] { -1, 0, 1 }.SelectMany(round => lines.Select(line => line with { Time = line.Time + round * Seconds }))];
        var first = new Fields(lines[0].Fields);
        first.TryAdd("at", [0, 0, 0]);                                  // he begins where he stands
        return [lines[0] with { Fields = first }, .. lines.Skip(1)];
    }
}

internal sealed record WrittenLine(float Time, Fields Fields);

/// <summary>When he meets the ball with a part of his body, or from when on he holds something.</summary>
internal sealed record WrittenContact(float Time, string With, bool Holds)
{
    public WrittenContact Mirror() => With[^1] switch
    {
        'L' => this with { With = With[..^1] + 'R' },
        'R' => this with { With = With[..^1] + 'L' },
        _ => this
    };
}
