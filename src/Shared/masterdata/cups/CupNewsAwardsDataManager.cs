/*
 * Finds the first awards page that is open at a date, or null; where periods overlap, the order of
 * AllData decides.
 */
namespace Zel;

public class CupNewsAwardsDataManager() : ManagerBase<CupNewsAwardsDataManager, CupNewsAwardsData>("cup_news_awards")
{
    public static CupNewsAwardsData? GetData(DateTime date) => AllData.FirstOrDefault(page => page.isOpening(date));
}
