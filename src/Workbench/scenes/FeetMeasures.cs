using System.Numerics;

namespace Zel.Workbench;

/// <summary>Nobody slides, glides sideways, or moves as no man can.</summary>
internal sealed class FeetMeasures(Film film) : Measures(film)
{
    private const float Slip = .15f, HighestRate = 1.5f, Askew = 30, Stray = .5f, Fastest = 8.5f, Leap = .3f, Turning = 720;

    // Speeds are taken over a tenth of a second, as the eye does.
    private const int Half = 3;

    // Below this pace a share says nothing, and neither does the way.
    private const float Creep = 1;

    protected override void Measure()
    {
        foreach (var man in Men) Measure(man);
    }

    private void Measure(int man)
    {
        AtMost(Slip, Name(man), "feet",
            f => IsSteady(f) && At(f).IsInGait ? MathF.Abs(Pace(f) - Stride(f)) / MathF.Max(Stride(f), Creep) : 0,
            (f, _) => $"he goes {Pace(f):0.0} m/s, his feet in {Doing(f)} {Stride(f):0.0}; at most {Slip:P0} apart");
        AtMost(HighestRate + .001f, Name(man), "rate", f => At(f).IsInGait ? At(f).Rate : 0,
            (f, rate) => $"{Doing(f)} plays at {rate:0.00}, at most {HighestRate}");
        AtMost(Askew, Name(man), "facing",
            f => IsSteady(f) && At(f).IsInGait && Way(f).Length() > Creep ? Ways.Angle(At(f).Facing.Flat(), Way(f)) : 0,
            (f, angle) => $"he looks {angle:0}° off his way in {Doing(f)}, at most {Askew}");
        AtMost(Stray, Name(man), "glide",
            f => IsSteady(f) && !At(f).IsInGait ? (Way(f) - Mean(f, i => At(i).ClipStep) / Film.Step).Flat().Length() : 0,
            (f, speed) => $"he strays {speed:0.0} m/s from {Doing(f)}, at most {Stray}");
        AtMost(Fastest, Name(man), "pace", Pace, (f, pace) => $"{pace:0.0} m/s in {Doing(f)}, at most {Fastest}");
        AtMost(Leap, Name(man), "jump",
            f => SkipsTime(f) ? Vector3.Distance(At(f).Place, At(f - 1).Place) : Vector3.Distance(At(f).Hips, At(f - 1).Hips),
            (f, way) => $"{way:0.00} m in one frame in {Doing(f)}");
        AtMost(Turning + 1, Name(man), "turn", f => Ways.Angle(At(f).Facing, At(f - 1).Facing) / Film.Step,
            (f, speed) => $"{speed:0}° a second in {Doing(f)}, at most {Turning}");

        Pose At(int frame) => Film[frame].Men[man];

        // Play goes on through a cut. A ceremony may leave out a moment there: a man can be in a leap by then, but stands where he stood.
        bool SkipsTime(int frame) => !Film.HasBall && Film.Cuts.Contains(frame);

        string Doing(int frame) => $"{At(frame).Clip?.Name} {Where(frame, man)}";

        bool IsSteady(int frame) => frame >= Half && frame < Film.Count - Half &&
            At(frame - Half) is { IsFading: false } first && At(frame + Half) is { IsFading: false } last && first.Clip == last.Clip;

        Vector3 Way(int frame) => (At(frame + Half).Place - At(frame - Half).Place).Flat() / (2 * Half * Film.Step);

        // Along his way, not across its bend.
        float Pace(int frame) => Mean(frame, f => new((At(f).Place - At(f - 1).Place).Flat().Length())).X / Film.Step;

        float Stride(int frame) => At(frame).Clip!.Speed * Mean(frame, f => new(At(f).Rate)).X;

        static Vector3 Mean(int frame, Func<int, Vector3> value)
        {
            var sum = Vector3.Zero;
            for (var i = 1 - Half; i <= Half; i++) sum += value(frame + i);
            return sum / (2 * Half);
        }
    }
}
