using System.Collections;

namespace Zel.Engine;

/// <summary>
/// One ability of a <see cref="SceneObject"/>. The world calls the <c>On...</c> methods; override what is needed.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; private set; }

    /// <summary>Its place in the order of creation.</summary>
    internal int CreationNumber { get; private set; }

    internal Callbacks Callbacks { get; private set; }

    /// <summary>Was last told that it is switched on.</summary>
    internal bool IsOn { get; private set; }

    /// <summary>Belongs to those that the world walks through.</summary>
    internal virtual bool IsListed => IsOn;

    /// <summary>The object that this component belongs to; set before <see cref="OnCreate"/>.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public World World => Object.World ?? throw new InvalidOperationException($"{GetType().Name} is in no world yet.");

    public string Name => Object.Name;

    /// <summary>False once the component or its object was destroyed; its fields stay readable.</summary>
    public bool IsAlive => !IsDestroyed && Object is { IsDestroyed: false };

    public bool IsDestroyed { get; internal set; }

    /// <summary>Whether the component itself is switched on; it works only while its object is active too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            RefreshState();
        }
    }

    /// <summary>Created, switched on, and on an object that is active with all its ancestors.</summary>
    public bool IsWorking => IsOn && !Object.IsDestroyed;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine: it runs at once up to its first wait, and ends with this component.</summary>
    public Routine Run(IEnumerator steps, string? name = null) => World.Routines.Start(this, steps, name);

    public void StopRoutines(string? name = null) => World.Routines.Stop(this, name);

    /// <summary>Calls a public method by its name, with the value if it takes one. One that is missing is reported as an error.</summary>
    public void Send(string method, object? value = null)
    {
        if (!TrySend(method, value)) World.Report(this, new MissingMethodException(GetType().Name, method));
    }

    /// <summary>The same for what need not have the method.</summary>
    public bool TrySend(string method, object? value = null) => NamedMethods.Call(this, method, value);

    /// <summary>As <see cref="Send"/>, but once the present call is over, before the frame ends or in the next one.</summary>
    public void SendSoon(string method, object? value = null)
    {
        Run(Steps());
        IEnumerator Steps()
        {
            yield return null;
            Send(method, value);
        }
    }

    /// <summary>Takes the component off its object.</summary>
    public void Remove() => Object.Remove(this);

    /// <summary>Runs as soon as the object is in a world and active: inside the call that adds it, parents before children.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Runs once before the first frame, when every object of the level is created.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Runs at the fixed rate of <see cref="World.FixedStep"/>.</summary>
    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    /// <summary>Runs after all per-frame calls, routines, tweens and animations.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>Another collider has entered one of this object's trigger colliders.</summary>
    protected virtual void OnEnter(Collider own, Collider other) { }

    protected virtual void OnDestroy() { }

    /// <summary>The program is about to end.</summary>
    protected virtual void OnQuit() { }

    internal void Create()
    {
        if (IsCreated || IsDestroyed) return;
        IsCreated = true;
        (CreationNumber, Callbacks) = World.Register(this);
        Guard(static c => c.OnCreate());
    }

    internal void Start()
    {
        if (IsStarted || IsDestroyed) return;
        IsStarted = true;
        Guard(static c => c.OnStart());
    }

    internal void RefreshState()
    {
        var on = IsCreated && enabled && !IsDestroyed && Object.IsActive;
        if (on == IsOn) return;
        IsOn = on;
        if (on) World.Wake(this);
        else World.Sleep(this);
        if (on) Guard(static c => c.OnEnable());
        else Guard(static c => c.OnDisable());
    }

    internal void CallFixedStep() => OnFixedStep();

    internal void CallFrame() => OnFrame();

    internal void CallLateFrame() => OnLateFrame();

    internal void Enter(Collider own, Collider other)
    {
        try
        {
            OnEnter(own, other);
        }
        catch (Exception error)
        {
            World.Report(this, error);
        }
    }

    internal void Quit() => Guard(static c => c.OnQuit());

    internal void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (!IsCreated) return;
        RefreshState();
        World.Routines.Stop(this, null);
        Guard(static c => c.OnDestroy());
        World.Forget(this);
    }

    private void Guard(Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception error)
        {
            World.Report(this, error);
        }
    }
}
