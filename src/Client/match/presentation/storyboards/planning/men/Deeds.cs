using System.Numerics;
using Zel.PlayerAvatar;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>Settles what is written for the men without the ball, once the ball has given their line its time.</summary>
internal sealed class Deeds(ScenePlan plan)
{
    private const float TooLate = .22f, Across = 75, Peak = .61f;

    // Only the legs may get below a man who leaps: the body slides on after them.
    private const float ShortOfHim = .5f;

    private Act? sequel;

    /// <summary>Who stands over a dead ball has his hands on his hips, as the kick begins with them.</summary>
    public static void Ponder(Part part, Meeting kick) => part.Acts.Add(
        new(Showing(AnimationId.C_Select, 99), AnimationId.C_Select, 0, part.Passage) { Origin = kick.Origin, Heading = kick.Heading });

    /// <param name="next">the touch with which the line ends</param>
    public void Settle(Beat beat, float until, Meeting? next)
    {
        beat.Seconds = until - beat.Time;
        foreach (var sentence in beat.Sentences)
        {
            if (sentence is Sentence.Order order) plan.Parts[order.Man].Orders.Add(new(beat.TimeOf(order), order.Duty, order.Other));
            if (sentence is Sentence.Sound) plan.Cues.Add(new(beat.TimeOf(sentence), sentence));
            if (sentence is not Sentence.Deed deed) continue;
            var part = plan.Parts[deed.Man];
            if (deed.Kind == DeedKind.Runs) Run(beat, deed, part, next?.Play.Man == deed.Man ? next : null);
            else part.Acts.Add(deed.Kind == DeedKind.Slides ? Slide(beat, deed, part) : Show(beat.TimeOf(deed), deed));
        }
        sequel = null;
    }

    /// <summary>He leaps or falls right after a touch in his stride.</summary>
    public void Follow(Meeting touch, Movement movement)
    {
        const float Step = .14f;
        sequel = new(movement, movement.Clip, plan.Ball.Time + Step, touch.Play.Passage)
        {
            Origin = touch.Origin + Way(touch.Heading) * touch.Pace * Step,
            Heading = touch.Heading,
        };
        plan.Parts[touch.Play.Man].Acts.Add(sequel);
    }

    /// <summary>Who loses the ball to a slide has to jump over the legs, where they have slid on to by then.</summary>
    public void Evade(Sentence.Play carrier, Meeting tackle, Approach run)
    {
        const float SlidesOn = .8f;
        var part = plan.Parts[carrier.Man];
        var (last, begins) = (part.Pins[^1], MathF.Max(part.Pins[^1].Time + .2f, plan.Ball.Time - .05f));
        var way = (tackle.Ball.Flat() + Way(tackle.Heading) * SlidesOn - last.Place).Unit();
        var origin = last.Place + way * (MathF.Min(run.Speed, 4.2f) + last.Velocity!.Value.Length()) / 2 * (begins - last.Time);
        part.Acts.Add(new(Movement.Hurdle, Movement.Hurdle.Clip, begins, carrier.Passage) { Origin = origin, Heading = way.Heading() });
        plan.Contests.Add((carrier.Man, tackle.Play.Man));
    }

    private static void Run(Beat beat, Sentence.Deed run, Part part, Meeting? touch)
    {
        var (manner, begins) = (run.Manner, beat.TimeOf(run));
        if (manner.Way.Length == 0) throw run.Passage.Refuse("he must run \"to\" a place");
        var (from, since) = part.LastKnown(begins);
        float[] stretches = [.. manner.Way.Select((place, i) => Vector2.Distance(i == 0 ? from : manner.Way[i - 1], place))];
        var (length, isTimed) = (stretches.Sum(), manner.Seconds is not null || manner.Speed is not null);
        var ends = isTimed ? begins + (manner.Seconds ?? length / manner.Speed!.Value) : beat.Time + beat.Seconds;
        // For the man who gets the ball next, these are places on his way to it.
        if (!isTimed && touch is not null) (length, ends) = (length + Vector2.Distance(manner.Way[^1], touch.Origin), ends - touch.Lead);
        var leaves = manner.Speed is null ? since : begins;
        for (var i = 0; i < stretches.Length; i++)
        {
            var time = float.Lerp(leaves, ends, length > 0 ? stretches[..(i + 1)].Sum() / length : 1);
            part.Pins.Add(new(time, manner.Way[i], run.Passage) { SetsOut = begins });
        }
    }

    /// <summary>A slide that wins nothing: at the legs of a man who leaps or falls, or else just too late for the ball.</summary>
    private Act Slide(Beat beat, Sentence.Deed slide, Part part)
    {
        var known = slide.Manner.From ?? part.LastKnown(beat.Time + beat.Seconds).Place;
        var time = sequel?.Begins + (sequel?.Movement == Movement.Trip ? .1f : .36f)
            ?? (slide.Delay != 0 || slide.Share != 0 ? beat.TimeOf(slide) : Nearest(beat, slide.Manner.Place ?? known));
        var place = sequel?.PlaceAt(time) ?? slide.Manner.Place ?? plan.Ball.At(time).Flat();
        var way = sequel?.Heading ?? (plan.Ball.At(time + .05f) - plan.Ball.At(time - .05f)).Flat().Heading();
        var turn = Turn(way, (place - known).Heading());
        // Who came at a leaping man from the front would lie where he lands.
        var most = sequel is null ? 125 : 180 - Across;
        var heading = slide.Manner.From is null ? way + Side(turn) * Math.Clamp(MathF.Abs(turn), Across, most) : way + turn;
        if (sequel?.Movement == Movement.Hurdle) place -= Way(heading) * ShortOfHim;
        if (sequel is null) (place, time) = (place - Way(heading) * .3f, time + TooLate);
        else plan.Contests.Add((beat.Play!.Man, slide.Man));
        var clip = Movement.Slide.Form(slide.Manner.IsLeftFooted ?? turn > 0);
        return Act.Meeting(Movement.Slide, clip, place, heading, time, slide.Passage);
    }

    /// <summary>When, well inside a line, the ball comes nearest to a place.</summary>
    private float Nearest(Beat beat, Vector2 place) => Enumerable.Range(4, 14).Select(i => beat.Time + beat.Seconds * i / 20)
        .MinBy(time => Vector2.Distance(plan.Ball.At(time).Flat(), place));

    private static Act Show(float time, Sentence.Deed deed)
    {
        var (manner, clip) = (deed.Manner, deed.Clip.Clip());
        var act = deed.Kind == DeedKind.Jumps
            ? new Act(Movement.Leap, Movement.Leap.Clip, MathF.Max(0, time - Peak), deed.Passage) { Needed = time }
            : new(Showing(deed.Clip, manner.Seconds ?? (clip.Loops ? 99 : clip.Seconds)), deed.Clip, time, deed.Passage);
        return act with { Origin = manner.Place, Facing = manner.Facing };
    }

    public static Movement Showing(AnimationId clip, float seconds) => new(clip, seconds, Recovery: .3f);
}
