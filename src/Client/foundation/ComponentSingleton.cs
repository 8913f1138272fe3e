using Zel.Engine;

namespace Zel;

/// <summary>A component that comes into being when it is first asked for, and never again once it is gone.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>, new()
{
    private static T? instance;

    /// <summary>The one of its kind; none after it was destroyed.</summary>
    public static T? Instance
    {
        get
        {
            if (instance is not null && instance.World != World.Current) instance = null;
            instance ??= World.Current.Find<T>(includeInactive: true)
                ?? World.Current.Add(new SceneObject(typeof(T).Name) { KeepAcrossLevels = true, Components = { new T() } }).Get<T>();
            return WasDestryed ? null : instance;
        }
    }

    public static bool WasDestryed => instance is { IsAlive: false } && instance.World == World.Current;
}
