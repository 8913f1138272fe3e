/*
 * Turns the lines of one branch into a finished ScenePlan, or refuses the passage that doesn't
 * work out. One plan is handed from step to step and filled in place, so the order in Plan
 * matters. Cast puts the men on their starts, Time lays the ball's way and the clock, and runs,
 * clips and camera are built on those.
 */
using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>Works out one branch: first the ball's way and what is said of it, then each man's run, and last the camera.</summary>
internal static class Planner
{
    public static ScenePlan Plan(List<Line> lines, Variant variants)
    {
        var (plan, beats) = (new ScenePlan { Variants = variants }, Beat.Of(lines));
        var sentences = beats.SelectMany(beat => beat.Sentences).ToList();
        Cast(plan, sentences);
        // Must come before the runs: Wishes copies Decided and the finishing touch as soon as it
        // is constructed.
        Time(plan, beats, sentences.OfType<Sentence.BallAt>().LastOrDefault()?.Place);
        Cueing.Add(plan, beats);
        Reactions.Add(plan);
        Running.WorkOut(plan);
        foreach (var part in plan.Parts.Values) plan.Legs[part.Role] = new Gaits(plan, part).Legs();
        Cutting.Film(plan, beats);
        return plan;
    }

    /// <summary>Without a place of his own, the keeper starts in his goal and a defender by his man.</summary>
    public static Vector2 MarkOf(Sentence.Start start, List<Sentence.Start> all) => start.Place ?? (start.Man == Role.Keeper ? new(51.2f, 0)
        : all.Find(other => other.Man == start.Man.Marks())?.Place is { } man ? Wishes.GoalSide(man, Duty.Marks, 0)
        : throw start.Passage.Refuse($"{start.Man.Letter()} needs a place"));

    private static void Cast(ScenePlan plan, List<Sentence> sentences)
    {
        // A man's last written start wins, and MarkOf gets the whole list because a defender may
        // be named before his man.
        var starts = sentences.OfType<Sentence.Start>().GroupBy(start => start.Man).Select(all => all.Last()).ToList();
        foreach (var start in starts) plan.Parts[start.Man] = new(start.Man, MarkOf(start, starts), start.Passage);
        // Checked before the loops below look men up in Parts, so that a missing one is refused
        // with his passage.
        foreach (var sentence in sentences)
            foreach (var man in sentence.Men.Where(man => !plan.Parts.ContainsKey(man)))
                throw sentence.Passage.Refuse($"{man.Letter()} has no start");
        // Only the starts change hands, in the order written; a defender placed by his man above
        // stays where he was put.
        foreach (var (one, other) in sentences.OfType<Sentence.Swap>().Select(swap => (plan.Parts[swap.One], plan.Parts[swap.Other])))
            (one.Start, other.Start) = (other.Start, one.Start);
        foreach (var defends in sentences.OfType<Sentence.Defends>()) plan.Parts[defends.Man].Attacks = false;
    }

    private static void Time(ScenePlan plan, List<Beat> beats, Vector2? ballAt)
    {
        var (deeds, plays) = (new Deeds(plan), beats.FindAll(beat => beat.Play is not null));
        var time = 0f;
        foreach (var beat in beats)
        {
            if (beat.Play is not null)
            {
                // The first play lays all of them at once, starting after the pauses before it.
                if (beat == plays[0]) new Passing(plan, plays, deeds).Lay(time, ballAt);
                if (beat != plays[^1]) continue;
                // What goes with the last touch has all the time that is left.
                deeds.Settle(beat, beat.Time + beats.SkipWhile(earlier => earlier != beat).Sum(Length), null);
                // Back to the last touch, so that later beats count from it. With that touch at 4,
                // a pause of 1 and an end of 2, Settle gets 7, and the clock goes 4, 5, 7.
                time = beat.Time;
                continue;
            }
            // HasBall turns true only once touches are booked, so pauses before the first play
            // pass.
            if (plan.HasBall && beats.IndexOf(beat) < beats.IndexOf(plays[^1]))
                throw beat.Lead.Passage.Refuse("a ball in play doesn't wait");
            beat.Time = time;
            deeds.Settle(beat, time += Length(beat), null);
        }
        plan.End = time;
        // Without a touch nothing else sets these, and the reactions and runs go by them.
        if (!plan.HasBall) plan.Finish = plan.Decided = time;
    }

    private static float Length(Beat beat) =>
        beat.Lead switch { Sentence.Pause pause => pause.Seconds, Sentence.End end => end.Seconds, _ => 0 };
}
