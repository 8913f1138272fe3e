using System.Numerics;

namespace Zel.Engine;

/// <summary>A movement, sampled at even steps from its first pose to its last.</summary>
/// <param name="speed">metres a second at which a run on the spot does not slide; 0 for all others</param>
/// <param name="turns">for each sample, each joint's turn against its parent; neighbours lie on the short way to each other</param>
public sealed class Clip(string name, float seconds, bool loops, float speed, Moment[] moments, Quaternion[] turns, Contact[] contacts)
{
    private readonly Moment[] moments = moments.Length > 1 ? moments : throw new ArgumentException($"{name} has no two samples");

    public string Name { get; } = name;
    public float Seconds { get; } = seconds;
    public bool Loops { get; } = loops;
    public float Speed { get; } = speed;
    public int JointCount { get; } = turns.Length / moments.Length;
    public ReadOnlySpan<Moment> Moments => moments;
    public ReadOnlySpan<Quaternion> Turns => turns;
    public IReadOnlyList<Contact> Contacts { get; } = contacts;

    public Moment At(float time)
    {
        var (sample, share) = Find(time);
        return Moment.Lerp(moments[sample], moments[sample + 1], share);
    }

    /// <summary>Adds the pose at a time to a mixture of poses, which is to be normalised when it is complete.</summary>
    public Moment AddTo(Span<Quaternion> mixture, float time, float weight)
    {
        var (sample, share) = Find(time);
        var before = turns.AsSpan(sample * JointCount, JointCount);
        var after = turns.AsSpan((sample + 1) * JointCount, JointCount);
        for (var i = 0; i < mixture.Length; i++)
        {
            var turn = before[i] * (1 - share) + after[i] * share;
            mixture[i] += turn * (Quaternion.Dot(mixture[i], turn) < 0 ? -weight : weight);
        }
        return Moment.Lerp(moments[sample], moments[sample + 1], share);
    }

    private (int Sample, float Share) Find(float time)
    {
        var place = Math.Clamp(time / Seconds, 0, 1) * (moments.Length - 1);
        var sample = Math.Min((int)place, moments.Length - 2);
        return (sample, place - sample);
    }
}
