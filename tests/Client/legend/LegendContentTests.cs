/*
 * Checks the shipped legend tables against the code that uses them: that tasks can be met, that
 * skills and managers have their pictures, and that texts fit their pages. The tables are loaded
 * once by the static constructor and shared by the tests, so a test that edits a row has to load
 * them again. Most failures are gathered as texts first, so that one run names all the offending
 * rows.
 */
using Zel.Engine;
using Zel.Legend;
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
        // Counter-check: these pairs must be refused, otherwise a CanBeMet that accepts everything
        // would pass the assertion above.
        int[][] impossible = [[3106, 0], [2099, 0], [2999, 0], [1099, 0], [1105, 0], [1001, 1002]];
        Assert.All(impossible, tasks => Assert.False(CanBeMet(new() { mission_type_id1 = tasks[0], mission_type_id2 = tasks[1] })));
    }

    /// <summary>
    /// A skill without a row in the skill table is looked up as item 0 instead of throwing, so it
    /// can be listed with its circle.
    /// </summary>
    [Fact]
    public void Every_skill_of_the_slot_machine_has_its_ball() => Assert.Empty(
        from circle in LegendCirclesDataManager.AllData
        from skill in circle.GetSkills()
        where !ItemDataManager.ContainsId(SkillDataManager.Find(skill)?.item_id ?? 0)
        select $"circle {circle.id}: skill {skill}");

    [Fact]
    public void Every_manager_has_his_portrait() => Assert.All(
        LegendScheduleDataManager.AllData.Where(visit => visit.manager_flg != 0),
        visit => Assert.NotNull(GameContent.Resources.Texture(LegendCaptain.PortraitOf(visit))));

    /// <summary>A journey sees only the visit of its week.</summary>
    [Fact]
    public void The_words_of_every_visit_and_stage_fit_the_narrowest_page()
    {
        var (stage, page) = (new GameStage(), new PageFrame { HasFoot = true });
        var (top, card, match, cut) = (new LegendTopView(), new StampCard(), new LegendMatchView(), new HashSet<string>());
        GameStateManager.UserData.Value = new() { emblem_id = 1 };
        top.PutInto(page.Body);
        card.PutInto(page.Body);
        match.PutInto(page);
        stage.World.Add(page.Create());
        foreach (var row in LegendMissionsDataManager.AllData)
        {
            var circle = LegendCirclesDataManager.Get(row.legend_circle_id);
            // The visit carries a result for each stage from 1 up to the one shown, so for
            // mission_number 3 the results 1, 2 and 3 exist when its card is fetched.
            var visit = new LegendVisit(
                LegendScheduleDataManager.Get(circle.legend_schedule_id), new() { legend_circle_id = circle.id },
                Enumerable.Range(1, row.mission_number).ToDictionary(
                    number => number, number => new LegendMissionResult { legend_circle_id = circle.id, mission_number = number }),
                IsOpen: true);
            top.Show(visit, new());
            card.Show(visit.Schedule, visit.GetCard(row.mission_number));
            match.Show(visit, level: 20);
            // Lets the world run before the lines are read, since the check looks at the finished
            // layout. The set keeps a text that is cut on several pages only once.
            stage.Wait();
            cut.UnionWith(stage.World.FindAll<TextDrawing>().Where(text => text.Layout.Lines.Any(line => line.IsShortened))
                .Select(text => text.Text));
        }
        // Compared as one string, so a failure prints the cut texts themselves and not just their
        // number.
        Assert.Equal("", string.Join('\n', cut));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_stage_without_a_reward_has_its_card_all_the_same()
    {
        var (stage, card, row) = (new GameStage(), new StampCard(), LegendMissionsDataManager.AllData[0]);
        card.PutInto(new("Page"));
        // Changes the shared row itself, not a copy; LocalSetup below loads the table again for
        // the other tests.
        row.item_id = 0;
        card.Show(null, new() { legend_circle_id = row.legend_circle_id, mission_number = row.mission_number });
        Assert.Null(LegendDialog.DescribePrize(row));
        LegendMissionsDataManager.Instance.LocalSetup();
        stage.World.Add(card.Root);
        Assert.False(stage.World.FindAll<NamedPicture>().Any());
    }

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
        // SequenceEqual asks for the same tasks in the same order, so one missed task is enough to
        // fail. The task ids must also exist in the type table, and at least one formation must be
        // admitted with LeastStars.
        return best.result_id.SequenceEqual(best.mission_id) && best.mission_id.All(LegendMissionTypesDataManager.ContainsId)
            && FormationDataManager.AllData.Any(formation => stage.Admits(formation.id, LeastStars));
    }
}
