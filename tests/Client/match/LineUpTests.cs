namespace Zel.Tests;

public class LineUpTests
{
    [Fact]
    public void Every_formation_can_be_played()
    {
        GameContent.Load();
        foreach (var formation in FormationDataManager.AllData)
        {
            var team = Squads.OfNpcClub(formation.id, formation.id);
            Assert.Equal(11, team.Starters.Distinct().Count());
            Assert.All(team.fieldPlayers, player => Assert.InRange(player.Total, player.PlayerPower, player.PlayerPower * 1.3));
            Assert.All(team.roleIndex, places => Assert.All(places, place => Assert.NotNull(team.fieldPlayers[place])));
            Assert.InRange(team.roleIndex[(int)Team.Roles.LastLine].Length, 2, 4);
        }
    }
}
