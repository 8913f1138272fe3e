using System.Reflection;
using Zel.Network;

namespace Zel.Server;

/// <summary>What answers the requests of one path.</summary>
internal sealed record Handler(Action<Call> Answer, AnswersAttribute Mark)
{
    /// <summary>All that this server answers, by path.</summary>
    public static Dictionary<string, Handler> FindAll(InstallationSettings installation)
    {
        var found =
            from type in Assembly.GetExecutingAssembly().GetTypes()
            from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
            from mark in method.GetCustomAttributes<AnswersAttribute>()
            select (Path: mark.Path ?? mark.Command!.Value.GetUrl(installation), Method: method, Mark: mark);
        return found.ToDictionary(
            handler => handler.Path, handler => new Handler(handler.Method.CreateDelegate<Action<Call>>(), handler.Mark));
    }
}
