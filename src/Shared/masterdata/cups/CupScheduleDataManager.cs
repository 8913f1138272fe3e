/*
 * Looks up cup phases by cup number, phase number or date, and picks among parallel cups by club
 * level.
 */
namespace Zel;

public class CupScheduleDataManager() : ManagerBase<CupScheduleDataManager, CupScheduleData>("cup_schedules")
{
    /// <summary>All phases of a cup.</summary>
    public static CupScheduleData[] MakeMatchList(int _cup_number) => [.. AllData.Where(phase => phase.cup_number == _cup_number)];

    public static CupScheduleData? GetOpeningData(DateTime date) => AllData.FirstOrDefault(phase => phase.isOpening(date));

    public static CupScheduleData? GetData(int _cup_number, int _phase_number) =>
        AllData.FirstOrDefault(phase => phase.cup_number == _cup_number && phase.phase_number == _phase_number);

    /// <summary>Of the cups that run side by side the one for the signed-in club's level.</summary>
    public static int GetParallelAward(CupScheduleData _data)
    {
        // With nobody signed in the level counts as 0, so cups with a min_level above 0 are passed
        // over.
        var level = ClientState.Current.User?.level ?? 0;
        for (var cup = _data.parallel_min; cup <= _data.parallel_max; cup++)
        {
            // Phase 1 stands for the whole cup; a number without a first phase is skipped.
            if (GetData(cup, 1) is { } first && (first.max_level == 0 || level <= first.max_level) && level >= first.min_level) return cup;
        }
        // When no cup fits, the lowest number is returned without a check that it exists.
        return _data.parallel_min;
    }
}
