/*
 * Lays the ball's flight and roll through a scene and books each man's touch on the way. The
 * ball's own clock is the shared state: each stretch added to it moves its time on, and the next
 * touch, act and beat take their date from there, so a meeting is booked only after the ball has
 * been sent to it. One pass over the beats does this: the first meeting is chosen, then each touch
 * is booked and sends the ball on to the next. A shot or the last beat ends the pass and settles
 * when the scene is decided.
 */
using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>The ball leads: lays its way from touch to touch, which gives each line its time and each man his dates with it.</summary>
internal sealed class Passing(ScenePlan plan, List<Beat> beats, Deeds deeds)
{
    private const float Rest = 5, OffTheGround = .4f, RollingAway = 3.6f, FromBehind = 55;

    /// <summary>Notes that a man meets the ball where it now is.</summary>
    public static void Book(ScenePlan plan, Meeting meeting)
    {
        var (play, time, part) = (meeting.Play, plan.Ball.Time, plan.Parts[meeting.Play.Man]);
        // A shot with a written way is noted as a pass, in step with Lay, which sends it on to the
        // next man instead of ending the scene.
        var kind = play.Verb.Kind == TouchKind.Shot && play.Manner.Way.Length > 0 ? TouchKind.Pass : play.Verb.Kind;
        plan.Touches.Add(new(time, play.Man, kind, meeting.Ball) { With = meeting.Clip.Contact().With });
        if (meeting.Movement is { } movement)
        {
            // Keep reads the last of these acts to learn where and when he is free again.
            part.Acts.Add(Act.Meeting(movement, meeting.Clip, meeting.Ball.Flat(), meeting.Heading, time, play.Passage));
            return;
        }
        part.Strides.Add(new(time, meeting.Clip, meeting.Heading));
        // Without a movement he runs on through the touch, so the pin holds his velocity as well
        // as his place.
        part.Pins.Add(new(time, meeting.Origin, play.Passage, Way(meeting.Heading) * meeting.Pace));
    }

    /// <param name="time">the earliest for the first touch</param>
    public void Lay(float time, Vector2? ballAt)
    {
        var meeting = Begin(time, ballAt);
        for (var i = 0; i < beats.Count; i++)
        {
            beats[i].Time = plan.Ball.Time;
            Book(plan, meeting);
            // Shoot takes the following beat with it as the answer, so the loop must end here.
            if (meeting.Play is { Verb.Kind: TouchKind.Shot, Manner.Way: [] })
            {
                Shoot(i, meeting);
                return;
            }
            if (i + 1 == beats.Count) Release(meeting);
            else
            {
                meeting = Send(i, meeting);
                deeds.Settle(beats[i], plan.Ball.Time, meeting);
            }
        }
    }

    private Meeting Begin(float time, Vector2? ballAt)
    {
        var (play, part) = (beats[0].Play!, plan.Parts[beats[0].Play!.Man]);
        var place = ballAt ?? part.Start;
        var (target, isDead) = (TargetOf(0, place), play.Verb == Verb.Strikes);
        var meeting = Meetings.Choose(play, place, target, new((target - place).Heading(), play.Verb.Standing is null ? 9 : 0, null));
        // The clock starts at 0, so the touch must leave room for his lead: with a lead of .4 in
        // stride it comes at .5 or later.
        time = MathF.Max(time, meeting.Lead + (meeting.IsInStride ? .1f : .5f));
        // Unless the ball lies dead, he and it are on their way already.
        var before = isDead ? default : Way(meeting.Heading) * MathF.Max(meeting.EntrySpeed, 2) * (time - meeting.Lead);
        // He starts back by what he runs before his lead begins: at a speed of 4, with the touch
        // at 1.2 and a lead of .4, that is 3.2. At a dead ball, a man who has pins already keeps
        // his start.
        if (!isDead || part.Pins.Count == 0) part.Start = meeting.Origin - before;
        if (isDead && part is { Pins: [], Acts: [] }) Deeds.Ponder(part, meeting);
        plan.Kickoff = isDead ? time : 0;
        // The ball starts only .6 of that stretch back, so he gains on it until they meet. For a
        // dead ball the stretch is zero and it lies still.
        plan.Ball.Add(0, meeting.Ball - before.Up() * .6f);
        plan.Ball.Roll(meeting.Ball, time, .5f);
        return meeting;
    }

    private Meeting Send(int index, Meeting meeting)
    {
        var play = meeting.Play;
        if (play.Verb == Verb.Carries)
        {
            var dribbling = new Dribbling(plan, meeting);
            var isOwn = beats[index + 1].Play!.Man == play.Man;
            var (arrival, end) = (dribbling.Arrival, play.Manner.Way[^1]);
            // Another man's approach is judged as if the ball took one second to come; the
            // dribbling then has the last word on the meeting.
            var met = Meet(index + 1, end, isOwn ? arrival : ApproachOf(index + 1, end, arrival.Heading, 1));
            met = dribbling.Lay(met)!;
            if (met.Play.Verb.Kind == TouchKind.Tackle) deeds.Evade(play, met, arrival);
            return met;
        }
        if (play.Verb.Sequel is { } sequel) deeds.Follow(meeting, sequel);
        return beats[index + 1].Play!.Man == play.Man ? Keep(index, meeting) : Pass(index, meeting);
    }

