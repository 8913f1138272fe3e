using System.Text;
using Xunit.Abstractions;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>Whatever comes in, the server knows what is wrong with it, and needs no more room for it.</summary>
[Collection(ServerCollection.Name)]
public sealed class GarbageTests(ITestOutputHelper output) : IDisposable
{
    private const long Megabyte = 1 << 20;

    /// <summary>All that any request may be asked for: the keys by name, and the fields of what travels as a record.</summary>
    private static readonly string[] Keys =
    [
        .. typeof(Key).Assembly.GetTypes()
            .Where(type => type == typeof(Key) || type.Name.EndsWith("Parameter", StringComparison.Ordinal))
            .SelectMany(type => type.GetFields()).Select(field => field.Name).Concat(["password", "answers"]).Distinct(),
    ];

    /// <summary>Requests that lead deep into the server when all but one of their values are right.</summary>
    private static readonly Dictionary<Command, Func<Player, Task<JsonObject?>>> Honest = new()
    {
        [Command.ClubSignUp] = player => Task.FromResult<JsonObject?>(player.Club("Garbage FC")),
        [Command.SaveUser] = async player => (JsonObject?)(await player.Ask(Command.GetUser)).Json[Key.user],
        [Command.PlayGacha] = _ =>
            Task.FromResult<JsonObject?>(new() { [Key.gacha_group_id] = 1, [Key.is_my_ticket] = 0, [Key.cost] = 100 }),
        [Command.PurchaseShopItem] = _ =>
            Task.FromResult(JsonHelper.ToJson(new PurchaseShopItemParameter { shop_item_id = 1, count = 1, payment_method = 1 })),
        [Command.SaveUserTeam] = async player => (JsonObject?)(await player.Ask(Command.GetUserTeam)).Json[Key.user_team],
        [Command.AssignBonusPoints] = async player =>
            JsonHelper.ToJson(new AssignBonusPointsParameter { user_footballer_id = (int)(await player.GetFootballers())[0].id }),
        [Command.ReceiveMultiUserBoxItem] = _ => Task.FromResult<JsonObject?>(new() { [Key.id] = new JsonArray() }),
        [Command.SaveCupHelperSetting] = _ => Task.FromResult(JsonHelper.ToJson(new SaveCupHelperSettingData())),
        [Command.SaveUserCupHelperFootballer] = _ => Task.FromResult<JsonObject?>(new() { [Key.cup_helper_user_footballer_id] = 0 }),
        [Command.SaveTacticalTrainingState] = async player =>
            JsonHelper.ToJson(await TrainingTests.Prepare(player, TacticalTrainingDataManager.Get(1), 8, 8)),
        [Command.GetExchangeHistories] = _ => Task.FromResult<JsonObject?>(new() { [Key.page] = 1 }),
        [Command.StartIndividualTraining] = async player => JsonHelper.ToJson((await SelfTrainingTests.Prepare(player)).Price()),
        [Command.SaveIndividualTraining] = async player =>
        {
            var game = await SelfTrainingTests.Prepare(player);
            await game.Start();
            return JsonHelper.ToJson(game.Claim(SelfTrainingTests.TwoShots, 6));
        },
        [Command.CreateRealtimeMatchRoom] = _ => Task.FromResult<JsonObject?>(LiveClub.Wishes()),
        [Command.SaveRealtimeMatchUserTeam] = async player =>
            new() { [Key.user_team] = (await player.Ask(Command.GetUserTeam)).Json[Key.user_team] },
        [Command.SaveLeagueMatch] = async player =>
        {
            var match = new PlayedMatch(player);
            await match.Begin();
            await match.Start();
            var report = await match.Report();
            report.transaction_id = match.Id;
            return JsonHelper.ToJson(report);
        },
    };

    private readonly ScratchWorld world = new();
    private readonly List<string> unknown = [];
    private int sent;

    public void Dispose() => world.Dispose();

