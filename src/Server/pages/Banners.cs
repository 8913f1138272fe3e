/*
 * Answers each request with a JSON array built anew from banners.csv and the pictures beside it.
 * Send takes the time from the world and passes it to Create, which renders the table for that
 * moment before parsing it, then makes one object of each data row.
 */
using Zel.DataBase;

namespace Zel.Server;

/// <summary>The banners of the game's first page: one list with the pictures in it.</summary>
internal sealed class Banners(string content, Task<Timekeeper> world)
{
    public const string Path = "/pages/banners.json";

    private const string Picture = "image";

    private readonly string folder = System.IO.Path.Combine(content, "banners");

    public async Task Send(HttpContext context)
    {
        var now = (await world.ConfigureAwait(false)).Now.Local.DateTime;
        context.Response.ContentType = "application/json; charset=utf-8";
        await context.Response.Body.WriteAsync(JsonWriter.WriteBytes(Create(now))).ConfigureAwait(false);
    }

    private JsonArray Create(DateTime now)
    {
        var table = File.ReadAllText(System.IO.Path.Combine(folder, "banners.csv"));
        var rows = CsvReader.Analyze(ContentTables.RenderShipped("banners", table, now))
            ?? throw new InvalidDataException("the table of banners is faulty");
        var banners = new JsonArray();
        // Row 0 holds the field names, so the banners begin at row 1.
        for (var row = 1; row < rows.GetLength(0); row++)
        {
            var banner = new JsonObject();
            // The first column says what kind of row it is, the second numbers them.
            for (var column = 2; column < rows.GetLength(1); column++) banner.Add(rows[0, column]!, rows[row, column]);
            ServerTime.Require((string)banner["start_at"]!, (string)banner["end_at"]!);
            // The table gives a file name here; the reply carries that file's bytes as Base64
            // under the same key.
            banner[Picture] = Convert.ToBase64String(File.ReadAllBytes(System.IO.Path.Combine(folder, (string)banner[Picture]!)));
            banners.Add(banner);
        }
        return banners;
    }
}
