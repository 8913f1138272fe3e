using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>
/// What belongs in the picture during one view, and how well a camera shows it. A pan is a heading and a rise, in degrees; the picture
/// is the narrowest that the game shows, 3:2.
/// </summary>
internal sealed class Framing
{
    public const float Lens = 30, Chest = 1.25f;

    // Degrees from the middle of the picture. A ball that is met lies in its lower half, below the boards.
    private const float Across = 16.5f, Up = 11.5f, MetHighest = .3f, MetLowest = -8.5f, FastestPan = 50, SteepestLook = -16, Tall = 3.64f;

    // The keeper's touch may be higher, in the gap between the two boards.
    private static readonly Vector2 gapFrom = new(-3.5f, -8), gapTo = new(8, 5);

    private readonly ScenePlan plan;
    private readonly Sentence.View view;
    private readonly float[] times;
    private readonly Vector3[] subject;
    private readonly (int Index, Touch Touch)[] touches;
    private readonly int seen, finish;

    public Framing(ScenePlan plan, Sentence.View view, float[] times, float until)
    {
        (this.plan, this.view, this.times) = (plan, view, times);
        subject = Array.ConvertAll(times, time => plan.HasBall ? plan.Ball.At(time) : Man(time).Up(Chest));
        touches = [.. plan.Touches.Where(touch => touch.Time >= times[0] && touch.Time <= until).Select(touch => (IndexOf(touch.Time), touch))];
        seen = IndexOf(until);
        finish = view.Kind == ViewKind.Finish && plan.Finish >= times[0] && plan.Finish <= until ? IndexOf(plan.Finish) : -1;
    }

    /// <summary>Whether a view keeps to its side of the play. One that looks nearly along the attack suits both.</summary>
    public static bool IsOnSide(float heading, int side, float margin) => side * Turn(heading, 90) is var turn && turn > margin - 35 && turn < 178 - margin;

    public static Vector3 Sight(Vector2 pan) => (Way(pan.X) * float.CosPi(pan.Y / 180)).Up(float.SinPi(pan.Y / 180));

    /// <summary>It follows a shot at goal with its lens: the farther the goal, the more.</summary>
    public float LensAt(Vector3 eye, int i)
    {
        const float Seconds = .75f, HalfHeight = 4.6f, Longest = 15;
        if (finish < 0 || plan.Scored is null && plan.Touches[^1].Kind != TouchKind.Save) return Lens;
        var nearest = Math.Clamp(float.RadiansToDegrees(2 * MathF.Atan(HalfHeight / Vector2.Distance(eye.Flat(), GoalMouth))), Longest, Lens);
        return float.Lerp(Lens, nearest, (1 - float.CosPi(Math.Clamp((times[i] - plan.Finish - .04f) / Seconds, 0, 1))) / 2);
    }

    public Vector2[] Pan(Vector3[] eyes, int side)
    {
        var ahead = (subject[Math.Max(finish, 0)] - eyes[Math.Max(finish, 0)]).Flat().Heading();
        var (line, ball) = (new Spline(times.Length, .55f), new Vector2[times.Length]);
        for (var i = 0; i < times.Length; i++)
        {
            ball[i] = Bearing(eyes[i], subject[i], i == 0 ? ahead : ball[i - 1].X);
            line.Places[i] = (Wanted(eyes[i], i, ball[i]), 30);
        }
        for (var round = 0; round < 10; round++)
        {
            line.Solve();
            if (!line.Limit(FastestPan) & !Mend(line, eyes, ball, side)) break;
        }
        return line.Values;
    }

