namespace Zel.Desktop;

/// <summary>Where the game's parts are: beside the program, or in the project that it was built in.</summary>
internal sealed class GameFiles(string program)
{
    private const string ServerName = "zel-server";

    /// <summary>What a published server reads of the content.</summary>
    private static readonly string[] served = ["tables", "texts", "pages", "banners", "servers.json"];

    /// <summary>None for a game that was published.</summary>
    private readonly DirectoryInfo? project = FindProject(program);

    public static GameFiles Own { get; } = new(AppContext.BaseDirectory);

    /// <summary>Whoever has it so has no ./play either.</summary>
    public bool IsPublished => project is null;

    public string Resources => Path.Combine(Content, "resources");

    /// <summary>What a server beside the game hands out.</summary>
    public string Bundles => Path.Combine(Content, "bundles");

    /// <summary>The server's assembly. In the project it is built as the game was: same configuration, same system.</summary>
    public string Server => Path.Combine(
        project is null
            ? Path.Combine(program, "server")
            : Path.Combine(project.Parent!.FullName, "Server", Path.GetRelativePath(project.FullName, program)),
        ServerName + ".dll");

    public string[] ServerCommand => ProgramCommand.For(Server);

    private string Content =>
        project is null ? Path.Combine(program, "content") : Path.Combine(project.Parent!.Parent!.FullName, "artifacts", "content");

    /// <exception cref="FileNotFoundException">A part is missing; the message tells the player which.</exception>
    public void Check()
    {
        // Virus scanners on Windows take away programs that they don't know.
        string[] parts = [Resources, Bundles, Path.Combine(program, "fonts"), Server, .. ServerCommand];
        if (IsPublished) parts = [.. parts, .. served.Select(name => Path.Combine(Content, name))];
        if (parts.FirstOrDefault(part => !Path.Exists(part)) is not { } missing) return;
        var advice = IsPublished ? "Copy the game's whole folder again." : "Start the game with ./play, which makes it.";
        throw new FileNotFoundException($"Zel can't start, as {missing} is missing. {advice}");
    }

    /// <summary>A build lies in bin/CONFIGURATION/FRAMEWORK/SYSTEM of its project; what is published lies anywhere else.</summary>
    private static DirectoryInfo? FindProject(string program) =>
        new DirectoryInfo(program).Parent?.Parent?.Parent is { Name: "bin", Parent: { } folder }
        && folder.EnumerateFiles("*.csproj").Any() ? folder : null;
}
