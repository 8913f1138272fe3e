/*
 * Shows the legend screens from table rows instead of server replies: the two appearances, a stamp
 * being pressed, the skill slot and the title phrases. Each show returns the objects of its level,
 * and what has to act on them is put off to the start with AtStart. Captain and Manager share
 * Appearance and differ only in the schedule they pick.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Legend;

/// <summary>The shows of the legend missions, without a server.</summary>
internal static class LegendStages
{
    private const int StagesOfTwoStamps = 2;

    [Level("Legend appearance", IsStage = true)]
    private static IEnumerable<SceneObject> Captain() => Appearance(visit => visit.manager_flg == 0);

    [Level("Legend appearance of a manager", IsStage = true)]
    private static IEnumerable<SceneObject> Manager() => Appearance(visit => visit.manager_flg != 0);

    [Level("Legend stamp", IsStage = true)]
    private static IEnumerable<SceneObject> Stamp()
    {
        // Comes first, because the rows below are looked up in the tables.
        ShippedTables.Load();
        var (card, page) = (new StampCard(), new PageFrame { Title = "C_MENUBAR_LABEL_LEGEND", HasMenu = false, HasFoot = true });
        var stage = LegendMissionsDataManager.AllData.Last(row => row.achivement_number == StagesOfTwoStamps);
        var circle = LegendCirclesDataManager.Get(stage.legend_circle_id);
        card.PutInto(page.Body);
        return [InterfaceCamera.Create(), page.Create(new AtStart(() =>
        {
            // One success against an achivement_number of 2 leaves a single stamp to press, so the
            // show includes the card becoming full.
            card.Show(LegendScheduleDataManager.Get(circle.legend_schedule_id), new()
            {
                legend_circle_id = circle.id, circle_number = circle.circle_number, mission_number = stage.mission_number, success_cnt = 1,
            });
            card.PressStamp(_ => { });
        }))];
    }

    [Level("Skill slot", IsStage = true)]
    private static IEnumerable<SceneObject> Slot()
    {
        ShippedTables.Load();
        var (level, circle) = (SkillSlotLayout.Create(out var scene), LegendCirclesDataManager.AllData[0]);
        // DistinctBy keeps the first row of each type: types 1, 1, 2, 3 give the ids of the first,
        // third and fourth rows.
        scene.Rehearsal =
            (circle, circle.skill_id2, [.. NicknameDataManager.AllData.DistinctBy(row => row.nickname_type).Select(row => row.id)]);
        return level;
    }

    [Level("Title phrases", IsStage = true)]
    private static IEnumerable<SceneObject> Phrases() =>
        GalleryPage.Create("", At(0, 0, new AtStart(() => LegendTitleSelect.Create().OpenWindow((_, _, _, _) => { }, 1, 21, 45))));

    /// <summary>
    /// When the appearance is over the current level is loaded again, so the show repeats. First
    /// throws if no schedule fits.
    /// </summary>
    private static IEnumerable<SceneObject> Appearance(Func<LegendScheduleData, bool> isMeant) =>
        GalleryPage.Create("", At(0, 0, new AtStart(() => CLegendAppearanceScene.Show(
            LegendScheduleDataManager.AllData.First(isMeant), () => World.Current.LoadLevel(World.Current.Level)))));
}
