/*
 * Checks how a season picks opponents and grounds from the matches played, and how it counts the
 * wins still needed.
 */
using Zel.Competitions;

namespace Zel.Tests;

public class SeasonTests
{
    static SeasonTests() => GameContent.Load();

    [Fact]
    public void Clubs_of_the_tables_come_in_turn_between_the_others_and_grounds_alternate()
    {
        var league = LeagueDataManager.AllData.First(row => row.user_match_cnt == 2);
        var clubs = LeagueNpcMatchDataManager.MakeList(league.id);
        // Losses alone stand for matches played. With two user matches between table clubs the
        // cycle is three long, so the last season wraps to the first club.
        var seasons = Enumerable.Range(0, 3 * clubs.Length + 1).Select(played => new Season(league, new() { lose_cnt = played })).ToArray();

        Assert.Equal("NuuNuuN", string.Concat(seasons.Take(7).Select(s => s.JudgeOpponentType() == OpponentType.NpcTeam ? 'N' : 'u')));
        Assert.Equal([.. clubs, clubs[0]], seasons.Where(s => s.JudgeOpponentType() == OpponentType.NpcTeam).Select(s => s.GetNpcMatch()));
        Assert.Equal([true, false, true], seasons.Take(3).Select(s => s.isHomeGame));
    }

    /// <summary>
    /// One win and three draws make 6 points: 10 needs two more wins, 9 needs one, and a target
    /// already passed still gives one.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(9, 1)]
    [InlineData(3, 1)]
    public void Wins_to_go_are_whole_ones(int needed, int wins) =>
        Assert.Equal(wins, new Season(new() { promotion_score = needed }, new() { win_cnt = 1, draw_cnt = 3 }).neededWins);
}
