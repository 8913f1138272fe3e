using Zel.Network;

namespace Zel.Server;

/// <summary>Marks a method that answers a request.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class AnswersAttribute : Attribute
{
    public AnswersAttribute(Command command) => Command = command;

    /// <summary>For the few requests that stand in no list of commands.</summary>
    public AnswersAttribute(string path) => Path = path;

    public Command? Command { get; }
    public string? Path { get; }

    /// <summary>Whoever asks needs no session.</summary>
    public bool IsOpen { get; init; }

    /// <summary>Nor does the request need to be signed.</summary>
    public bool IsPublic { get; init; }

    /// <summary>Pages that the game shows may send it too.</summary>
    public bool IsForPages { get; init; }

    /// <summary>What it counts towards for the address that it comes from.</summary>
    public Ration Ration { get; init; }

    /// <summary>It answers a request that comes again letter for letter itself; see <see cref="Call.IsRepeat"/>.</summary>
    public bool TakesRepeats { get; init; }

    /// <summary>Nothing in the world changes, so many can be answered at once.</summary>
    public bool Reads { get; init; }
}
