namespace Zel.Engine;

/// <summary>All running movements of places, sizes and colours, and the paths that they can follow.</summary>
public sealed class Tweens
{
    private readonly World world;
    private readonly List<Tween> running = [];

    internal Tweens(World world) => this.world = world;

    internal List<MotionPath> Paths { get; } = [];

    public MotionPath? Path(string name) => Paths.Find(p => p.PathName.Equals(name, StringComparison.OrdinalIgnoreCase));

    public void StopAll()
    {
        foreach (var tween in running) tween.Stop();
    }

    internal void Add(Tween tween) => running.Add(tween);

    internal bool Exist(SceneObject target, bool orBelow)
    {
        foreach (var tween in running)
            for (var o = tween.IsOver ? null : tween.Target; o is not null; o = orBelow ? o.Parent : null)
                if (o == target)
                    return true;
        return false;
    }

    internal void Stop(SceneObject target, TweenKind? kind, bool onlyBegun = false)
    {
        foreach (var tween in running)
            if (tween.Is(target, kind, onlyBegun))
                tween.Stop();
    }

    /// <summary>Lets those begin whose time comes within the next step. They replace others before anybody moves twice.</summary>
    internal void Begin(float dt) => CallAll(dt, static (tween, dt) => tween.TryBegin(dt));

    internal void Step(float dt) => CallAll(dt, static (tween, dt) => tween.Step(dt));

    /// <summary>Tells those who wait for an end, when everything has moved.</summary>
    internal void TellEnds()
    {
        for (var i = 0; i < running.Count; i++) Call(running[i], 0, static (tween, _) => tween.TellEnd());
        running.RemoveAll(static tween => tween.IsOver);
    }

    private void CallAll(float dt, Action<Tween, float> call)
    {
        // By index and only up to here: a call may start others, which begin with the next step.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i] is { IsOver: false, Target.IsActive: true } tween)
                Call(tween, dt, call);
    }

    private void Call(Tween tween, float dt, Action<Tween, float> call)
    {
        try
        {
            call(tween, dt);
        }
        catch (Exception error)
        {
            tween.Stop();
            world.Report(tween.Target, error);
        }
    }
}
