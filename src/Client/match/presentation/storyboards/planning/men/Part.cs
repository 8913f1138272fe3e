using System.Numerics;
using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>All that is settled for one man: where he must be when, which clips he shows, and what he does in between.</summary>
internal sealed class Part(Role role, Vector2 start, Passage passage)
{
    public Role Role => role;

    public Passage Passage => passage;

    public Vector2 Start { get; set; } = start;

    public bool Attacks { get; set; } = role != Role.Keeper && role.Marks() is null;

    public List<Pin> Pins { get; } = [];

    public List<Act> Acts { get; } = [];

    public List<Stride> Strides { get; } = [];

    /// <summary>In the order of their times.</summary>
    public List<Assignment> Orders { get; } = [];

    /// <summary>Where he is at each tick, once his run is worked out; until then he stands at his start.</summary>
    public Vector2[] Places { get; set; } = [start, start];

    /// <summary>The last place that is settled for him before a time.</summary>
    public (Vector2 Place, float Time) LastKnown(float before) => Pins.Select(pin => (pin.Place, pin.Time))
        .Concat(Acts.Where(act => act.Origin is not null).Select(act => (Place: act.PlaceAt(act.Ends), Time: MathF.Min(act.Ends, before))))
        .Where(known => known.Time <= before).Prepend((Place: Start, Time: 0)).MaxBy(known => known.Time);

    public Act? ActAt(float time) => Acts.FindLast(act => act.Begins <= time && time < act.Ends);
}

/// <summary>What a man does from some time on, whenever he has no date to keep.</summary>
internal sealed record Assignment(float From, Duty Duty, Role? Other = null);

/// <summary>A place where a man must be at a time.</summary>
/// <param name="Velocity">with which he must pass it, if that matters</param>
internal sealed record Pin(float Time, Vector2 Place, Passage Passage, Vector2? Velocity = null)
{
    /// <summary>When he is told to make for it, if he is.</summary>
    public float? SetsOut { get; init; }
}

/// <summary>A touch of the ball in a man's stride.</summary>
internal sealed record Stride(float Time, AnimationId Gait, float Heading);

/// <summary>A clip that a man shows in place of a gait.</summary>
internal sealed record Act(Movement Movement, AnimationId Clip, float Begins, Passage Passage)
{
    public float Ends { get; set; } = Begins + Movement.Leaves;

    /// <summary>Where he stands as it begins; without it, wherever his run has brought him.</summary>
    public Vector2? Origin { get; init; }

    /// <summary>Which way he faces as it begins; without it, towards <see cref="Facing"/> or the ball.</summary>
    public float? Heading { get; init; }

    public Vector2? Facing { get; init; }

    /// <summary>Up to when nothing may cut it short.</summary>
    public float Needed { get; init; } = Begins;

    public Vector2 PlaceAt(float time) => (Origin ?? default) + Clip.Clip().At(time - Begins).Travel.Facing(Heading ?? 0);

    /// <summary>The act that meets the ball at a place and a time.</summary>
    public static Act Meeting(Movement movement, AnimationId clip, Vector2 ball, float heading, float time, Passage passage) =>
        new(movement, clip, time - clip.Contact().Time, passage)
        {
            Origin = ball - clip.Contact().Place.Facing(heading),
            Heading = heading,
            Needed = time + .1f,
        };
}
