/*
 * Checks the records of cups and legend matches: how flat server fields become lists by phase, how
 * limits are filled in, and how a played match is held against its missions. The proof test needs
 * the legend mission row of SmallTables, and it sets the circle and mission results on the match
 * before asking for the hash.
 */
using System.Security.Cryptography;
using System.Text;
using Zel.Network;

namespace Zel.Tests;

[Collection(nameof(SmallTables))]
public class CompetitionRecordTests
{
    [Fact]
    public void A_cup_result_sorts_its_phases()
    {
        var result = CupResultInfo.From(new ResCupResultInfo
        {
            cup_number = 3,
            block_id = 4,
            phase_1_level = 1,
            phase_2_level = 2,
            phase_3_passed = 2,
            phase_4_group = 9,
            phase_4_result_viewed = true,
            phase_4_goal_diff = -1,
        });
        // Phase n goes to index n - 1, so phase_3_passed lands in passed[2], and phases that were
        // not told stay at 0.
        Assert.Equal([1, 2, 0, 0], result.level);
        Assert.Equal([0, 0, CupResultBase.PASSED.WIN, 0], result.passed);
        // The group number 9 comes back only if both arguments fit; changing either one gives 0.
        Assert.Equal((9, 0, 0, true, -1),
            (result.GetGroupNumber(3, 4), result.GetGroupNumber(3, 5), result.GetGroupNumber(2, 4), result.result_viewed[3],
                result.score_diff[3]));

        // Null is refused, yet the record does not stay as it was: cup number and passed are
        // reset, while block_id keeps its 4.
        Assert.False(result.Convert(null));
        Assert.Equal((0, 4, CupResultBase.PASSED.LOSE), (result.cup_number, result.block_id, result.passed[2]));
    }

    [Fact]
    public void Cup_conditions_have_wide_limits_unless_told()
    {
        // A missing min becomes 0 and a missing max 11. The max of condition 4 comes as text and
        // is still read as a number, and an unknown member does no harm.
        var conditions = new CupConditionInfo("""{"4":{"max":"3"},"12":{"min":1,"other":"7"}}""").cupConditionInfo;
        Assert.Equal((0, 3, 1, 11),
            (conditions[4].min_number, conditions[4].max_number, conditions[12].min_number, conditions[12].max_number));
    }

    /// <summary>
    /// The match is won 2:1 with finish pattern 7 and skill 50. So 2007 and 2150 are met, while
    /// 2008 finds no pattern to meet it.
    /// </summary>
    [Theory]
    [InlineData(3001, true)]
    [InlineData(3102, true)]
    [InlineData(3103, false)]
    [InlineData(3201, false)]
    [InlineData(3202, true)]
    [InlineData(3301, false)]
    [InlineData(2007, true)]
    [InlineData(2008, false)]
    [InlineData(2150, true)]
    [InlineData(1100, false)]
    [InlineData(1101, true)]
    [InlineData(3106, false)]
    public void Legend_missions_are_met_by_what_happened(int mission, bool isMet)
    {
        var match = new LegendInfo
        {
            user_score = 2,
            opponent_score = 1,
            finish_pattern_ids = [7],
            skill_ids = [50],
            mission_id = [mission]
        };
        match.SetMissionSuccess();
        // The result stands at the same index as the mission asked for: its id if met, otherwise
        // 0.
        Assert.Equal(isMet ? mission : 0, match.result_id[0]);
    }

    [Fact]
    public void A_legend_match_proves_its_missions()
    {
        // Chosen to meet the three types of mission 501 in SmallTables, 3001, 2007 and 2150, by a
        // 1:0 win, pattern 7 and skill 50. If one failed, the stamp expected below would be
        // missing.
        var match = new LegendInfo
        {
            legend_schedule_id = 1,
            user_score = 1,
            formation_id = 3,
            finish_pattern_ids = [7, 2],
            skill_ids = [50]
        };
        var circle = new ResLegendCircleResult
        {
            legend_circle_id = 50,
            circle_number = 1,
            legend_level = 4,
            entry_viewed = 0,
            result_viewed = 0,
            slot_flg = 0,
            goal_diff = 0,
            win = 0,
            lose = 0,
            draw = 0,
        };
        var stage = new ResLegendMissionResult
        {
            legend_circle_id = 50,
            legend_mission_id = 501,
            circle_number = 1,
            mission_number = 1,
            challenge_cnt = 0,
            success_cnt = 0,
        };
        match.CircleDataSet(new() { [1] = circle });
        match.MissionDataSet(new() { [1] = stage });

        var proof = match.GetMissionResultHash();
        Assert.Equal((501, true, 4), (match.result_mission_id, match.f_stamp, match.legend_level));
        // The mission id stands directly before the JSON, without a separator. Order of members,
        // order of the patterns as played and absence of blanks all enter the hash, so any change
        // of format changes the proof.
        var text = """501{"formation_id":3,"rarity_sum":0,"finish_pattern_ids":[7,2],"skill_ids":[50],"user_score":1,"opponent_score":0}""";
        Assert.Equal(Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text))), proof);

        // The match has legend_schedule_id 1, and a set of circles that holds only key 2 raises
        // instead of leaving the match without a circle.
        Assert.Throws<InvalidOperationException>(() => match.CircleDataSet(new() { [2] = new() { legend_circle_id = 50 } }));
    }
}
