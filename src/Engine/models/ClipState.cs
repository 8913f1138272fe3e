namespace Zel.Engine;

/// <summary>A clip in the hands of one animator: how it plays and where it is.</summary>
public sealed class ClipState(string name, Clip clip)
{
    private float weight, target, rate;

    public string Name { get; } = name;
    public Clip Clip { get; } = clip;
    public WrapMode WrapMode { get; set; } = clip.Loops ? WrapMode.Loop : WrapMode.Once;
    public int Layer { get; set; }
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since the clip's beginning.</summary>
    public float Time { get; set; }

    /// <summary>The same as a share of the clip's length.</summary>
    public float NormalisedTime
    {
        get => Time / Clip.Seconds;
        set => Time = value * Clip.Seconds;
    }

    /// <summary>Runs on. False after the end of a clip that plays once, though its last pose stays.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Its part of the pose, eased at both ends of a fade.</summary>
    internal float Share => weight * weight * (3 - 2 * weight);

    internal bool IsMoving => IsPlaying || weight != target;
    internal bool IsGone => weight == 0 && target == 0;

    internal void Begin(float fade)
    {
        if (!IsPlaying) Time = 0;
        IsPlaying = true;
        Fade(1, fade);
    }

    internal void Fade(float to, float seconds)
    {
        target = to;
        if (seconds <= 0) weight = to;
        else rate = Math.Abs(to - weight) / seconds;
        if (IsGone) Stop();
    }

    internal void Stop() => (IsPlaying, Time, weight, target) = (false, 0, 0, 0);

    internal void Step(float seconds)
    {
        weight += Math.Clamp(target - weight, -rate * seconds, rate * seconds);
        if (IsGone) Stop();
        if (!IsPlaying) return;
        Time += seconds * Speed;
        if (WrapMode == WrapMode.Loop) Time -= MathF.Floor(NormalisedTime) * Clip.Seconds;
        else if (Time >= Clip.Seconds) (Time, IsPlaying) = (Clip.Seconds, false);
    }
}
