using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zel.Engine;

/// <summary>Calls public methods by name, as layouts, buttons and ends of movements ask for them.</summary>
internal static class NamedMethods
{
    private static readonly ConcurrentDictionary<(Type Receiver, string Name, Type? Value),
        (MethodInvoker Invoker, bool TakesValue)?> known = new();

    /// <summary>Calls the method with the value if it takes one; a routine is started.</summary>
    /// <returns>false when there is no such method</returns>
    public static bool Call(Component receiver, string name, object? value)
    {
        if (!receiver.IsAlive) return true;
        if (known.GetOrAdd((receiver.GetType(), name, value?.GetType()), Find) is not var (invoker, takesValue)) return false;
        var result = takesValue ? invoker.Invoke(receiver, value) : invoker.Invoke(receiver);
        if (result is IEnumerator steps) receiver.Run(steps, name);
        return true;
    }

    private static (MethodInvoker, bool)? Find((Type Receiver, string Name, Type? Value) wanted)
    {
        var methods = wanted.Receiver.GetMethods().Where(m => m.Name == wanted.Name && !m.IsGenericMethod)
            .ToLookup(m => m.GetParameters().Length);
        var bare = methods[0].FirstOrDefault();
        var withValue = methods[1].FirstOrDefault(m => wanted.Value is null || Takes(m.GetParameters()[0].ParameterType, wanted.Value));
        var method = wanted.Value is null ? bare ?? withValue : withValue ?? bare;
        return method is null ? null : (MethodInvoker.Create(method), method == withValue);
    }

    private static bool Takes(Type parameter, Type value) =>
        parameter.IsAssignableFrom(value) || (parameter.IsPrimitive && value.IsPrimitive);
}
