namespace Zel;

/// <summary>
/// A finger on its way: how far it came and how fast it was at its best. Speed is measured in groups of frames, so that a
/// jerk at the very end decides nothing.
/// </summary>
internal sealed class Swipe
{
    private const int GroupFrames = 10;

    private float from, last, group, fastest;
    private int groupFrames;

    public bool IsTouch { get; private set; }

    /// <summary>Frames since it began.</summary>
    public int Frames { get; private set; }

    public float Way => last - from;

    public void Begin(float x)
    {
        Reset();
        IsTouch = true;
        from = last = x;
        fastest = 0;
    }

    public void Move(float x)
    {
        Frames++;
        groupFrames++;
        group += x - last;
        last = x;
        if (groupFrames < GroupFrames) return;
        TakeFaster(group / GroupFrames);
        (group, groupFrames) = (0, 0);
    }

    /// <summary>Returns the speed in units a frame.</summary>
    public float End()
    {
        if (!IsTouch) return 0;
        IsTouch = false;
        if (groupFrames > 0) TakeFaster(group / groupFrames);
        return fastest;
    }

    public void Reset() => (Frames, groupFrames, group) = (0, 0, 0);

    private void TakeFaster(float speed)
    {
        if (speed * speed > fastest * fastest) fastest = speed;
    }
}
