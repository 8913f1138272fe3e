namespace Zel.Match.Directing;

/// <summary>Finds the moments for the cuts: near where they are written, never on a touch, and with time to see each view.</summary>
internal static class Cutting
{
    private const float Shortest = 1.6f, ClearOfTouch = .36f, BeforeFinish = .38f, Leeway = 2;

    public static void Film(ScenePlan plan, List<Beat> beats)
    {
        var views = beats.SelectMany(beat => beat.Sentences.OfType<Sentence.View>(), (beat, view) => (Time: beat.TimeOf(view), View: view))
            .OrderBy(each => each.Time).ToList();
        if (views.Count == 0) throw beats[0].Lead.Passage.Refuse("the scene has no camera");
        var cuts = new float[views.Count + 1];
        cuts[^1] = plan.End;
        for (var i = views.Count - 1; i > 0; i--)
        {
            var (wanted, view) = views[i];
            var latest = MathF.Min(cuts[i + 1] - Shortest, view.Kind == ViewKind.Finish ? plan.Finish - BeforeFinish : plan.End);
            if (latest < i * Shortest) throw view.Passage.Refuse("there is no time for so many views");
            wanted = Math.Clamp(wanted, i * Shortest, latest);
            var (first, last) = (Ticks.After(MathF.Max(wanted - Leeway, i * Shortest)), Ticks.Before(MathF.Min(wanted + Leeway, latest)));
            cuts[i] = Enumerable.Range(first, Math.Max(1, last - first + 1)).Select(tick => tick * Ticks.Step)
                .MinBy(time => MathF.Abs(time - wanted) + plan.Touches.Sum(touch => Harm(touch, time)));
        }
        // Each way takes dozens of tries, and none needs another: they are looked for side by side, as the match waits for them.
        var ways = new CameraWay[views.Count, 2];
        Parallel.For(0, ways.Length, number =>
        {
            var (i, side) = Math.DivRem(number, 2);
            var (view, until) = (views[i].View, i + 1 < views.Count ? cuts[i + 1] : plan.End + ScenePlan.Tail);
            var seen = side == 0 ? view : view.ToTheLeft ?? view;
            ways[i, side] = new Filming(new(plan, seen, cuts[i], until)).From(side == 0 ? 1 : -1);
        });
        for (var i = 0; i < views.Count; i++) plan.Shots.Add(new(cuts[i], ways[i, 0], ways[i, 1]));
    }

    /// <summary>A dribbler's touches follow each other too closely to keep clear of them all: the middle between two has to do.</summary>
    private static float Harm(Touch touch, float cut) =>
        MathF.Max(0, ClearOfTouch - MathF.Abs(touch.Time - cut)) * (touch.Kind == TouchKind.Dribble ? 12 : 60);
}
