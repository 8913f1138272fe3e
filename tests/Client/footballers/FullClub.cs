/*
 * Fills the client's state with a full squad and answers its network calls in place of a server.
 * Constructing it is enough: it signs in, puts itself into the static NetworkManager.Http and sets
 * the server address, all of which outlasts the object's own scope.
 */
using System.Globalization;
using System.Web;
using Zel.Club;
using Zel.Engine;
using Zel.Network;

namespace Zel.Tests;

/// <summary>The invented club with every place in squad and centre taken, and as much of a server as its list needs.</summary>
public sealed class FullClub : IHttp
{
    public const int Men = 250;

    private readonly World world;

    public FullClub(World world)
    {
        this.world = world;
        StageSquad.SignIn(Men);
        GameStateManager.IsClubInDoubt = false;
        NetworkManager.Http = this;
        NetworkDefine.SetSeverURL("http://game.test/");
    }

    /// <summary>Hears of each reply as it leaves.</summary>
    public Action? Answered { get; init; }

    public Task<HttpReply> Send(HttpCall call)
    {
        var reply = new JsonObject
        {
            ["time"] = world.LocalNow.ToString("yyyyMMdd HHmmss", CultureInfo.InvariantCulture),
            ["result_code"] = 0,
        };
        // A call with an offset gets a page of at most 100 gifts: 0 and 100 give 100 each, 200
        // gives the last 50. Any other call gets the whole centre.
        if (HttpUtility.ParseQueryString(new Uri(call.Url).Query)["offset"] is { } offset)
        {
            var page = GameStateManager.OwnedFootballerData.Value!.Values.Skip(int.Parse(offset, null)).Take(100);
            reply["gifts"] = List(page.Select(man => new ItemGift { id = man.footballer_id, type = "pc_footballer" }));
        }
        else
        {
            // Ids start at 1000 to stay apart from those of the squad.
            reply["user_footballers_in_center"] = List(PcFootballerDataManager.AllData.Take(Men)
                .Select((person, i) => new OwnedFootballerData(1000 + i, 1, OwnedFootballerType.Center, person.id) { level = 1 }));
        }
        var text = JsonWriter.Write(reply);
        // The text is already written here, so what the listener changes can't alter this reply.
        Answered?.Invoke();
        return Task.FromResult(new HttpReply(200, text));
    }

    private static JsonArray List(IEnumerable<object> records) => [.. records.Select(record => JsonHelper.ToJson(record))];
}
