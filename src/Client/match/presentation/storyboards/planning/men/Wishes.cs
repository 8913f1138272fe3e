using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>The runs off the ball: with which velocity a man would like to go at a moment when nothing is written for him.</summary>
internal sealed class Wishes(ScenePlan plan, Part part)
{
    private const float Sprint = 7, Run = 5.5f, Jog = 3.4f, Stroll = 1.2f;
    private const float Keenness = 1.4f, ShootingLane = 4.6f, Deepest = 49;

    // No two men see the ending at the same moment.
    private readonly float notices = plan.Decided + .15f + (int)part.Role * 7 % 11 * .045f;
    private readonly Vector2 finish = plan.Last?.Place.Flat() ?? default;
    private Assignment? present;
    private float since;
    private int side;
    private Vector2 post;

    /// <summary>The place by his man, seen from the goal.</summary>
    /// <param name="side">on which hand of him, or 0 for straight between</param>
    public static Vector2 GoalSide(Vector2 man, Duty duty, int side)
    {
        var (ahead, aside) = duty switch { Duty.Presses => (.7f, 1.2f), Duty.Chases => (-.9f, 1.2f), _ => (2f, 1.3f) };
        var way = (GoalMouth - man).Unit();
        return man + way * (side == 0 ? 2.4f : ahead) + way.Right() * side * aside;
    }

    /// <summary>Whether he has anything to do at a time but make for his next date with the ball.</summary>
    public bool HasDuty(float time) =>
        !part.Attacks || !plan.HasBall || time < plan.Kickoff || part.Orders.Exists(order => order.From <= time);

    /// <summary>To be asked tick after tick.</summary>
    public Vector2 At(float time, Vector2 place, Vector2 velocity)
    {
        if (part.Role == Role.Keeper && plan.HasBall) return Keep(time, place);
        var reacts = plan.HasBall && time >= notices && !part.Orders.Exists(order => order.From >= plan.Decided);
        var wish = !reacts ? Obey(time, place, velocity) : plan.Scored is null ? GoOn(time, place, velocity) : Rejoice(place, velocity);
        // The goal mouth is the keeper's.
        return wish with { X = MathF.Min(wish.X, MathF.Max(0, (Deepest - place.X) * 1.5f)) };
    }

    private Vector2 Obey(float time, Vector2 place, Vector2 velocity)
    {
        var order = OrderAt(time);
        if (order.Other is { } man && present?.Other != man) side = SideOf(plan.Parts[man].Places.At(time), place);
        if (order != present) (present, since, post) = (order, time, PostFrom(time, place));
        if (order.Other is { } other) return Follow(time, place, order.Duty, plan.Parts[other].Places);
        if (order.Duty == Duty.Waits) return default;
        // Who has just shot, or has made his run for the finish, follows through.
        if (time > plan.Finish - .6f) return velocity.Unit() * Math.Clamp(velocity.Length(), Stroll, Jog);
        var (way, left) = (post - place, plan.Decided + .6f - time);
        return way.Length() < .3f ? default : way.Unit() * Math.Clamp(way.Length() / left, Stroll * .8f, Run);
    }

    private Assignment OrderAt(float time)
    {
        const float BeatenAt = 1.8f;
        var order = part.Orders.FindLast(order => order.From <= time) ?? Usual(time);
        // Whoever guards the shooter is beaten in the end, and must not stand in the way of the shot.
        var guards = order.Duty is Duty.Marks or Duty.Presses && plan.Last is { Kind: TouchKind.Shot } shot && order.Other == shot.Role;
        return guards && order.From < plan.Finish - BeatenAt && time > plan.Finish - BeatenAt ? order with { Duty = Duty.Chases } : order;
    }

    private Assignment Usual(float time)
    {
        const float Near = 9, Anticipation = .35f;
        if (!plan.HasBall || time < plan.Kickoff - Anticipation) return new(0, Duty.Waits);
        var man = part.Role.Marks() is { } role ? plan.Parts.GetValueOrDefault(role) : null;
        var isNear = man is { Attacks: true } && Vector2.Distance(man.Start, part.Start) < Near;
        return isNear ? new(0, Duty.Marks, man!.Role) : new(0, Duty.Supports);
    }

    private static int SideOf(Vector2 man, Vector2 place) => Side(Vector2.Dot(place - man, (GoalMouth - man).Unit().Right()));

