/*
 * Checks a film's length against the range for its scene, then cuts the film into stretches of
 * unchanged commentary and checks each for a missing text, too short a stand and words that
 * outlast the shot. What it finds goes to Note, at the stretch's first frame or, for the length,
 * at the film's end.
 */
namespace Zel.Workbench;

/// <summary>The scene ends in its time, and every line stands long enough to be read.</summary>
internal sealed class TimeMeasures(Film film) : Measures(film)
{
    private const float ShortestLine = .7f, LastLine = 1.5f, OldAtShot = 1, LongestAfterShot = 1;

    // A scene's length may be counted with its fades or without.
    private const float Fade = .35f;

    /// <summary>By the beginning of a scene's name; the first that fits holds.</summary>
    private static readonly (string Scene, float Least, float Most)[] lengths =
    [
        ("Foul", 4, 5), ("L_FreeKick", 5, 8), ("ShortRange_FreeKick", 5, 8), ("PenaltyKick", 5, 8), ("R_CornerKick", 5, 8),
        ("Goal", 5, 5), ("Result_", 6, 7), ("LeaguePromotion", 12, 12), ("", 6, 12),
    ];

    protected override void Measure()
    {
        // The empty name at the end of the table fits every scene, so something is always found.
        // "Foul" may last from 3.65 to 5.35 s, fades included.
        var (_, least, most) = Array.Find(lengths, kind => Film.Scene.StartsWith(kind.Scene, StringComparison.Ordinal));
        var seconds = Film.Count * Film.Step;
        if (!Film.HasEnded) Note(Film.Count, Scene, "end", "it does not end");
        else if (seconds < least - Fade || seconds > most + Fade)
            Note(Film.Count, Scene, "length", $"{seconds:0.0} s, should be {least} to {most}");
        // The frames at which a line begins, closed by the frame count, so that neighbours make a
        // stretch from its first frame up to, but without, the next one's.
        int[] changes = [.. Enumerable.Range(0, Film.Count).Where(f => f == 0 || Film[f].Line != Film[f - 1].Line), Film.Count];
        foreach (var (from, until) in changes.Zip(changes.Skip(1)))
        {
            var (line, wanted) = (Film[from].Line, until == Film.Count ? LastLine : ShortestLine);
            if (line.StartsWith("C_", StringComparison.Ordinal)) Note(from, Scene, "key", $"{line} has no text");
            // Two frames short is still let pass.
            if (line.Trim().Length > 0 && until - from < Film.Frames(wanted) - 2)
                Note(from, Scene, "words", $"\"{line}\" stands {(until - from) * Film.Step:0.00} s, at least {wanted}");
            // With a shot at 3 s, a line from 1.5 to 4.5 s is noted, but one that begins at 2.5 s
            // is not.
            if (line.Trim().Length > 0 && Film.Shot is { Frame: var shot }
                && shot - from > Film.Frames(OldAtShot) && until - shot > Film.Frames(LongestAfterShot))
                Note(from, Scene, "old words", $"\"{line}\" still stands {(until - shot) * Film.Step:0.0} s after the shot");
        }
    }
}
