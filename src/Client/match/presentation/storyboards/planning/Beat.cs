using System.Numerics;
using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>A line that takes time, with all that happens during it.</summary>
internal sealed class Beat(Sentence lead, List<Sentence> sentences)
{
    /// <summary>The touch, the pause or the end that it is timed by.</summary>
    public Sentence Lead => lead;

    public List<Sentence> Sentences => sentences;

    public Sentence.Play? Play => lead as Sentence.Play;

    public float Time { get; set; }

    public float Seconds { get; set; }

    public float TimeOf(Sentence sentence) => MathF.Max(0, Time + sentence.Delay + sentence.Share * Seconds);

    /// <summary>A line that takes no time belongs to the next one that does.</summary>
    public static List<Beat> Of(List<Line> lines)
    {
        var (beats, waiting) = (new List<Beat>(), new List<Sentence>());
        foreach (var line in lines)
        {
            waiting.AddRange(line.Sentences);
            var leads = line.Sentences.FindAll(sentence => sentence is Sentence.Play or Sentence.Pause or Sentence.End);
            if (leads.Count > 1) throw leads[1].Passage.Refuse("a line has one touch, one wait or one end");
            if (leads.Count == 0) continue;
            beats.Add(new(leads[0], waiting));
            waiting = [];
        }
        return beats;
    }
}

/// <summary>How a man meets the ball: where it is, which way he faces, and with which clip.</summary>
/// <param name="Target">where he sends it first</param>
/// <param name="Movement">nothing when he takes it in his stride</param>
/// <param name="Pace">the speed with which he comes</param>
internal sealed record Meeting(
    Sentence.Play Play, Vector3 Ball, Vector2 Target, float Heading, Movement? Movement, AnimationId Clip, float Pace)
{
    public bool IsInStride => Movement is null;

    /// <summary>Seconds from the beginning of his clip to the touch.</summary>
    public float Lead => IsInStride ? 0 : Clip.Contact().Time;

    /// <summary>Where he is as his clip begins. In his stride either foot may be the one, so the ball lies straight ahead.</summary>
    public Vector2 Origin => Ball.Flat() - (IsInStride ? Clip.Contact().Place with { X = 0 } : Clip.Contact().Place).Facing(Heading);

    /// <summary>The speed that he must have there.</summary>
    public float EntrySpeed => IsInStride ? Pace : Clip.Clip().At(.1f).Travel.Length() / .1f;
}
