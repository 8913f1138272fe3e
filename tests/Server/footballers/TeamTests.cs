using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class TeamTests(ServerStage stage)
{
    [Fact]
    public async Task A_line_up_is_kept_as_it_was_sent()
    {
        using var player = await stage.NewClub();
        var team = await Get(player);
        (team.fieldPlayers[0], team.subPlayers[0]) = (team.subPlayers[0], team.fieldPlayers[0]);
        team.captain_user_footballer_id = team.fieldPlayers[3];
        Assert.Equal(StatusCode.Success, await Save(player, team));
        Assert.Equal(JsonWriter.Write(JsonHelper.ToJson(team)), JsonWriter.Write(JsonHelper.ToJson(await Get(player))));
    }

    public static TheoryData<string, Action<TeamData, TeamData>> Forged => new()
    {
        { "another club's footballer", (team, other) => team.fieldPlayers[5] = other.fieldPlayers[5] },
        { "one man twice", (team, _) => team.fieldPlayers[5] = team.fieldPlayers[6] },
        { "no keeper in goal", (team, _) => (team.goalKeeper, team.subPlayers[0]) = (team.subPlayers[0], team.goalKeeper) },
        { "ten men", (team, _) => team.fieldPlayers[9] = 0 },
        { "a formation that the club has not learned", (team, _) => team.formation_id = 14 },
        { "a captain who does not play", (team, other) => team.captain_user_footballer_id = other.goalKeeper },
    };

    [Theory]
    [MemberData(nameof(Forged))]
    public async Task An_impossible_line_up_changes_nothing(string what, Action<TeamData, TeamData> forge)
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var team = await Get(player);
        forge(team, await Get(other));
        Assert.True(StatusCode.INCONSISTENT == await Save(player, team), what);
    }

    [Fact]
    public async Task A_cup_that_takes_no_decks_gets_none()
    {
        using var player = await stage.NewClub();
        var team = await Get(player);
        Assert.Equal(StatusCode.CANNOT_JOIN_REGISTRATION_CUP_MATCH, await Save(player, team, "&cup_number=1"));
    }

    private static async Task<TeamData> Get(Player player) => (await player.Ask(Command.GetUserTeam)).Data.Record<TeamData>(Key.user_team);

    private static async Task<StatusCode> Save(Player player, TeamData team, string query = "")
    {
        team.WorkToParam();
        return (await player.Ask(Command.SaveUserTeam, JsonHelper.ToJson(team), query)).Code;
    }
}
