/*
 * Plays matches without any display and checks what MatchPlay reports about them. PlayHalf is
 * called for the first and then the second half and returns the chances in order of time, while
 * goals are also booked in Score and the players lose energy. Chance comes from the Random that is
 * passed in: a seeded one gives varied but repeatable matches, and Luck makes the outcome depend
 * on the abilities.
 */
using Zel.Match;

namespace Zel.Tests;

public class MatchPlayTests
{
    static MatchPlayTests() => GameContent.Load();

    [Fact]
    public void Any_sides_can_play_and_every_way_to_attack_comes_up()
    {
        // The fixed seed repeats the same matches in each run. Their number has to be large enough
        // for the rarest pattern and a penalty to come up.
        var random = new Random(1);
        var skills = SkillDataManager.AllData.Select(skill => skill.id).ToArray();
        var patterns = new HashSet<Formation.FinishPattern>();
        var penalties = 0;
        for (var i = 0; i < 3000; i++)
        {
            Team[] sides = [GetAnySide(), GetAnySide()];
            var play = new MatchPlay(sides[0], sides[1], random) { award_finish_exp = 1 };
            FinishPattern[] chances = [.. play.PlayHalf(is2ndHalf: false), .. play.PlayHalf(is2ndHalf: true)];
            foreach (var chance in chances)
            {
                patterns.Add(chance.FinishPatternID);
                // A free kick may be taken by the second kicker, and then the skill used must be
                // one of his.
                var shooter = chance.secondKickersShot ? chance.secondFreeKicker : chance.shooter;
                Assert.True(!chance.shooterUsedSkill.IsUsed || shooter!.GetSkillLevelByLogicID(chance.shooterUsedSkill.Id) > 0);
                Assert.Equal(chance.Kind is AttackKind.CutInShot or AttackKind.SideBackAttack, chance.sideBackInCutInShotScene != null);
                // In a one-two the same opponent may mark more than one of the attackers, so the
                // check for different markers is left out.
                if (chance.Kind == AttackKind.OneTwo) continue;
                Player?[] markers = [chance.initiatorOpponent, chance.lastPasserOpponent, chance.shooterOpponent];
                Assert.Distinct(markers.OfType<Player>());
            }
            penalties += chances.Count(chance => chance.shooter_PK != null);

            // If there was a penalty, its result decides about the goal and not that of the chance
            // before it.
            var goals = chances.Where(chance =>
                (chance.shooter_PK == null ? chance.LevelOfSuccess : chance.result_PK) == FinishPattern.Result.Goaled);
            var booked = play.Score.PlayerTeam.Goals.Concat(play.Score.OpposingTeam.Goals);
            // The booked goals are listed by team and need sorting; those from the chances must be
            // in order already.
            Assert.Equal(goals.Select(chance => chance.whenItHappend), booked.Select(goal => goal.Minute).Order());
            Assert.All(sides.SelectMany(side => side.Starters), player => Assert.InRange(player.Energy, 1, 100));
        }
        // A penalty follows from another chance and shows in shooter_PK, so its own pattern is not
        // expected among those played.
        Assert.Equal(Enum.GetValues<Formation.FinishPattern>().Except([Formation.FinishPattern.PenaltyKick]), patterns.Order());
        Assert.InRange(penalties, 1, 3000);

        Team GetAnySide()
        {
            var (club, formation) = (random.Next(NpcClubDataManager.AllData.Count), random.Next(FormationDataManager.AllData.Count));
            var team = Squads.OfNpcClub(club + 1, formation + 1);
            foreach (var player in team.Starters) player.ownedSkill = new OwnedSkill(random.GetItems(skills, 3));
            return team;
        }
    }

    [Fact]
    public void The_better_side_has_more_of_the_match()
    {
        // Equal sides set the measure, and a difference of 25 in ability must move the count by at
        // least one chance.
        Assert.InRange(CountChances(60, 60), 4, 6);
        Assert.InRange(CountChances(50, 75), 1, CountChances(60, 60) - 1);
        Assert.InRange(CountChances(75, 50), CountChances(60, 60) + 1, 9);

        static int CountChances(int own, int opposing)
        {
            var play = new MatchPlay(GetTeam(own), GetTeam(opposing), new Luck(isGood: false));
            return play.PlayHalf(is2ndHalf: false).Concat(play.PlayHalf(is2ndHalf: true)).Count(chance => chance.IsUserAttacking);
        }
    }

    [Fact]
    public void A_side_that_was_lined_up_anew_plays_the_second_half()
    {
        var (own, anew) = (GetTeam(60), GetTeam(60));
        var play = new MatchPlay(own, GetTeam(60), new Random(1));
        play.PlayHalf(is2ndHalf: false);
        // Replaces the opposing team between the halves. The check is by identity: the new team
        // defends when the user attacks, and attacks otherwise.
        play.SetTeams(own, anew);
        var chances = play.PlayHalf(is2ndHalf: true);
        Assert.All(chances, chance => Assert.Same(anew, chance.IsUserAttacking ? chance.DefendingTeam : chance.team));
    }

    /// <summary>
    /// A change in the order or number of draws gives other matches for the same seed. Luck returns
    /// the lower bound for a range, so the first chance falls in minute 0.
    /// </summary>
    [Fact]
    public void Luck_is_asked_in_a_known_order()
    {
        var luck = new Luck(isGood: false);
        var first = new MatchPlay(GetTeam(60), GetTeam(60), luck).PlayHalf(is2ndHalf: false)[0];
        Assert.Equal([.. Enumerable.Repeat("single", 5), "0 to 9"], luck.Draws[..6]);
        Assert.StartsWith("0 to ", luck.Draws[6]);
        Assert.Equal(0, first.whenItHappend);
    }

    private static Team GetTeam(int ability)
    {
        var team = Squads.OfEquals();
        foreach (var player in team.Starters) player.SetAbilities([.. Enumerable.Repeat(ability, 12)]);
        return team;
    }
}
