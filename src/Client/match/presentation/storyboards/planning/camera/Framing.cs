using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>
/// What belongs in the picture during one view. A pan is a heading and a rise, in degrees, and so is a place in the picture, counted
/// from its middle. The picture is the narrowest that the game shows, 3:2.
/// </summary>
internal sealed class Framing
{
    public const float Lens = 30, Chest = 1.25f, FastestPan = 50;

    /// <summary>How far from the middle the ball may go.</summary>
    public static readonly Vector2 Inner = new(16.5f, 11.5f);

    /// <summary>How far from the middle the shooter may be as he shoots, to be seen whole. Up and down his size decides.</summary>
    public static readonly Vector2 Shooter = new(18, 90);

    // The boards stand at this height. A man is free so near to the middle, also where the picture is mirrored.
    private const float BoardsFrom = 1.6f, BoardsUntil = 6, BetweenBoards = 4;

    // A ball that is met lies in the lower half, below the boards. The keeper's touch may be higher, in the gap between them.
    private const float MetHighest = .3f, MetLowest = -8.5f;
    private static readonly Vector2 gapFrom = new(-12, -8), gapTo = new(12, 6);

    // Low in the corners stand the counter and, lower still but longer, the commentary: where they begin, and how near to the middle a man
    // is free of them. Who meets a high ball has his feet far below it. So where no boards stand, that ball may be higher.
    private const float CounterFrom = -11, BesideCounter = 12, CommentaryFrom = -12, BesideCommentary = 7, HighBallHighest = 3, Clear = 1;

    // High in the corners stand the score and the ways to skip.
    private const float BelowScore = 9.5f;

    public Framing(ScenePlan plan, Sentence.View view, float from, float until)
    {
        var (first, seen) = (Ticks.Before(from), MathF.Min(until, plan.End));
        (Plan, View, Until) = (plan, view, until);
        Times = [.. Enumerable.Range(first, Ticks.After(until + Timetable.Overlap) - first + 1).Select(tick => tick * Ticks.Step)];
        Subject = Array.ConvertAll(Times, time => plan.HasBall ? plan.Ball.At(time) : Man(time).Up(Chest));
        Touches = [.. from touch in plan.Touches where touch.Time >= Times[0] && touch.Time <= seen select (IndexOf(touch.Time), touch)];
        LastSeen = IndexOf(seen);
        BesideBoards = Array.ConvertAll(Times, time => plan.HasBoards(time) ? plan.Protagonists(time) : []);
        Passes =
        [
            .. from pair in plan.Touches.Zip(plan.Touches.Skip(1), (touch, next) => (Touch: touch, Next: next))
            where pair.Touch.Kind == TouchKind.Pass && pair.Touch.Role != pair.Next.Role
            where pair.Touch.Time >= Times[0] && pair.Touch.Time <= seen
            select (IndexOf(pair.Touch.Time), pair.Next.Role),
        ];
        Finish = view.Kind == ViewKind.Finish && plan.Finish >= Times[0] && plan.Finish <= seen ? IndexOf(plan.Finish) : null;
        OfSave = Finish is not null && plan.Touches is [.., { Kind: TouchKind.Save } save] ? [save.Role, plan.Last!.Role] : [];
    }

    public ScenePlan Plan { get; }

    public Sentence.View View { get; }

    public float Until { get; }

    /// <summary>Its ticks. All indices count these.</summary>
    public float[] Times { get; }

    /// <summary>The ball, or the man where there is none.</summary>
    public Vector3[] Subject { get; }

    public (int Index, Touch Touch)[] Touches { get; }

    /// <summary>Each pass that is played in this view, and who gets it.</summary>
    public (int Index, Role Receiver)[] Passes { get; }

    /// <summary>Whom no board may hide, at each tick.</summary>
    public Role[][] BesideBoards { get; }

    public int LastSeen { get; }

    /// <summary>When keeper and posts must be in the picture, if this is the view for that.</summary>
    public int? Finish { get; }