    [Fact]
    public async Task Garbage_is_refused_without_an_unknown_error_and_in_little_memory()
    {
        using var server = new ServerProcess(world.Folder, "--urls", "http://127.0.0.1:0");
        using var player = await Arrive(server);
        await WaitForPopulation(server);
        // What the server needs for compiling its code is not the garbage's doing.
        foreach (var path in Handler.FindAll(server.Installation).Keys) await player.Ask(path);
        foreach (var (command, honest) in Honest) await player.Ask(command, await honest(player));
        var before = server.Memory;
        var most = before;
        await using var watch = new Timer(_ => most = Math.Max(most, server.Memory), null, dueTime: 0, period: 20);

        foreach (var path in Handler.FindAll(server.Installation).Keys) await SendAnything(player, path);
        foreach (var (command, honest) in Honest) await SpoilEachValue(server, command, honest);
        var huge = new byte[25 * Megabyte];
        var answers = await Task.WhenAll(Enumerable.Range(0, 15).Select(_ => player.Send(Player.Target("save_user"), huge, "")));

        output.WriteLine($"{sent} requests, {before / Megabyte} MB before, {most / Megabyte} MB at most");
        Assert.True(unknown.Count == 0, string.Join('\n', unknown));
        Assert.All(answers, answer => Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, answer.Code));
        Assert.InRange((most - before) / Megabyte, 0, 49);
    }

    private async Task SendAnything(Player player, string path)
    {
        await Send(player, Player.Target(path), []);
        await Send(player, Player.Target(path), null);
        foreach (var garbage in Garbage.Values)
        {
            await Send(player, Player.Target(path), garbage);
            await Send(player, Player.Target(path), Garbage.Under(Keys, garbage));
            var piece = Uri.EscapeDataString(Encoding.Latin1.GetString(garbage));
            foreach (var keys in Keys.Chunk(100))
                await Send(player, Player.Target(path, string.Concat(keys.Select(key => $"&{key}={piece}"))), null);
        }
    }

    /// <summary>A refusal changes nothing, so one club and one honest request serve until some garbage is taken for harmless.</summary>
    private async Task SpoilEachValue(ServerProcess server, Command command, Func<Player, Task<JsonObject?>> prepare)
    {
        var (player, honest) = await Begin();
        for (var place = Garbage.CountPlaces(JsonReader.Read(honest)) - 1; place >= 0; place--)
        {
            foreach (var garbage in Garbage.Values)
            {
                var body = Garbage.Into((JsonObject)JsonReader.Read(honest)!, place, garbage);
                var code = await Send(player, Player.Target(command.GetUrl(player.Installation)), body);
                if (code != StatusCode.Success || command == Command.SaveUser) continue;
                player.Dispose();
                (player, honest) = await Begin();
            }
        }
        Assert.Equal(StatusCode.Success, (await player.SendText(command, honest)).Code);
        player.Dispose();

        async Task<(Player, string)> Begin()
        {
            var next = await Arrive(server);
            return (next, JsonWriter.Write(await prepare(next)));
        }
    }

    /// <summary>With the money for a game of self training.</summary>
    private async Task<Player> Arrive(ServerProcess server)
    {
        var player = server.NewPlayer();
        await player.Arrive();
        using var sql = world.Connect();
        sql.Run($"update clubs set game_point = 1000 where id = {player.UserId}");
        return player;
    }

    private async Task<StatusCode> Send(Player player, string target, byte[]? body)
    {
        var code = (await player.SendBytes(target, body)).Code;
        Assert.True(code is not (StatusCode.SESSION_ERROR or StatusCode.INVALID_REQUEST_HASH), $"{target} did not get in: {code}");
        if (code == StatusCode.UNKNOWN_ERROR) unknown.Add($"{target} {Encoding.UTF8.GetString(body ?? [])}");
        sent++;
        return code;
    }

    private async Task WaitForPopulation(ServerProcess server)
    {
        using var sql = world.Connect();
        await server.WaitUntil(() =>
            sql.Find<int>($"select count(distinct hometown_id) from clubs where is_computer = 1") == HometownDataManager.Count);
    }
}
