using System.Numerics;
using static Zel.Match.Directing.Framing;

namespace Zel.Match.Directing;

/// <summary>
/// Weighs what is wrong with the pictures that a camera takes. 0 is flawless, and 1 is about as bad as standing 7 degrees off the best
/// place; what no picture may have weighs 20 and more.
/// </summary>
internal sealed class PictureFaults(Framing framing, Vector3[] eyes, Vector2[] pans, int side)
{
    private const float Grave = 25, SteepestLook = -16, Tall = 2.1f;

    private readonly ScenePlan plan = framing.Plan;

    public float Sum()
    {
        var faults = framing.Touches.Sum(each => OfTouch(each.Index, each.Touch) + BehindTexts(each.Index, each.Touch));
        faults += framing.Passes.Sum(pass => OfPass(pass.Index, pass.Receiver));
        for (var i = 0; i <= framing.LastSeen; i += 2) faults += OfPan(i) + OfMen(i) + BehindBoards(i);
        if (framing.Finish is { } finish)
            faults += Posts(eyes[finish], pans[finish].X).Count(post => MathF.Abs(post - pans[finish].X) > Inner.X + 3) * Grave;
        return faults;
    }

    private float OfPan(int i)
    {
        var ball = Vector2.Abs(Shown(eyes[i], pans[i], framing.Subject[i])) / framing.Zoom(eyes[i], i);
        var isLost = ball.X > Inner.X + 2 || ball.Y > Inner.Y + 1.5f;
        var isAcross = plan.HasBall && !IsOnSide(pans[i].X, side, margin: 1);
        var isHasty = pans.Velocity(i).Length() > FastestPan + 7;
        return (isLost ? 2.5f : 0) + (isAcross ? 8 : 0) + (isHasty ? 4 : 0) + MathF.Max(0, SteepestLook - pans[i].Y) * .3f;
    }

    private float OfMen(int i)
    {
        var (time, faults) = (framing.Times[i], 0f);
        var isShotUnderWay = i >= framing.Finish && time < plan.Decided + .5f;
        // From behind a man the ball is seen between his feet: whoever asks for that view knows it.
        var isBeforeShot = plan.HasBall && time < plan.Finish && framing.View.Kind != ViewKind.Behind;
        foreach (var part in plan.Parts.Values)
        {
            var man = part.Places.At(time);
            faults += InTheWay(i, man) + (isShotUnderWay && part.Role != Role.Keeper ? Screens(i, man) : 0);
            if (isBeforeShot) faults += Covers(i, man);
        }
        if (framing.OfSave is [var keeper, var loser] && i >= framing.Finish) faults += AfterSave(i, keeper, loser);
        return faults + (plan.HasBall && time < plan.Finish + .3f ? Muddle(i) : 0);
    }

    private float OfTouch(int i, Touch touch)
    {
        // A man at this distance fills the picture's height.
        const float Filling = 3.64f, ShooterSize = .42f, Others = .12f, Slack = 1.4f;
        var (ball, (least, most)) = (Shown(eyes[i], pans[i], touch.Place), framing.Room(touch, eyes[i], i));
        var outside = Vector2.Abs(ball - Vector2.Clamp(ball, least - new Vector2(0, 2), most));
        var isUnseen = outside.Y > Slack || MathF.Abs(ball.X) > Inner.X + Slack || touch.Kind == TouchKind.Save && outside.X > Slack;
        var size = Filling / Vector3.Distance(eyes[i], plan.Parts[touch.Role].Places.At(touch.Time).Up(1)) / framing.Angle;
        var man = Shown(eyes[i], pans[i], plan.Parts[touch.Role].Places.At(touch.Time).Up(Chest));
        isUnseen |= touch.Kind == TouchKind.Shot && MathF.Abs(man.X) > Shooter.X + .5f;
        return (isUnseen ? Grave : outside.X * .3f) + MathF.Max(0, (touch.Kind == TouchKind.Shot ? ShooterSize : Others) - size) * 600
            + plan.Parts.Values.Sum(part => Hides(i, touch, part));
    }

    /// <summary>
    /// Who sees the receiver as the ball is played understands the pass. A wide view is there for that, and must not cut off his legs.
    /// </summary>
    private float OfPass(int i, Role receiver)
    {
        const float Edge = 18, Foot = 11;
        var seen = Shown(eyes[i], pans[i], plan.Parts[receiver].Places.At(framing.Times[i]).Up(Chest)) / framing.Angle;
        var outside = MathF.Max(MathF.Abs(seen.X) - Edge, framing.View.Kind == ViewKind.Wide ? -seen.Y - Foot : 0);
        return outside <= 0 ? 0 : 3 + MathF.Min(outside, 20) * .5f;
    }

    /// <summary>The boards stand where one looks into the distance. Whoever they hide there can't be followed.</summary>
    private float BehindBoards(int i)
    {
        const float Fault = .4f;
        return framing.BesideBoards[i].Count(man => MathF.Abs(framing.BehindBoards(man, eyes[i], pans[i], i)) > 1) * Fault;
    }

