namespace Zel.Engine;

/// <summary>
/// A movement of an object that runs by itself: <c>box.MoveTo(place, .3f, EaseType.OutCubic).After(1).Then(Open)</c>.
/// It rests while its object is switched off and ends with it.
/// </summary>
public abstract class Tween
{
    private readonly EaseType ease;
    private LoopType loop;
    private float time;
    private bool hasBegun, hasEndedRound, isOver;
    private Action? eachStep, then;

    private protected Tween(SceneObject target, TweenKind kind, float seconds, EaseType ease)
    {
        (Target, Kind, Seconds, this.ease) = (target, kind, seconds, ease);
        (target.World ?? throw new InvalidOperationException($"{target.Path} can't move: it is in no world.")).Tweens.Add(this);
    }

    public SceneObject Target { get; }

    public TweenKind Kind { get; }

    /// <summary>It reached its end, was stopped or replaced, or its object is gone.</summary>
    public bool IsOver => isOver || Target.IsDestroyed;

    private protected float Seconds { get; set; }

    private protected bool IsOnWayBack { get; private set; }

    /// <summary>Lets it wait first.</summary>
    public Tween After(float delay)
    {
        time = -delay;
        return this;
    }

    public Tween Looping(LoopType type)
    {
        loop = type;
        return this;
    }

    /// <summary>Calls after every step.</summary>
    public Tween EachStep(Action call)
    {
        eachStep += call;
        return this;
    }

    /// <summary>Calls at its end, or at the end of each round when it loops.</summary>
    public Tween Then(Action call)
    {
        then += call;
        return this;
    }

    /// <summary>The same by the name of a method on one of the receiver's components.</summary>
    public Tween Then(SceneObject receiver, string method, object? value = null) => Then(() => receiver.Send(method, value));

    /// <summary>Ends it where it is, without calling anybody.</summary>
    public void Stop() => (isOver, hasEndedRound) = (true, false);

    /// <summary>Where it starts and ends, taken when its delay is over.</summary>
    private protected abstract void Begin();

    private protected abstract void Apply(float share, float dt);

    /// <summary>Begins when its delay ends within this step, and replaces who is on the way.</summary>
    internal void TryBegin(float dt)
    {
        if (hasBegun || time + dt < 0) return;
        if (Kind != TweenKind.Number) Target.World!.Tweens.Stop(Target, Kind, onlyBegun: true);
        hasBegun = true;
        Begin();
        if (Seconds <= 0) Apply(ease.At(1), 0);
    }

    internal bool Is(SceneObject target, TweenKind? kind, bool onlyBegun) =>
        !isOver && Target == target && (kind is null || kind == Kind) && (hasBegun || !onlyBegun);

    internal void Step(float dt)
    {
        time += dt;
        if (!hasBegun) return;
        if (time >= Seconds)
        {
            hasEndedRound = true;
            isOver = loop == LoopType.None || Seconds <= 0;
            var rounds = isOver ? 0 : (int)(time / Seconds);
            time = isOver ? Seconds : time - rounds * Seconds;
            if (loop == LoopType.PingPong && rounds % 2 == 1) IsOnWayBack = !IsOnWayBack;
        }
        var share = Seconds <= 0 ? 1 : time / Seconds;
        Apply(ease.At(IsOnWayBack ? 1 - share : share), dt);
        eachStep?.Invoke();
    }

    internal void TellEnd()
    {
        if (!hasEndedRound || Target.IsDestroyed) return;
        hasEndedRound = false;
        then?.Invoke();
    }
}
