namespace Zel.Engine;

/// <summary>
/// Motion along one axis between 0 and an end: it follows the pointer, runs on when it is let go, and glides to where it is sent.
/// </summary>
public sealed class Scroller
{
    /// <summary>So near to its end it is there: a row's length taken many times misses it by a hair.</summary>
    private const float Hair = .01f;

    private (float From, float To, float Seconds, float Passed)? glide;
    private float max;

    /// <summary>The share of speed lost in each fixed step while it runs on.</summary>
    public float Deceleration { get; set; } = .045f;

    /// <summary>It rests below this speed.</summary>
    public float StopThreshold { get; set; } = .2f;

    /// <summary>The shortest time that a glide to a resting place takes, in seconds.</summary>
    public float MinimumSnapTime { get; set; } = .25f;

    /// <summary>In units from the beginning.</summary>
    public float Offset { get; private set; }

    /// <summary>In units a fixed step.</summary>
    public float Speed { get; private set; }

    public float Max
    {
        get => max;
        set
        {
            max = value < Hair ? 0 : value;
            Offset = Math.Clamp(Offset, 0, max);
        }
    }

    public bool IsMoving => glide is not null || Speed != 0;

    /// <summary>Where it would come to rest.</summary>
    public float Destination => Math.Clamp(glide?.To ?? Offset + Speed / Deceleration, 0, max);

    /// <summary>The time until its speed has fallen to the threshold, but at least the snap time.</summary>
    public float TimeToRest
    {
        get
        {
            if (MathF.Abs(Speed) <= 8 * float.Epsilon) return MinimumSnapTime;
            var steps = (MathF.Log10(StopThreshold) - MathF.Log10(MathF.Abs(Speed))) / MathF.Log10(1 - Deceleration);
            return MathF.Max(MinimumSnapTime, steps * World.FixedStep);
        }
    }

    public void JumpTo(float offset)
    {
        Stop();
        Offset = Bound(offset);
    }

    public void GlideTo(float offset, float seconds)
    {
        Stop();
        if (seconds <= 0) JumpTo(offset);
        else glide = (Offset, Bound(offset), seconds, 0);
    }

    public void Stop()
    {
        glide = null;
        Speed = 0;
    }

    /// <summary>Follows the pointer for one frame.</summary>
    public void Drag(float by, float dt)
    {
        glide = null;
        Offset = Math.Clamp(Offset + by, 0, max);
        // The last few frames count, so a pause before the release lets it rest.
        const float NewShare = .4f;
        if (dt > 0) Speed += (by / dt * World.FixedStep - Speed) * NewShare;
    }

    public void Step(float dt)
    {
        if (glide is var (from, to, seconds, passed))
        {
            passed += dt;
            var left = 1 - MathF.Min(passed / seconds, 1);
            Offset = to + (from - to) * left * left * left;
            glide = left > 0 ? (from, to, seconds, passed) : null;
            return;
        }
        if (Speed == 0) return;
        var kept = MathF.Pow(1 - Deceleration, dt / World.FixedStep);
        var next = Offset + Speed * (1 - kept) / Deceleration;
        Offset = Math.Clamp(next, 0, max);
        Speed = MathF.Abs(Speed * kept) < StopThreshold || Offset != next ? 0 : Speed * kept;
    }

    private float Bound(float offset) => offset > max - Hair ? max : MathF.Max(offset, 0);
}
