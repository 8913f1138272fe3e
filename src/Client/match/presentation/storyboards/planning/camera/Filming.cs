using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>
/// Finds the camera's way for one view: tries places around the play, from the one it likes best outwards, and keeps the one whose
/// pictures have the fewest faults.
/// </summary>
internal sealed class Filming(Framing framing)
{
    private const int Headings = 45, MostTries = 80;
    private const float Lowest = 1.3f, Elsewhere = 50, OtherShoulder = 16;

    private static readonly Vector2 boards = new(56.5f, 36.8f);

    // The distances in the order in which it likes them.
    private static readonly Dictionary<ViewKind, (float Height, float[] Distances)> stands = new()
    {
        [ViewKind.Track] = (3.8f, [12, 14, 16.5f, 10.5f]),
        [ViewKind.Wide] = (8, [26, 30, 34, 22]),
        [ViewKind.Finish] = (2.9f, [7f, 7.8f, 6.4f, 9f]),
        [ViewKind.Close] = (1.5f, [7.5f, 9.5f]),
        [ViewKind.Behind] = (2.6f, [8.5f, 11]),
    };

    private readonly ScenePlan plan = framing.Plan;
    private readonly Sentence.View view = framing.View;
    private readonly float[] times = framing.Times;

    /// <param name="side">1 where the attack runs to the right of the picture, -1 for the other side</param>
    public CameraWay From(int side)
    {
        if (view.Kind == ViewKind.Glide) return Glide();
        var best = Best(side, _ => true);
        // Whoever has seen the scene before sees it from elsewhere; a shot at least over the other shoulder.
        var apart = view.Kind == ViewKind.Finish ? OtherShoulder : Elsewhere;
        if (framing.IsOtherOpening) best = Best(side, heading => MathF.Abs(Turn(best.Heading, heading)) > apart);
        return new(
            WayOf(i => best.Eyes[i], i => Framing.Lens * framing.Zoom(best.Eyes[i], i)),
            WayOf(i => best.Eyes[i] + (Way(best.Pans[i].X) * 10).Up(float.TanPi(best.Pans[i].Y / 180) * 10)));
    }

    private (float Faults, float Heading, Vector3[] Eyes, Vector2[] Pans) Best(int side, Predicate<float> isOpen)
    {
        var (anchors, (height, distances), (liked, aside)) = (Anchors(), stands[view.Kind], Liked(side));
        var places =
            from heading in Enumerable.Range(0, Headings).Select(i => i * 360f / Headings)
            where isOpen(heading) && (!plan.HasBall || Framing.IsOnSide(heading, side, margin: -15))
            from distance in distances.Index()
            let dislike = MathF.Abs(MathF.Abs(Turn(liked, heading)) - aside) / 7 + distance.Index * 1.2f
            orderby dislike
            select (Heading: heading, Distance: distance.Item, Dislike: dislike);
        var best = (Faults: float.MaxValue, Heading: 0f, Eyes: Array.Empty<Vector3>(), Pans: Array.Empty<Vector2>());
        foreach (var (heading, distance, dislike) in places.Take(MostTries).TakeWhile(place => place.Dislike < best.Faults))
        {
            var eyes = Array.ConvertAll(anchors, anchor => Eye(anchor, Way(heading) * distance, height));
            var pans = new Panning(framing, eyes, side).Pan();
            var faults = dislike + new PictureFaults(framing, eyes, pans, side).Sum();
            if (faults < best.Faults) best = (faults, heading, eyes, pans);
        }
        return best;
    }

    /// <summary>Where the boards keep it from standing far enough back, it comes down, so as not to look at the grass.</summary>
    private static Vector3 Eye(Vector2 anchor, Vector2 sight, float height)
    {
        var place = new Vector2(Inside(anchor.X - sight.X, boards.X), Inside(anchor.Y - sight.Y, boards.Y));
        return place.Up(MathF.Max(Lowest, height * Vector2.Distance(place, anchor) / sight.Length()));
    }

    /// <summary>Softly, so that a camera that comes to the boards doesn't stop dead.</summary>
    private static float Inside(float value, float most)
    {
        const float Braking = 3;
        var beyond = MathF.Abs(value) - (most - Braking);
        return beyond < 0 ? value : MathF.Sign(value) * (most - Braking + Braking * MathF.Tanh(beyond / Braking));
    }