    /// <summary>He plays it to himself: the ball takes as long as he needs to be there.</summary>
    private Meeting Keep(int index, Meeting meeting)
    {
        var (from, act) = (meeting.Ball.Flat(), plan.Parts[meeting.Play.Man].Acts[^1]);
        var (exit, step) = (act.PlaceAt(act.Ends), beats[index + 1].Play!.Verb.Kind == TouchKind.Dribble ? 1.3f : .75f);
        // Unless it is written, he lays it where he only has to turn to it.
        var place = meeting.Play.Manner.Way is [.., var written] ? written
            : exit + Way(Towards(meeting.Heading, (meeting.Target - from).Heading(), 85)) * step;
        var way = place - exit;
        // A longer way is taken faster: 3 gives 2.7, within 2 and 3.6.
        var pace = meeting.IsInStride ? 3.2f : Math.Clamp(way.Length() * .9f, 2, 3.6f);
        var next = Meet(index + 1, place, new(way.Heading(), pace, null));
        // The rest of his act, the lead of the next touch, and the longer of walking and turning
        // between them. A turn of 90 degrees takes .15.
        var seconds = act.Ends - plan.Ball.Time + next.Lead
            + MathF.Max(Vector2.Distance(exit, next.Origin) / (pace * .85f), MathF.Abs(Turn(meeting.Heading, next.Heading)) / 600);
        var drop = meeting.IsInStride || meeting.Ball.Y > OffTheGround ? .55f : .22f;
        if (next.Ball.Y > OffTheGround) plan.Ball.Fly(next.Ball, seconds);
        else
        {
            // The ball comes down early, at 1.4 times the average pace: a drop of .22 out of 1.1
            // seconds covers .28 of the way. Settle fills the rest of the time.
            plan.Ball.Fly(Vector2.Lerp(from, place, MathF.Min(.8f, 1.4f * drop / seconds)).Up(BallRadius), drop);
            Settle(next.Ball, seconds - drop, bounces: meeting.Ball.Y > OffTheGround);
        }
        return next;
    }

    private Meeting Pass(int index, Meeting meeting)
    {
        var (manner, verb, ball) = (meeting.Play.Manner, meeting.Play.Verb, plan.Ball);
        var place = manner.Way is [.., var written] ? written : throw meeting.Play.Passage.Refuse("the ball must be sent \"to\" a place");
        var (way, speed) = (place - meeting.Ball.Flat(), manner.Speed ?? MathF.Max(verb.Speed, 6));
        var next = Meet(index + 1, place, ApproachOf(index + 1, place, way.Heading(), way.Length() / speed));
        // A ball for a man who runs the same way must pass him and wait for him.
        var isIntoSpace = next.Movement is null or { EntryFoot: not null } && MathF.Abs(Turn(way.Heading(), next.Heading)) < FromBehind;
        var flies = verb.Flies || MathF.Max(meeting.Ball.Y, next.Ball.Y) > OffTheGround;
        if (!flies)
        {
            // Into space it goes gently unless a speed is written: over 12 it gets at most 8.
            speed = isIntoSpace ? manner.Speed ?? MathF.Min(speed, 5 + way.Length() / 4) : speed;
            // A pace that falls evenly from 2 * speed - 3.6 to 3.6 has speed as its average; the
            // share is the end over the start, at 8 about .29.
            ball.Roll(next.Ball, way.Length() / speed, isIntoSpace ? MathF.Min(.7f, RollingAway / (2 * speed - RollingAway)) : .7f);
            return next;
        }
        // Each bounce takes pace off it, until it is slower than he is.
        var (first, began) = (MathF.Max(RollingAway, speed * .8f - 4), ball.Time);
        var second = MathF.Max(RollingAway, first * .8f - 4);
        // The two bounces may take no more than a third of the way. At a speed of 14 over 20,
        // first is 7.2 and second 3.6, so hop stays .56 and the bounces cover about 5.6.
        var hop = isIntoSpace ? MathF.Min(.56f, way.Length() * .33f / (first + second * .8f)) : 0;
        var runOut = hop * (first + second * .8f);
        ball.Fly(isIntoSpace ? (place - way.Unit() * runOut).Up(BallRadius) : next.Ball, (way.Length() - runOut) / speed, manner.Curl);
        if (manner.Curl != 0) plan.Curls.Add((began, ball.Time));
        if (!isIntoSpace) return next;
        // It lands short by exactly what the last bounce covers, so that one ends at the man's
        // ball.
        ball.Fly((place - way.Unit() * second * hop * .8f).Up(BallRadius), hop);
        ball.Fly(next.Ball, hop * .8f);
        return next;
    }

