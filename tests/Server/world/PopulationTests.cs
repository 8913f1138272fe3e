/*
 * Checks the clubs with which the server fills its leagues. The first test waits until the
 * player's league ranking shows at least 400, then samples clubs through requests. The second
 * grows a population in a scratch database and queries it directly.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class PopulationTests(ServerStage stage)
{
    [Fact]
    public async Task The_country_is_full_of_clubs_that_suit_their_leagues()
    {
        using var player = await stage.NewClub();
        while ((await player.Ask(Command.GetCupInfo)).Data.Get<int>(Key.league_ranking) < 400) await Task.Delay(50);

        var clubs = new List<(UserData Club, int Power)>();
        // Steps through the ids by sevens to spread the sample, until 60 clubs qualify. Unknown
        // ids, clubs named ZEL and clubs still in the tutorial do not count.
        for (var id = 1; clubs.Count < 60; id += 7)
        {
            if ((await player.Ask(Command.GetUser, query: $"&user_id={id}")) is not { Code: StatusCode.Success } reply) continue;
            var club = reply.Data.Record<UserData>(Key.user);
            if (club.club_name == "ZEL" || !club.IsCompletedTutorial()) continue;
            var squad = (await player.Ask(Command.GetUserTeam, query: $"&user_id={id}")).Data;
            var footballers = squad.Records<OwnedFootballerData>(Key.user_footballers).ToDictionary(footballer => footballer.id);
            var team = squad.Record<TeamData>(Key.user_team);
            Assert.True(footballers[team.goalKeeper].IsGk());
            clubs.Add((club, (int)team.fieldPlayers.Average(place => footballers[place].GetTotal())));
        }
        // Among 60 clubs at most four names may be repeats.
        Assert.True(clubs.Select(entry => entry.Club.club_name).Distinct().Count() > 55);
        // The range moves up 20 per league id: for id 5 the average strength must lie between 360
        // and 520.
        Assert.All(clubs, entry => Assert.InRange(entry.Power, 260 + (20 * entry.Club.league_id), 420 + (20 * entry.Club.league_id)));
    }

    [Fact]
    public async Task Where_crests_suffice_no_two_clubs_of_a_league_wear_the_same()
    {
        using var world = new ScratchWorld();
        using var database = new Database(world.File);
        database.Seed(1);
        await new Population(database, new(TimeProvider.System, TimeZoneInfo.Utc)).Grow(default);
        // Returns a row for each crest worn more than once within a league, from league 10 on.
        Assert.Empty(database.Read(sql => sql.All<string>(
            $"select club_name from clubs where league_id >= 10 group by league_id, emblem_id having count(*) > 1")));
    }
}