    /// <summary>He answers a step of his man a moment late, and as a chaser he loses ground.</summary>
    private Vector2 Follow(float time, Vector2 place, Duty duty, Vector2[] man)
    {
        const float Late = .17f, Loses = .35f, MostLost = 3;
        var lost = duty == Duty.Chases ? MathF.Min((time - since) * Loses, MostLost) : 0;
        var wanted = GoalSide(man.At(time) - (GoalMouth - man.At(time)).Unit() * lost, duty, side);
        return (man.Velocity(Ticks.Before(time - Late)) + ((wanted - place) * Keenness).AtMost(4)).AtMost(Sprint);
    }

    /// <summary>Where he wants to be at the finish: up with the play, drawn in towards the goal, and out of the shooter's lane.</summary>
    private Vector2 PostFrom(float time, Vector2 place)
    {
        var level = MathF.Min(finish.X + (part.Attacks ? 1 : 3) + (int)part.Role % 3 * 1.2f, Deepest - 1.5f);
        var reach = place.X + (part.Attacks ? 4.2f : 4.6f) * MathF.Max(plan.Finish - time, 1);
        var wanted = new Vector2(MathF.Min(MathF.Max(level, MathF.Min(place.X + 3, Deepest - 1)), reach), place.Y * .7f);
        var across = (GoalMouth - finish).Unit().Right();
        var aside = Vector2.Dot(wanted - finish, across);
        return wanted + across * Side(aside) * MathF.Max(0, ShootingLane - MathF.Abs(aside));
    }

    /// <summary>Small steps in his crouch, staying between the ball and the middle of his goal.</summary>
    private Vector2 Keep(float time, Vector2 place) => time < plan.Kickoff ? default
        : (GoalMouth + (plan.Ball.At(time + .5f).Flat() - GoalMouth).Unit() * 1.5f - place).AtMost(Running.Shuffle);

    /// <summary>Those who are near go after a ball that is still in play, each to a distance of his own; all others ease off.</summary>
    private Vector2 GoOn(float time, Vector2 place, Vector2 velocity)
    {
        var isParried = plan.Touches[^1].Kind == TouchKind.Save && plan.Held is null;
        if (isParried && part.Role == Role.ShooterOpponent) return LeaveAlone(time, place, velocity);
        var ball = plan.Ball.At(time + 1).Flat() - place;
        var isDead = plan.Held is not null || plan.Ball.At(plan.End).X >= GoalLine
            || plan.Cues.Exists(cue => cue.Sentence is Sentence.Sound { Name: SceneSounds.Whistle });
        // Nothing is written for another touch, so who is in the ball's way steps out of it.
        var (now, across) = (plan.Ball.At(time).Flat() - place, (plan.Ball.At(time + 1) - plan.Ball.At(time)).Flat().Unit().Right());
        var aside = Vector2.Dot(-now, across);
        if (!isDead && ball.Length() < 3 && MathF.Abs(aside) < 1.3f) return across * Side(aside) * Stroll * 1.5f;
        if (isDead || ball.Length() < 2 + (int)part.Role % 4 * 2.2f) return velocity.AtMost(Stroll);
        return ball.Unit() * (ball.Length() < 14 ? Jog : Stroll);
    }

    /// <summary>Who has guarded a man whose shot was parried stays beside him: at his back he would give him four legs.</summary>
    private Vector2 LeaveAlone(float time, Vector2 place, Vector2 velocity)
    {
        const float ArmsLength = 1.6f;
        var man = plan.Parts[plan.Last!.Role].Places.At(time);
        var across = (GoalMouth - man).Unit().Right();
        var aside = Vector2.Dot(place - man, across);
        return MathF.Abs(aside) < ArmsLength ? across * Side(aside) * Stroll * 1.5f : velocity.AtMost(Stroll);
    }

    /// <summary>All of his side make for the scorer; the others can hardly walk.</summary>
    private Vector2 Rejoice(Vector2 place, Vector2 velocity)
    {
        const float Embrace = 1.3f, Beside = 65, Braking = 6, Near = .25f;
        if (!part.Attacks || part.Role == plan.Last!.Role) return velocity.AtMost(Stroll * .8f);
        var scorer = plan.Parts[plan.Last.Role].LastKnown(plan.Scored!.Value).Place;
        // He cheers away from the goal. A man behind him would only give him more legs, and one before him would hide him.
        var (goal, distance) = ((GoalMouth - scorer).Heading(), Embrace + (int)part.Role % 3 * .5f);
        var turn = Turn(goal, (place - scorer).Heading());
        var way = scorer + Way(goal + Side(turn) * Math.Clamp(MathF.Abs(turn), Beside, 180 - Beside)) * distance - place;
        return way.Unit() * MathF.Min(MathF.Sqrt(2 * Braking * MathF.Max(way.Length() - Near, 0)), Run);
    }
}
