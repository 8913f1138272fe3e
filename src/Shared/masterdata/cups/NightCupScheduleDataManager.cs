/*
 * Looks up night cups in a table where one row is a whole cup, so the cup number is compared with
 * id and the phase number is ignored.
 */
namespace Zel;

public class NightCupScheduleDataManager() : ManagerBase<NightCupScheduleDataManager, NightCupScheduleData>("night_cup_schedules")
{
    public static NightCupScheduleData[] MakeMatchList(int _cup_number) => [.. AllData.Where(cup => cup.id == _cup_number)];

    public static NightCupScheduleData? GetOpeningData(DateTime date) => AllData.FirstOrDefault(cup => cup.isOpening(date));

    /// <summary>The night cup of that number; it has but one phase.</summary>
    public static NightCupScheduleData? GetData(int _cup_number, int _phase_number) => AllData.FirstOrDefault(cup => cup.id == _cup_number);
}
