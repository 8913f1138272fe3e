/*
 * Checks the rules of cups: which unseen result to show, where the border in a ranking lies, who
 * may sign a deck up, and how the history is grouped. Real cup tables supply the rounds and
 * schedules. Result turns a word of one letter a round into a cup result, and Tell turns the
 * answer into phase and rank, so that cases stay one line long. Some tests change table rows or
 * static game state that others share; they put the old values back before they assert, so a
 * failed assertion leaves nothing behind.
 */
using Zel.Competitions;

namespace Zel.Tests;

public class CupRulesTests
{
    private static readonly CupRound[] rounds;

    /// <summary>
    /// The content must be loaded before the schedule is read. The cup is found by its flag rather
    /// than by a number, so the tests do not hang on one row's id.
    /// </summary>
    static CupRulesTests()
    {
        GameContent.Load();
        rounds = CupSeries.Day.RoundsOf(CupScheduleDataManager.AllData.First(row => row.japan_cup_flag == 0).cup_number);
    }

    /// <param name="past">A letter a round: played, viewed, walkover, idle in its group, or - for not entered.</param>
    [Theory]
    [InlineData("pv--", 2, "", "1:11")]
    [InlineData("vvw-", 3, "3:-1", "3:-1")]
    [InlineData("ppp-", 4, "3:13", "1:11")]
    [InlineData("vpi-", 4, "2:12", "2:12")]
    [InlineData("vp--", 1, "", "")]
    [InlineData("i---", 4, "", "")]
    public void The_result_to_show_is_the_last_of_a_past_cup_and_the_first_of_a_running_one(
        string past, int settled, string previous, string current)
    {
        // With "ppp-" and four settled rounds a past cup gives 3:13 and a running one 1:11. In
        // "pv--" the viewed second round leaves nothing for a past cup, though the first is
        // unseen. In "vpi-" the idle third round is passed over, and in "vp--" the second does not
        // count because only one round is settled.
        var result = Result(past);

        Assert.Equal(previous, Tell(UnseenResult.InPrevious(result, rounds[..settled])));
        Assert.Equal(current, Tell(UnseenResult.InCurrent(result, rounds[..settled], null, rounds[^1].End)));
    }

    [Fact]
    public void A_round_that_runs_or_has_not_ended_is_not_shown()
    {
        // The second round is unseen but still running, and it also holds back the third. Below,
        // the only result is asked for one second before its round ends.
        Assert.Null(UnseenResult.InCurrent(Result("vpp-"), rounds, rounds[1], rounds[^1].End));
        Assert.Null(UnseenResult.InCurrent(Result("p---"), rounds, null, rounds[0].End.AddSeconds(-1)));
    }

    /// <summary>
    /// The number is how many clubs stand above the border, and 0 means none is drawn. In phase 3
    /// six ranked clubs give 4, while 1, 2 and an unranked club give 2. Two clubs who both go
    /// through have nobody below them, so there is no border, and phase 4 has none here either.
    /// </summary>
    [Theory]
    [InlineData(3, new[] { 1, 2, 3, 4, 5, 6 }, 4)]
    [InlineData(3, new[] { 1, 2, 0 }, 2)]
    [InlineData(3, new[] { 1, 2 }, 0)]
    [InlineData(3, new[] { 0, 0 }, 0)]
    [InlineData(4, new[] { 1, 2, 3, 4, 5, 0 }, 0)]
    public void The_border_lies_below_the_last_club_that_goes_through(int phase, int[] ranks, int above) =>
        Assert.Equal(above, CupPlace.FindBorder([.. ranks.Select(rank => Place(rank, new(1, rank)))], rounds[phase - 1]));

    [Fact]
    public void A_club_that_the_ranking_lacks_stands_last_without_a_rank()
    {
        var (own, other) = (Place(1, new(1, 3)), Place(2, new(1, 1)));

        // The own club brings rank 3 along, yet is added at the end with rank 0, because the
        // ranking does not list it.
        Assert.Equal([1, 0], CupPlace.WithOwn([other], own).Select(place => place.Standing.Rank));
        Assert.Equal([own, other], CupPlace.WithOwn([own, other], own));
        // An empty ranking stays empty, except for a club that went through by walkover.
        Assert.Empty(CupPlace.WithOwn([], own));
        Assert.Single(CupPlace.WithOwn([], Place(1, new(1) { IsWalkover = true })));
    }

