namespace Zel;

public class NightCupPraiseTextsDataManager()
    : ManagerBase<NightCupPraiseTextsDataManager, NightCupPraiseTextsData>("night_cup_praise_texts")
{
    /// <summary>The text of a rank; a night cup has but one phase.</summary>
    public static string? GetPraiseText(int _pahse_number, int _rank) =>
        AllData.FirstOrDefault(row => row.rank_start <= _rank && _rank <= row.rank_end)?.text;
}
