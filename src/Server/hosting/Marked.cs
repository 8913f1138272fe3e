using System.Reflection;

namespace Zel.Server;

/// <summary>Finds the server's methods by their marks, so that no list of them has to be kept.</summary>
internal static class Marked
{
    public static IEnumerable<(MethodInfo Method, TMark Mark)> Methods<TMark>() where TMark : Attribute =>
        from type in typeof(Marked).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        from mark in method.GetCustomAttributes<TMark>()
        select (method, mark);
}
