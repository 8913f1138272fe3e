/*
 * Finds the first schedules page that is open at a date, or null if none is.
 */
namespace Zel;

public class CupNewsSchedulesDataManager() : ManagerBase<CupNewsSchedulesDataManager, CupNewsSchedulesData>("cup_news_schedules")
{
    public static CupNewsSchedulesData? GetData(DateTime date) => AllData.FirstOrDefault(page => page.isOpening(date));
}
