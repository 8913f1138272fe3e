/*
 * Tests how held game state values are fetched from the server: which requests are shared, when
 * callbacks run, and what a failure or an ended session leaves behind. Two holders read different
 * parts of the same team message and a third reads the item stacks. The stage keeps each request
 * open until a test answers it by name, so the order of replies is in the test's hands. GetServer
 * only queues work here; stage.Run carries it on.
 */
using Zel.Network;

namespace Zel.Tests;

public class HolderTests
{
    /// <summary>
    /// One reply feeds two holders: the formation id 3 is checked through the team, the two
    /// formation ids through the list.
    /// </summary>
    private static readonly string Team =
        $"\"user_team\":{JsonWriter.Write(JsonHelper.ToJson(new TeamData { formation_id = 3 })!)}," +
        """ "user_footballers":[],"formation_ids":[1,2]""";
    private const string Items = """ "items":[{"item_id":7,"cnt":2}]""";

    private readonly NetworkStage stage = new();
    private readonly List<string> finished = [];
    /// <summary>
    /// Holds the latest open request of each kind. A second request of the same kind replaces the
    /// entry, so a test that still needs the earlier one must take it out first.
    /// </summary>
    private readonly Dictionary<string, TaskCompletionSource<HttpReply>> replies = [];

    private readonly GameStateParam<TeamData> team = GameStateParam.Of(
        (ended, closed) => new MessageGetUserTeam(ended, closed), message => message.TeamData);
    private readonly GameStateParam<List<int>> formations = GameStateParam.Of(
        (ended, closed) => new MessageGetUserTeam(ended, closed), message => message.Formations);
    private readonly GameStateParam<Dictionary<int, ItemStack>> items = GameStateParam.Of(
        (ended, closed) => new MessageGetUserItemStacks(ended, closed), message => message.ItemStacks);

    /// <summary>
    /// The manager is static, so ending its session clears what an earlier test may have left in
    /// flight.
    /// </summary>
    public HolderTests()
    {
        GameStateParamManager.EndSession();
        stage.Answer = call => (replies[call.Url.Contains("item") ? "items" : "team"] = new()).Task;
    }

    /// <summary>
    /// Four fetches make two requests, since team and formations share one and the forced fetch
    /// joins it. The values arrive with their own reply, but the callback waits for the last one
    /// and runs once, although it was handed in three times.
    /// </summary>
    [Fact]
    public void Fetches_at_the_same_time_share_requests_and_end_together()
    {
        team.GetServer(Finish, force: false);
        formations.GetServer(Finish, force: false);
        items.GetServer(Finish, force: false);
        team.GetServer(null, force: true);
        stage.Run();
        Assert.Equal(2, stage.Calls.Count);
        Answer("team", Team);
        Assert.Equal((3, 2), (team.Value!.formation_id, formations.Value!.Count));
        Assert.Empty(finished);
        Answer("items", Items);
        Assert.Equal(["True"], finished);
        Assert.Equal(2, items.Value![7].cnt);
    }

    /// <summary>
    /// The failed team fetch turns the common outcome to False, yet the items from the good reply
    /// are stored.
    /// </summary>
    [Fact]
    public void One_failure_is_everybodys_and_costs_only_its_own_value()
    {
        team.GetServer(Finish, force: false);
        items.GetServer(null, force: false);
        stage.Run();
        Answer("team", "", code: 1);
        Answer("items", Items);
        Assert.Equal(["False"], finished);
        Assert.Null(team.Value);
        Assert.NotNull(items.Value);
    }

    [Fact]
    public void Only_what_is_missing_or_stale_is_asked_for()
    {
        // An empty collection counts as present: the callback runs at once and nothing is sent.
        // Only after IsUpdate is set does a fetch go out, which moves the old value to PrevValue
        // and clears the mark.
        items.Value = [];
        items.GetServer(Finish, force: false);
        Assert.Equal(["True"], finished);
        Assert.Empty(stage.Calls);
        items.IsUpdate = true;
        items.GetServer(Finish, force: false);
        stage.Run();
        Answer("items", Items);
        Assert.Equal((2, 1, 0), (finished.Count, items.Value.Count, items.PrevValue!.Count));
        Assert.False(items.IsUpdate);
    }

    [Fact]
    public async Task What_an_ended_session_asked_for_reaches_nobody()
    {
        items.GetServer(Finish, force: false);
        stage.Run();
        // Must be taken now, because the request of the new session overwrites this entry.
        var old = replies["items"];
        GameStateParamManager.EndSession();
        items.GetServer(Finish, force: false);
        stage.Run();
        Assert.Equal(2, stage.Calls.Count);
        // The old reply is a valid success with item 99. It must neither set a value nor call
        // back, and item 7 from the new session's reply is what remains.
        old.SetResult(await stage.Reply(""" "items":[{"item_id":99,"cnt":1}]"""));
        stage.Run();
        Assert.Null(items.Value);
        Assert.Empty(finished);
        Answer("items", Items);
        Assert.Equal([7], items.Value!.Keys);
    }

    private void Finish(bool isSuccessAll) => finished.Add($"{isSuccessAll}");

    /// <summary>
    /// Completes the open request and then runs the stage, so the effects can be checked as soon as
    /// this returns.
    /// </summary>
    private void Answer(string request, string content, int code = 0)
    {
        replies[request].SetResult(stage.Reply(content, code).Result);
        stage.Run();
    }
}
