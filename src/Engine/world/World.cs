using System.Runtime.InteropServices;

namespace Zel.Engine;

/// <summary>
/// All that exists, and the clock that drives it. <see cref="Step"/> runs one frame the same way with or without a window.
/// </summary>
public sealed partial class World
{
    /// <summary>Seconds between two fixed steps.</summary>
    public const float FixedStep = 1f / 50;

    private const float LongestMove = 1f / 25;

    private readonly CallbackList frameCalls = new(Callbacks.Frame);
    private readonly CallbackList lateCalls = new(Callbacks.LateFrame);
    private readonly CallbackList fixedCalls = new(Callbacks.FixedStep);
    private readonly List<Component> unstarted = [];
    private readonly List<SceneObject> buried = [];
    private readonly TimeProvider clock;
    private readonly long startedAt;
    private double untilFixedStep;
    private string? nextLevel;
    private bool isNextOnTop;
    private int created;

    public World(WorldSetup setup)
    {
        Current = this;
        clock = setup.Clock;
        startedAt = clock.GetTimestamp();
        Random = setup.Random;
        Catalogue = setup.Catalogue;
        Resources = setup.Resources;
        Audio = setup.Audio;
        Input = setup.Input;
        Screen = setup.Screen;
        Routines = new(this);
        Tweens = new(this);
        Triggers = new(this);
        Touches = new(this);
        Focus = new(this);
    }

    /// <summary>The world that was made last: the one that runs, for whoever is no component of it.</summary>
    public static World Current { get; private set; } = null!;

    public Routines Routines { get; }
    public Tweens Tweens { get; }
    public Triggers Triggers { get; }
    public Touches Touches { get; }
    public Focus Focus { get; }
    public Layers Layers { get; } = new();
    public Random Random { get; }
    public Catalogue Catalogue { get; }
    public IResources Resources { get; }
    public IAudio Audio { get; }
    public InputState Input { get; }
    public Screen Screen { get; }

    /// <summary>Seconds of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds stepped so far.</summary>
    public double Time { get; private set; }

    /// <summary>Frames stepped so far.</summary>
    public int Frame { get; private set; }

    /// <summary>Real seconds since the world began, however many frames were drawn.</summary>
    public double RealTime => clock.GetElapsedTime(startedAt).TotalSeconds;

    public DateTimeOffset UtcNow => clock.GetUtcNow();

    public DateTime LocalNow => clock.GetLocalNow().DateTime;

    public TimeZoneInfo Zone => clock.LocalTimeZone;

    /// <summary>Frames a second that the game asks for: 60 or 30.</summary>
    public int TargetFrameRate { get; set; } = 60;

    /// <summary>The level that was loaded last.</summary>
    public string Level { get; private set; } = "";

    /// <summary>Another level comes at the end of this frame.</summary>
    public bool IsLoadingLevel => nextLevel is not null;

    public bool IsQuitting { get; private set; }

    /// <summary>Set when the game wants its window closed.</summary>
    public bool WantsToQuit { get; set; }

    /// <summary>Hears of every error that a component or routine let out, with the path of its object.</summary>
    public event Action<string, Exception>? Failed;

    internal List<SceneObject> RootList { get; } = [];

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>
    /// One frame: input, fixed steps with their trigger entries, per-frame calls, routines, tweens and animation, late calls,
    /// removal of what was destroyed, and last a change of level.
    /// </summary>
    public void Step(float dt)
    {
        Delta = dt;
        Time += dt;
        Frame++;
        StartNewcomers();
        Touches.Step();
        Focus.Step();
        for (untilFixedStep += dt; untilFixedStep >= FixedStep - 1e-6; untilFixedStep -= FixedStep)
        {
            fixedCalls.Run(this);
            Triggers.Step();
        }
        frameCalls.Run(this);
        Routines.Step();
        MoveAll(dt);
        Animate(dt);
        lateCalls.Run(this);
        RemoveBuried();
        Input.EndFrame();
        if (nextLevel is not null) EnterLevel();
    }

    /// <summary>Brings a tree into the world, at the top or below a living object.</summary>
    public SceneObject Add(SceneObject tree, SceneObject? parent = null)
    {
        if (parent is not null) tree.SetParent(parent);
        else tree.Enter(this);
        return tree;
    }

    /// <summary>A new copy of a template, named after it with "(Clone)".</summary>
    public SceneObject Create(string template, SceneObject? parent = null) =>
        Add(Catalogue.Template(template) ?? throw new KeyNotFoundException($"There is no template \"{template}\"."), parent);

