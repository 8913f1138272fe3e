using System.Reflection;

namespace Zel.Engine;

[Flags]
internal enum Callbacks
{
    None = 0,
    Frame = 1,
    LateFrame = 2,
    FixedStep = 4,
}

/// <summary>The components that want one of the repeated calls, in the order they were created.</summary>
internal sealed class CallbackList(Callbacks kind)
{
    private readonly List<Component?> components = [];
    private int holes;

    /// <summary>Which repeated calls a type of component really overrides: the others cost nothing.</summary>
    public static Callbacks Find(Type type)
    {
        return Of("OnFrame", Callbacks.Frame) | Of("OnLateFrame", Callbacks.LateFrame) | Of("OnFixedStep", Callbacks.FixedStep);
        Callbacks Of(string method, Callbacks callback) =>
            type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType == typeof(Component) ? Callbacks.None : callback;
    }

    public void Add(Component component) => components.Add(component);

    public void Remove(Component component)
    {
        var index = components.IndexOf(component);
        if (index < 0) return;
        components[index] = null;
        holes++;
    }

    public void Run(World world)
    {
        // Who is created during the run waits for the next one.
        var count = components.Count;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is not { IsWorking: true, IsStarted: true } component) continue;
            try
            {
                if (kind == Callbacks.Frame) component.CallFrame();
                else if (kind == Callbacks.LateFrame) component.CallLateFrame();
                else component.CallFixedStep();
            }
            catch (Exception error)
            {
                // It would throw again every frame: only this component stops.
                component.Enabled = false;
                world.Report(component, error);
            }
        }
        if (holes == 0) return;
        components.RemoveAll(static c => c is null);
        holes = 0;
    }
}