    /// <summary>The keeper and the man who has missed, if this view ends with a save.</summary>
    public Role[] OfSave { get; }

    /// <summary>Whether this is the beginning of a scene that the match has shown before.</summary>
    public bool IsOtherOpening => Plan.Variants.HasFlag(Variant.Again) && Times[0] == 0;

    /// <summary>Whether a view keeps to its side of the play. One that looks nearly along the attack suits both.</summary>
    public static bool IsOnSide(float heading, int side, float margin)
    {
        const float EitherSide = 35;
        var turn = side * Turn(heading, Attack);
        return turn > margin - EitherSide && turn < 178 - margin;
    }

    /// <summary>The pan that would put a point in the middle, with the heading that is nearest to another.</summary>
    public static Vector2 Bearing(Vector3 eye, Vector3 point, float near)
    {
        var way = point - eye;
        return new(near + Turn(near, way.Flat().Heading()), float.RadiansToDegrees(MathF.Atan2(way.Y, way.Flat().Length())));
    }

    /// <summary>Where a point is in the picture.</summary>
    public static Vector2 Shown(Vector3 eye, Vector2 pan, Vector3 point) => Bearing(eye, point, pan.X) - pan;

    public static IEnumerable<float> Posts(Vector3 eye, float near) =>
        [Bearing(eye, new(GoalLine, 0, -Post), near).X, Bearing(eye, new(GoalLine, 0, Post), near).X];

    public Vector2 Man(float time) => View.Man is { } man ? Plan.Parts[man].Places.At(time) : default;

    /// <summary>
    /// The share of the usual angle that the lens takes in. A wide view is taken from far off with a long lens, as from the stand: so
    /// a cross and those who wait for it fit into one picture.
    /// </summary>
    public float Angle => View.Kind == ViewKind.Wide ? .7f : 1;

    /// <summary>
    /// How far above the middle the ball may go. Other high balls are behind the score for a moment at most, but a corner would be there
    /// for half of its flight, so it stays below.
    /// </summary>
    public float Highest(int i) => Plan.Kickoff > 0 && Times[i] < Plan.Finish ? BelowScore : Inner.Y;

    /// <summary>
    /// The share of its usual view that it shows: it follows a shot with its lens, the farther the goal the more. But it stays so wide that
    /// one sees more of the shooter than his head at the lower edge.
    /// </summary>
    public float Zoom(Vector3 eye, int i)
    {
        const float Seconds = .75f, HalfHeight = 4.1f, Closest = .65f, Widest = 1.15f;
        // It creeps up on a man who waits.
        if (View.Kind == ViewKind.Close && Plan.HasBall) return 1 - .05f * (Times[i] - Times[0]);
        if (Finish is null || Times[i] <= Plan.Finish || Plan.Scored is null && Plan.Touches[^1].Kind != TouchKind.Save) return Angle;
        var wanted = float.RadiansToDegrees(2 * MathF.Atan(HalfHeight / Vector2.Distance(eye.Flat(), GoalMouth))) / Lens;
        if (OfSave.Length > 0)
        {
            // As near as all allow who belong in the picture.
            var (least, most) = AfterSave(eye, i, 0);
            var size = (most - least) / (2 * Inner);
            wanted = MathF.Max(wanted, MathF.Max(size.X, size.Y));
        }
        var share = (1 - float.CosPi(MathF.Min((Times[i] - Plan.Finish) / Seconds, 1))) / 2;
        return float.Lerp(1, Math.Clamp(wanted, Closest, Widest), share * (1 - Joy(i)));
    }

    /// <summary>Once the ball is in the net, one wants to see who has put it there.</summary>
    public float Joy(int i) => Plan.Scored is { } scored && Finish is not null
        ? (1 - float.CosPi(Math.Clamp((Times[i] - scored - .3f) / .6f, 0, 1))) / 2 : 0;