    /// <summary>0 for a flawless picture; 1 is about as bad as standing 7 degrees off the best place.</summary>
    public float Faults(Vector3[] eyes, Vector2[] pan, int side)
    {
        var faults = 0f;
        for (var i = 0; i <= seen; i += 2)
        {
            var off = Vector2.Abs(Bearing(eyes[i], subject[i], pan[i].X) - pan[i]) * Lens / LensAt(eyes[i], i);
            if (off.X > Across + 2 || off.Y > Up + 1.5f) faults += 1.5f;
            if (plan.HasBall && !IsOnSide(pan[i].X, side, margin: 1)) faults += 8;
            faults += MathF.Max(0, SteepestLook - pan[i].Y) * .3f;
            if (pan.Velocity(i).Length() > FastestPan + 7) faults += 4;
            foreach (var part in plan.Parts.Values) faults += InTheWay(eyes[i], pan[i], subject[i], part.Places.At(times[i]));
            if (plan.HasBall && times[i] < plan.Finish + .3f) faults += Muddles(eyes[i], i);
            if (finish >= 0 && i >= finish && times[i] < plan.Decided + .5f) faults += Screens(eyes[i], i);
        }
        foreach (var (i, touch) in touches)
        {
            var off = Bearing(eyes[i], touch.Place, pan[i].X) - pan[i];
            var (least, most) = Room(touch, eyes[i], i);
            var outside = Vector2.Abs(off - Vector2.Clamp(off, least - new Vector2(0, 2), most));
            faults += outside.Y > 1.4f || MathF.Abs(off.X) > Across + 1.5f || touch.Kind == TouchKind.Save && outside.X > 1.4f ? 25 : outside.X * .3f;
            var size = Tall / Vector3.Distance(eyes[i], plan.Parts[touch.Role].Places.At(touch.Time).Up(1));
            faults += MathF.Max(0, (touch.Kind == TouchKind.Shot ? .32f : .12f) - size) * 600;
            faults += plan.Parts.Values.Sum(part => Hides(eyes[i], touch, part));
        }
        if (finish >= 0) faults += Posts(eyes[finish], pan[finish].X).Count(post => MathF.Abs(post - pan[finish].X) > Across + 3) * 25;
        return faults;
    }

    /// <summary>Where in the picture the ball may be at a touch.</summary>
    private (Vector2 Least, Vector2 Most) Room(Touch touch, Vector3 eye, int i) => touch.Kind == TouchKind.Save
        ? (gapFrom * LensAt(eye, i) / Lens, gapTo * LensAt(eye, i) / Lens)
        : view.Kind is ViewKind.Track or ViewKind.Wide ? (new(-Across / 2, MetLowest), new(Across / 2, MetHighest))
        : (new(-Across, MetLowest), new(Across, MetHighest));

    private int IndexOf(float time) => Math.Clamp((int)MathF.Round((time - times[0]) / Ticks.Step), 0, times.Length - 1);

    private Vector2 Man(float time) => view.Man is { } man ? plan.Parts[man].Places.At(time) : default;

    /// <summary>The pan that would put a point in the middle, with the heading that is nearest to another.</summary>
    private static Vector2 Bearing(Vector3 eye, Vector3 point, float near)
    {
        var way = point - eye;
        return new(near + Turn(near, way.Flat().Heading()), float.RadiansToDegrees(MathF.Atan2(way.Y, way.Flat().Length())));
    }

    private static float[] Posts(Vector3 eye, float near) => [Bearing(eye, new(GoalLine, 0, -Post), near).X, Bearing(eye, new(GoalLine, 0, Post), near).X];

    private Vector2 Wanted(Vector3 eye, int i, Vector2 ball)
    {
        if (!plan.HasBall) return ball + new Vector2(0, 2);
        // A high ball must not pull the picture up with it.
        var low = Bearing(eye, subject[i] with { Y = subject[i].Y / 3 }, ball.X) + new Vector2(0, view.Kind == ViewKind.Track ? 5.6f : 4);
        if (view.Kind == ViewKind.Finish)
        {
            var goal = Bearing(eye, GoalMouth.Up(.6f), ball.X);
            // The goal stands a little to the right, in the middle between the boards.
            return new(float.Lerp(ball.X, goal.X, .65f) - 1.5f, MathF.Min(float.Lerp(low.Y + 3, goal.Y, .2f), goal.Y - 1.5f));
        }
        if (view.Kind == ViewKind.Close) return Vector2.Lerp(low, Bearing(eye, Man(times[i]).Up(Chest), ball.X), .6f);
        // It leaves room where the ball is going.
        var (now, coming) = (Bearing(eye, plan.Interest(times[i]), ball.X).X, Bearing(eye, plan.Interest(times[i] + .7f), ball.X).X);
        return new(now + Math.Clamp((coming - now) * .3f, -4, 4), low.Y + (view.Kind == ViewKind.Behind ? 3 : 0));
    }

