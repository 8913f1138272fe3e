namespace Zel.Engine;

/// <summary>
/// The one component of a type that lives for the whole run, found from anywhere. It is a matter of the running world:
/// a new world starts without one.
/// </summary>
public static class Singleton<T> where T : Component
{
    private static T? holder;

    /// <summary>The living holder of the place, null when there is none.</summary>
    public static T? Instance => holder is { IsAlive: true } && holder.World == World.Current ? holder : null;

    /// <summary>
    /// Called from <c>OnCreate</c>: gives the newcomer the place and keeps its object across levels. When the place is
    /// taken, the newcomer's object is destroyed and the answer is false.
    /// </summary>
    public static bool Claim(T newcomer)
    {
        if (Instance is not null)
        {
            newcomer.Object.Destroy();
            return false;
        }
        holder = newcomer;
        newcomer.Object.KeepAcrossLevels = true;
        return true;
    }
}
