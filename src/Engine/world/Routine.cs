using System.Collections;

namespace Zel.Engine;

/// <summary>
/// A method that waits. What it yields decides how long: null for the next frame, an <see cref="IEnumerator"/> or another
/// <see cref="Routine"/> for its end, a <see cref="Task"/> for its completion, or one of <see cref="Wait"/>.
/// </summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> steps = new();
    private object? waitsFor;
    private double wakesAt;

    internal Routine(Component owner, IEnumerator first, string? name)
    {
        Owner = owner;
        Name = name;
        steps.Push(first);
    }

    public Component Owner { get; }

    public string? Name { get; }

    public bool IsDone { get; private set; }

    internal Task? AwaitedWork => IsDone ? null : waitsFor as Task;

    public void Stop()
    {
        IsDone = true;
        while (steps.TryPop(out var step)) (step as IDisposable)?.Dispose();
    }

    /// <summary>Goes on until the next wait that is not over yet.</summary>
    internal void Advance(World world)
    {
        try
        {
            while (!IsDone && !IsWaiting(world))
            {
                if (!steps.TryPeek(out var current))
                {
                    IsDone = true;
                    return;
                }
                if (!current.MoveNext())
                {
                    // The step may have stopped this very routine.
                    if (steps.Count > 0) steps.Pop();
                    continue;
                }
                if (IsDone) return;
                switch (current.Current)
                {
                    case null:
                        return;
                    case IEnumerator nested:
                        steps.Push(nested);
                        break;
                    case Wait.ForSeconds seconds:
                        wakesAt = world.Time + seconds.Seconds;
                        waitsFor = seconds;
                        break;
                    case var other:
                        waitsFor = other;
                        break;
                }
            }
        }
        catch (Exception error)
        {
            Stop();
            world.Report(Owner, error);
        }
    }

    private bool IsWaiting(World world)
    {
        var waiting = waitsFor switch
        {
            null => false,
            Wait.ForSeconds => world.Time < wakesAt - 1e-6,
            Wait.ForCondition condition => !condition.IsMet(),
            Routine other => !other.IsDone,
            Task task => !task.IsCompleted,
            var unknown => throw new InvalidOperationException($"A routine can't wait for {unknown.GetType().Name}."),
        };
        if (!waiting) waitsFor = null;
        return waiting;
    }
}

/// <summary>What a routine may yield besides null and other routines.</summary>
public static class Wait
{
    public static object Seconds(float seconds) => new ForSeconds(seconds);

    public static object Until(Func<bool> isMet) => new ForCondition(isMet);

    internal sealed record ForSeconds(float Seconds);

    internal sealed record ForCondition(Func<bool> IsMet);
}

/// <summary>All routines of a world, advanced once a frame in the order they were started.</summary>
public sealed class Routines
{
    private readonly World world;
    private readonly List<Routine> running = [];
    private readonly Dictionary<Component, int> countByOwner = [];

    internal Routines(World world) => this.world = world;

    /// <summary>The tasks that routines wait for.</summary>
    public IEnumerable<Task> AwaitedWork => running.Select(routine => routine.AwaitedWork).OfType<Task>();

    public Routine Start(Component owner, IEnumerator steps, string? name = null)
    {
        var routine = new Routine(owner, steps, name);
        routine.Advance(world);
        if (routine.IsDone) return routine;
        running.Add(routine);
        countByOwner[owner] = countByOwner.GetValueOrDefault(owner) + 1;
        return routine;
    }

    /// <summary>Stops the component's routines, or only those of a name.</summary>
    public void Stop(Component owner, string? name)
    {
        if (!countByOwner.ContainsKey(owner)) return;
        foreach (var routine in running)
            if (routine.Owner == owner && (name is null || routine.Name == name))
                routine.Stop();
    }

    internal void Step()
    {
        // Those started during this step have run already and wait for the next frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (!running[i].IsDone && running[i].Owner.IsAlive)
                running[i].Advance(world);
        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            var routine = running[i];
            if (!routine.IsDone) running[kept++] = routine;
            else if (--countByOwner[routine.Owner] == 0) countByOwner.Remove(routine.Owner);
        }
        running.RemoveRange(kept, running.Count - kept);
    }
}