    private void Settle(Vector3 to, float seconds, bool bounces)
    {
        // The bounce takes .4 at most and runs a little ahead of the average: out of one second it
        // covers .48 of the way, and the ball rolls the rest.
        var hop = bounces ? MathF.Min(seconds, .4f) : 0;
        if (hop > 0) plan.Ball.Fly(Vector3.Lerp(plan.Ball.Place, to, MathF.Min(1, 1.2f * hop / seconds)), hop);
        if (seconds > hop) plan.Ball.Roll(to, seconds - hop, .3f);
    }

    private void Shoot(int index, Meeting shot)
    {
        // Only a single beat after the shot counts as its answer; none, or more than one, is
        // refused below.
        var answer = index + 2 == beats.Count ? beats[^1].Play! : null;
        // Set before the answer is laid, as Release fills in the finish only where it is still 0.
        plan.Finish = plan.Ball.Time;
        if (answer?.Verb.Save is { } save) new Keeping(plan, shot, answer, save).Lay(Rest);
        else if (answer?.Verb == Verb.Blocks)
        {
            var way = (shot.Target - shot.Ball.Flat()).Unit();
            var place = answer.Manner.Place ?? shot.Ball.Flat() + way * 3;
            var block = Meet(index + 1, place, new(0, 0, way.Heading()));
            // The ball must fly first, because Book dates the block by the ball's clock. At 20 a
            // second, a block 3 away comes after .15.
            plan.Ball.Fly(block.Ball with { Y = .2f }, Vector3.Distance(shot.Ball, block.Ball) / 20);
            Book(plan, block);
            Release(block);
        }
        else throw shot.Play.Passage.Refuse("a shot is followed by one more touch, the keeper's or a block");
        beats[^1].Time = plan.Decided;
        deeds.Settle(beats[index], plan.Decided, null);
    }

    /// <summary>After the last touch the ball runs out.</summary>
    private void Release(Meeting meeting)
    {
        var (play, way) = (meeting.Play, meeting.Target - meeting.Ball.Flat());
        // Taken before the ball is let loose, so that the scene is decided at the touch and not
        // when the ball has run out.
        plan.Decided = plan.Ball.Time;
        if (plan.Finish == 0) plan.Finish = plan.Ball.Time;
        if (play.Verb.Sequel is { } sequel) deeds.Follow(meeting, sequel);
        if (play.Verb == Verb.Carries)
        {
            new Dribbling(plan, meeting).Lay(null);
            plan.Ball.Loose(plan.Ball.Velocity, Rest);
            return;
        }
        var rise = meeting.IsInStride ? 0 : play.Verb == Verb.Tackles ? 1.6f : play.Verb == Verb.Blocks || play.Verb.Flies ? 4.2f : 0;
        // Without a written speed the pace grows with the distance: 10 gives 6.5, within 4 and 9.
        plan.Ball.Loose((way.Unit() * (play.Manner.Speed ?? Math.Clamp(way.Length() * .65f, 4, 9))).Up(rise), Rest);
    }

    private Meeting Meet(int index, Vector2 place, Approach approach) =>
        Meetings.Choose(beats[index].Play!, place, TargetOf(index, place), approach);

    /// <summary>From the last place that is written for him. He saves his pace, so he arrives faster than he averages.</summary>
    private Approach ApproachOf(int index, Vector2 place, float incoming, float flight)
    {
        var man = beats[index].Play!.Man;
        var (known, since) = plan.Parts[man].LastKnown(plan.Ball.Time + flight);
        var via = beats[index - 1].Sentences.OfType<Sentence.Deed>().LastOrDefault(deed => deed.Man == man && deed.Manner.Way.Length > 0);
        // If a deed in the beat before sends him somewhere, he comes from the end of that way,
        // though his pace is still reckoned from where he was last known.
        var (way, seconds) = (place - (via?.Manner.Way[^1] ?? known), plan.Ball.Time + flight - since);
        var distance = Vector2.Distance(known, place);
        // Over 6 in 3 seconds he averages 2 and arrives at 3.8. The first limit keeps a short way
        // from giving a sprint, and the .1 keeps the division from zero.
        return new(way.Heading(), MathF.Min(distance / 1.5f, distance / MathF.Max(seconds, .1f) * 1.9f), incoming);
    }

    private Vector2 TargetOf(int index, Vector2 place)
    {
        var (play, following) = (beats[index].Play!, beats.ElementAtOrDefault(index + 1)?.Play);
        // Shoot deals with a save itself, so one that gets here follows no shot.
        if (play.Verb.Save is not null) throw play.Passage.Refuse("the keeper has no shot to answer");
        if (play.Manner.Way is [var first, ..]) return first;
        if (play.Verb.Kind == TouchKind.Shot) return Keeping.Aim(play.Manner, following?.Verb.Save, place, plan.Variants);
        // A man who traps the ball for himself already turns towards the target of his next touch.
        if (play.Verb.Kind == TouchKind.Trap && following?.Man == play.Man) return TargetOf(index + 1, place);
        throw play.Passage.Refuse("the ball must be sent \"to\" a place");
    }
}
