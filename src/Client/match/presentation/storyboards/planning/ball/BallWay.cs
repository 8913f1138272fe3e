using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>The way of the ball, laid piece by piece from where it is.</summary>
internal sealed class BallWay
{
    private const float Step = 1f / 60, Bounce = .5f, Grip = .78f, Friction = 2.2f, Boards = 57.2f;

    public List<Waypoint> Points { get; } = [];

    public float Time => Points[^1].Time;

    public Vector3 Place => Points[^1].Place;

    public Vector3 Velocity => (Place - Points[^2].Place) / (Time - Points[^2].Time);

    public Vector3 At(float time)
    {
        var (index, share) = Timetable.Find(Points, time);
        return Vector3.Lerp(Points[index].Place, Points[index + 1].Place, share);
    }

    public void Add(float time, Vector3 place) => Points.Add(new(time, place));

    /// <param name="keeps">the share of its first speed that it has left at the end</param>
    public void Roll(Vector3 to, float seconds, float keeps)
    {
        var from = Place;
        Lay(seconds, u => Vector3.Lerp(from, to, (2 * u - (1 - keeps) * u * u) / (1 + keeps)));
    }

    /// <param name="curl">how far it swings out to the right of its straight way</param>
    public void Fly(Vector3 to, float seconds, float curl = 0)
    {
        var from = Place;
        var bulge = ((to - from).Flat().Unit().Right() * curl).Up(Gravity / 8 * seconds * seconds);
        Lay(seconds, u => Vector3.Lerp(from, to, u) + bulge * (4 * u * (1 - u)));
    }

    /// <summary>Leaves it to itself: it flies, bounces, rolls out, and is caught by the net.</summary>
    /// <returns>when it meets the net, if it does</returns>
    public float? Loose(Vector3 velocity, float seconds)
    {
        const int Parts = 4;
        var (place, start, isIn) = (Place, Time, false);
        float? netted = null;
        for (var step = 1; step <= seconds / Step * Parts; step++)
        {
            var (before, falling) = (place, velocity.Y);
            Fall(ref place, ref velocity, Step / Parts);
            isIn |= before.X < GoalLine && place.X >= GoalLine && MathF.Abs(place.Z) < Post && place.Y < Bar;
            if (isIn && Net(place, ref velocity, Step / Parts)) netted ??= start + step * Step / Parts;
            if (step % Parts == 0 || falling < -1 && velocity.Y > 0) Add(start + step * Step / Parts, place);
        }
        return netted;
    }

    private static void Fall(ref Vector3 place, ref Vector3 velocity, float seconds)
    {
        place += velocity * seconds;
        velocity.Y -= Gravity * seconds;
        if (place.X > Boards && velocity.X > 0) velocity.X *= -.3f;
        if (place.Y > BallRadius) return;
        place.Y = BallRadius;
        var along = velocity.Flat();
        velocity = velocity.Y < -1 ? (along * Grip).Up(-velocity.Y * Bounce) : (along - along.AtMost(Friction * seconds)).Up();
    }

    private static bool Net(Vector3 place, ref Vector3 velocity, float seconds)
    {
        const float Inside = BallRadius + .06f, Return = -1.1f;
        // The netting at the side holds it back as well: it doesn't glance off as from a board.
        if (MathF.Abs(place.Z) > Post - Inside && velocity.Z * place.Z > 0) velocity *= new Vector3(.55f, .55f, -.1f);
        if (place.Y > Bar - 2 * Inside && velocity.Y > 0) velocity.Y = 0;
        var depth = place.X + BallRadius - GoalNet.Back(place.Y);
        if (depth <= 0) return false;
        // The net brakes it just so hard that it stops where the net has given all it can.
        var braking = velocity.X * velocity.X / (2 * MathF.Max(GoalNet.Give - depth, .02f));
        var slower = MathF.Max(velocity.X - MathF.Max(braking, 25) * seconds, Return);
        var share = velocity.X > 2 ? MathF.Max(slower, 2) / velocity.X : 1;
        velocity = new(slower, velocity.Y * share, velocity.Z * share);
        return true;
    }

    private void Lay(float seconds, Func<float, Vector3> placeAt)
    {
        var (start, count) = (Time, Math.Max(2, (int)MathF.Ceiling(seconds / Step)));
        for (var i = 1; i <= count; i++) Add(start + seconds * i / count, placeAt((float)i / count));
    }
}