    /// <summary>Pulls the pan back wherever it has lost what must be seen; whether it had.</summary>
    private bool Mend(Spline line, Vector3[] eyes, Vector2[] ball, int side)
    {
        var hadLost = false;
        for (var i = 0; i <= seen; i++)
        {
            var room = new Vector2(Across, Up) * LensAt(eyes[i], i) / Lens;
            Keep(i, ball[i] - room, ball[i] + room, 150);
        }
        foreach (var (i, touch) in touches)
        {
            var (least, most) = Room(touch, eyes[i], i);
            Keep(i, ball[i] - most, ball[i] - least, 3000);
        }
        if (finish >= 0 && Posts(eyes[finish], ball[finish].X).Append(ball[finish].X).ToArray() is var all && all.Max() - all.Min() < 2 * Across)
            Keep(finish, new(all.Max() - Across, -90), new(all.Min() + Across, 90), 3000);
        for (var i = 0; i <= seen && plan.HasBall; i++)
            if (!IsOnSide(line.Values[i].X, side, margin: 2) && MathF.Abs(Turn(line.Values[i].X, 90)) < 90)
                Pull(i, line.Values[i] with { X = line.Values[i].X + Turn(line.Values[i].X, 90 + side * 31) }, 1000);
        return hadLost;

        void Keep(int i, Vector2 least, Vector2 most, float weight)
        {
            var inside = Vector2.Clamp(line.Values[i], least, most);
            if (Vector2.Distance(inside, line.Values[i]) > .5f) Pull(i, inside + (inside - line.Values[i]).AtMost(.7f), weight);
        }

        void Pull(int i, Vector2 to, float weight) => (line.Places[i], hadLost) = ((to, line.Places[i].Weight + weight), true);
    }

    /// <summary>A man who is too near the lens, or whose back fills the foreground.</summary>
    private static float InTheWay(Vector3 eye, Vector2 pan, Vector3 subject, Vector2 man)
    {
        var distance = Vector2.Distance(eye.Flat(), man);
        var share = distance / MathF.Min(Vector2.Distance(eye.Flat(), subject.Flat()), 14);
        if (distance < 2.4f && eye.Y < 4.5f) return 6;
        if (share > .65f) return 0;
        var head = Bearing(eye, man.Up(1.9f), pan.X) - pan;
        return MathF.Abs(head.X) < 26 && head.Y > -15 ? .12f + (.65f - share) : 0;
    }

    private static float Hides(Vector3 eye, Touch touch, Part part)
    {
        var gap = Gap(eye, touch.Place, part.Places.At(touch.Time), touch.Place.Y > 1.5f ? 2.5f : 2.1f);
        return part.Role != touch.Role ? (gap < .62f ? 20 : gap < 1 ? 1 : 0) : MathF.Max(0, .3f - gap) * (touch.Kind == TouchKind.Dribble ? 4 : 10);
    }

    /// <summary>How far beside the line of sight a man stands, where he is tall enough to reach into it.</summary>
    private static float Gap(Vector3 eye, Vector3 point, Vector2 man, float height)
    {
        var (sight, from) = ((point - eye).Flat(), man - eye.Flat());
        var along = Vector2.Dot(from, sight) / sight.LengthSquared();
        return along is <= 0 or >= 1 || float.Lerp(eye.Y, point.Y, along) > height ? float.MaxValue : (from - sight * along).Length();
    }

    /// <summary>Two men at the ball, one behind the other, are no duel to look at.</summary>
    private float Muddles(Vector3 eye, int i)
    {
        var (ball, time) = (subject[i].Flat(), times[i]);
        var across = (ball - eye.Flat()).Unit().Right();
        var (count, least, most) = (0, float.MaxValue, float.MinValue);
        foreach (var part in plan.Parts.Values)
        {
            var way = part.Places.At(time) - ball;
            if (way.LengthSquared() > 3 * 3) continue;
            (count, least, most) = (count + 1, MathF.Min(least, Vector2.Dot(way, across)), MathF.Max(most, Vector2.Dot(way, across)));
        }
        return count > 1 ? MathF.Max(0, .7f - (most - least)) * .55f : 0;
    }

    /// <summary>From the shot on, all eyes are on the ball and the keeper.</summary>
    private float Screens(Vector3 eye, int i)
    {
        var keeper = plan.Parts.GetValueOrDefault(Role.Keeper)?.Places.At(times[i]).Up(.9f) ?? subject[i];
        return plan.Parts.Values.Where(part => part.Role != Role.Keeper).Select(part => part.Places.At(times[i]))
            .Sum(man => (Gap(eye, subject[i], man, 2) < .4f ? .45f : 0) + (Gap(eye, keeper, man, 2) < .5f ? .25f : 0));
    }
}
