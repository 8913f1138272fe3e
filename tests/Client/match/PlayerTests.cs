/*
 * Checks what a footballer reports about himself, such as speed status, skills and short name, and
 * how FinishPatternUtil weighs and pools skills. Footballers are built in memory with only the
 * fields a case needs, while skills, nationalities and skill types come from the loaded tables.
 * Nothing is played or drawn, so no world is needed.
 */
using Zel.Club;
using Zel.Match;
using static Zel.Match.Player;

namespace Zel.Tests;

public class PlayerTests
{
    /// <summary>
    /// Runs once, before the first test, since the tests read the data tables straight away.
    /// </summary>
    static PlayerTests() => GameContent.Load();

    [Theory]
    [InlineData(100, SpeedStatus.FullSpeed, 1)]
    [InlineData(80, SpeedStatus.HalfSpeed, 0.5f)]
    [InlineData(50, SpeedStatus.Walk, 0)]
    [InlineData(30, SpeedStatus.Decline, 0)]
    public void Tired_footballers_use_their_skills_less_often(float energy, SpeedStatus status, float share)
    {
        // Fixes the shares that the cases expect, 1 at full speed and 0.5 at half speed, whatever
        // the loaded table says. Disposal comes at the end of the case, even when an assertion
        // throws.
        using var constants = new OtherTable(GameConstantDataManager.Instance,
            ("ENABLE_CAN_USE_SKILL_CHECKING", 1), ("ENERGY_SKILL_RATIO_FULL", 1), ("ENERGY_SKILL_RATIO_HALF", 0.5f));
        var skill = SkillDataManager.Get(83);
        var player = new FieldPlayer { Energy = energy, ownedSkill = new OwnedSkill(0, skill.id) };
        Assert.Equal(status, player.GetSpeedStatus());
        // The cast drops the fraction: at energy 80 a possibility of 25 would give 12. Walking or
        // declining, the share is 0 and CanUseSkill is false as well.
        Assert.Equal((int)(skill.possibility * share), player.GetSkillUseRatioByLogicID((SkillID)skill.logic_skill_id));
        Assert.Equal(share > 0, player.CanUseSkill());
    }

    /// <summary>
    /// Japanese and Moroccan names lose their first word, so "El Idrissi" stays whole; Korean and
    /// Chinese names keep the first word, plus a trailing ✦. A surname of two letters, such as Lo
    /// or Gu, is too short to stand alone and the full name is returned.
    /// </summary>
    [Theory]
    [InlineData("JPN", "Jun Umino", "Umino")]
    [InlineData("MAR", "Bilal El Idrissi", "El Idrissi")]
    [InlineData("SEN", "Demba Lo", "Demba Lo")]
    [InlineData("KOR", "Bang Ji-ho ✦", "Bang ✦")]
    [InlineData("CHN", "Qiao Dong", "Qiao")]
    [InlineData("CHN", "Gu Zhi", "Gu Zhi")]
    public void Where_room_is_short_a_man_goes_by_his_surname(string nation, string name, string surname)
    {
        var nationality = NationalityDataManager.AllData.Single(row => row.short_name == nation);
        Assert.Equal(surname, new FieldPlayer { Name = name, nationalityID = nationality.id }.GetSurname());
    }

    [Fact]
    public void Of_two_skills_that_do_the_same_the_first_answers()
    {
        // Both skills answer to Dribbling, so order in OwnedSkill decides: name and intensity come
        // from 83. The extra argument 50 is a percentage and halves the intensity.
        var (first, second) = (SkillDataManager.Get(83), SkillDataManager.Get(81));
        var player = new FieldPlayer { ownedSkill = new OwnedSkill(0, first.id, second.id) };
        Assert.Equal(3, player.GetSkillLevelByLogicID(SkillID.Dribbling));
        Assert.Equal(first.intensity, player.GetSkillIntensityByLogicID(SkillID.Dribbling));
        Assert.Equal(first.intensity / 2, player.GetSkillIntensityByLogicID(SkillID.Dribbling, 50));
        Assert.Equal((first.name, "", "NONE"),
            (player.GetSkillNameByLogicID(SkillID.Dribbling), player.GetSkillNameByIndex(0), player.GetSkillNameByLogicID(SkillID.NULL)));
        // For 9, which he doesn't have, the logical id is -1 and the level 0; nothing is thrown.
        Assert.Equal((8, 3, -1, 0), (player.GetLogicalID(8), player.GetSkillLevel(8), player.GetLogicalID(9), player.GetSkillLevel(9)));
        Assert.Equal(0, player.GetSkillUseRatioByLogicID(SkillID.Sprint));
    }

    [Fact]
    public void A_skill_counts_by_its_share_of_the_skill_that_it_stands_in_for()
    {
        var row = SkillTypeDataManager.AllData.First(row => row.is_base_skill == 0 && row.intensity_percent != 100);
        var first = SkillTypeDataManager.AllData.First(other => other.category_id == row.category_id && other.is_base_skill > 0);
        var skill = (SkillID)first.logic_skill_id;
        Assert.Equal(row.intensity_percent, FinishPatternUtil.GetIntensityRatio(skill, (SkillID)row.logic_skill_id));
        Assert.Equal(FinishPatternUtil.BASE_INTENSITY_RATIO, FinishPatternUtil.GetIntensityRatio(skill, SkillID.Sp_TovanHead2));
    }

    [Fact]
    public void Skills_that_come_to_nothing_stay_out_of_the_pool()
    {
        // Gives ids 80, 90 and 100 for the skills 8, 9 and 10. The value function makes them 0, 1
        // and 2, and the 0 drops out; without a function the three rows stay, valued 0.
        var rows = Enumerable.Range(8, 3).Select(skill => new SkillGroupData { id = skill * 10, logic_skill_id = skill });
        var pool = FinishPatternUtil.PoolSkillValues(rows, skill => (int)skill - 8, row => row.logic_skill_id);
        Assert.Equal([9, 10], pool.Select(skill => skill.logicSkillId));
        Assert.Equal([0, 0, 0], FinishPatternUtil.PoolSkillValues(rows, null, row => row.logic_skill_id).Select(skill => skill.skillValue));
        var set = new FinishPatternUtil.SKillSet { skillValues = [.. pool] };
        // Indexes -1 and 2 lie outside the pool of two and yield data with id 0 instead of an
        // exception.
        Assert.Equal([0, 90, 100, 0], Enumerable.Range(-1, 4).Select(index => set.Datas<SkillGroupData>(index).id));
    }
}
