using Zel.Network;

namespace Zel.Server;

/// <summary>What answers the requests of one path.</summary>
internal sealed record Handler(Action<Call> Answer, AnswersAttribute Mark)
{
    /// <summary>All that this server answers, by path.</summary>
    public static Dictionary<string, Handler> FindAll(InstallationSettings installation) => Marked.Methods<AnswersAttribute>().ToDictionary(
        found => found.Mark.Path ?? found.Mark.Command!.Value.GetUrl(installation),
        found => new Handler(found.Method.CreateDelegate<Action<Call>>(), found.Mark));
}
