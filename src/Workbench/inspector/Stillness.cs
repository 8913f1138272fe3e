using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Looks at the screen a few times a second and compares, to know what has come to rest.</summary>
internal sealed class Stillness
{
    private const float Interval = .2f;

    private Sight? last;
    private double lookedAt, stillFrom = double.NegativeInfinity;

    /// <summary>No text has moved, come or gone in a whole interval that began after a moment.</summary>
    public bool IsStillSince(double moment) => stillFrom >= moment;

    /// <returns>what is seen, when it is time for another look</returns>
    public Sight? Watch(World world, bool isWaiting)
    {
        if (isWaiting) (last, lookedAt) = (null, world.Time);
        if (world.Time < lookedAt + Interval) return null;
        last = new Sight(world, last);
        stillFrom = last.IsStill ? lookedAt : double.NegativeInfinity;
        lookedAt = world.Time;
        return last;
    }
}
