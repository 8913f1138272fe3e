using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>
/// Finds the camera's way for one view: tries places around the play, from the one it likes best outwards, pans from each as an operator
/// would who knows what is coming, and keeps the one whose picture has the fewest faults.
/// </summary>
internal sealed class Filming
{
    private static readonly Dictionary<ViewKind, (float Height, float[] Distances)> stands = new()
    {
        [ViewKind.Track] = (4.2f, [13.5f, 16, 11.5f]),
        [ViewKind.Wide] = (7.5f, [23, 27, 19]),
        [ViewKind.Finish] = (3.5f, [9.4f, 8.2f, 10.6f]),
        [ViewKind.Close] = (1.5f, [7.5f, 9.5f]),
        [ViewKind.Behind] = (2.6f, [8.5f, 11]),
    };

    private readonly ScenePlan plan;
    private readonly Sentence.View view;
    private readonly Framing framing;
    private readonly float[] times;
    private readonly float until;

    public Filming(ScenePlan plan, Sentence.View view, float from, float until)
    {
        (this.plan, this.view, this.until) = (plan, view, until);
        var first = Ticks.Before(from);
        times = [.. Enumerable.Range(first, Ticks.After(until + Gaits.Overlap) - first + 1).Select(tick => tick * Ticks.Step)];
        framing = new(plan, view, times, MathF.Min(until, plan.End));
    }

    /// <param name="side">1 where the attack runs to the right of the picture, -1 for the other side</param>
    public CameraWay From(int side)
    {
        if (view.Kind == ViewKind.Glide) return Glide();
        var (anchors, (height, distances)) = (Anchors(), stands[view.Kind]);
        var places = Enumerable.Range(0, 60).Select(i => i * 6f)
            .SelectMany(_ => distances.Index(), (heading, each) => (Heading: heading, Distance: each.Item, Dislike: Dislike(heading, side) + each.Index * 1.2f))
            .Where(place => !plan.HasBall || Framing.IsOnSide(place.Heading, side, margin: -15)).OrderBy(place => place.Dislike).Take(70);
        var best = (Faults: float.MaxValue, Eyes: Array.Empty<Vector3>(), Pan: Array.Empty<Vector2>());
        foreach (var (heading, distance, dislike) in places.TakeWhile(place => place.Dislike < best.Faults))
        {
            var eyes = Array.ConvertAll(anchors, anchor => Eye(anchor, Way(heading) * distance, height));
            var pan = framing.Pan(eyes, side);
            var faults = dislike + framing.Faults(eyes, pan, side);
            if (faults < best.Faults) best = (faults, eyes, pan);
        }
        return WayOf(best.Eyes, i => best.Eyes[i] + Framing.Sight(best.Pan[i]) * 10);
    }

    /// <summary>Where the boards keep it from standing far enough back, it comes down, so as not to look at the grass.</summary>
    private static Vector3 Eye(Vector2 anchor, Vector2 sight, float height)
    {
        var place = InsideBoards(anchor - sight);
        return place.Up(MathF.Max(1.3f, height * Vector2.Distance(place, anchor) / sight.Length()));
    }

    /// <summary>Softly, so that a camera that comes to the boards doesn't stop dead.</summary>
    private static Vector2 InsideBoards(Vector2 place)
    {
        return new(Soft(place.X, 56.5f), Soft(place.Y, 36.8f));

        static float Soft(float value, float most) =>
            MathF.Abs(value) < most - 3 ? value : MathF.Sign(value) * (most - 3 + 3 * MathF.Tanh((MathF.Abs(value) - most + 3) / 3));
    }

    private float Dislike(float heading, int side)
    {
        var (liked, aside) = view.Kind switch
        {
            ViewKind.Finish => ((GoalMouth - plan.Ball.At(plan.Finish).Flat()).Heading(), plan.Last!.With == "head" ? 25 : 16),
            ViewKind.Behind => ((plan.Ball.At(until) - plan.Ball.At(times[0])).Flat() is var way && way.Length() > 1 ? way.Heading() : 90, 14),
            ViewKind.Close when !plan.HasBall => ((Man(times[0]) - Man(until)).Heading(), 10),
            ViewKind.Close => (90 - side * 132, 0),
            _ => (90 - side * 64f, 0),
        };
        return MathF.Abs(MathF.Abs(Turn(liked, heading)) - aside) / 7;
    }

    private Vector2 Man(float time) => plan.Parts[view.Man!.Value].Places.At(time);

    /// <summary>What the camera keeps its distance from.</summary>
    private Vector2[] Anchors()
    {
        if (view.Man is not null) return Spline.Smooth([.. times.Select(Man)], .4f);
        if (view.Kind == ViewKind.Finish)
        {
            // It comes along behind the shooter, lets him go after the shot, and gives way to a ball that comes back.
            var (spot, hero) = (plan.Ball.At(plan.Finish).Flat(), plan.Parts[plan.Last!.Role].Places);
            var (atFinish, back) = (hero.At(plan.Finish), MathF.Min(0, plan.Ball.At(plan.End).X - spot.X));
            return Spline.Smooth([.. times.Select(time => time < plan.Finish ? NotBeyondBall(spot + (hero.At(time) - atFinish) * .8f, time)
                : spot + Vector2.UnitX * (time - plan.Finish) * (back < -1 ? back * .45f : .8f))], .35f);
        }
        var ball = Spline.Smooth([.. times.Select(time => plan.Interest(time).Flat())], .7f);
        var middle = ball.Aggregate(Vector2.Add) / ball.Length;
        // A camera on a rail is no match for a pass: it goes part of the way and pans for the rest.
        return Array.ConvertAll(ball, place => Vector2.Lerp(middle, place, view.Kind == ViewKind.Wide ? .65f : .8f));
    }

    private Vector2 NotBeyondBall(Vector2 place, float time) => place with { X = MathF.Min(place.X, plan.Ball.At(time).X + 1) };

    private CameraWay Glide()
    {
        var eyes = Array.ConvertAll(times, time =>
            Vector3.Lerp(view.From, view.To, float.SinPi(Math.Clamp((time - times[0]) / (until - times[0]), 0, 1) / 2)));
        var man = view.Man is null ? null : Anchors();
        return WayOf(eyes, i => man?[i].Up(Framing.Chest) ?? view.On);
    }

    private CameraWay WayOf(Vector3[] eyes, Func<int, Vector3> targetAt) => new(
        [.. times.Select((time, i) => new Waypoint(time, eyes[i]) { Lens = view.Kind == ViewKind.Glide ? 0 : framing.LensAt(eyes[i], i) })],
        [.. times.Select((time, i) => new Waypoint(time, targetAt(i)))]);
}
