using System.Numerics;
using Zel.Engine;
using Zel.Match.Directing;

namespace Zel.Match;

/// <summary>Makes a path of each leg of a plan, and a box at its beginning that sends the man, the ball or the camera along it.</summary>
internal sealed class PlanLayout(CutScene scene, ScenePlan plan, SceneClock clock, SceneObject paths, SceneObject boxes)
{
    private static readonly Vector3 stride = new(4), everywhere = new(130, 40, 90);

    private readonly Vector3 mirror = new(1, 1, scene.reverseFlag ? -1 : 1);

    public void LayMoves()
    {
        foreach (var (role, legs) in plan.Legs)
            foreach (var (i, leg) in legs.Index())
                Box(role, leg.From, Run(role, leg, $"{role}, leg {i + 1}"));
        if (plan.HasBall) LayBall();
        foreach (var (i, shot) in plan.Shots.Index()) Box(null, shot.From, Cut(shot, $"Camera {i + 1}"));
    }

    /// <summary>A box that acts at a time, where a man is then.</summary>
    /// <param name="role">nothing for the ball, or for anybody in a scene that has none</param>
    public void Box(Role? role, float time, params IEnumerable<Component> parts)
    {
        var actor = role is { } man ? scene[man]?.Object : scene.theBall;
        if (role is not null && actor is null || time > plan.End) return;
        // The first boxes find everybody wherever he was put.
        Vector3? place = time < Ticks.Step || actor is null ? null
            : role is null ? plan.Ball.At(time) : plan.Parts[role.Value].Places.At(time).Up();
        var box = new SceneObject($"{actor?.Name ?? "Anybody"} at {time:0.00}")
        {
            Layer = role?.Layer() ?? actor?.Layer ?? GameLayers.Standard,
            LocalPosition = place ?? default,
            Components = { new BoxCollider { IsTrigger = true, Size = place is null ? everywhere : stride } },
        };
        foreach (var part in parts.Append(new Gate(clock, time, actor))) box.Add(part);
        boxes.Children.Add(box);
    }

    private MoveTrigger Run(Role role, RunLeg leg, string name)
    {
        var (other, clip) = (Repertoire.Mirror(leg.Clip), leg.Clip.Clip());
        // A gait has no second form: it is its own mirror half a round later.
        var way = !scene.reverseFlag ? leg.Way : Array.ConvertAll(leg.Way, point => point with
        {
            Heading = 180 - point.Heading,
            Bearing = -point.Bearing,
            ClipTime = point.ClipTime + (clip.Speed > 0 ? clip.Seconds / 2 : 0),
        });
        Path(name, way, (scene.reverseFlag ? other : leg.Clip).GetLabel());
        return new()
        {
            OnlyFor = role,
            pathName = name,
            animationPlay = true,
            animationID = leg.Clip,
            useReverseAnimation = true,
            revAnimationID = other,
            crossFadeTime = leg.Fade,
        };
    }

    /// <summary>The ball gets a new path at every touch.</summary>
    private void LayBall()
    {
        float[] times = [0, .. plan.Touches.Select(touch => touch.Time), plan.End + ScenePlan.Tail];
        for (var i = 0; i + 1 < times.Length; i++)
        {
            var (from, _) = Timetable.Find(plan.Ball.Points, times[i]);
            var (to, _) = Timetable.Find(plan.Ball.Points, times[i + 1] + Timetable.Overlap);
            var touch = i == 0 ? null : plan.Touches[i - 1];
            Path($"Ball {i + 1}", plan.Ball.Points[from..(to + 2)]);
            Box(null, times[i], new MoveTrigger
            {
                pathName = $"Ball {i + 1}",
                playSE = touch is { Kind: not TouchKind.Save },
                // With the instep he strikes it hard; a short pass, a header or a tackle is but a touch.
                se = touch?.With is "instepL" or "instepR" ? CutScene.SE.BALL_KICK : CutScene.SE.BALL_TOUCH,
            });
        }
    }

    private CameraTrigger Cut(CameraShot shot, string name)
    {
        // The box swaps its sides by the chance's flag, which is right only if the scene is mirrored by it too.
        var isSwappedInVain = scene.theResult is { } chance && chance.reverseFlag != scene.reverseFlag;
        var (a, b) = isSwappedInVain ? (shot.SideB, shot.SideA) : (shot.SideA, shot.SideB);
        Path(name + " A", a.Eye);
        Path(name + " B", b.Eye);
        return new()
        {
            cameraPathA = name + " A",
            cameraPathB = name + " B",
            cameraTargetA = Target(name + " A, target", a.Target),
            cameraTargetB = Target(name + " B, target", b.Target),
            lookAtTarget = true,
        };
    }

    /// <summary>It goes its way from the start, so that it is there whenever the camera turns to it.</summary>
    private SceneObject Target(string name, Waypoint[] way)
    {
        var target = Path(name, way);
        target.Get<Timetable>()!.Carry(target);
        return target;
    }

    private SceneObject Path(string name, IReadOnlyList<Waypoint> way, string? clip = null)
    {
        var path = new SceneObject(name)
        {
            Components =
            {
                new MotionPath { PathName = name, Nodes = [.. way.Select(point => point.Place * mirror)] },
                new Timetable(clock, way, clip),
            },
        };
        paths.Children.Add(path);
        return path;
    }
}
