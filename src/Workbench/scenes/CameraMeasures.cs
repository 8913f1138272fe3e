/*
 * Checks where the camera stands, which way it looks, how fast it turns and how its shots are cut.
 * Measure compares values frame by frame through AtMost, then leaves the cuts to MeasureCuts,
 * which works on the whole list of them. A cut is a jump and not a turn, so the two are judged
 * apart.
 */
using System.Numerics;

namespace Zel.Workbench;

/// <summary>The camera keeps to its side and its place, and moves and cuts calmly.</summary>
internal sealed class CameraMeasures(Film film) : Measures(film)
{
    private const float EitherSide = 35, Lowest = 1, FromMen = 2, Turning = 60, ShortestShot = 1.5f, FromTouch = .3f, FarX = 57, FarZ = 37;
    private const int MostShots = 3;

    protected override void Measure()
    {
        if (Film.HasBall)
            AtMost(EitherSide + .5f, Camera, "line", Across,
                (_, angle) => $"it looks {angle:0}° from +x on the wrong side, at most {EitherSide}");
        AtMost(0, Camera, "height", f => Lowest - Place(f).Y, (f, _) => $"{Place(f).Y:0.0} m high, at least {Lowest}");
        // The larger excess decides, so leaving the bounds on one axis is enough: x 58 and z 10
        // give 1 and -27, and the 1 is noted.
        AtMost(.01f, Camera, "place", f => MathF.Max(MathF.Abs(Place(f).X) - FarX, MathF.Abs(Place(f).Z) - FarZ),
            (f, _) => $"it stands at {Place(f):0.0}, beyond x {FarX} or z {FarZ}");
        foreach (var man in Men)
            AtMost(0, Name(man), "near", f => FromMen - Film[f].Men[man].Upright.DistanceTo(Place(f)),
                (f, nearer) => $"the camera is {FromMen - nearer:0.0} m from him {Where(f, man)}, at least {FromMen}");
        // One degree between two frames is 60° a second. Frames that begin with a cut count as 0,
        // or each cut would look like a wild pan.
        AtMost(Turning + 1, Camera, "pan",
            f => Film.Cuts.Contains(f) ? 0 : Ways.Angle(Film[f].Lens.Ahead, Film[f - 1].Lens.Ahead) / Film.Step,
            (_, speed) => $"{speed:0}° a second, at most {Turning}");
        MeasureCuts();
    }

    private Vector3 Place(int frame) => Film[frame].Lens.Place;

    /// <summary>
    /// The attack runs towards +x, so it goes right on the screen when the camera's right points to
    /// +x. If that differs from the side wanted, the angle from +x is returned: 20° passes, as the
    /// view is nearly along the attack, but 50° does not.
    /// </summary>
    private float Across(int frame) =>
        Film[frame].Lens is var lens && lens.Right.X > 0 != Film.AttacksToTheRight ? Ways.Angle(lens.Ahead.Flat(), Vector3.UnitX) : 0;

    /// <summary>
    /// Near a touch the limit is one frame short of 0.3 s: a cut 17 frames away passes, and one 16
    /// frames away is noted.
    /// </summary>
    private void MeasureCuts()
    {
        if (Film.Cuts.Count >= MostShots) Note(Film.Cuts[^1], Camera, "shots", $"{Film.Cuts.Count + 1} shots, at most {MostShots}");
        // Start and end of the film close the list: cuts at 100 and 250 in 400 frames give shots
        // of 100, 150 and 150. Without cuts the film is one shot.
        foreach (var (from, until) in Film.Cuts.Prepend(0).Zip(Film.Cuts.Append(Film.Count)))
            if (until - from < Film.Frames(ShortestShot))
                Note(from, Camera, "shot length", $"{(until - from) * Film.Step:0.00} s, at least {ShortestShot}");
        // A dribbler meets the ball too often to cut between his touches.
        foreach (var touch in Film.Touches.Where(touch => !touch.IsDribble))
            foreach (var cut in Film.Cuts)
                if (Math.Abs(touch.Frame - cut) is var gap && gap < Film.Frames(FromTouch) - 1)
                    Note(cut, Camera, "cut", $"{gap * Film.Step:0.00} s from a touch of {Name(touch.Man)}, at least {FromTouch}");
    }
}
