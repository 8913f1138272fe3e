namespace Zel;

public class CupNewsDataManager() : ManagerBase<CupNewsDataManager, CupNewsData>("cup_news")
{
    private const int ForNewClubs = 2;

    /// <summary>The first news at the date about a cup that the signed-in club can play.</summary>
    public static CupNewsData? GetData(DateTime date)
    {
        var isEstablished = ClientState.Current.User is { IsEstablished: true };
        return AllData.FirstOrDefault(news => news.isOpening(date) &&
            CupScheduleDataManager.GetData(news.id, 1) is { } cup && isEstablished == (cup.japan_cup_flag != ForNewClubs));
    }
}
