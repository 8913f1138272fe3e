using System.Collections;

namespace Zel.Engine;

/// <summary>Calls methods of components by name, as layouts bind them. A missing method is ignored.</summary>
public static class CallByName
{
    public static void SendSoon(this Component target, string method, object? value = null)
    {
        var takes = value is null ? 0 : 1;
        if (target.GetType().GetMethods().FirstOrDefault(m => m.Name == method && m.GetParameters().Length == takes) is { } found)
            target.Run(Steps());

        IEnumerator Steps()
        {
            yield return null;
            found.Invoke(target, value is null ? [] : [value]);
        }
    }
}
