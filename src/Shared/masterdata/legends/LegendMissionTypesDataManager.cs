/*
 * Finds the wording of a task by its id, or null when no row has it.
 */
namespace Zel;

public class LegendMissionTypesDataManager() : ManagerBase<LegendMissionTypesDataManager, LegendMissionTypesData>("legend_mission_types")
{
    public static LegendMissionTypesData? GetData(int _id) => AllData.FirstOrDefault(type => type.id == _id);
}
