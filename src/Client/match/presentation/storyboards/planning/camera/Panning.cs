using System.Numerics;
using static Zel.Match.Directing.Framing;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>Pans from given places as an operator would who knows what is coming: softly, and never losing what must be seen.</summary>
/// <param name="side">1 where the attack runs to the right of the picture, -1 for the other side</param>
internal sealed class Panning(Framing framing, Vector3[] eyes, int side)
{
    private const int Rounds = 10;

    // How hard the pan is drawn to where he would like it, to the ball, to its side of the play, and to a touch.
    private const float Liking = 30, InPicture = 150, OnSide = 2000, AtTouch = 3000;

    private readonly Spline line = new(eyes.Length, inertia: .55f);
    private readonly Vector2[] ball = new Vector2[eyes.Length];
    private bool hadLost;

    public Vector2[] Pan()
    {
        var main = framing.Finish ?? 0;
        for (var i = 0; i < eyes.Length; i++)
        {
            ball[i] = Bearing(eyes[i], framing.Subject[i], i > 0 ? ball[i - 1].X : (framing.Subject[main] - eyes[main]).Flat().Heading());
            line.Places[i] = (Liked(i), Liking);
        }
        for (var round = 0; round < Rounds && (round == 0 || hadLost); round++)
        {
            line.Solve();
            hadLost = line.Limit(FastestPan);
            KeepBall();
            KeepFree();
            KeepPosts();
            KeepSide();
        }
        return line.Values;
    }

    private Vector2 Liked(int i)
    {
        const float Foresight = .7f, MostLead = 4, BeforePass = .8f, MostTowardsReceiver = 11;
        var (plan, kind, time, subject) = (framing.Plan, framing.View.Kind, framing.Times[i], framing.Subject[i]);
        if (!plan.HasBall) return ball[i] + new Vector2(0, 2);
        // The ball lies below the middle, and a high one must not pull the picture up with it.
        var above = kind switch { ViewKind.Track => 6.6f, ViewKind.Finish or ViewKind.Behind => 7, ViewKind.Wide => 1.8f, _ => 4 };
        var low = To(subject with { Y = subject.Y / 3 }) + new Vector2(0, above * framing.Angle);
        if (kind == ViewKind.Close) return Vector2.Lerp(low, To(framing.Man(time).Up(Chest)), .6f);
        if (kind == ViewKind.Finish)
        {
            var goal = To(GoalMouth.Up(.6f));
            var usual = new Vector2(float.Lerp(low.X, goal.X, .25f), MathF.Min(float.Lerp(low.Y, goal.Y, .2f), goal.Y - 1.5f));
            if (framing.Relief(i) is > 0 and var relief)
            {
                var (least, most) = framing.AfterSave(eyes[i], i, ball[i].X);
                return usual with { X = float.Lerp(usual.X, (least.X + most.X) / 2, relief) };
            }
            if (framing.Joy(i) == 0) return usual;
            var scorer = To(plan.Parts[plan.Last!.Role].Places.At(time).Up(Chest));
            return Vector2.Lerp(usual, new(float.Lerp(goal.X, scorer.X, .55f), float.Lerp(goal.Y, scorer.Y, .8f)), framing.Joy(i));
        }
        // He who gets the ball next belongs in the picture before it is played.
        if (Array.Find(framing.Passes, pass => i <= pass.Index && framing.Times[pass.Index] - time < BeforePass) is { Index: > 0 } pass)
            return new(ball[i].X + Math.Clamp((To(plan.Parts[pass.Receiver].Places.At(time).Up()).X - ball[i].X) / 2,
                -MostTowardsReceiver * framing.Angle, MostTowardsReceiver * framing.Angle), low.Y);
        // It leaves room where the ball is going.
        var (now, coming) = (To(plan.Interest(time)).X, To(plan.Interest(time + Foresight)).X);
        return new(now + Math.Clamp((coming - now) * .3f, -MostLead, MostLead), low.Y);

        Vector2 To(Vector3 point) => Bearing(eyes[i], point, ball[i].X);
    }

    private void KeepBall()
    {
        for (var i = 0; i <= framing.LastSeen; i++)
        {
            var zoom = framing.Zoom(eyes[i], i);
            var room = Inner * zoom;
            Keep(i, ball[i] - room with { Y = framing.Highest(i) * zoom }, ball[i] + room, InPicture);
            // In the net it may lie at the edge: the picture is the scorer's.
            if (framing.Joy(i) is > 0 and var joy) KeepMan(i, framing.Plan.Last!.Role, room * .7f, AtTouch * joy);
            foreach (var man in framing.OfSave)
                if (framing.Relief(i) is > 0 and var relief) KeepMan(i, man, room, InPicture * relief);
        }
        foreach (var (i, touch) in framing.Touches)
        {
            var (least, most) = framing.Room(touch, eyes[i], i);
            Keep(i, ball[i] - most, ball[i] - least, AtTouch);
            if (touch.Kind == TouchKind.Shot) KeepMan(i, touch.Role, Shooter, AtTouch);
        }
    }

    private void KeepMan(int i, Role role, Vector2 room, float weight)
    {
        var man = Bearing(eyes[i], framing.Plan.Parts[role].Places.At(framing.Times[i]).Up(Chest), ball[i].X);
        Keep(i, man - room, man + room, weight);
    }

    /// <summary>No board is to lie on the man at the ball.</summary>
    private void KeepFree()
    {
        for (var i = 0; i <= framing.LastSeen; i++)
        {
            if (framing.BesideBoards[i] is not [var nearest, ..]) continue;
            var aside = framing.BehindBoards(nearest, eyes[i], line.Values[i], i);
            if (MathF.Abs(aside) > .5f) Pull(i, line.Values[i] + new Vector2(aside * 1.2f, 0), InPicture);
        }
    }

    private void KeepPosts()
    {
        if (framing.Finish is not { } i) return;
        float[] all = [ball[i].X, .. Posts(eyes[i], ball[i].X)];
        if (all.Max() - all.Min() < 2 * Inner.X) Keep(i, new(all.Max() - Inner.X, -90), new(all.Min() + Inner.X, 90), AtTouch);
    }

    private void KeepSide()
    {
        const float SafelyOnSide = 31;
        for (var i = 0; i <= framing.LastSeen && framing.Plan.HasBall; i++)
        {
            var pan = line.Values[i];
            if (!IsOnSide(pan.X, side, margin: 2) && MathF.Abs(Turn(pan.X, Attack)) < 90)
                Pull(i, pan with { X = pan.X + Turn(pan.X, Attack + side * SafelyOnSide) }, OnSide);
        }
    }

    /// <summary>It is pulled a little beyond the limit, since it gives only part of the way.</summary>
    private void Keep(int i, Vector2 least, Vector2 most, float weight)
    {
        var back = Vector2.Clamp(line.Values[i], least, most) - line.Values[i];
        if (back.Length() > .5f) Pull(i, line.Values[i] + back + back.AtMost(.7f), weight);
    }

    private void Pull(int i, Vector2 to, float weight) => (line.Places[i], hadLost) = ((to, line.Places[i].Weight + weight), true);
}