    [Theory]
    [InlineData(true, 15, true, 0, "C_CUP_DECK_CHANGE_UP_BUTTON", false)]
    [InlineData(true, 15, false, 0, "C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE2", false)]
    [InlineData(false, 15, false, 1, "C_CUP_DECK_SIGN_UP_BUTTON", false)]
    [InlineData(false, 15, false, 5, "C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE2", false)]
    [InlineData(false, 9, false, 1, "C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE2", false)]
    [InlineData(false, 9, true, 2, "C_CUP_DECK_CHANGE_UP_BUTTON", false)]
    [InlineData(false, 35, false, 1, "C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE2", false)]
    [InlineData(false, 35, true, 2, "C_CUP_DECK_CHANGE_UP_BUTTON", true)]
    [InlineData(false, 35, true, 7, "C_CUP_DECK_CHANGE_UP_BUTTON", false)]
    public void Signing_up_needs_the_level_and_a_cup_that_has_not_begun(
        bool isRunning, int level, bool isSigned, int state, string caption, bool warns)
    {
        var (cup, signUp) = (CupScheduleDataManager.AllData.First(row => row.registration == 1), new DeckSignUp());
        var info = new CupInfo
        {
            current_cup_schedule_id = cup.id, next_cup_schedule_id = cup.id, next_cup_schedule_registration_state = state,
        };
        // The row is shared, so its limits are kept and put back. With 10 to 30 set, level 15
        // fits, 9 is too low and 35 too high.
        var shipped = (cup.min_level, cup.max_level);

        (cup.min_level, cup.max_level) = (10, 30);
        // One hour on either side of the start decides whether the cup has begun.
        signUp.SetUpDeckSignUp(info, level, isSigned, ServerTime.ToDevice(cup.start_at).AddHours(isRunning ? 1 : -1));
        (cup.min_level, cup.max_level) = shipped;

        Assert.Equal((caption, warns), (signUp.Caption, signUp.RegulationWarning));
        // The refusal names the level whenever it is out of range, even for a club that has signed
        // up and gets the button for changes.
        Assert.Equal(level != 15, signUp.Refusal.Contains($"level {level}"));
    }

    /// <summary>The server takes up changed tables at once, a game when its player next signs in.</summary>
    [Fact]
    public void A_cup_that_the_tables_do_not_know_yet_is_none()
    {
        var held = (GameStateManager.CupInfo.Value, GameStateManager.NightCupInfo.Value);
        GameStateManager.CupInfo.Value = new() { current_cup_schedule_id = 999_999, next_cup_schedule_id = 999_998 };
        GameStateManager.NightCupInfo.Value = new() { current_night_cup_schedule_id = 999_999 };

        // Must be read before the held values return, or the lookup would meet known cups again.
        var (day, night) = (CupSeries.Day.Situation, CupSeries.Night.Situation);
        var deck = GameStateManager.getCupDeckCupNumber();
        (GameStateManager.CupInfo.Value, GameStateManager.NightCupInfo.Value) = held;

        Assert.Equal((null, null, null, 0), (day.Current, day.Next, night.Current, deck));
    }

    [Fact]
    public void The_history_keeps_the_three_years_met_first_from_its_end_and_shows_the_newest_first()
    {
        var cups = NightCupScheduleDataManager.AllData.Take(4).ToArray();
        var shipped = Array.ConvertAll(cups, cup => cup.start_at);
        foreach (var (cup, year) in cups.Zip([2030, 2016, 2017, 2015])) cup.start_at = $"{year}-06-01 18:00:00";
        // Read from the end this gives 2015, an id of no cup that is skipped, 2017 and 2016. The
        // three years are then full, so 2030 is left out although it is the newest.
        int[] played = [cups[0].id, cups[1].id, cups[2].id, -1, cups[3].id];

        var years = CupHistory.GroupByYear(CupSeries.Night, played.Select(id => new NightCupResultInfo { cup_number = id }));
        // The years are read only after this, so GroupByYear must have worked them out before it
        // returned.
        foreach (var (cup, start) in cups.Zip(shipped)) cup.start_at = start;

        Assert.Equal([2017, 2016, 2015], years.Select(year => year.Number));
    }

    private static CupPlace Place(int club, CupStanding standing) => new(new() { id = club }, standing, 0);

    private static string Tell(UnseenResult? result) => result is null ? "" : $"{result.Round.Phase}:{result.Rank}";

    /// <summary>
    /// Ranks are 11 plus the index, so a rank in an expected text tells its round. An idle round
    /// has a group but no win; a walkover is marked as passed, and its rank is told as -1 whatever
    /// is stored here.
    /// </summary>
    private static CupResultInfo Result(string past)
    {
        var result = new CupResultInfo { cup_number = rounds[0].Cup };
        foreach (var (i, round) in past.Index())
        {
            (result.group_number[i], result.ranking[i], result.result_viewed[i]) = (round == '-' ? 0 : 1, 11 + i, round == 'v');
            result.win_cnt[i] = round is 'p' or 'v' ? 1 : 0;
            if (round == 'w') result.passed[i] = CupResultBase.PASSED.WIN_BY_DEFAULT;
        }
        return result;
    }
}
