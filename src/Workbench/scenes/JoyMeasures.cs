/*
 * Holds each man but the scorer against limits of time while the scorer plays a clip that begins
 * with "joy". Without a goal and a shot it notes nothing. The rules go through NoLongerThan, so a
 * stretch counts from zero again as soon as its condition lapses for one frame.
 */
using System.Numerics;

namespace Zel.Workbench;

/// <summary>After a goal the picture is the scorer's, and whoever has come to him is glad with him.</summary>
internal sealed class JoyMeasures(Film film) : Measures(film)
{
    private const float LongestBehind = .5f, LongestUnmoved = .4f, Body = .3f, Close = 2.2f, WithHim = 3;

    protected override void Measure()
    {
        if (!Film.IsGoal || Film.Shot is not { Man: var scorer }) return;
        foreach (var man in Men.Where(man => man != scorer))
        {
            NoLongerThan(LongestBehind, Name(man), "four legs", f => IsNear(f, man, Close) && IsBehind(f, man),
                (f, seconds) => $"he is right behind the scorer for {seconds:0.0} s {Where(f, man)}, at most {LongestBehind}");
            if (Film.Cast[man].Attacks)
                NoLongerThan(LongestUnmoved, Name(man), "joy", f => IsNear(f, man, WithHim) && Film[f].Men[man].Plays("alert", "stand"),
                    (f, seconds) => $"he stands unmoved by the scorer for {seconds:0.0} s {Where(f, man)}, at most {LongestUnmoved}");
        }

        bool IsNear(int frame, int man, float distance) => Film[frame].Men[scorer].Plays("joy") &&
            Vector3.Distance(Film[frame].Men[man].Place, Film[frame].Men[scorer].Place) < distance;

        // Seen from above, the line from the camera to the man passes within Body of the scorer,
        // so the two overlap in the picture.
        bool IsBehind(int frame, int man) =>
            new Bone(Film[frame].Lens.Place.Flat(), Film[frame].Men[man].Place.Flat())
                .DistanceTo(Film[frame].Men[scorer].Place.Flat()) < Body;
    }
}
