namespace Zel;

public class LegendMissionsDataManager() : ManagerBase<LegendMissionsDataManager, LegendMissionsData>("legend_missions")
{
    /// <summary>A stage of the circle with that id, or null.</summary>
    public static LegendMissionsData? GetStageData(int circle_num, int stage_num) =>
        AllData.FirstOrDefault(stage => stage.legend_circle_id == circle_num && stage.mission_number == stage_num);

    public static int GetStageCnt(int circle_num) => AllData.Count(stage => stage.legend_circle_id == circle_num);
}
