using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>Lays a run with the ball: touches as far apart as his strides, and the ball rolling ahead from each to the next.</summary>
internal sealed class Dribbling(ScenePlan plan, Meeting first)
{
    private const float Acceleration = 5, Keeps = .38f;

    private readonly Curve line = new(first.Play.Manner.Way.Prepend(first.Ball.Flat()).Select(place => place.Up(BallRadius)));
    private readonly float speed = first.Play.Manner.Speed ?? first.Play.Verb.Speed;

    /// <summary>How he comes to the end of it.</summary>
    public Approach Arrival
    {
        get
        {
            line.At(line.Length - 1, out var way);
            return new(way.Flat().Heading(), SpeedAt(line.Length), null);
        }
    }

    /// <summary>The first touch is booked already; the last piece leads to the next meeting.</summary>
    /// <returns>that meeting, moved by up to half a step if he takes it in his stride too</returns>
    public Meeting? Lay(Meeting? next)
    {
        var own = next?.Play.Man == first.Play.Man ? next : null;
        var marks = Marks(own);
        if (own is { IsInStride: true })
        {
            var step = (StepAt(marks[^1]) + own.Clip.Round() / 2) / 2;
            next = own = own with { Ball = line.At(marks[^1] + MathF.Max(2, MathF.Round((line.Length - marks[^1]) / step)) * step, out _) };
        }
        var last = first;
        for (var i = 1; i < marks.Count; i++)
        {
            var (place, pace) = (line.At(marks[i], out var way), SpeedAt(marks[i]));
            var touch = first with { Ball = place, Heading = way.Flat().Heading(), Clip = Meetings.GaitWithBall(pace), Pace = pace };
            plan.Ball.Roll(place, Seconds(last, touch), Keeps);
            Passing.Book(plan, last = touch);
        }
        var end = next?.Ball ?? line.At(line.Length, out _);
        // A ball that another man wins has run a little too far ahead.
        if (own is null) plan.Ball.Roll(end, Vector3.Distance(last.Ball, end) / (last.Pace * 1.3f), keeps: .7f);
        else plan.Ball.Roll(end, Seconds(last, own), own.Movement is { EntryFoot: null } ? .05f : Keeps);
        return next;
    }

    private static float Seconds(Meeting from, Meeting to) =>
        Vector2.Distance(from.Origin, to.Origin) / ((from.Pace + MathF.Max(to.EntrySpeed, from.Pace * .45f)) / 2) + to.Lead;

    private float SpeedAt(float distance) => MathF.Min(speed, MathF.Sqrt(first.Pace * first.Pace + 2 * Acceleration * distance));

    /// <summary>Metres for one step, at a distance along the line.</summary>
    private float StepAt(float distance) => Meetings.GaitWithBall(SpeedAt(distance)).Round() / 2;

    /// <summary>How far along the line each touch is.</summary>
    private List<float> Marks(Meeting? own)
    {
        var room = line.Length - (own is null ? 1.6f : own.IsInStride ? 1.5f * StepAt(line.Length) : RunUp(own));
        List<float> marks = [0];
        while (Following(marks[^1], room) is { } mark) marks.Add(mark);
        return marks;
    }

    /// <summary>He touches it with every second step, and a sprinter with every third, as long as there is room.</summary>
    private float? Following(float mark, float room)
    {
        for (var steps = Meetings.GaitWithBall(SpeedAt(mark)) == AnimationId.F_Fullspeed ? 3 : 2; steps >= 2; steps--)
        {
            var next = mark + steps * (StepAt(mark) + StepAt(mark + steps * StepAt(mark))) / 2;
            if (next <= room) return next;
        }
        return null;
    }

    /// <summary>The room he needs after his last touch to turn to a kick and reach it.</summary>
    private float RunUp(Meeting kick) =>
        Vector2.Distance(kick.Origin, kick.Ball.Flat()) * (1 + MathF.Abs(Turn(Arrival.Heading, kick.Heading)) / 45) + .15f * speed;
}
