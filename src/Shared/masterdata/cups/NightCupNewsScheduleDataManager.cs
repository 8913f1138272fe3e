/*
 * Returns the first night cup news page open at the given date, or null.
 */
namespace Zel;

public class NightCupNewsScheduleDataManager()
    : ManagerBase<NightCupNewsScheduleDataManager, NightCupNewsScheduleData>("night_cup_news_schedules")
{
    public static NightCupNewsScheduleData? GetData(DateTime date) => AllData.FirstOrDefault(page => page.isOpening(date));
}
