using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>The runs off the ball: with which velocity a man would like to go at a moment when nothing is written for him.</summary>
internal sealed class Wishes(ScenePlan plan, Part part)
{
    private const float Keenness = 1.4f, Sprint = 7, Jog = 3.4f, Stroll = 1.2f, ShootingLane = 4.6f, Deepest = 49;

    private readonly float notices = plan.Decided + .15f + (int)part.Role * 7 % 11 * .045f;
    private readonly Vector2 finish = plan.Last?.Place.Flat() ?? default;
    private (Duty Duty, Role? Other)? present;
    private int side;
    private float since;
    private Vector2 goal;

    /// <summary>Whether he has anything to do at a time but make for his next date with the ball.</summary>
    public bool HasDuty(float time) => !part.Attacks || time >= plan.Kickoff && !plan.HasBall || time < plan.Kickoff
        || part.Duties.Exists(duty => duty.From <= time);

    /// <summary>The place by his man, seen from the goal.</summary>
    /// <param name="side">on which hand of him, or 0 for straight between</param>
    public static Vector2 GoalSide(Vector2 man, Duty duty, int side)
    {
        var (ahead, aside) = duty switch { Duty.Presses => (.7f, 1.2f), Duty.Chases => (-.9f, 1.2f), _ => (2f, 1.3f) };
        var way = (GoalMouth - man).Unit();
        return man + way * (side == 0 ? 2.4f : ahead) + way.Right() * side * aside;
    }

    public Vector2 At(int tick, Vector2 place, Vector2 velocity)
    {
        var time = tick * Ticks.Step;
        if (part.Role == Role.Keeper && plan.HasBall) return Keep(time, place);
        // The goal mouth is the keeper's.
        var wish = InTheField(tick, time, place, velocity);
        return wish with { X = MathF.Min(wish.X, MathF.Max(0, (Deepest - place.X) * 1.5f)) };
    }

    private Vector2 InTheField(int tick, float time, Vector2 place, Vector2 velocity)
    {
        var duty = DutyAt(time, place);
        if (plan.HasBall && time >= notices && !part.Duties.Exists(order => order.From >= plan.Decided)) return React(time, place, velocity);
        if (duty.Other is not { } other)
        {
            // Who has just shot, or has made his run for the finish, follows through.
            if (duty.Duty == Duty.Supports && time > plan.Finish - .6f) return velocity.Unit() * Math.Clamp(velocity.Length(), Stroll, Jog);
            if (duty.Duty == Duty.Waits) return default;
            if (present != duty) (present, goal) = (duty, Post(time, place));
            return Support(time, place);
        }
        var man = plan.Parts[other].Places is { Length: > 0 } known ? known : [plan.Parts[other].Start, plan.Parts[other].Start];
        var at = man.At(time);
        if (present?.Other != other) side = Side(Vector2.Dot(place - at, (GoalMouth - at).Unit().Right()));
        if (present != duty) (present, since) = (duty, time);
        // A chaser loses ground.
        if (duty.Duty == Duty.Chases) at -= (GoalMouth - at).Unit() * MathF.Min((time - since) * .35f, 3);
        // He answers a step of his man a moment late.
        return (man.Velocity(Math.Clamp(tick - 5, 0, man.Length - 1)) + ((GoalSide(at, duty.Duty, side) - place) * Keenness).AtMost(4)).AtMost(Sprint);
    }

    private (Duty Duty, Role? Other) DutyAt(float time, Vector2 place)
    {
        var (from, duty, other) = part.Duties.FindLastIndex(order => order.From <= time) is >= 0 and var index ? part.Duties[index] : Usual(time);
        // Whoever guards the shooter is beaten in the end, and must not stand in the way of the shot.
        var isBeaten = duty is Duty.Marks or Duty.Presses && plan.Last is { Kind: TouchKind.Shot } shot && other == shot.Role
            && time > plan.Finish - 1.8f && from < plan.Finish - 1.8f;
        return (isBeaten ? Duty.Chases : duty, other);

        (float, Duty, Role?) Usual(float now) => !plan.HasBall || now < plan.Kickoff - .35f ? (0, Duty.Waits, null)
            : part.Role.Marks() is { } man && plan.Parts.TryGetValue(man, out var marked) && marked.Attacks
                && Vector2.Distance(marked.Start, part.Start) < 9 ? (0, Duty.Marks, man)
            : (0, Duty.Supports, null);
    }

    /// <summary>Where he wants to be at the finish: up with the play, drawn in towards the goal, and out of the shooter's lane.</summary>
    private Vector2 Post(float time, Vector2 place)
    {
        var depth = MathF.Min(finish.X + (part.Attacks ? 1 : 3) + (int)part.Role % 3 * 1.2f, 47.5f);
        var x = MathF.Min(MathF.Max(depth, MathF.Min(place.X + 3, 48)), place.X + (part.Attacks ? 4.2f : 4.6f) * MathF.Max(plan.Finish - time, 1));
        var (post, across) = (new Vector2(x, place.Y * .7f), (GoalMouth - finish).Unit().Right());
        var aside = Vector2.Dot(post - finish, across);
        return post + across * Side(aside) * MathF.Max(0, ShootingLane - MathF.Abs(aside));
    }

    private Vector2 Support(float time, Vector2 place)
    {
        var (way, left) = (goal - place, MathF.Max(plan.Decided + .6f - time, .6f));
        return way.Length() < .3f ? default : way.Unit() * Math.Clamp(way.Length() / left, Stroll * .8f, 5.6f);
    }

    /// <summary>Small steps in his crouch, staying between the ball and the middle of his goal.</summary>
    private Vector2 Keep(float time, Vector2 place) =>
        (GoalMouth + (plan.Ball.At(time + .5f).Flat() - GoalMouth).Unit() * 1.5f - place).AtMost(plan.Kickoff > time ? 0 : Running.Shuffle);

    private Vector2 React(float time, Vector2 place, Vector2 velocity)
    {
        if (plan.Scored is null)
        {
            var ball = plan.Ball.At(time + 1).Flat() - place;
            var isLoose = plan.Held is null && plan.Ball.At(plan.End).X < GoalLine && !plan.Cues.Exists(IsWhistle);
            return isLoose && ball.Length() > 2 + (int)part.Role % 4 * 2.2f ? ball.Unit() * (ball.Length() < 14 ? Jog : Stroll) : velocity.AtMost(Stroll);
        }
        var scorer = plan.Last!.Role;
        if (!part.Attacks) return velocity.AtMost(Stroll * .8f);
        // He wheels away from the corner that the ball went into, so that it stays in sight.
        var flag = new Vector2(48, -Side(plan.Ball.At(plan.Scored.Value).Z) * 22);
        if (part.Role == scorer) return (flag - place).Unit() * 5.5f;
        return Vector2.Distance(place, finish) < 3 ? velocity.AtMost(Stroll) : (flag - place).Unit() * Jog;
    }

    private static bool IsWhistle(Cue cue) => cue.Sentence is Sentence.Sound { Name: SceneSounds.Whistle };
}
