using Microsoft.AspNetCore.StaticFiles;
using Microsoft.Extensions.FileProviders;

namespace Zel.Server;

/// <summary>The files that clients fetch without asking the game: the list of servers, bundles of art, pages and their pictures.</summary>
internal sealed class ContentFiles(string content, BundlePacker bundles, InstallationSettings installation)
{
    private const string Servers = "servers.json";

    /// <summary>Stands for this server's address.</summary>
    private const string Here = "@server";

    /// <summary>Stands for its name. A player's own is always Lastlight; one that others share is known by its computer.</summary>
    private const string Name = "\"@name\"", OwnName = "Lastlight";

    private static readonly FileExtensionContentTypeProvider Types = new();

    /// <summary>The regions and servers that players may choose from.</summary>
    public Task SendSettings(HttpContext context)
    {
        var name = installation.IsShared ? Environment.MachineName : OwnName;
        var regions = File.ReadAllText(Path.Combine(content, Servers))
            .Replace(Here, installation.Host.TrimEnd('/')).Replace(Name, JsonWriter.Write(name));
        context.Response.ContentType = "application/json; charset=utf-8";
        return context.Response.WriteAsync($"{{\"{SettingsFile.ClientVersion}\":{regions}}}");
    }

    public async Task SendBundle(HttpContext context)
    {
        if (bundles.Get((string)context.Request.RouteValues["name"]!) is not { } archive)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        context.Response.ContentType = "application/x-tar";
        context.Response.ContentLength = archive.Content.Length;
        if (HttpMethods.IsGet(context.Request.Method)) await context.Response.Send(archive.Content).ConfigureAwait(false);
    }

    /// <summary>What belongs to the pages: their looks and pictures.</summary>
    public async Task SendPageFile(HttpContext context, string name)
    {
        var folder = Path.GetFullPath(Path.Combine(content, Pages.Folder));
        var file = Directory.Exists(folder) ? new PhysicalFileProvider(folder).GetFileInfo(name) : new NotFoundFileInfo(name);
        if (!file.Exists || !Types.TryGetContentType(name, out var type) || !IsForPlayers(type))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        context.Response.ContentType = type;
        await context.Response.SendFileAsync(file).ConfigureAwait(false);
    }

    /// <summary>The pages themselves go out only filled in, and the authors' notes not at all.</summary>
    private static bool IsForPlayers(string type) => type == "text/css" || type.StartsWith("image/", StringComparison.Ordinal);
}
