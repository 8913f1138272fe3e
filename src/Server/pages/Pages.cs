using System.Globalization;
using System.Text.RegularExpressions;
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// The pages that the game shows. Each is a file; what changes from day to day is filled in when it is asked for. A page that serves
/// several numbers, such as "prizes_2", stands once, without the number.
/// </summary>
internal sealed partial class Pages(string content, Timekeeper world)
{
    /// <summary>Where they lie in the content folder.</summary>
    public const string Folder = "pages";

    private delegate string Part(PageWork work, string argument);

    private static readonly Dictionary<string, Part> parts =
        Marked.Methods<FillsAttribute>().ToDictionary(found => found.Mark.Name, found => found.Method.CreateDelegate<Part>());

    public required InstallationSettings Installation { get; init; }

    /// <summary>A page as it is now; null when there is none of that name.</summary>
    private async Task<string?> Get(string name, IQueryCollection query)
    {
        if (!Name().IsMatch(name)) return null;
        string[] names = [name, Number().Replace(name, "")];
        var file = names.Select(one => Path.Combine(content, Folder, one + ".html")).FirstOrDefault(File.Exists);
        if (file == null) return null;
        var page = await File.ReadAllTextAsync(file).ConfigureAwait(false);
        _ = int.TryParse(query[Key.offset].LastOrDefault(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var seconds);
        return await world.Read((sql, moment) =>
        {
            var work = new PageWork(sql, moment)
            {
                Installation = Installation, Reader = query[Key.invitation_id].ToString(), TimeDifference = TimeSpan.FromSeconds(seconds),
            };
            return Mark().Replace(page, mark => parts[mark.Groups["name"].Value](work, mark.Groups["argument"].Value));
        }).ConfigureAwait(false);
    }

    public async Task Send(HttpContext context, string name)
    {
        if (await Get(name, context.Request.Query).ConfigureAwait(false) is { } page)
        {
            context.Response.ContentType = "text/html; charset=utf-8";
            await context.Response.WriteAsync(page).ConfigureAwait(false);
        }
        else context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    [GeneratedRegex(@"^[a-z0-9_]+$")]
    private static partial Regex Name();

    [GeneratedRegex(@"_\d+$")]
    private static partial Regex Number();

    [GeneratedRegex(@"<!--@(?<name>[a-z-]+) ?(?<argument>[^>]*?)-->")]
    private static partial Regex Mark();
}
