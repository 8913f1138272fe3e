using Zel.Match;

namespace Zel.Tests;

public class LegendContentTests
{
    private const int MostGoals = 10, LeastStars = 11;

    static LegendContentTests() => GameContent.Load();

    [Fact]
    public void Some_match_meets_all_tasks_of_every_stage()
    {
        Assert.Empty(LegendMissionsDataManager.AllData.Where(stage => !CanBeMet(stage)).Select(stage => stage.description));
        int[][] impossible = [[3106, 0], [2099, 0], [2999, 0], [1099, 0], [1105, 0], [1001, 1002]];
        Assert.All(impossible, tasks => Assert.False(CanBeMet(new() { mission_type_id1 = tasks[0], mission_type_id2 = tasks[1] })));
    }

    [Fact]
    public void Every_skill_of_the_slot_machine_has_its_ball() => Assert.Empty(
        from circle in LegendCirclesDataManager.AllData
        from skill in circle.GetSkills()
        where !ItemDataManager.ContainsId(SkillDataManager.Find(skill)?.item_id ?? 0)
        select $"circle {circle.id}: skill {skill}");

    [Fact]
    public void Every_manager_has_his_portrait() => Assert.All(
        LegendScheduleDataManager.AllData.Where(visit => visit.manager_flg != 0),
        visit => Assert.NotNull(GameContent.Resources.Texture(Legend.LegendCaptain.PortraitOf(visit))));

    /// <summary>Tries the best of all matches: every way to score, every skill, and no goal against.</summary>
    private static bool CanBeMet(LegendMissionsData stage)
    {
        var best = new LegendInfo
        {
            mission_id = stage.GetTasks(),
            user_score = MostGoals,
            finish_pattern_ids = [.. Enum.GetValues<TheGame.ConstLegendMissionFinishIDNo>().Select(finish => (int)finish)],
            skill_ids = [.. SkillDataManager.AllData.Select(skill => skill.skill_id)],
        };
        best.SetMissionSuccess();
        return best.result_id.SequenceEqual(best.mission_id) && best.mission_id.All(LegendMissionTypesDataManager.ContainsId)
            && FormationDataManager.AllData.Any(formation => stage.Admits(formation.id, LeastStars));
    }
}
