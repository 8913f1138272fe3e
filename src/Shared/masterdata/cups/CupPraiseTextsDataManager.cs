/*
 * Picks the text of the first row whose phase matches and whose inclusive rank range holds the
 * rank, else null.
 */
namespace Zel;

public class CupPraiseTextsDataManager() : ManagerBase<CupPraiseTextsDataManager, CupPraiseTextsData>("cup_praise_texts")
{
    public static string? GetPraiseText(int _pahse_number, int _rank) =>
        AllData.FirstOrDefault(row => row.phase_number == _pahse_number && row.rank_start <= _rank && _rank <= row.rank_end)?.text;
}
