using System.Globalization;

namespace Zel.Server;

/// <summary>What the command line says.</summary>
internal sealed class ServerOptions(IConfiguration settings)
{
    private static readonly (string Option, string Help)[] all =
    [
        ("--data FOLDER", "holds the world and the installation's secrets; by default those of the game on this computer"),
        ("--urls URL", "where to listen, such as http://0.0.0.0:8080; by default where it did last time, for this computer alone"),
        ("--address URL", "where players find the server, if that is not where it listens"),
        ("--connections NUMBER", "how many the players behind one address may have at once: 128 unless told, enough for a school class"),
        ("--content FOLDER", "the game's content; by default what lies beside the program"),
        ("--ahead TIME", "how far its clock runs ahead, to see what another day brings: 2 (days) or 1.06:00"),
        ("--seasoned DEVICE", "gives this device a club in mid-career, if the world has no players yet"),
        ("--seed NUMBER", "the luck of that world, where it is to be another than usual"),
        ("--attached true", "ends the server with the program that started it"),
    ];

    private static readonly HashSet<string> names = new(all.Select(one => one.Option.Split(' ')[0][2..]), StringComparer.OrdinalIgnoreCase);

    public static string Help => "Options:\n" + string.Join('\n', all.Select(one => $"  {one.Option,-22} {one.Help}"));

    /// <summary>The first word that nothing would read: an option without its value, or no option at all.</summary>
    public static string? FindIdleWord(ReadOnlySpan<string> arguments)
    {
        while (arguments is [var word, .. var rest])
        {
            var (name, hasValue) = (word.Split('=')[0], word.Contains('='));
            var prefix = name.StartsWith("--", StringComparison.Ordinal) ? 2 : name.StartsWith('/') ? 1 : 0;
            if (!names.Contains(name[prefix..]) || (!hasValue && (prefix == 0 || rest.IsEmpty))) return word;
            arguments = hasValue ? rest : rest[1..];
        }
        return null;
    }

    /// <summary>Where to listen; by default where the installation did last time.</summary>
    public string? Urls => settings["urls"];

    /// <summary>Where clients find the server, if that is not where it listens.</summary>
    public Uri? Address { get; } = settings["address"] is { } text
        ? InstallationSettings.ReadAddress(text)
            ?? throw new InvalidDataException("--address wants an http or https address, such as http://192.168.1.20:8080.")
        : null;

    /// <summary>
    /// Clients come by TLS, which this server does not speak: a proxy on the same computer does, and says for whom.
    /// </summary>
    public bool IsBehindProxy => Address?.Scheme == Uri.UriSchemeHttps;

    /// <summary>How many connections one household may have at once. A game takes four when it starts, and two later.</summary>
    public int Connections { get; } =
        int.TryParse(settings["connections"] ?? "128", CultureInfo.InvariantCulture, out var number) && number > 0
            ? number
            : throw new InvalidDataException("--connections wants a number above 0.");

    /// <summary>The folder that holds the world and the installation's secrets.</summary>
    public string Data => settings["data"] ?? Path.Combine(Utility.DataFolder, "Server");

    /// <summary>The folder of the game's content.</summary>
    public string Content { get; } = settings["content"] ?? ContentFolder.Find();

    /// <summary>How far the server's clock runs ahead, to see what another day brings.</summary>
    public TimeSpan Ahead { get; } = TimeSpan.TryParse(settings["ahead"] ?? "0", CultureInfo.InvariantCulture, out var time)
        ? time
        : throw new InvalidDataException("--ahead wants a time: 2 (days) or 1.06:00.");

    /// <summary>The device that gets a club in mid-career, if the world has no players yet.</summary>
    public string? Seasoned => settings["seasoned"];

    /// <summary>The luck of that club's world, where it is to be another than usual.</summary>
    public int? Seed => settings.GetValue<int?>("seed");

    /// <summary>Ends as soon as the standard input does, and so with the program that started it.</summary>
    public bool Attached => settings.GetValue<bool>("attached");
}
