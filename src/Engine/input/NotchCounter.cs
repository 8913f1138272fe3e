namespace Zel.Engine;

/// <summary>
/// Counts the wheel's notches for what moves in steps. Touchpads and fine wheels send parts: the first begins a notch, and what follows
/// belongs to it until it is whole.
/// </summary>
public sealed class NotchCounter
{
    /// <summary>
    /// After so many seconds the next part begins a new notch. A plain wheel that is turned slowly on a Mac sends a tenth for each.
    /// </summary>
    private const double Pause = .2;

    /// <summary>Sums of parts miss a whole notch by less.</summary>
    private const float Hair = .01f;

    private double lastAt = double.NegativeInfinity;
    private int way;

    /// <summary>What is left of the notch that was begun last.</summary>
    private float rest;

    /// <summary>How many notches begin with a turn; negative for those down.</summary>
    public int Count(float notches, double time)
    {
        if (notches == 0) return 0;
        if (time - lastAt > Pause) rest = 0;
        // Fingers tremble when they are lifted: only a whole notch leads back.
        else if (MathF.Sign(notches) != way) rest = 1 - 2 * Hair;
        (lastAt, way) = (time, MathF.Sign(notches));
        var beyond = MathF.Abs(notches) - rest;
        var begun = Math.Max((int)MathF.Ceiling(beyond - Hair), 0);
        rest = begun - beyond;
        return begun * way;
    }
}
