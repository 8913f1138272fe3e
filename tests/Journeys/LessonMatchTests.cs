/*
 * Deals 200 random squads to one new club and plays two staged matches with each, against the
 * lesson's opponent and against one from the last league in the table. Every squad must offer an
 * allowed swap that changes the eleven, and every match must be won without a goal against. All
 * rounds share one world, so Win has to clear up before it returns.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Match;

namespace Zel.Tests;

/// <summary>The match of the first tutorial, whatever squad a new club was dealt.</summary>
public sealed class LessonMatchTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    public void Dispose() => Directory.Delete(device, recursive: true);

    [Fact]
    public void Every_first_squad_has_two_men_to_swap_and_wins_a_staged_match_even_against_the_best()
    {
        var game = new GameClient(server.Installation, device);
        game.ArriveAsPupil();
        // One seeded generator serves the deals, the opponents and the matches, so an added draw
        // anywhere changes every squad after it.
        var (club, random) = (GameStateManager.UserData.Value!, new Random(1));
        var top = LeagueDataManager.AllData[^1].id;
        for (var squad = 0; squad < 200; squad++)
        {
            var lesson = TrainingNpcMatchDataManager.GetRandom(club.tactical_training_id, random)!.npc_club_id;
            var best = random.GetItems([.. LeagueNpcMatchDataManager.MakeList(top)], 1)[0];
            var men = Deal(random);
            Win(men, lesson, TacticalTrainingDataManager.Get(club.tactical_training_id).formation_id, league: 0);
            Win(men, best.npc_club_id, best.formation_id, top);
        }

        void Win(Dictionary<long, OwnedFootballerData> men, int opponent, int formation, int league)
        {
            // This puts the opposing team into the world, where the next line finds it by name.
            OpposingTeamManager.InstantiateNPCTeam(NpcClubDataManager.Get(opponent), formation);
            var (own, other) = (new Team(), game.World.Find(OpposingTeamManager.Name)!.Get<Team>()!);
            LineUp.LoadOpposingTeam(other, league);
            game.World.Add(new SceneObject(Team.PlayerTeam) { Components = { own } });
            LineUp.Load(own, club, GameStateManager.TeamData.Value!, men);
            // Value throws if there is no swap, so a squad without one fails the test here.
            var (hold, release) = Lessons.FindSwap(own)!.Value;
            Assert.True(new Club.Exchange(hold, release) is { IsAllowed: true, ChangesTheEleven: true });

            var match = new MatchPlay(own, other, random) { isYaocho = true, IsTutorial = true };
            match.PlayHalf(is2ndHalf: false);
            match.PlayHalf(is2ndHalf: true);
            Assert.Equal((GameResult.Result.WIN, 0), (match.Score.Result, match.Score.OpposingTeam.Goals.Count));
            // The next call adds teams under the same names and finds the opponent by name, so
            // both are reset and the world takes a step first.
            own.ResetTeamAndPlayers();
            other.ResetTeamAndPlayers();
            game.Step();
        }
    }

    /// <summary>Other beginners in the places that the server has filled, and the bench in another order.</summary>
    private static Dictionary<long, OwnedFootballerData> Deal(Random random)
    {
        // This shuffles the club's own team data in place, so the order of the first four on the
        // bench carries over from squad to squad.
        random.Shuffle(GameStateManager.TeamData.Value!.subPlayers.AsSpan(0, 4));
        var free = PcFootballerDataManager.AllData
            .Where(person => person.category_id == PcFootballerData.FOOTBALLER_CATEGORY.DEFAULT).OrderBy(_ => random.Next()).ToList();
        // The keys stay, so the team data still points at filled places. Each place gets the first
        // free man of its old position, who then leaves the list, so nobody is dealt twice. The
        // owned footballers themselves are not replaced, and each deal starts from the same
        // positions.
        return GameStateManager.OwnedFootballerData.Value!.ToDictionary(place => place.Key, place =>
        {
            var person = free.First(one => one.position_id == place.Value.commonData!.position_id);
            free.Remove(person);
            var man = new OwnedFootballerData(place.Key, place.Value.user_id, OwnedFootballerType.Pc, person.id) { level = 1 };
            man.AfterSetup();
            return man;
        });
    }
}