    /// <summary>Commentary and counter lie low in the corners, where the feet are of a man who is near.</summary>
    private float BehindTexts(int touched, Touch touch)
    {
        const float Fault = 2;
        return framing.WithBall(touched, touch).Count(i => MathF.Abs(framing.BehindTexts(touch.Role, eyes[i], pans[i], i)) > 1) * Fault;
    }

    /// <summary>A man who is too near the lens, or whose back fills the foreground.</summary>
    private float InTheWay(int i, Vector2 man)
    {
        const float Foreground = .65f, Nearest = 2.4f;
        var distance = Vector2.Distance(eyes[i].Flat(), man);
        if (distance < Nearest && eyes[i].Y < Tall + Nearest) return 6;
        var share = distance / MathF.Min(Vector2.Distance(eyes[i].Flat(), framing.Subject[i].Flat()), 14);
        if (share > Foreground) return 0;
        var head = Shown(eyes[i], pans[i], man.Up(1.9f));
        return MathF.Abs(head.X) < 26 && head.Y > -Lens / 2 ? .12f + Foreground - share : 0;
    }

    /// <summary>Another man before the ball is grave; the one who plays it had better not be there either.</summary>
    private float Hides(int i, Touch touch, Part part)
    {
        var gap = Gap(i, touch.Place, part.Places.At(touch.Time), touch.With == "head" ? Tall + .4f : Tall);
        if (part.Role == touch.Role) return MathF.Max(0, .3f - gap) * (touch.Kind == TouchKind.Dribble ? 4 : 10);
        return gap < .62f ? 20 : gap < 1 ? 1 : 0;
    }

    /// <summary>From the shot on, all eyes are on the ball and the keeper.</summary>
    private float Screens(int i, Vector2 man)
    {
        var keeper = plan.Parts.GetValueOrDefault(Role.Keeper)?.Places.At(framing.Times[i]).Up(.9f) ?? framing.Subject[i];
        return (Gap(i, framing.Subject[i], man, 2) < .4f ? .45f : 0) + (Gap(i, keeper, man, 2) < .5f ? .25f : 0);
    }

    /// <summary>Both men of a save are to be seen, and before them no head that grows out of the lower edge.</summary>
    private float AfterSave(int i, Role keeper, Role loser)
    {
        const float Fault = 1.5f, KeeperHidden = .5f, LoserHidden = .4f, Beside = .7f;
        var (time, edge) = (framing.Times[i], new Vector2(20, 14) * framing.Zoom(eyes[i], i));
        var faults = IsBefore(loser, keeper) ? KeeperHidden : 0;
        foreach (var man in plan.Parts.Keys)
        {
            var (head, hips) = (Shown(eyes[i], pans[i], Place(man).Up(1.9f)), Shown(eyes[i], pans[i], Place(man).Up(1)));
            var (isSeen, isWhole) = (MathF.Abs(head.X) < edge.X && head.Y > -edge.Y, hips.Y > -edge.Y);
            var isNear = Vector2.Distance(eyes[i].Flat(), Place(man)) < Vector2.Distance(eyes[i].Flat(), Place(loser));
            var isWrong = man == keeper || man == loser ? framing.Relief(i) == 1 && !(isSeen && isWhole) : isNear && isSeen && !isWhole;
            faults += (isWrong ? Fault : 0) + (IsBefore(man, loser) ? LoserHidden : 0);
        }
        return faults;

        Vector2 Place(Role man) => plan.Parts[man].Places.At(time);

        bool IsBefore(Role man, Role other) => Gap(i, Place(other).Up(.7f), Place(man), Tall) < Beside;
    }

    /// <summary>Behind the legs of its own player the ball can't be followed.</summary>
    private float Covers(int i, Vector2 man) => MathF.Max(0, .25f - Gap(i, framing.Subject[i], man, Tall)) * 1.2f;

    /// <summary>Two men at the ball, one behind the other, are no duel to look at.</summary>
    private float Muddle(int i)
    {
        const float AtTheBall = 3, SideBySide = .7f;
        var ball = framing.Subject[i].Flat();
        var across = (ball - eyes[i].Flat()).Unit().Right();
        var (count, least, most) = (0, float.MaxValue, float.MinValue);
        foreach (var part in plan.Parts.Values)
        {
            var way = part.Places.At(framing.Times[i]) - ball;
            if (way.Length() > AtTheBall) continue;
            (count, least, most) = (count + 1, MathF.Min(least, Vector2.Dot(way, across)), MathF.Max(most, Vector2.Dot(way, across)));
        }
        return count > 1 ? MathF.Max(0, SideBySide - (most - least)) * .55f : 0;
    }

    /// <summary>How far beside the line of sight a man stands, where he is tall enough to reach into it.</summary>
    private float Gap(int i, Vector3 point, Vector2 man, float height)
    {
        var (sight, from) = ((point - eyes[i]).Flat(), man - eyes[i].Flat());
        var along = Vector2.Dot(from, sight) / sight.LengthSquared();
        return along is <= 0 or >= 1 || float.Lerp(eyes[i].Y, point.Y, along) > height ? float.MaxValue : (from - sight * along).Length();
    }
}
