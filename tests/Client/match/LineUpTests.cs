using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public class LineUpTests
{
    static LineUpTests() => GameContent.Load();

    [Fact]
    public void Every_formation_can_be_played()
    {
        foreach (var formation in FormationDataManager.AllData)
        {
            var team = Squads.OfNpcClub(formation.id, formation.id);
            Assert.Equal(11, team.Starters.Distinct().Count());
            Assert.All(team.fieldPlayers, player => Assert.InRange(player.Total, player.PlayerPower, player.PlayerPower * 1.3));
            Assert.All(team.roleIndex, places => Assert.All(places, place => Assert.NotNull(team.fieldPlayers[place])));
            Assert.InRange(team.roleIndex[(int)Team.Roles.LastLine].Length, 2, 4);
        }
    }

    [Theory]
    [InlineData(15, 0, 0)]
    [InlineData(16, 7, 7)]
    [InlineData(18, 4, 8)]
    public void Computer_run_clubs_grow_with_the_higher_leagues(int league, int more, int moreForKeepers)
    {
        using var constants = new OtherTable(MatchConstantDataManager.Instance,
            ("POWER_UP_LEAGUE_NPC_16", 7), ("POWER_UP_LEAGUE_KEEPER_16", 7), ("LEAGUE_LEVEL_THRESHOLD", 16));
        var row = NpcFootballerDataManager.AllData.First(row => row.kick > 0);
        var (player, keeper) = (new FieldPlayer().Fill(row, league), new GoalKeeper().Fill(row, league));
        Assert.Equal((row.kick + more, row.strategy + more), (player.ShotPower, player.Tactics));
        Assert.Equal(row.defense + moreForKeepers, keeper.Defense);
    }

    [Fact]
    public void Another_club_plays_without_the_footballer_whom_it_no_longer_has()
    {
        var people = PcFootballerDataManager.AllData.Where(person => person.position_id != FootballerPositionType.GK).Take(9);
        var footballers = people.Prepend(PcFootballerDataManager.Get(1))
            .Select((person, index) => Squads.Own(index + 1, person.id)).ToDictionary(footballer => footballer.id);
        var lineUp = new TeamData { formation_id = 3, goalKeeper = 1, star_player_user_footballer_id = 4 };
        for (var slot = 0; slot < 10; slot++) lineUp.fieldPlayers[slot] = slot + 2;
        new World(new());
        var club = new OpponentData(new() { club_name = "Rovers" }, lineUp, footballers, []);
        var opponent = OpposingTeamManager.InstantiateOpposingTeam(club).Get<Team>()!;
        LineUp.LoadOpposingTeam(opponent, leagueLevel: 1);
        Assert.Equal(("Rovers", 3, OpponentType.UserTeam), (opponent.teamName, opponent.SelectedFormationID, opponent.userOrNPC));
        Assert.Equal(0, opponent.fieldPlayers[9].PlayerPower);
        Assert.Equal(footballers[4].dynamicData!.kick, opponent.fieldPlayers[2].ShotPower);
        Assert.True(opponent.fieldPlayers[2].bonusTotal > 0);
        Assert.Same(opponent, World.Current.Find(OpposingTeamManager.Name)!.Get<Team>());
    }

    [Fact]
    public void A_side_is_stored_as_it_stands()
    {
        var team = Squads.OfEquals();
        (team.captainPlayerID, team.originalFormationID) = (3, 5);
        (team.subPlayers[1], team.reserves) = (null, [null, new FieldPlayer { NumberInTheClub = 20 }]);
        var stored = new TeamData();
        team.SaveUserTeamData(stored);
        Assert.Equal((5, 3L, null), (stored.formation_id, stored.captain_user_footballer_id, stored.star_player_user_footballer_id));
        Assert.Equal((11L, 1L, 10L), (stored.user_footballer_id_keeper, stored.user_footballer_id1, stored.user_footballer_id10));
        Assert.Equal([12, 14, 15, 16, 0], stored.subPlayers);
        Assert.Equal([20], stored.reserves);
    }

    [Fact]
    public void Of_nations_with_as_many_footballers_the_last_one_counts()
    {
        Assert.Equal(new MaxNationality(2, 2), MaxNationality.Of(1, 2, 3, 2, 1));
        Assert.Equal(new MaxNationality(1, 3), MaxNationality.Of(1, 2, 2, 1, 1));
    }
}
