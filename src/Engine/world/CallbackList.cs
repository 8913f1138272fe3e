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
    private readonly WorkingList<Component> components = new();

    /// <summary>Which repeated calls a type of component really overrides: the others cost nothing.</summary>
    public static Callbacks Find(Type type)
    {
        return Of("OnFrame", Callbacks.Frame) | Of("OnLateFrame", Callbacks.LateFrame) | Of("OnFixedStep", Callbacks.FixedStep);
        Callbacks Of(string method, Callbacks callback) =>
            type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType == typeof(Component)
                ? Callbacks.None
                : callback;
    }

    public void Wake(Component component)
    {
        if ((component.Callbacks & kind) != 0) components.Wake(component);
    }

    public void Sleep(Component component)
    {
        if ((component.Callbacks & kind) != 0) components.Sleep();
    }

    public void Run(World world)
    {
        // Who is created during the run waits for the next one.
        foreach (var component in components.Items)
        {
            if (component is not { IsWorking: true, IsStarted: true }) continue;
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
    }
}
