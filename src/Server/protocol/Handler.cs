using System.Reflection;
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// What answers the requests of one path: a method that takes the <see cref="Call"/>. One with slow work to do returns the rest of its
/// answer instead. It may then only read, and holds up nobody; what it returns runs when it is its turn to write.
/// </summary>
internal sealed class Handler(MethodInfo method, AnswersAttribute mark)
{
    public string Name => method.Name;
    public AnswersAttribute Mark => mark;

    /// <summary>Exactly one of these two is there.</summary>
    public Action<Call>? Answer { get; } = method.ReturnType == typeof(void) ? method.CreateDelegate<Action<Call>>() : null;
    public Func<Call, Action<Call>>? Prepare { get; } =
        method.ReturnType == typeof(void) ? null : method.CreateDelegate<Func<Call, Action<Call>>>();

    /// <summary>All that this server answers, by path.</summary>
    public static Dictionary<string, Handler> FindAll(InstallationSettings installation) => Marked.Methods<AnswersAttribute>()
        .ToDictionary(
            found => found.Mark.Path ?? found.Mark.Command!.Value.GetUrl(installation),
            found => new Handler(found.Method, found.Mark));
}
