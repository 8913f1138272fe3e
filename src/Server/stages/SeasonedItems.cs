namespace Zel.Server;

/// <summary>What the seasoned club could spend its items on, and what it has taken at the exchange.</summary>
internal static class SeasonedItems
{
    private const int LevelsToGo = 4, PastExchanges = 29, Coins = 12, SecondsADay = 24 * 60 * 60;

    /// <summary>One of the reserves is three coaches and a book away from his limit break.</summary>
    [Seasoning(Order = 1)]
    private static void Ripen(Work work, Club club)
    {
        var team = Teams.Find(work, club.id)!;
        var man = Footballers.Meet(work, club.id).Values.Last(one => one.GetRarity() == 3 && !one.IsGk() && !team.Contains(one.id)
            && VekPcFootballerLimitBreakDataManager.AllData.Any(row => row.footballer_id == one.footballer_id));
        while (man.level < man.levelMax - LevelsToGo) Growth.LevelUp(man);
        Footballers.Save(work, man);
    }

    /// <summary>Those who have been in the centre longest are just the ones that a recipe wants.</summary>
    [Seasoning(Order = 1)]
    private static void Gather(Work work, Club club)
    {
        var stored = Footballers.InCenter(work, club.id);
        var signed = Footballers.All(work, club.id).Concat(stored).Select(man => man.footballer_id).ToHashSet();
        var wanted = ItemCombineDataManager.AllData
            .Select(recipe => recipe.GetCosts().FindAll(cost => cost.target_type == ItemCombineDataManager.CONSUME_TYPE.PC_FOOTBALLER))
            .First(costs => costs.Count > 0 && !costs.Exists(cost => signed.Contains(cost.target_id)));
        foreach (var (before, cost) in stored.Zip(wanted))
        {
            var man = Footballers.Make(PcFootballerDataManager.Get(cost.target_id), club.id);
            (man.id, man.footballer_type, man.updated_at) = (before.id, before.footballer_type, before.updated_at);
            Footballers.Save(work, man);
        }
    }

    /// <summary>Some coins, more than a page of history, and the first offer sold out.</summary>
    [Seasoning]
    private static void Exchange(Work work, Club club)
    {
        var offers = ExchangeSchedulesDataManager.AllData;
        Items.Give(work, club, offers[0].required_item_id, Coins);
        for (var day = PastExchanges; day > 0; day--)
            ExchangeRequests.Log(work.At(work.Time - ((28L + day) * SecondsADay)), club, offers[^(day % offers.Count + 1)]);
        for (var taken = 0; taken < offers[0].prize_exchangeable_cnt; taken++) ExchangeRequests.Log(work, club, offers[0]);
    }
}
