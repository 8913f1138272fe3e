/*
 * Lets a test stock a club directly in the server's data and then act for it through requests, as
 * a player would. A club is founded first and prepared with Change, Give or Sign; after that Do,
 * Fail and Race send commands and check the answers. A refusal is proved by writing down the
 * club's books before and after it and comparing the two texts.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A new club that is given what a test needs, and asks for things to be done with it.</summary>
internal sealed class ItemClub(ServerStage stage, Player player) : IDisposable
{
    /// <summary>
    /// Items.Give and Items.Count handle the club's game_point under this number, so cash can be
    /// given and counted like goods.
    /// </summary>
    public const int Money = 8;

    public Player Player => player;

    public static async Task<ItemClub> Found(ServerStage stage) => new(stage, await stage.NewClub());

    /// <summary>
    /// The club is loaded, changed and saved within one work, so an action need only set fields on
    /// the record.
    /// </summary>
    public Task Change(Action<Work, Club> change) => stage.Change(work =>
    {
        var club = Clubs.Get(work, player.UserId);
        change(work, club);
        Clubs.Save(work, club);
    });

    /// <summary>
    /// The club record is not saved here, so fields set on it are lost; Sign still writes, because
    /// it runs its statements on the work itself.
    /// </summary>
    public async Task<T> Read<T>(Func<Work, Club, T> read)
    {
        T found = default!;
        await stage.Change(work => found = read(work, Clubs.Get(work, player.UserId)));
        return found;
    }

    public Task Give(params (int Item, int Count)[] items) => Change((work, club) =>
    {
        foreach (var (item, count) in items) Items.Give(work, club, item, count);
    });

    public Task<long> Held(int item) => Read((work, club) => Items.Count(work, club, item));

    /// <summary>What waits in the in-box, oldest first, as "reason:type:id:count".</summary>
    public Task<List<string>> Box() => Read((work, club) => work.Sql.All<string>(
        $"select reason_id || ':' || target_type || ':' || target_id || ':' || cnt from box where user_id = {club.id} order by id"));

    /// <summary>He takes the place of a copy that the club may have.</summary>
    public Task<OwnedFootballerData> Sign(int person, Action<OwnedFootballerData>? train = null) => Read((work, club) =>
    {
        var man = Footballers.Make(PcFootballerDataManager.Get(person), club.id);
        man.SetupCommon(PcFootballerDataManager.Get(person));
        // This comes before Add, so that what it changes is stored too.
        train?.Invoke(man);
        work.Sql.Run($"delete from footballers where user_id = {club.id} and footballer_id = {person}");
        Footballers.Add(work, man);
        return man;
    });

    public Task<OwnedFootballerData> Find(OwnedFootballerData man) => Read((work, club) => Footballers.Find(work, club.id, man.id)!);

    public async Task<Reply> Do(Command command, JsonObject body)
    {
        var reply = await player.Ask(command, body);
        Assert.Equal(StatusCode.Success, reply.Code);
        return reply;
    }

    /// <summary>The request is refused, and all stays as it was.</summary>
    public async Task Fail(StatusCode code, Command command, JsonObject body)
    {
        var before = await Books();
        Assert.Equal(code, (await player.Ask(command, body)).Code);
        Assert.Equal(before, await Books());
    }

    /// <summary>Of two such requests at once, one is served.</summary>
    public async Task Race(StatusCode loser, Command command, JsonObject body)
    {
        // Both requests have the same address and body; just the runner number tells them apart.
        var path = command.GetUrl(player.Installation);
        var replies = await Task.WhenAll(Enumerable.Range(0, 2).Select(runner => player.Ask(path, body, $"&runner={runner}")));
        // Either request may win, so the codes are sorted first, which needs Success to be the
        // lower number.
        Assert.Equal([StatusCode.Success, loser], replies.Select(reply => reply.Code).Order());
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Fail sees a change only in what is listed here and in the in-box.
    /// </summary>
    private async Task<string> Books() =>
        string.Join(' ', await Box()) + await Read((work, club) => JsonWriter.Write(Call.ToTree(new object[]
    {
        club.game_point, club.extra_slot_count, club.extra_center_headcount,
        Items.All(work, club.id), Footballers.All(work, club.id), Footballers.InCenter(work, club.id),
    })!));
}
