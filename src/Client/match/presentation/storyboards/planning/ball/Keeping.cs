using System.Numerics;
using Zel.PlayerAvatar;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>Lays a shot at goal and what the keeper makes of it. The ball comes first; he is put where his hands need him.</summary>
internal sealed class Keeping(ScenePlan plan, Meeting shot, Sentence.Play answer, SaveKind save)
{
    /// <summary>How long before the kick he may go.</summary>
    private const float Guess = .13f;

    private readonly Manner manner = shot.Play.Manner;
    private readonly bool isHigh = IsHigh(shot.Play.Manner, plan.Variants);
    private readonly Vector2 toShooter = (shot.Ball.Flat() - shot.Target).Unit();
    private readonly int corner = MathF.Sign(shot.Target.Y);

    /// <summary>How much too short he falls when he is beaten. Seen from afar a ball that is closer to his gloves looks held.</summary>
    private float Short => Vector2.Distance(shot.Ball.Flat(), shot.Target) > 20 ? 1.5f : .8f;

    private bool IsGoal => save is SaveKind.Miss or SaveKind.WrongWay;

    /// <summary>
    /// The place on the goal line that a shot is meant for: the corner that was drawn, unless one is written. One that is blocked goes
    /// for the middle, where its way tells nothing of a corner.
    /// </summary>
    public static Vector2 Aim(Manner manner, SaveKind? save, Vector2 from, Variant drawn) =>
        new(GoalLine, (manner.Corner ?? (save is null ? 0 : drawn.HasFlag(Variant.Near) ? Side(from.Y) : -Side(from.Y))) * save switch
        {
            SaveKind.Miss or SaveKind.WrongWay => 3.1f,
            SaveKind.Hold => 1.3f,
            SaveKind.Rush => .8f,
            _ => IsHigh(manner, drawn) ? 2.5f : 2.9f,
        });

    public void Lay(float seconds)
    {
        var (ball, movement) = (plan.Ball, MovementOf());
        // He faces the field, so the shooter's left is his right.
        var clip = movement.Form(isLeft: save == SaveKind.WrongWay ? corner > 0 : corner < 0);
        var heading = movement == Movement.Rush ? toShooter.Heading() : 270 + Turn(270, toShooter.Heading()) * .6f;
        var contact = clip.Contact();
        var reach = (IsGoal ? contact.Place + Vector3.UnitX * MathF.Sign(contact.Place.X) * Short : contact.Place).Facing(heading);
        var place = Crossing(reach, movement).Up(IsGoal ? MathF.Min(contact.Place.Y, 1.85f) : contact.Place.Y);
        var flight = Vector3.Distance(shot.Ball, place) / (manner.Speed ?? shot.Play.Verb.Speed);
        if (movement != Movement.Rush) flight = MathF.Max(flight, contact.Time - Guess);
        // Always outwards: a ball that comes back towards the goal can't hit the post.
        ball.Fly(place, flight, -corner * MathF.Abs(manner.Curl));
        if (manner.Curl != 0) plan.Curls.Add((plan.Finish, ball.Time));
        plan.Decided = ball.Time;

        var act = Act.Meeting(movement, clip, place.Flat(), heading, ball.Time, answer.Passage);
        act = act with { Origin = save == SaveKind.WrongWay || IsGoal && corner == 0 ? new(place.X + .2f, 0) : place.Flat() - reach };
        plan.Parts[answer.Man].Acts.Add(act);
        if (IsGoal)
        {
            plan.Scored = ball.Loose(ball.Velocity, seconds);
            return;
        }
        plan.Touches.Add(new(ball.Time, answer.Man, TouchKind.Save, place) { With = contact.With });
        plan.Cues.Add(new(ball.Time, new Sentence.Sound(SceneSounds.Glove)));
        if (save == SaveKind.Hold) Hold(act, seconds);
        else ball.Loose(Rebound(place), seconds);
    }

    private static bool IsHigh(Manner manner, Variant drawn) => manner.IsHigh ?? drawn.HasFlag(Variant.High);

    private Movement MovementOf() => save switch
    {
        SaveKind.Rush => Movement.Rush,
        SaveKind.Hold => corner == 0 ? Movement.Catch : Movement.CatchAside,
        SaveKind.Tip => corner == 0 ? Movement.Reach : Movement.HighDive,
        SaveKind.Parry when corner == 0 => Movement.Reach,
        _ => isHigh ? Movement.HighDive : Movement.LowDive,
    };

    /// <summary>Where on its way the ball comes to him, so that he stands a little off his line; or well out, when he rushes.</summary>
    private Vector2 Crossing(Vector2 reach, Movement movement)
    {
        var length = Vector2.Distance(shot.Target, shot.Ball.Flat());
        if (movement == Movement.Rush) return shot.Target + toShooter * Math.Clamp(length - 5, 3.2f, 7);
        var offLine = plan.Kickoff > 0 && length < 12 ? .15f : movement == Movement.Reach ? .9f : 1.2f;
        return shot.Target + toShooter * Math.Clamp((reach.X - offLine) / toShooter.X, .4f, length / 2);
    }

    private Vector3 Rebound(Vector3 place)
    {
        var side = corner == 0 ? -Side(shot.Ball.Z) : corner;
        // Up, and far enough to come down behind the net.
        if (save == SaveKind.Tip) return new(GoalNet.Back(Bar) + 1.1f - place.X, 5.4f, side * .9f);
        var aside = save == SaveKind.Rush ? place.Flat() + new Vector2(-3, side * 9) : new(GoalLine, side * 7.2f);
        // Hands that push a shot aside leave it some of its pace, and a chest takes most of it.
        var speed = answer.Manner.Speed ?? MathF.Max(5, plan.Ball.Velocity.Length() * (save == SaveKind.Parry ? .3f : .2f));
        return (((answer.Manner.Way is [var written, ..] ? written : aside) - place.Flat()).Unit() * speed).Up(2.6f);
    }

    private void Hold(Act act, float seconds)
    {
        plan.Held = plan.Ball.Time;
        var done = act.Begins + act.Clip.Clip().Seconds;
        for (var time = plan.Ball.Time + Ticks.Step; time < done; time += Ticks.Step)
        {
            var palms = Repertoire.Palms(act.Clip, time - act.Begins);
            plan.Ball.Add(time, (act.Origin!.Value + palms.Facing(act.Heading!.Value)).Up(palms.Y));
        }
        plan.Ball.Add(done + seconds, plan.Ball.Place);
    }
}
