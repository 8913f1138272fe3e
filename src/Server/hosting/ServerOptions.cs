namespace Zel.Server;

/// <summary>What the command line says.</summary>
internal sealed class ServerOptions(IConfiguration settings)
{
    /// <summary>Where to listen; by default where the installation did last time.</summary>
    public string? Urls => settings["urls"];

    /// <summary>Where clients find the server, if that is not where it listens.</summary>
    public string? Address => settings["address"];

    /// <summary>
    /// Clients come by TLS, which this server does not speak: a proxy on the same computer does, and says for whom.
    /// </summary>
    public bool IsBehindProxy => Address?.StartsWith("https:", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>How many connections one household may have at once.</summary>
    public int Connections => settings.GetValue("connections", 64);

    /// <summary>The folder that holds the world and the installation's secrets.</summary>
    public string Data => settings["data"] ?? Path.Combine(Utility.DataFolder, "Server");

    /// <summary>The folder of the game's content.</summary>
    public string Content { get; } = settings["content"] ?? ContentFolder.Find();

    /// <summary>How far the server's clock runs ahead, to see what another day brings.</summary>
    public TimeSpan Ahead => settings.GetValue<TimeSpan>("ahead");

    /// <summary>The device that gets a club in mid-career, if the world has no players yet.</summary>
    public string? Seasoned => settings["seasoned"];

    /// <summary>Ends as soon as the standard input does, and so with the program that started it.</summary>
    public bool Attached => settings.GetValue<bool>("attached");
}
