/*
 * Checks how legend clubs are brought to the power of their level and how a user's strongest
 * eleven is valued. The first two tests follow the points: they are written into the FP_Param and
 * GK_Param of a LegendInfo, and filling the players from that info turns them into abilities. The
 * last one builds a squad by hand and predicts its value from squads of a single player.
 */
using Zel.Match;

namespace Zel.Tests;

public class LegendPowerTests
{
    static LegendPowerTests() => GameContent.Load();

    /// <summary>Points are lost only on a man whose whole ladder is at its bound, which takes the highest levels.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(20)]
    public void Every_legend_club_stands_on_the_pitch_with_the_power_of_level_and_stage(int level)
    {
        foreach (var visit in LegendScheduleDataManager.AllData.DistinctBy(visit => visit.name))
        {
            var (club, circle) = (new LegendClubData(), LegendCirclesDataManager.GetCircleId(visit.id));
            var info = new LegendInfo
            {
                legend_schedule_id = visit.id, circle_now = 1, stage_now = 2, legend_level = level,
                legend_circle_result = { [1] = new() { legend_circle_id = circle, legend_level = level } },
            };
            visit.SetUpLegendClubData(club);
            // Fits the same info and club twice with different numbers, as on a second entry. The
            // sum below must still be what was asked, so the second fit may not pile its points on
            // those of the first.
            for (var entry = 0; entry < 2; entry++) LegendPower.Fit(info, club, visit.formation_id, squad: null, new(entry));

            var asked = LegendLevelsDataManager.GetLegendPower(level) + LegendMissionsDataManager.GetStageData(circle, 2)!.adjustment_value;
            var keeper = new GoalKeeper().Fill(PcFootballerDataManager.Get(club.footballer_id_keeper), info, 0, 1);
            var men = club.GetFieldPlayers().Select((id, slot) => new FieldPlayer().Fill(PcFootballerDataManager.Get(id), info, slot, 1));
            // The order matters to the slices below: 5 values of the keeper, then 9 for each man.
            // Slot 0 thus lies at 5 to 13 and slot 1 at 14 to 22.
            int[] abilities =
            [
                keeper.Jump, keeper.Toughness, keeper.Saving, keeper.Stamina, keeper.Defense,
                .. men.SelectMany(man => (int[])
                    [man.ShotPower, man.Header, man.Speed, man.Toughness, man.Agility, man.Assist, man.Control, man.Defense, man.Stamina]),
            ];
            // The bound is 1 where points are taken away and 99 where they are added. A man counts
            // as full once five of his abilities stand on it.
            var isAtBound = info.FP_Param.Select((_, slot) => abilities[(5 + 9 * slot)..(14 + 9 * slot)]).Append(abilities[..5])
                .Any(man => man.Count(ability => ability == (info.plus_minus ? 1 : 99)) >= 5);
            // Only level 20 with a full man may fall short, and by a tenth at most: 900 to 1000
            // for an asked 1000. In all other cases both limits are equal and the sum must be
            // exact.
            Assert.InRange(abilities.Sum(), isAtBound && level == 20 ? asked * 9 / 10 : asked, asked);
            Assert.All(abilities, ability => Assert.InRange(ability, 1, 99));
            Assert.Equal(club.footballer_id_keeper, keeper.FootballerID);
        }
    }

    /// <summary>
    /// With ten field players and a keeper a round takes 11 points. 10 points end just before the
    /// keeper; 23 are two full rounds and one more for the first place, hence 3 and 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(10, 1, 0)]
    [InlineData(23, 3, 2)]
    public void Points_go_round_from_the_first_place_to_the_keeper(int points, int forFirst, int forKeeper)
    {
        var (visit, club, info) = (LegendScheduleDataManager.AllData[0], new LegendClubData(), new LegendInfo { correctionValue = points });
        visit.SetUpLegendClubData(club);
        new LegendCorrectionParam(new(1)).SetLegendCorrectionParam(info, club, visit.formation_id);
        // Without points the list of field players may be empty, which counts as 0. Sums are
        // compared because the test fixes how many points a player gets, not which ability they go
        // to.
        Assert.Equal((forFirst, forKeeper), (info.FP_Param.FirstOrDefault()?.param.Sum() ?? 0, info.GK_Param.param.Sum()));
    }

    [Fact]
    public void The_strongest_eleven_has_no_more_legends_than_a_line_up()
    {
        var most = GameConstantDataManager.Get("MAX_LEGEND_FOOTBALLER").intValue;
        var (legend, plain, keeper) = (Find(1, isKeeper: false), Find(0, isKeeper: false), Find(0, isKeeper: true));
        // Ids 1 to 10 are legends, 11 to 20 plain men, 21 and 22 equal keepers.
        var squad = Enumerable.Repeat(legend, 10).Concat(Enumerable.Repeat(plain, 10)).Append(keeper).Append(keeper)
            .Select((row, id) => Squads.Own(id + 1, row.id)).ToArray();
        // Makes the last keeper the better one, so the expected sum, which takes keeper 21 and
        // adds 5, holds only if the stronger of the two is picked.
        squad[^1].bonus_point += 5;
        var (ofLegend, ofPlain) = (LegendPower.GetUserStrongestEleven(squad[..1]), LegendPower.GetUserStrongestEleven(squad[10..11]));
        Assert.Equal(
            most * ofLegend + (10 - most) * ofPlain + LegendPower.GetUserStrongestEleven(squad[20..21]) + 5,
            LegendPower.GetUserStrongestEleven(squad));
        Assert.Equal(2000, LegendPower.GetUserStrongestEleven(null));

        // The comparison with GK is evaluated first and its result is then compared with isKeeper,
        // so false finds a field player.
        static PcFootballerData Find(int legend, bool isKeeper) =>
            PcFootballerDataManager.AllData.First(row => row.legend == legend && row.position_id == FootballerPositionType.GK == isKeeper);
    }
}
