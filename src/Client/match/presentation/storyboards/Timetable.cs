using System.Numerics;
using Zel.Engine;
using Zel.Match.Directing;

namespace Zel.Match;

/// <summary>
/// Makes the path on its object one that is run by the scene's clock: who sets out a frame late is still at each node on time, so
/// lateness never adds up. It also tells which way he faces and how far his clip is.
/// </summary>
/// <param name="points">one for each node of the path</param>
/// <param name="clip">that he shows on it; nothing for a ball or a camera</param>
internal sealed class Timetable(SceneClock clock, IReadOnlyList<Waypoint> points, string? clip = null) : Component
{
    /// <summary>A path goes on for so long after the next should have begun, so that a late box is never seen.</summary>
    public const float Overlap = .5f;

    /// <summary>Sends something along a path: by its timetable if it has one, and else at a speed.</summary>
    public static void Send(SceneObject actor, string path, float speed, EaseType ease, bool fromHere, bool looksAhead)
    {
        actor.StopTweens(TweenKind.Number);
        if (actor.World!.Tweens.Path(path)?.Get<Timetable>() is { } timetable) timetable.Carry(actor);
        else actor.FollowPathAt(speed, path, ease, fromHere, looksAhead);
    }

    /// <summary>The point before a time, and how far it is from there to the next.</summary>
    public static (int Index, float Share) Find(IReadOnlyList<Waypoint> points, float time)
    {
        var (low, high) = (0, points.Count - 2);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            (low, high) = points[middle].Time <= time ? (middle, high) : (low, middle - 1);
        }
        return (low, Math.Clamp((time - points[low].Time) / (points[low + 1].Time - points[low].Time), 0, 1));
    }

    /// <summary>Takes off a man what timetables leave on him.</summary>
    public static void Release(SceneObject man)
    {
        if (man.GetInChildren<Animation>() is not { } figure) return;
        Bear(figure, Vector2.Zero);
        foreach (var state in figure.Animator.States) state.Speed = 1;
    }

    public void Carry(SceneObject actor)
    {
        var nodes = Get<MotionPath>()!.Nodes;
        var figure = clip is null ? null : actor.GetInChildren<Animation>();
        var state = figure?.Animator[clip!];
        actor.StopTweens(TweenKind.Move);
        actor.Count(0, 1, MathF.Max(0, points[^1].Time - clock.Seconds) + World.Delta, _ =>
        {
            var (i, share) = Find(points, clock.Seconds);
            var (from, to) = (points[i], points[i + 1]);
            actor.Position = Vector3.Lerp(nodes[i], nodes[i + 1], share);
            if (from.Lens > 0) actor.Get<Camera>()?.FieldOfView = float.Lerp(from.Lens, to.Lens, share);
            if (clip is not null) actor.LocalAngles = new(0, float.Lerp(from.Heading, to.Heading, share), 0);
            if (state is null) return;
            Bear(figure!, Vector2.Lerp(from.Bearing, to.Bearing, share));
            // The clip makes its own step after this one.
            state.Speed = (to.ClipTime - from.ClipTime) / (to.Time - from.Time);
            state.Time = float.Lerp(from.ClipTime, to.ClipTime, share) - state.Speed * World.Delta;
        });
    }

    private static void Bear(Animation figure, Vector2 bearing) =>
        (figure.Animator.Glance, figure.Object.LocalAngles) = (bearing.X, new(0, 0, -bearing.Y));
}

/// <summary>The time of a scene, from the moment when its cast is placed.</summary>
internal sealed class SceneClock(World world)
{
    private readonly double began = world.Time;

    public float Seconds => (float)(world.Time - began);
}
