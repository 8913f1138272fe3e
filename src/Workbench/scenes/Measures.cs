namespace Zel.Workbench;

/// <summary>A group of rules, held against one film.</summary>
internal abstract class Measures(Film film)
{
    protected const string Ball = "ball", Camera = "camera", Scene = "scene";

    // A fault that comes and goes within this time is one fault.
    private static readonly int pause = Film.Frames(.3f);

    private readonly List<Finding> findings = [];

    protected Film Film { get; } = film;

    protected IEnumerable<int> Men => Enumerable.Range(0, Film.Cast.Count);

    public List<Finding> Find()
    {
        Measure();
        return findings;
    }

    protected abstract void Measure();

    protected string Name(int man) => Film.Cast[man].Name;

    protected void Note(int frame, string who, string measure, string detail) =>
        findings.Add(new(Film.Scene, "", frame * Film.Step, who, measure, detail));

    /// <summary>Notes each stretch of the film in which a value is above its limit, once, at its worst frame.</summary>
    /// <param name="tell">says what is wrong at a frame, given the value there</param>
    protected void AtMost(float limit, string who, string measure, Func<int, float> value, Func<int, float, string> tell)
    {
        var (worst, at, last) = (limit, -1, 0);
        for (var frame = 0; frame <= Film.Count; frame++)
        {
            if (at >= 0 && (frame - last > pause || frame == Film.Count))
            {
                Note(at, who, measure, tell(at, worst));
                (worst, at) = (limit, -1);
            }
            var now = frame < Film.Count ? value(frame) : limit;
            if (now <= limit) continue;
            last = frame;
            if (now > worst) (worst, at) = (now, frame);
        }
    }

    /// <summary>Notes each stretch in which something holds for longer than it may.</summary>
    protected void NoLongerThan(float seconds, string who, string measure, Func<int, bool> holds, Func<int, float, string> tell)
    {
        var lasted = 0f;
        AtMost(seconds, who, measure, frame => lasted = holds(frame) ? lasted + Film.Step : 0, tell);
    }

    protected string Where(int frame, int man) => $"at {Film[frame].Men[man].Place.X:0.0},{Film[frame].Men[man].Place.Z:0.0}";
}