    /// <summary>
    /// After a save one wants to see who has made it, and how he takes it who has missed: the ball that rolls away from them is not enough
    /// to look at.
    /// </summary>
    public float Relief(int i) => OfSave.Length > 0
        ? (1 - float.CosPi(Math.Clamp((Times[i] - Plan.Touches[^1].Time + .1f) / .5f, 0, 1))) / 2 : 0;

    /// <summary>Between which bearings the ball and those two are.</summary>
    public (Vector2 Least, Vector2 Most) AfterSave(Vector3 eye, int i, float near)
    {
        var ball = Bearing(eye, Subject[i], near);
        var (least, most) = (ball, ball);
        foreach (var man in OfSave)
        {
            var knee = Bearing(eye, Plan.Parts[man].Places.At(Times[i]).Up(.5f), ball.X);
            (least, most) = (Vector2.Min(least, knee), Vector2.Max(most, knee));
        }
        return (least, most);
    }

    /// <summary>How far to the side the picture would have to turn for a man to stand free between the boards, or below them.</summary>
    public float BehindBoards(Role man, Vector3 eye, Vector2 pan, int i)
    {
        var (place, zoom) = (Plan.Parts[man].Places.At(Times[i]), Zoom(eye, i));
        var (knee, head) = (Shown(eye, pan, place.Up(.5f)) / zoom, Shown(eye, pan, place.Up(1.85f)) / zoom);
        return head.Y < BoardsFrom || knee.Y > BoardsUntil ? 0 : (head.X - Math.Clamp(head.X, -BetweenBoards, BetweenBoards)) * zoom;
    }

    /// <summary>
    /// While a man has the ball: from his touch before, or from the beginning if it is a dead one, until his leg has swung on.
    /// </summary>
    public IEnumerable<int> WithBall(int i, Touch touch)
    {
        const int Swing = 2;
        var from = Plan.Touches.IndexOf(touch) switch
        {
            0 => Plan.Kickoff > 0 ? 0 : i - Swing,
            var number => Plan.Touches[number - 1] is var before && before.Role == touch.Role ? IndexOf(before.Time) : i - Swing,
        };
        return Enumerable.Range(Math.Max(from, 0), Math.Min(i + Swing, LastSeen) - Math.Max(from, 0) + 1);
    }

    /// <summary>How far to the side a man's feet are from standing free between commentary and counter.</summary>
    public float BehindTexts(Role man, Vector3 eye, Vector2 pan, int i)
    {
        var (feet, zoom) = (Shown(eye, pan, Plan.Parts[man].Places.At(Times[i]).Up(0)), Zoom(eye, i));
        var room = (feet.Y < CommentaryFrom * zoom ? BesideCommentary : BesideCounter) * zoom;
        return feet.Y > CounterFrom * zoom ? 0 : feet.X - Math.Clamp(feet.X, -room, room);
    }

    /// <summary>Where in the picture the ball may be at a touch.</summary>
    public (Vector2 Least, Vector2 Most) Room(Touch touch, Vector3 eye, int i)
    {
        if (touch.Kind == TouchKind.Save) return (gapFrom * Zoom(eye, i), gapTo * Zoom(eye, i));
        var across = View.Kind is ViewKind.Track or ViewKind.Wide ? Inner.X * (touch.Kind == TouchKind.Pass ? .85f : .5f) : Inner.X;
        var aboveFeet = Bearing(eye, touch.Place, 0).Y - Bearing(eye, Plan.Parts[touch.Role].Places.At(touch.Time).Up(0), 0).Y;
        var highest = Plan.HasBoards(touch.Time) ? MetHighest - 1 : HighBallHighest;
        var lowest = Math.Clamp(CounterFrom + Clear + aboveFeet / Angle, MetLowest, highest);
        return (new Vector2(-across, lowest) * Angle, new Vector2(across, MathF.Max(MetHighest, lowest + 1)) * Angle);
    }

    private int IndexOf(float time) => Math.Clamp((int)MathF.Round((time - Times[0]) / Ticks.Step), 0, Times.Length - 1);
}