    /// <summary>Replaces the level at the end of this frame; what is kept across levels stays.</summary>
    /// <param name="onTop">Everything stays, and the level joins it.</param>
    public void LoadLevel(string name, bool onTop = false)
    {
        if (!Catalogue.HasLevel(name)) throw new KeyNotFoundException($"There is no level \"{name}\".");

        // A replacement that was asked for in this frame still clears the world.
        (nextLevel, isNextOnTop) = (name, onTop && (nextLevel is null || isNextOnTop));
    }

    public void Report(Component source, Exception error) => Report($"{source.Object?.Path}: {source.GetType().Name}", error);

    internal void Report(SceneObject source, Exception error) => Report(source.Path, error);

    private void Report(string source, Exception error)
    {
        if (Failed is { } hear) hear(source, error);
        else Console.Error.WriteLine($"{source}: {error}");
    }

    /// <summary>Tells every component that the program ends, then removes everything.</summary>
    public void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        foreach (var component in RootList.SelectMany(r => r.Tree()).SelectMany(o => o.Components).ToArray())
            if (component.IsCreated) component.Quit();
        foreach (var root in RootList.ToArray()) root.DestroyNow();
    }

    private void MoveAll(float dt)
    {
        // After a hitch in short steps, so that what moves on a bend meets everything that lies there.
        var left = dt;
        do
        {
            var part = MathF.Min(left, LongestMove);
            Tweens.Begin(part);
            Triggers.BeginMove();
            Tweens.Step(part);
            Triggers.EndMove();
            left -= part;
        }
        while (left > 0);
        Tweens.TellEnds();
    }

    /// <summary>Gives a new component its number, and tells which repeated calls it wants.</summary>
    internal (int Number, Callbacks Callbacks) Register(Component component)
    {
        if (component is Camera camera) cameras.Add(camera);
        return (++created, CallbacksOf(component.GetType()));
    }

    internal void Forget(Component component)
    {
        if (component is Camera camera) cameras.Remove(camera);
    }

    internal void Wake(Component component)
    {
        if (!component.IsStarted) unstarted.Add(component);
        frameCalls.Wake(component);
        lateCalls.Wake(component);
        fixedCalls.Wake(component);
        if (component is Renderer renderer) renderers.Wake(renderer);
        else if (component is IAnimated animation) animations.Wake(animation);
        else if (component is Collider collider) Triggers.Colliders.Wake(collider);
    }

    internal void Sleep(Component component)
    {
        frameCalls.Sleep(component);
        lateCalls.Sleep(component);
        fixedCalls.Sleep(component);
        if (component is Renderer) renderers.Sleep();
        else if (component is IAnimated) animations.Sleep();
        else if (component is Collider) Triggers.Colliders.Sleep();
    }

    internal void Bury(SceneObject gone) => buried.Add(gone);

    internal void RemoveNow(SceneObject gone)
    {
        buried.Remove(gone);
        gone.Leave();
    }

    private void StartNewcomers()
    {
        // Starting one component may create others; they start in the same pass, before anybody's first frame.
        for (var i = 0; i < unstarted.Count; i++)
            if (unstarted[i].IsWorking)
                unstarted[i].Start();
        // Who fell asleep before his start comes again when he wakes.
        unstarted.Clear();
    }

    private void RemoveBuried()
    {
        for (var i = 0; i < buried.Count; i++) buried[i].Leave();
        buried.Clear();
    }

    private void EnterLevel()
    {
        var level = nextLevel!;
        nextLevel = null;
        foreach (var root in RootList.ToArray())
            if (!isNextOnTop && !root.KeepAcrossLevels) root.DestroyNow();
        Level = level;
        foreach (var root in Catalogue.Level(level)) root.Enter(this);
        LevelLoaded?.Invoke(level);
    }

    /// <summary>Raised when all objects of a new level are created and before any of them starts.</summary>
    public event Action<string>? LevelLoaded;

    private static readonly Dictionary<Type, Callbacks> callbacksByType = [];

    private static Callbacks CallbacksOf(Type type)
    {
        lock (callbacksByType)
        {
            ref var callbacks = ref CollectionsMarshal.GetValueRefOrAddDefault(callbacksByType, type, out var known);
            if (!known) callbacks = CallbackList.Find(type);
            return callbacks;
        }
    }
}
