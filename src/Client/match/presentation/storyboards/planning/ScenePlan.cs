using System.Numerics;
using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>One branch of a storyboard, worked out to the frame. Times are the scene's clock; nothing in it is mirrored.</summary>
public sealed class ScenePlan
{
    /// <summary>Everything goes on for so long after the end, while the picture fades.</summary>
    internal const float Tail = .7f;

    /// <summary>In the order of their times.</summary>
    public List<Touch> Touches { get; } = [];

    /// <summary>When the camera cuts.</summary>
    public IEnumerable<float> Cuts => Shots.Skip(1).Select(shot => shot.From);

    /// <summary>When the shot is taken or the ball is won; the end, where neither happens.</summary>
    public float Finish { get; internal set; }

    /// <summary>When everybody sees how it has ended.</summary>
    public float Decided { get; internal set; }

    /// <summary>When the picture begins to fade.</summary>
    public float End { get; internal set; }

    /// <summary>When the ball flies with a curl.</summary>
    public List<(float From, float To)> Curls { get; } = [];

    /// <summary>Who comes to grips with whom, in a tackle or a foul.</summary>
    public List<(Role One, Role Other)> Contests { get; } = [];

    /// <summary>From when on the keeper holds the ball.</summary>
    public float? Held { get; internal set; }

    /// <summary>When the ball is in the net.</summary>
    public float? Scored { get; internal set; }

    internal Variant Variants { get; init; }

    internal Dictionary<Role, Part> Parts { get; } = [];

    internal Dictionary<Role, List<RunLeg>> Legs { get; } = [];

    internal BallWay Ball { get; } = new();

    internal List<CameraShot> Shots { get; } = [];

    internal List<Cue> Cues { get; } = [];

    internal bool HasBall => Touches.Count > 0;

    /// <summary>Nobody is to move before it, where the scene begins with a dead ball.</summary>
    internal float Kickoff { get; set; }

    internal int TickCount => Ticks.After(End + Tail) + 1;

    /// <summary>What a viewer looks at: the ball, but after a foul the man who is down.</summary>
    internal Vector3 Interest(float time)
    {
        var (ball, part) = (Ball.At(time), Parts[Touches[^1].Role]);
        return time > Touches[^1].Time && part.Acts.Exists(act => act.Movement == Movement.Trip)
            ? Vector3.Lerp(ball, part.Places.At(time).Up(), .8f) : ball;
    }

    /// <summary>Where a man looks who has nothing else to do: at the ball, but after a goal of his side at the scorer.</summary>
    internal Vector2 Centre(Part man, float time) =>
        time > Scored && man.Attacks && man.Role != Last!.Role ? Last.Place.Flat() : Ball.At(time).Flat();

    /// <summary>Who has the ball or played it last, and who gets it next; first of them who is nearer to it.</summary>
    internal Role[] Protagonists(float time) =>
    [
        .. new[] { Touches.FindLast(touch => touch.Time <= time), Touches.Find(touch => touch.Time > time) }
            .OfType<Touch>().Select(touch => touch.Role).Distinct()
            .OrderBy(man => Vector2.Distance(Parts[man].Places.At(time), Ball.At(time).Flat())),
    ];

    /// <summary>The passes that fly above the heads of those in between.</summary>
    internal IEnumerable<(Touch Pass, Touch Next)> HighPasses => Touches.Zip(Touches.Skip(1))
        .Where(pair => pair.First.Kind == TouchKind.Pass && Ball.At((pair.First.Time + pair.Second.Time) / 2).Y > 2);

    /// <summary>Whether abilities are shown at a time.</summary>
    internal bool HasBoards(float time) =>
        Cues.Exists(cue => cue.Sentence is Sentence.AbilityBoard && time >= cue.Time && time < cue.Time + cue.Seconds);

    /// <summary>The touch at the finish.</summary>
    internal Touch? Last => Touches.Find(touch => touch.Time == Finish);
}

/// <summary>A man plays the ball.</summary>
public sealed record Touch(float Time, Role Role, TouchKind Kind, Vector3 Place)
{
    /// <summary>The part of his body, as the clips call it, or "chest".</summary>
    public string With { get; internal set; } = "";
}

/// <summary>A stretch of a man's way in one clip.</summary>
internal sealed record RunLeg(float From, AnimationId Clip, float Fade, Waypoint[] Way);

/// <summary>Where something is at a time; for a man also which way he faces and how far his clip is.</summary>
public readonly record struct Waypoint(float Time, Vector3 Place, float Heading = 0, float ClipTime = 0)
{
    /// <summary>Degrees by which he looks to his right, and by which he leans that way.</summary>
    public Vector2 Bearing { get; init; }

    /// <summary>A camera's height of view in degrees; 0 leaves it as it is.</summary>
    public float Lens { get; init; }
}

/// <summary>The camera from one cut to the next, on the side where the attack runs to the right and on the other.</summary>
internal sealed record CameraShot(float From, CameraWay SideA, CameraWay SideB);

/// <summary>Where the camera is, and where it looks.</summary>
internal sealed record CameraWay(Waypoint[] Eye, Waypoint[] Target);

/// <summary>Something that is said, shown or heard at a time.</summary>
internal sealed record Cue(float Time, Sentence Sentence)
{
    /// <summary>How long it stands, where that matters.</summary>
    public float Seconds { get; init; }
}
