using Zel.Network;

namespace Zel;

/// <summary>The answers of the server that a screen puts into words of its own, each with the key of its text.</summary>
public sealed class Refusals
{
    private readonly Dictionary<StatusCode, string> keys = [];

    /// <summary>For a family of texts: any answer is meant whose name, behind this, is the key of a text.</summary>
    public string? Prefix { get; init; }

    public string this[StatusCode status]
    {
        init => keys[status] = value;
    }

    /// <summary>Null for an answer that is left to the standard dialogs.</summary>
    public string? TextOf(StatusCode status)
    {
        if (keys.TryGetValue(status, out var key)) return TextDataManager.Change(key);
        // A lost line or session is never the screen's own business.
        if (Prefix is null || ErrorDialogs.Classify(status) != ErrorType.Etc) return null;
        return TextDataManager.ContainsId(Prefix + status) ? TextDataManager.Change(Prefix + status) : null;
    }
}
