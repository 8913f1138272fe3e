using Zel.Match;
using Zel.Match.Directing;

namespace Zel.Workbench;

/// <summary>Tells a bad scene from a good one by measuring it as it plays. What is dull it can't see: the sheets are for that.</summary>
public static class Judge
{
    /// <summary>
    /// Both wings and both halves, each corner of the goal, and a beginning that is shown again. The boards of either club have places of
    /// their own, so each of these is played with either attacking.
    /// </summary>
    private static readonly Func<Take, Take>[] views =
    [
        take => take,
        take => take with { IsMirrored = true, Is2ndHalf = true, AimsNear = true },
        take => take with { IsShownAgain = true, AimsHigh = true },
        take => take with { IsMirrored = true, Is2ndHalf = true, AimsNear = true, AimsHigh = true },
    ];

    /// <summary>Every ending and variant of a scene in every view. A fault that several of them have is told once.</summary>
    public static List<Finding> Try(Venue venue, string scene) => Try(venue, scene,
    [
        .. from view in views from take in Take.Of(scene) from isOther in new[] { false, true }
           select view(take) with { IsOpponentAttacking = isOther },
    ]);

    public static List<Finding> Try(Venue venue, string scene, params Take[] takes)
    {
        List<List<Finding>> faults = [];
        foreach (var finding in takes.SelectMany(take => Try(venue, scene, take)))
            if (faults.Find(fault => IsSame(fault[0], finding)) is { } known) known.Add(finding);
            else faults.Add([finding]);
        return [.. faults.Select(fault => fault[0] with { Branch = Name([.. fault.Select(f => f.Branch).Distinct()], takes.Length) })
            .OrderBy(finding => finding.Second)];
    }

    public static IEnumerable<Finding> Try(Film film)
    {
        if (film.Count == 0) return [new(film.Scene, "", 0, "scene", "end", "it never fades in")];
        Measures[] all =
        [
            new BallMeasures(film), new FeetMeasures(film), new BodyMeasures(film), new FrameMeasures(film), new CameraMeasures(film),
            new JoyMeasures(film), new TimeMeasures(film),
        ];
        return all.SelectMany(measures => measures.Find());
    }

    /// <summary>Says what it finds in some scenes.</summary>
    /// <returns>whether that is nothing</returns>
    public static bool Report(Venue venue, IEnumerable<string> scenes, Take? only)
    {
        var isGood = true;
        foreach (var scene in scenes)
        {
            var findings = only is null ? Try(venue, scene) : Try(venue, scene, [only]);
            foreach (var finding in findings) Console.WriteLine(finding);
            Console.WriteLine(findings.Count == 0 ? $"passed: {scene}" : $"failed: {scene}: {findings.Count} findings");
            isGood &= findings.Count == 0;
        }
        return isGood;
    }

    private static IEnumerable<Finding> Try(Venue venue, string scene, Take take)
    {
        try
        {
            return Try(FilmCrew.Shoot(venue, scene, take)).Select(finding => finding with { Branch = take.ToString() });
        }
        catch (Exception error) when (error is JourneyFailure or StoryboardException)
        {
            return [new(scene, take.ToString(), 0, "scene", "error", error.Message)];
        }
    }

    private static bool IsSame(Finding a, Finding b) =>
        a.Man == b.Man && a.Measure == b.Measure && MathF.Abs(a.Second - b.Second) < .1f && (a.Measure != "error" || a.Detail == b.Detail);

    private static string Name(string[] branches, int all) =>
        branches.Length == 1 ? branches[0] : branches.Length == all ? "all" : $"{branches[0]} and {branches.Length - 1} more";
}
