/*
 * Finds the legend club visiting at a given time, the first row if visits overlap, or one by id.
 */
namespace Zel;

public class LegendScheduleDataManager() : ManagerBase<LegendScheduleDataManager, LegendScheduleData>("legend_schedules")
{
    public static LegendScheduleData? GetOpeningData(DateTime date) => AllData.FirstOrDefault(legend => legend.isOpening(date));

    public static LegendScheduleData? GetData(int _id) => AllData.FirstOrDefault(legend => legend.id == _id);
}
