using Zel.Club;
using Zel.Engine;

namespace Zel.Competitions;

internal static class CupResultStage
{
    /// <summary>A walkover, no place, the first two, and places of two and three digits, each in a round of the first cup.</summary>
    private static readonly (int Phase, int Rank)[] results = [(1, -1), (2, 0), (4, 1), (3, 2), (2, 12), (1, 105)];

    [Level("Cup results", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => StageSquad.Behind(() => Play(0));

    private static void Play(int number)
    {
        var (phase, rank) = results[number % results.Length];
        var rounds = CupSeries.Day.RoundsOf(CupScheduleDataManager.AllData.First(row => row.japan_cup_flag == 0).cup_number);
        GameStateManager.CupInfo.Value!.current_cup_result.cup_number = rounds[0].Cup;
        CupResultDialog.StartCupResult(CupSeries.Day, new(rounds[phase - 1], rank), () => Play(number + 1));
    }
}