    /// <summary>The heading that it likes to look along, and how far to either side of that it likes to stand.</summary>
    private (float Heading, float Aside) Liked(int side) => view.Kind switch
    {
        // From straight behind, a header is hidden by its own head, and whoever slides in by the man he wins it from.
        ViewKind.Finish => ((GoalMouth - plan.Ball.At(plan.Finish).Flat()).Heading(),
            plan.Touches[^1].Kind == TouchKind.Tackle ? 40 : plan.Last!.With == "head" ? 25 : 16),
        ViewKind.Behind => (Towards(Attack, (framing.Subject[^1] - framing.Subject[0]).Flat().Heading(), 20), 10),
        ViewKind.Close when !plan.HasBall => ((framing.Man(times[0]) - framing.Man(framing.Until)).Heading(), 10),
        ViewKind.Close => (Attack - side * 132, 0),
        ViewKind.Wide when HighBall() is { } flight => (AcrossOf(flight, side), 0),
        _ => (Attack - side * 64, 0),
    };

    /// <summary>The way of the longest high pass in this view.</summary>
    private Vector2? HighBall() => plan.HighPasses.Where(pair => pair.Pass.Time >= times[0] && pair.Pass.Time <= framing.Until)
        .Select(pair => (Vector2?)(pair.Next.Place - pair.Pass.Place).Flat()).MaxBy(way => way!.Value.Length());

    /// <summary>Whoever looks along a ball's flight sees it stand still: it is to cross the picture.</summary>
    private static float AcrossOf(Vector2 flight, int side) => Enumerable.Range(2, 7).Select(i => Attack - side * i * 10f)
        .MinBy(heading => MathF.Abs(Vector2.Dot(Way(heading), flight.Unit())) + MathF.Abs(Turn(heading, Attack - side * 64)) / 900);

    /// <summary>What the camera keeps its distance from.</summary>
    private Vector2[] Anchors()
    {
        if (view.Man is not null && view.Kind != ViewKind.Behind) return Spline.Smooth([.. times.Select(framing.Man)], .4f);
        if (view.Kind == ViewKind.Finish) return Spline.Smooth([.. times.Select(BehindFinish)], .35f);
        var ball = Spline.Smooth([.. times.Select(time => view.Man is null ? plan.Interest(time).Flat() : framing.Man(time))], .7f);
        var middle = ball.Aggregate(Vector2.Add) / ball.Length;
        // A camera on a rail is no match for a pass: it goes part of the way and pans for the rest. Behind a man it lets him run ahead.
        var share = view.Kind switch { ViewKind.Wide => .65f, ViewKind.Behind => .75f, _ => .95f };
        return Array.ConvertAll(ball, place => Vector2.Lerp(middle, place, share));
    }

    /// <summary>
    /// It comes along behind shooter and ball, lets him go after the shot, and gives way to a ball that comes back. From a save it draws
    /// back, until the man who has missed is in the picture with the keeper.
    /// </summary>
    private Vector2 BehindFinish(float time)
    {
        const float Follows = .8f, DrawsBack = 2;
        var (spot, hero) = (plan.Ball.At(plan.Finish).Flat(), plan.Parts[plan.Last!.Role].Places);
        var onwards = plan.Ball.At(plan.End).X - spot.X;
        if (time > plan.Finish && plan.Touches[^1] is { Kind: TouchKind.Save } save)
        {
            var since = time - save.Time;
            return spot + Vector2.UnitX * ((save.Time - plan.Finish + MathF.Min(since, 0)) * Follows - MathF.Max(since, 0) * DrawsBack);
        }
        if (time >= plan.Finish) return spot + Vector2.UnitX * (time - plan.Finish) * (onwards < -1 ? onwards * .45f : Follows);
        var place = spot + (hero.At(time) - hero.At(plan.Finish)) * .8f;
        return place with { X = MathF.Min(place.X, plan.Ball.At(time).X + 1) };
    }

    private CameraWay Glide()
    {
        var man = view.Man is null ? null : Anchors();
        return new(
            WayOf(
                i => Vector3.Lerp(view.From, view.To, float.SinPi(MathF.Min((times[i] - times[0]) / (framing.Until - times[0]), 1) / 2)),
                _ => view.Lens),
            WayOf(i => man?[i].Up(Framing.Chest) ?? view.On));
    }

    private Waypoint[] WayOf(Func<int, Vector3> placeAt, Func<int, float>? lensAt = null) =>
        [.. times.Select((time, i) => new Waypoint(time, placeAt(i)) { Lens = lensAt?.Invoke(i) ?? 0 })];
}
